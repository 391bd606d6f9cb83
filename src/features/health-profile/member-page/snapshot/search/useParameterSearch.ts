import { useEffect, useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { RecordId } from '@/core/api/customerRecords'
import type { SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { sectionSearch } from '@/features/health-profile/member-page/snapshot/search/sectionSearch'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'

/** What the search finds. It follows the typing, which doesn't wait for the cards. */
export function useParameterSearch(
  memberId: RecordId | undefined,
  sections: SnapshotSection[],
  searchQuery: string,
) {
  const search = sectionSearch(sections)
  // Not React's deferred value: drawing that can be interrupted leaves the list with rows that it no longer knows.
  const [query, setQuery] = useState(searchQuery)
  useEffect(() => {
    const timer = setTimeout(() => setQuery(searchQuery))
    return () => clearTimeout(timer)
  }, [searchQuery])

  const found = search(query)
  // Once they show: nobody waits for the report.
  useUpdateEffect(() => {
    const results = found.map(({ title, data }) => ({ sectionTitle: title, count: data.length }))
    sendToAllServices(EventNames.snapShotSearched, { memberId, searchQuery: query, results })
  }, [query])

  return { sections: found, query }
}
