import { useEffect, useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { RecordId } from '@/core/api/customerRecords'
import type { SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { sectionSearch } from '@/features/health-profile/member-page/snapshot/search/sectionSearch'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'

/** Searches the parameters. The results follow the typing a moment later, so that typing doesn't wait for the cards. */
export function useParameterSearch(
  memberId: RecordId | undefined,
  sections: SnapshotSection[],
  searchQuery: string,
) {
  const search = sectionSearch(sections)
  // Don't use React's `useDeferredValue`: React may interrupt such drawing, and the list then keeps rows that are gone.
  const [query, setQuery] = useState(searchQuery)
  useEffect(() => {
    const timer = setTimeout(() => setQuery(searchQuery))
    return () => clearTimeout(timer)
  }, [searchQuery])

  const found = search(query)
  // The event is sent after the results are shown, so that the customer doesn't wait for it.
  useUpdateEffect(() => {
    const results = found.map(({ title, data }) => ({ sectionTitle: title, count: data.length }))
    sendToAllServices(EventNames.snapShotSearched, { memberId, searchQuery: query, results })
  }, [query])

  return { sections: found, query }
}
