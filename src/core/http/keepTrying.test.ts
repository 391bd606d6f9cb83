/*
 * Plays the repeater against fake timers and a mocked network whose listener the test keeps, so
 * minutes of waiting pass at once.
 */
import { keepTrying } from '@/core/http/keepTrying'

let mockTell = (_isConnected: boolean) => {}
jest.mock('@/platform/device/network', () => ({
  network: {
    isConnected: () => true,
    onChange: (listener: typeof mockTell) => {
      mockTell = listener
      return () => {}
    },
  },
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const never = () => new Promise<boolean>(() => {})

test.each([
  ['an attempt that fails', async () => false, 2_000],
  ['an attempt that breaks', () => Promise.reject(new Error()), 2_000],
  ['an attempt that never ends', never, 22_000],
])('%s is followed by another, until one succeeds', async (_what, firstAttempt, afterMs) => {
  const task = jest.fn().mockImplementationOnce(firstAttempt).mockResolvedValue(true)
  keepTrying(task)
  // The first pause is 2,000 ms. An attempt that never ends first uses up its limit of 20,000 ms,
  // hence 22,000. One millisecond earlier there must be no second call.
  await jest.advanceTimersByTimeAsync(afterMs - 1)
  expect(task).toHaveBeenCalledTimes(1)
  await jest.advanceTimersByTimeAsync(1)
  expect(task).toHaveBeenCalledTimes(2)
  await jest.advanceTimersByTimeAsync(120_000)
  expect(task).toHaveBeenCalledTimes(2)
})

test('a connection that returns is used at once', async () => {
  const task = jest.fn().mockResolvedValue(false)
  const stop = keepTrying(task)
  // Lets the first attempt end. While it was still running, the listener's call would start
  // nothing.
  await jest.advanceTimersByTimeAsync(0)
  mockTell(true)
  expect(task).toHaveBeenCalledTimes(2)
  stop()
})
