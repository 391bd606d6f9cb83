import { act, renderHook } from '@testing-library/react-native'
import { useCountdown } from '@/ui/useCountdown'

const HOUR_MS = 3_600_000

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))

test.each([
  ['set back, the count goes on', -HOUR_MS, 20],
  ['running on while the app slept, the wait is over', HOUR_MS, 0],
])('with the clock %s', (_name, jumpMs, secondsLeft) => {
  const { result } = renderHook(() => useCountdown(30))
  pass(10_000)
  jest.setSystemTime(Date.now() + jumpMs)
  pass(1_000)
  expect(result.current[0]).toBe(secondsLeft)
  pass(20_000)
  expect(result.current[0]).toBe(0)
})

test('it begins anew, and keeps no timer once it is over', () => {
  const { result } = renderHook(() => useCountdown())
  expect(jest.getTimerCount()).toBe(0)
  act(() => result.current[1](2))
  pass(1_000)
  act(() => result.current[1](3))
  pass(1_000)
  expect(result.current[0]).toBe(2)
  pass(2_000)
  expect(result.current[0]).toBe(0)
  expect(jest.getTimerCount()).toBe(0)
})
