/*
 * Drives `useAnswer` through changing questions, repeats and refreshes, and checks both what it
 * shows and what `onEnd` hears. Requests are settled by hand or by queued mock answers, and `act`
 * lets state and effects catch up before the checks.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useAnswer } from '@/core/useAnswer'

test('an answer stays while the next is awaited, a failure removes it, and only the newest end is heard', async () => {
  // Each request leaves its resolver here, so the test can settle them one by one: `ends[2]`
  // belongs to the third.
  const ends: ((end: string | Promise<never>) => void)[] = []
  const onEnd = jest.fn()
  const { result, rerender } = renderHook(
    (question: string | undefined) => useAnswer(question, () => new Promise(end => ends.push(end)), onEnd),
    { initialProps: undefined as string | undefined },
  )
  const shown = () => {
    const { answer, isLoading, hasFailed } = result.current
    return [answer, isLoading && 'loading', hasFailed && 'failed'].filter(Boolean).join(', ')
  }
  // A promise resolved with a rejected one rejects too, so this ends a request either way.
  const end = (request: number, how: string | Promise<never>) => act(async () => ends[request]?.(how))
  const failure = () => Promise.reject(new Error('No.'))
  expect([shown(), ends.length]).toEqual(['', 0])

  rerender('Anna')
  expect(shown()).toBe('loading')
  await end(0, 'Anna’s')
  rerender('Ben')
  expect(shown()).toBe('Anna’s, loading')
  await end(1, failure())
  expect(shown()).toBe('failed')

  // Asking again is quiet: request 2 starts while the failure stays in view.
  act(() => result.current.askAgain())
  expect(shown()).toBe('failed')
  act(() => result.current.retry())
  expect(shown()).toBe('loading')
  // The retry has replaced request 2 with request 3, so this answer is dropped and `onEnd` never
  // hears it.
  await end(2, 'old')
  expect(shown()).toBe('loading')
  await end(3, 'Ben’s')
  expect(shown()).toBe('Ben’s')
  expect(onEnd.mock.calls).toEqual([['Anna’s'], [undefined], ['Ben’s']])
})

test('a refresh brings a new answer, and leaves everything as it was if none comes', async () => {
  const onEnd = jest.fn()
  const ask = jest
    .fn()
    .mockResolvedValueOnce('old')
    .mockRejectedValueOnce(new Error('No.'))
    .mockResolvedValue('new')
  const { result } = renderHook(() => useAnswer('Anna', ask, onEnd))
  // Lets the first answer arrive. Otherwise the refresh would join that request instead of
  // starting its own.
  await act(async () => {})
  const outcomes: boolean[] = []
  const refresh = () => act(async () => void result.current.refresh().then(hasCome => outcomes.push(hasCome)))
  await refresh()
  expect(result.current).toMatchObject({ answer: 'old', hasFailed: false })
  await refresh()
  expect(result.current.answer).toBe('new')
  // The failed refresh shows only in its own outcome, false; `onEnd` isn't called for it.
  expect([outcomes, onEnd.mock.calls]).toEqual([
    [false, true],
    [['old'], ['new']],
  ])
})

test.each([
  ['while the app refreshes', ['refresh', 'askAgain']],
  ['just before the app refreshes', ['askAgain', 'refresh']],
] as const)('a failure is told if the customer asks %s', async (_when, steps) => {
  const onEnd = jest.fn()
  const ask = jest.fn().mockResolvedValueOnce('old').mockRejectedValue(new Error('No.'))
  const { result } = renderHook(() => useAnswer('Anna', ask, onEnd))
  await act(async () => {})
  // Each step gets its own `act`, so its effects run before the next. If `askAgain` comes first,
  // `refresh` finds a request under way and adds none; if it comes second, its request replaces
  // the refresh's. Either way one failure is told.
  for (const step of steps) act(() => void result.current[step]())
  await act(async () => {})
  expect(onEnd.mock.calls).toEqual([['old'], [undefined]])
  // Nothing else is awaited now, so this failure stays silent and the count remains two.
  await act(async () => void result.current.refresh())
  expect(onEnd).toHaveBeenCalledTimes(2)
})

test('a refresh waits for an answer that is on its way, and doesn’t begin anew', async () => {
  let answer = (_answer: string) => {}
  const ask = jest.fn(() => new Promise<string>(resolve => (answer = resolve)))
  const { result } = renderHook(() => useAnswer('Anna', ask))
  const outcomes: boolean[] = []
  // The first request is still open, so the refresh only registers for its outcome. One answer
  // then fills the hook and resolves the refresh with true.
  await act(async () => void result.current.refresh().then(hasCome => outcomes.push(hasCome)))
  await act(async () => answer('hers'))
  expect([ask.mock.calls.length, result.current.answer, outcomes]).toEqual([1, 'hers', [true]])
})
