import type { RecordId } from '@/core/api/customerRecords'
import { getHealthProfileTimeline } from '@/core/api/health/healthProfileApi'
import { useAnswer } from '@/core/useAnswer'
import {
  RECORD_FILTERS,
  type RecordFilterId,
} from '@/features/health-profile/member-page/records/recordFilters'
import { FILLER_ROW, type RecordRow } from '@/features/health-profile/member-page/records/recordRows'
import { useMemberState } from '@/features/health-profile/member-page/useMemberState'
import { useRecordChanges } from '@/features/health-records/recordsChanged'
import { serializedTimeline } from '@/features/health-records/timeline/timelineItems'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

type Answered = {
  of: RecordFilterId
  /** The number of changes that these records include. */
  changes: number
  hasFailed: boolean
  /** The records have changed, but couldn't be fetched again. */
  isOld?: boolean
}

/** Fetches a member's records of one kind and passes them to `onRows`. Only the newest request counts. */
export function useRecords(
  memberId: RecordId,
  filterId: RecordFilterId,
  onRows: (rows: RecordRow[]) => void = () => {},
) {
  const [answered, setAnswered] = useMemberState<Answered | undefined>(memberId, undefined)
  const changes = useRecordChanges()
  const { askAgain, refresh } = useAnswer(
    `${memberId}/${filterId}`,
    async () => {
      const flags = RECORD_FILTERS.find(({ id }) => id === filterId)?.flags
      const timeline = await getHealthProfileTimeline({ customerRelationId: memberId, ...flags })
      return [...serializedTimeline(timeline), FILLER_ROW]
    },
    rows => {
      if (rows) onRows(rows)
      setAnswered(last => {
        if (rows || last?.of !== filterId) return { of: filterId, changes, hasFailed: !rows }
        // If the customer already sees these records, don't report the failure, unless one has changed.
        return last.changes === changes ? last : { ...last, isOld: true }
      })
    },
    changes,
  )
  useReturnToScreen(refresh)
  useFailedLoad(answered?.isOld && askAgain)

  return {
    isLoading: answered?.of !== filterId,
    hasFailed: answered?.hasFailed ?? false,
    isOld: answered?.isOld ?? false,
    refresh: askAgain,
    retry() {
      setAnswered(undefined)
      askAgain()
    },
  }
}
