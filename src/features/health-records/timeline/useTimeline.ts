import { useEffect, useEffectEvent, useState } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import { getHealthProfileTimeline } from '@/core/api/health/healthProfileApi'
import { useAnswer } from '@/core/useAnswer'
import { useRecordChanges } from '@/features/health-records/recordsChanged'
import type { RecordTab } from '@/features/health-records/timeline/recordTabs'
import { serializedTimeline, type TimelineItem } from '@/features/health-records/timeline/timelineItems'
import { useMembers } from '@/features/health-records/timeline/useMembers'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

const NOTHING: TimelineItem[] = []

/**
 * The records of a tab, of one member or of all, and the family from which the customer chooses. After a change, the
 * old records stay on screen until the new ones have come. After a failure the last records stay, unless they belong to
 * another person.
 */
export function useTimeline(tab: RecordTab, memberId?: RecordId) {
  const [shown, setShown] = useState({ memberId, items: NOTHING })
  const { loadMembers, ...family } = useMembers()
  const changes = useRecordChanges()
  const wanted = [tab.id, memberId].join()
  const { isLoading, hasFailed, retry, refresh } = useAnswer(
    wanted,
    async () =>
      serializedTimeline(await getHealthProfileTimeline({ customerRelationId: memberId, ...tab.filter })),
    items =>
      setShown(last => (items || last.memberId !== memberId ? { memberId, items: items ?? NOTHING } : last)),
    changes,
  )
  useReturnToScreen(refresh)
  const startMembers = useEffectEvent(loadMembers)
  useEffect(() => void startMembers(), [wanted, changes])

  return {
    isLoading,
    items: shown.items,
    hasFailed,
    ...family,
    retry() {
      retry()
      void loadMembers()
    },
  }
}
