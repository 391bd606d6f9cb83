import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import { getImportantInvestigations } from '@/core/api/health/healthProfileApi'
import type { OwnReport, SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { hasSucceeded } from '@/core/hasSucceeded'
import { sampleSnapshotData } from '@/features/health-profile/member-page/snapshot/sample/sampleSnapshotData'
import { serializeData } from '@/features/health-profile/member-page/snapshot/serializeData'
import { useMemberState } from '@/features/health-profile/member-page/useMemberState'
import { useChangesAndDeletions } from '@/features/health-records/recordsChanged'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

type Values = {
  /** During "reloading", the old values stay on screen. */
  stage: 'loading' | 'reloading' | 'loaded' | 'failed'
  sections: SnapshotSection[]
  reportDetails: OwnReport[] | null
  /** The number of the request that brought these values. */
  turn: number
}

const NOTHING: Values = { stage: 'loading', sections: [], reportDetails: null, turn: 0 }

const SAMPLE_APPEARS_AFTER_MS = 1_000

type ValuesFollowers = {
  /** Called when the values are requested. */
  onLoad: () => void
  onLoaded: () => void
}

/** A member's laboratory values, or the sample values instead. */
export function useMemberValues(
  memberId: RecordId | undefined,
  isVisualizing: boolean,
  { onLoad, onLoaded }: ValuesFollowers,
) {
  const [values, setValues] = useMemberState(memberId, NOTHING)
  const [isSampleReady, setSampleReady] = useState(false)
  const turns = useRef(0)
  const lastLoad = useRef(0)

  /** A later answer may arrive first. The answer to the newest request stays. */
  async function ask(id: RecordId) {
    const turn = ++turns.current
    const answer = await getImportantInvestigations(id)
    const sections = serializeData(answer)
    const news: Values = { stage: 'loaded', sections, reportDetails: answer.vz_reports ?? null, turn }
    setValues(last => (last.turn > turn ? last : news))
  }

  function load(stage: 'loading' | 'reloading') {
    if (memberId === undefined) return
    setValues(last => (stage === 'loading' ? NOTHING : { ...last, stage }))
    onLoad()
    const asked = ask(memberId)
    const turn = turns.current
    lastLoad.current = turn
    asked.then(onLoaded, () => turn === lastLoad.current && setValues(last => ({ ...last, stage: 'failed' })))
  }

  const start = useEffectEvent(() => load('loading'))
  useEffect(() => {
    if (!isVisualizing) return start()
    const timer = setTimeout(() => setSampleReady(true), SAMPLE_APPEARS_AFTER_MS)
    return () => {
      clearTimeout(timer)
      setSampleReady(false)
    }
  }, [memberId, isVisualizing])

  /** After a failure, the old values stay. */
  const reload = () => (memberId === undefined ? undefined : void ask(memberId).catch(() => undefined))
  const changes = useChangesAndDeletions()
  // If a report is deleted, its values go, too.
  useUpdateEffect(() => reload(), [changes])

  const { stage, sections, reportDetails } = values
  const isEmpty = sections.length === 0
  useReturnToScreen(from => {
    if (isVisualizing || memberId === undefined) return true
    // She may have left the app in the middle of a search, which a load would end.
    if (from === 'app') return hasSucceeded(ask(memberId))
    load(isEmpty && stage !== 'loaded' ? 'loading' : 'reloading')
    return true
  })

  return {
    sections: isVisualizing ? serializeData(sampleSnapshotData) : sections,
    isLoading: isVisualizing ? !isSampleReady : stage === 'loading',
    /** The last request for the member's own values was answered, even if there are none. */
    isLoaded: stage === 'loaded',
    hasFailed: !isVisualizing && isEmpty && stage === 'failed',
    /** As far as the app knows, the member has no values. */
    isWithoutValues: isEmpty && (stage === 'loaded' || stage === 'failed'),
    reportDetails,
    retry: () => load('loading'),
    reload,
  }
}
