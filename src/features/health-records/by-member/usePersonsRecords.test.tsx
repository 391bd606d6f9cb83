/*
 * Tests the hook against a pretended server whose answers the test releases by hand, so that
 * answers can arrive late or in the wrong order. `open` renders the hook, answers its first
 * request and hands out the tools that the tests share. From there each test loads another person,
 * reloads, or announces a change, and checks what is shown before and after each answer.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { Toast } from '@/core/messages/toast'
import { usePersonsRecords } from '@/features/health-records/by-member/usePersonsRecords'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { appState } from '@/platform/device/appState'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

/**
 * The same form of query that `recordsQueryOf` builds for a relative. The empty query stands for
 * everybody, with whom the hook starts.
 */
const ARJUN = 'customer_relation_id=2002'
const TARA = 'customer_relation_id=2003'
const profile = (activity_level: string) => [200, { result: { profile: { activity_level } } }] as const

/** Each request waits until the test answers it, in any order. */
async function open() {
  // Requests that have reached the server and have no answer yet, oldest first.
  const waiting: { query: string; answer: (answer: Answer) => void }[] = []
  const sent = pretendServer(
    ({ address }) =>
      new Promise(answer => waiting.push({ query: address.split('?')[1] ?? '', answer: answer as never })),
  )
  const { result } = renderHook(usePersonsRecords)
  // Answers the oldest waiting request with this query. It first waits for the request to arrive,
  // since that may take a few asynchronous steps.
  const answer = async (query: string, content: Answer) => {
    await waitFor(() => expect(waiting.some(request => request.query === query)).toBe(true))
    // The request is taken out of the list, so a second answer to the same query goes to the next
    // request and not to this one again.
    const [request] = waiting.splice(
      waiting.findIndex(each => each.query === query),
      1,
    )
    await act(async () => request?.answer(content))
  }
  await answer('', profile('daily'))
  // A function, because `result.current` is replaced on each render and a stored value would go
  // stale.
  const shown = () => [result.current.records?.profile?.activity_level, result.current.isLoading]
  await waitFor(() => expect(shown()).toEqual(['daily', false]))
  return { result, answer, shown, sent }
}

test('the next person’s page shows nothing of the last one, and late answers are dropped', async () => {
  const { result, answer, shown } = await open()
  // `void` hides the promise from `act`, which therefore ends at once. The loading state can then
  // be checked before any answer.
  act(() => void result.current.load(ARJUN))
  expect(shown()).toEqual([undefined, true])
  act(() => void result.current.load(TARA))
  // By now the newest request is Tara's, so this answer must not change the state.
  await answer(ARJUN, profile('rarely'))
  expect(shown()).toEqual([undefined, true])
  await answer(TARA, [500])
  await waitFor(() => expect(result.current).toMatchObject({ hasFailed: true, isLoading: false }))
  expect(shown()).toEqual([undefined, false])
})

test('a form gets the details of its own person, even if another one is shown by now', async () => {
  const { result, answer, shown } = await open()
  // Taken from the render that still shows everybody, as a form opened then would hold it. Its
  // query stays empty after Arjun is chosen.
  const { reload } = result.current
  act(() => void result.current.load(ARJUN))
  const reloaded = reload()
  await answer('', profile('never'))
  expect(await reloaded).toEqual({ activity_level: 'never' })
  expect(shown()).toEqual([undefined, true])
  await answer(ARJUN, profile('rarely'))
  await waitFor(() => expect(shown()).toEqual(['rarely', false]))
})

test('after a change elsewhere, the records are fetched again, and the old ones stay until then', async () => {
  const { answer, shown } = await open()
  // Unlike `load`, this refresh doesn't switch `isLoading` on, so the old records show no sign of
  // it.
  act(tellRecordsChanged)
  expect(shown()).toEqual(['daily', false])
  await answer('', profile('rarely'))
  await waitFor(() => expect(shown()).toEqual(['rarely', false]))
})

test('a reload replaces what is shown, or says that it failed', async () => {
  const show = jest.spyOn(Toast, 'show')
  const { result, answer, shown } = await open()
  let reloaded = result.current.reload()
  expect(shown()).toEqual(['daily', false])
  await answer('', profile('rarely'))
  expect(await reloaded).toEqual({ activity_level: 'rarely' })
  await waitFor(() => expect(shown()).toEqual(['rarely', false]))

  reloaded = result.current.reload()
  await answer('', [500])
  expect(await reloaded).toBeUndefined()
  expect(shown()).toEqual(['rarely', false])
  expect(show).toHaveBeenCalledWith(expect.objectContaining({ text1: 'Failed to update health profile' }))
})

test('records that are on their way aren’t asked for again when she comes back to the app', async () => {
  // The spy must be in place before the hook renders, or the listeners it registers wouldn't be
  // recorded.
  const watch = jest.spyOn(appState, 'onChange')
  const { result, answer, shown, sent } = await open()
  act(() => void result.current.load(ARJUN))
  await act(async () => {
    for (const state of ['background', 'active'] as const) watch.mock.calls.forEach(([tell]) => tell(state))
  })
  await answer(ARJUN, profile('rarely'))
  await waitFor(() => expect(shown()).toEqual(['rarely', false]))
  // The opening request and Arjun's. A third would mean that the return to the app had asked
  // again.
  expect(sent).toHaveLength(2)
})
