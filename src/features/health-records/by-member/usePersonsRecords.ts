import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { HealthRecordsDetails } from '@/core/api/health/healthRecords'
import { getHealthRecordsForFamilyMember } from '@/core/api/health/healthRecordsApi'
import { LONGEST_ATTEMPT_MS } from '@/core/http/keepTrying'
import { Toast } from '@/core/messages/toast'
import { useChangesAndDeletions } from '@/features/health-records/recordsChanged'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

type PersonsRecords = NonNullable<HealthRecordsDetails['result']>

type Shown = {
  /** The query for the person's records. It also identifies the person. */
  query: string
  records?: PersonsRecords
  isLoading: boolean
  /** There is nothing to show, but another try may help. */
  hasFailed: boolean
}

/** Resolves to undefined after a failure. */
const fetchRecords = (query: string): Promise<PersonsRecords | undefined> =>
  getHealthRecordsForFamilyMember(query).then(
    ({ result = {} }) => result,
    () => undefined,
  )

const startRequest = (query: string) => ({ query, startedAt: Date.now(), answer: fetchRecords(query) })

/**
 * The records and the health profile of one person at a time, at first of everybody. When the customer chooses another
 * person, the old records disappear at once, and late answers for the old person aren't shown.
 */
export function usePersonsRecords() {
  const [shown, setShown] = useState<Shown>({ query: '', isLoading: true, hasFailed: false })
  const newest = useRef<ReturnType<typeof startRequest>>(undefined)
  const isShown = (query: string) => newest.current?.query === query

  async function ask(query: string) {
    const request = startRequest(query)
    newest.current = request
    const answer = await request.answer
    if (newest.current === request)
      setShown(({ records = answer }) => ({
        query,
        records: answer ?? records,
        isLoading: false,
        hasFailed: !records,
      }))
    return answer
  }

  /** Resolves to true if the records have come and the same person is still chosen. */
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
   * The records stay on screen during the reload. A form may still be saving after the customer has chosen another
   * person. So it gets the details of its own person.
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

  // If she comes back while the loading still shows, the answer that is on its way is enough.
  useReturnToScreen(async () => {
    const { startedAt = 0, answer } = newest.current ?? {}
    const isUnderWay = shown.isLoading && Date.now() - startedAt < LONGEST_ATTEMPT_MS
    return (await (isUnderWay ? answer : ask(shown.query))) !== undefined
  })

  return { ...shown, load, reload }
}
