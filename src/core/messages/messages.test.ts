/*
 * Drives the toast and snackbar stores through their hooks, with fake timers in place of real
 * waiting. Both stores live at module level, so a message left on screen would carry over into the
 * next test; the first three tests therefore end with nothing shown.
 */
import { act, renderHook } from '@testing-library/react-native'
import { hideSnackbar, showSnackbar, toastAlertMessage, useShownSnackbar } from '@/core/messages/snackbar'
import { Toast, useShownToast } from '@/core/messages/toast'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a toast goes by itself, by a press, or when another takes its place', () => {
  const { result: shown } = renderHook(useShownToast)
  const onHide = jest.fn()
  act(() => Toast.show({ type: 'info', text1: 'Price changed', onHide }))
  act(() => void jest.advanceTimersByTime(2_000))
  act(() => Toast.show({ type: 'tomatoToast', text1: 'Test added to the cart', onHide }))
  expect(onHide).not.toHaveBeenCalled()
  // At 4 s the first toast's 3 s would be over, but its timer was cleared at 2 s, so the second
  // stays until 5 s.
  act(() => void jest.advanceTimersByTime(2_000))
  expect(shown.current?.text1).toBe('Test added to the cart')
  act(() => void jest.advanceTimersByTime(1_000))
  expect(shown.current).toBeUndefined()
  // With nothing on screen this returns early, so the count stays at one.
  act(() => Toast.hide())
  expect(onHide).toHaveBeenCalledTimes(1)
})

test('an offer comes back once the toast over it has gone, unless it was withdrawn', () => {
  const { result: shown } = renderHook(useShownToast)
  const offer = { type: 'info' as const, text1: 'Not sent', action: { text: 'Show', onPress: jest.fn() } }
  const cover = () => Toast.show({ type: 'info', text1: 'Test added to the cart' })
  act(() => Toast.show(offer))
  act(cover)
  // The second cover replaces one without an action, which isn't kept, so the offer waits only
  // once.
  act(cover)
  expect(shown.current?.text1).toBe('Test added to the cart')
  act(() => void jest.advanceTimersByTime(3_000))
  expect(shown.current).toBe(offer)
  act(cover)
  // Messages are compared by identity, so this needs the same object that was shown.
  act(() => Toast.withdraw(offer))
  act(() => void jest.advanceTimersByTime(3_000))
  expect(shown.current).toBeUndefined()
  act(() => Toast.show(offer))
  act(cover)
  // Hiding the cover brings the offer back, so the loop must hide that too.
  act(Toast.hideAll)
  expect(shown.current).toBeUndefined()
})

test('an indefinite snackbar stays until it is dismissed', () => {
  const { result: shown } = renderHook(useShownSnackbar)
  act(() => showSnackbar({ text: 'Offline', duration: 'indefinite' }))
  act(() => void jest.advanceTimersByTime(60_000))
  expect(shown.current?.text).toBe('Offline')
  act(() => hideSnackbar())
  expect(shown.current).toBeUndefined()
})

test('given options take the place of the text', () => {
  const { result: shown } = renderHook(useShownSnackbar)
  const onShown = jest.fn()
  act(() => toastAlertMessage('Text', 'short', { text: 'Options', backgroundColor: 'red' }, onShown))
  // The store holds a copy of the options, so `toBe` would fail here.
  expect(shown.current).toEqual({ text: 'Options', backgroundColor: 'red' })
  expect(onShown).toHaveBeenCalled()
})
