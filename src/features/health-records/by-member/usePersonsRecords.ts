import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { getHealthRecordsForFamilyMember } from '@/core/api/healthApi'
import type { HealthRecordsDetails } from '@/core/api/healthRecords'
import { Toast } from '@/core/messages/toast'

type PersonsRecords = NonNullable<HealthRecordsDetails['result']>

type Shown = {
  /** Names the person. */
  query: string
  records?: PersonsRecords
  isLoading: boolean
  /** There is nothing to show, and another try may help. */
  hasFailed: boolean
}

/**
 * The records and the health profile of one person at a time, at first of everybody. What belongs to one person is gone
 * as soon as another is asked for, and answers that come for the former are dropped.
 */
export function usePersonsRecords() {
  const [shown, setShown] = useState<Shown>({ query: '', isLoading: true, hasFailed: false })
  const newest = useRef<{ query: string }>(undefined)

  /** Gives nothing when no answer came, or none that still matters. */
  async function ask(query: string): Promise<PersonsRecords | undefined> {
    const request = { query }
    newest.current = request
    const answer = await getHealthRecordsForFamilyMember(query).then(
      ({ result = {} }) => result,
      () => undefined,
    )
    if (newest.current?.query !== query) return undefined
    if (newest.current === request)
      setShown(({ records = answer }) => ({
        query,
        records: answer ?? records,
        isLoading: false,
        hasFailed: !records,
      }))
    return answer
  }

  function load(query: string) {
    setShown(before => ({
      query,
      records: before.query === query ? before.records : undefined,
      isLoading: true,
      hasFailed: false,
    }))
    return ask(query)
  }

  /** The present records stay on screen meanwhile. */
  async function reload() {
    const { query, records } = shown
    if (newest.current?.query !== query) return undefined
    const answer = await (records ? ask(query) : load(query))
    if (!answer && newest.current?.query === query)
      Toast.show({
        type: 'tomatoToast',
        position: 'bottom',
        text1: 'Failed to update health profile',
        onPress: Toast.hide,
      })
    return answer?.profile
  }

  const start = useEffectEvent(() => void ask(shown.query))
  useEffect(() => {
    start()
    return () => {
      newest.current = undefined
    }
  }, [])

  return { ...shown, load, reload }
}
