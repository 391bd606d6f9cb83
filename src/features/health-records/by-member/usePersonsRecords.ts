import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { HealthRecordsDetails } from '@/core/api/health/healthRecords'
import { getHealthRecordsForFamilyMember } from '@/core/api/health/healthRecordsApi'
import { Toast } from '@/core/messages/toast'
import { useChangesAndDeletions } from '@/features/health-records/recordsChanged'

type PersonsRecords = NonNullable<HealthRecordsDetails['result']>

type Shown = {
  /** Names the person. */
  query: string
  records?: PersonsRecords
  isLoading: boolean
  /** There is nothing to show, and another try may help. */
  hasFailed: boolean
}

/** Gives nothing when no answer came. */
const fetchRecords = (query: string): Promise<PersonsRecords | undefined> =>
  getHealthRecordsForFamilyMember(query).then(
    ({ result = {} }) => result,
    () => undefined,
  )

/**
 * The records and the health profile of one person at a time, at first of everybody. What belongs to one person is gone
 * as soon as another is asked for, and answers that come for the former aren't shown.
 */
export function usePersonsRecords() {
  const [shown, setShown] = useState<Shown>({ query: '', isLoading: true, hasFailed: false })
  const newest = useRef<{ query: string }>(undefined)
  const isShown = (query: string) => newest.current?.query === query

  async function ask(query: string) {
    const request = { query }
    newest.current = request
    const answer = await fetchRecords(query)
    if (newest.current === request)
      setShown(({ records = answer }) => ({
        query,
        records: answer ?? records,
        isLoading: false,
        hasFailed: !records,
      }))
    return answer
  }

  /** Resolves to whether the person's records have come, and still matter. */
  async function load(query: string) {
    setShown(before => ({
      query,
      records: before.query === query ? before.records : undefined,
      isLoading: true,
      hasFailed: false,
    }))
    return (await ask(query)) !== undefined && isShown(query)
  }

  /**
   * The present records stay on screen meanwhile. A form that was left may still have something to save: it is told what
   * its own person has, whoever is shown now.
   */
  async function reload() {
    const { query } = shown
    const answer = await (isShown(query) ? ask(query) : fetchRecords(query))
    if (!answer && isShown(query))
      Toast.show({
        type: 'tomatoToast',
        position: 'bottom',
        text1: 'Failed to update health profile',
        onPress: Toast.hide,
      })
    return answer?.profile
  }

  const changes = useChangesAndDeletions()
  const refresh = useEffectEvent(() => void ask(shown.query))
  useEffect(() => {
    refresh()
    return () => {
      newest.current = undefined
    }
  }, [changes])

  return { ...shown, load, reload }
}
