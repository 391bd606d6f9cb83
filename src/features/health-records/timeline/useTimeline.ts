import { useEffect, useEffectEvent, useState } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import { getHealthProfileTimeline } from '@/core/api/health/healthProfileApi'
import { whileWanted } from '@/core/whileWanted'
import { useRecordChanges } from '@/features/health-records/recordsChanged'
import type { RecordTab } from '@/features/health-records/timeline/recordTabs'
import { serializedTimeline, type TimelineItem } from '@/features/health-records/timeline/timelineItems'
import { useMembers } from '@/features/health-records/timeline/useMembers'

type Timeline = { of: string; memberId?: RecordId; items: TimelineItem[]; hasFailed: boolean }

const NOTHING: TimelineItem[] = []

/**
 * The records of a tab, of one member or of all, and the family from which the customer chooses. After a change, the
 * old records stay on screen until the new ones have come. After a failure the last records stay, unless they belong to
 * another person.
 */
export function useTimeline(tab: RecordTab, memberId?: RecordId) {
  const [attempt, setAttempt] = useState(1)
  const [timeline, setTimeline] = useState<Timeline>()
  const { loadMembers, ...family } = useMembers()
  const changes = useRecordChanges()
  const wanted = [tab.id, memberId, attempt].join()

  useEffect(() => {
    const records = getHealthProfileTimeline({ customerRelationId: memberId, ...tab.filter })
    return whileWanted(
      records.then(serializedTimeline),
      items => setTimeline({ of: wanted, memberId, items, hasFailed: false }),
      () =>
        setTimeline(last => ({
          of: wanted,
          memberId,
          items: last?.memberId === memberId ? (last?.items ?? NOTHING) : NOTHING,
          hasFailed: true,
        })),
    )
  }, [tab, memberId, wanted, changes])
  const startMembers = useEffectEvent(loadMembers)
  useEffect(() => void startMembers(), [wanted, changes])

  return {
    isLoading: timeline?.of !== wanted,
    items: timeline?.items ?? NOTHING,
    hasFailed: timeline?.hasFailed ?? false,
    ...family,
    retry: () => setAttempt(attempt + 1),
  }
}
