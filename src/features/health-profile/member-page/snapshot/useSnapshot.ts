import type { RecordId } from '@/core/api/customerRecords'
import { useParameterSearch } from '@/features/health-profile/member-page/snapshot/search/useParameterSearch'
import { useMemberValues } from '@/features/health-profile/member-page/snapshot/useMemberValues'
import { useMemberState } from '@/features/health-profile/member-page/useMemberState'

export type Snapshot = ReturnType<typeof useSnapshot>

/** A member's values, or the sample values instead, and the results of the search. A new load ends the search. */
export function useSnapshot(memberId: RecordId | undefined, isVisualizing: boolean, onLoaded: () => void) {
  const [searchQuery, setSearchQuery] = useMemberState<string>(memberId, '')
  const values = useMemberValues(memberId, isVisualizing, { onLoad: () => setSearchQuery(''), onLoaded })
  const found = useParameterSearch(memberId, values.sections, searchQuery)
  return { ...values, searchQuery, setSearchQuery, found }
}
