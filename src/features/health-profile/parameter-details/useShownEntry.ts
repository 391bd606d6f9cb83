import { useEffect, useRef, useState } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import { getImportantInvestigations } from '@/core/api/health/healthProfileApi'
import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { whileWanted } from '@/core/whileWanted'
import { entriesOf, mappingIdOf } from '@/features/health-profile/member-page/snapshot/serializeData'
import { useChangesAndDeletions } from '@/features/health-records/recordsChanged'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/** After this time, the screen's movement has ended. */
const RETURN_MS = 300

/** The given parameter, until its newest values have come. A sample has no newer values. */
export function useShownEntry(
  item: InvestigationEntry,
  memberId: RecordId | undefined,
  isVisualizing = false,
): InvestigationEntry {
  const [news, setNews] = useState<{ of: InvestigationEntry; entry: InvestigationEntry }>()
  const [returns, setReturns] = useState(0)
  const [hasFailed, setFailed] = useState(false)
  const changes = useChangesAndDeletions()

  useEffect(() => {
    if (memberId === undefined || isVisualizing) return
    const entries = getImportantInvestigations(memberId).then(entriesOf)
    // If no answer comes, the last values stay.
    return whileWanted(
      entries,
      answer => {
        // If the parameter is missing, the customer may have flagged its only value as wrong.
        const entry = answer.get(mappingIdOf(item)) ?? { ...item, investigation_data_points: [] }
        setNews({ of: item, entry })
        setFailed(false)
      },
      () => setFailed(true),
    )
  }, [item, memberId, isVisualizing, returns, changes])
  useFailedLoad(hasFailed && (() => setReturns(last => last + 1)))

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useReturnToScreen(() => {
    timer.current = setTimeout(() => setReturns(last => last + 1), RETURN_MS)
  })
  useEffect(() => () => clearTimeout(timer.current), [])

  return news?.of === item ? news.entry : item
}
