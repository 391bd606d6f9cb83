import { useEffect, useState } from 'react'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import { getHealthProfileTimeline } from '@/core/api/healthApi'
import { getMembersList } from '@/core/api/patientApi'
import type { RecordTab } from '@/features/health-records/timeline/recordTabs'
import { serializedTimeline, type TimelineItem } from '@/features/health-records/timeline/timelineItems'

type Timeline = { of: string; memberId?: RecordId; items: TimelineItem[]; hasFailed: boolean }

const NOTHING: TimelineItem[] = []

/**
 * The records of a tab, of one member or of all, and the family to choose from. After a failure the last records stay,
 * unless they are another person's.
 */
export function useTimeline(tab: RecordTab, memberId?: RecordId) {
  const [attempt, setAttempt] = useState(1)
  const [timeline, setTimeline] = useState<Timeline>()
  const [members, setMembers] = useState<CustomerRelation[]>()
  const wanted = [tab.id, memberId, attempt].join()

  useEffect(() => {
    let isWanted = true
    getHealthProfileTimeline({ customerRelationId: memberId, ...tab.filter })
      .then(serializedTimeline)
      .then(
        items => isWanted && setTimeline({ of: wanted, memberId, items, hasFailed: false }),
        () =>
          isWanted &&
          setTimeline(last => ({
            of: wanted,
            memberId,
            items: last?.memberId === memberId ? (last?.items ?? NOTHING) : NOTHING,
            hasFailed: true,
          })),
      )
    getMembersList().then(
      list => isWanted && setMembers(list.members),
      () => {},
    )
    return () => {
      isWanted = false
    }
  }, [tab, memberId, wanted])

  return {
    isLoading: timeline?.of !== wanted,
    items: timeline?.items ?? NOTHING,
    hasFailed: timeline?.hasFailed ?? false,
    members,
    retry: () => setAttempt(attempt + 1),
  }
}
