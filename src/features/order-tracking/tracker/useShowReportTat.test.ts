import { act, renderHook } from '@testing-library/react-native'
import { useShowReportTat } from '@/features/order-tracking/tracker/useShowReportTat'
import { realtimeDatabase } from '@/platform/outside/realtimeDatabase'
import type { RealtimeValue } from '@/platform/outside/realtimeDatabase.types'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const answerAfter = (ms: number, value: unknown) =>
  new Promise<RealtimeValue>(resolve => setTimeout(() => resolve({ exists: value !== null, value }), ms))

test.each([
  ['on', answerAfter, true, [undefined, true, true, true]],
  ['missing', answerAfter, null, [undefined, false, false, false]],
  ['out of reach', () => Promise.reject(new Error('denied')), null, [false, false, false, false]],
  [
    'late',
    (ms: number, value: unknown) => answerAfter(10 * ms, value),
    true,
    [undefined, undefined, false, true],
  ],
])('a flag that is %s', async (_name, read, value, expected) => {
  jest.spyOn(realtimeDatabase, 'read').mockImplementation(() => read(500, value))
  const { result, unmount } = renderHook(useShowReportTat)
  const seen = []
  for (const ms of [0, 600, 2_500, 2_000]) {
    await act(() => jest.advanceTimersByTimeAsync(ms))
    seen.push(result.current)
  }
  expect(seen).toEqual(expected)
  unmount()
  expect(jest.getTimerCount()).toBe(0)
})
