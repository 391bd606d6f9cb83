import { act, renderHook } from '@testing-library/react-native'
import { useNetworkError } from '@/ui/sheets/error/useNetworkError'

let mockIsOnline = true
let mockTell = () => {}
jest.mock('@/platform/device/network', () => ({
  network: {
    isConnected: () => mockIsOnline,
    onChange: (listener: () => void) => {
      mockTell = listener
      return () => {}
    },
  },
}))

function turn(isOnline: boolean, forMs: number) {
  act(() => {
    mockIsOnline = isOnline
    mockTell()
  })
  act(() => jest.advanceTimersByTime(forMs))
}

beforeEach(() => {
  jest.useFakeTimers()
  mockIsOnline = true
})
afterEach(() => jest.useRealTimers())

test.each([
  ['a short drop of the connection disturbs nobody', { name: 'ProductPage' }, 900, false],
  ['a longer one opens the sheet', { name: 'ProductPage' }, 1_000, true],
  ['but not on the first screen', undefined, 1_000, false],
])('%s', (_what, route, offlineMs, opens) => {
  const { result } = renderHook(() => useNetworkError({ route }))
  turn(false, offlineMs)
  turn(true, 1_000)
  expect(result.current.offlineErrorBottomSheetProps.show).toBe(opens)
  expect(result.current.isConnected).toBe(true)
})
