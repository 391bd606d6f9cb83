/*
 * Tests that the pause before another code survives changes of the phone's clock, using fake
 * timers that also control Date.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useResend } from '@/features/auth/code/useResend'

const HOUR_MS = 3_600_000

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each([
  ['set back, the count goes on', -HOUR_MS, 20],
  ['running on while the app slept, the wait is over', HOUR_MS, 0],
])('with the clock %s', (_name, jumpMs, secondsLeft) => {
  const { result } = renderHook(() => useResend('9876543210'))
  act(() => jest.advanceTimersByTime(10_000))
  // This moves the clock without running timers, so the countdown meets the jump only in the next
  // second. Ten of 30 seconds have passed: after a jump back 20 remain, after a jump ahead none.
  jest.setSystemTime(Date.now() + jumpMs)
  act(() => jest.advanceTimersByTime(1_000))
  expect(result.current.resendTimerInSeconds).toBe(secondsLeft)
  act(() => jest.advanceTimersByTime(20_000))
  expect(result.current.showResend).toBe(true)
})
