import { act, renderHook } from '@testing-library/react-native'
import { hideSnackbar, showSnackbar, toastAlertMessage, useShownSnackbar } from '@/core/messages/snackbar'
import { showErrorToast, Toast, useShownToast } from '@/core/messages/toast'
import { useOneAtATime } from '@/ui/useOneAtATime'

afterEach(() => {
  Toast.hide()
  hideSnackbar()
})

const FAILED = 'Something went wrong'
const action = { text: 'Show photos', onPress: jest.fn() }

/** Waits until the app has done its next steps. */
const happen = (what?: () => void) =>
  act(async () => {
    what?.()
    await new Promise(resolve => setTimeout(resolve))
  })

function aForm() {
  const { result } = renderHook(() => ({
    save: useOneAtATime()[1],
    messages: [useShownToast()?.text1, useShownSnackbar()?.text].filter(Boolean),
  }))
  /** Begins a try. The returned function ends it. */
  async function begin() {
    let answer!: (say: () => void) => void
    const answered = new Promise<() => void>(resolve => (answer = resolve))
    await happen(() => result.current.save(async () => (await answered)()))
    return (say: () => void) => happen(() => answer(say))
  }
  return { begin, messages: () => result.current.messages }
}

test.each([
  ['toast', () => showErrorToast(FAILED)],
  ['snackbar', () => toastAlertMessage(FAILED)],
])('a try takes away the %s with which the last one ended', async (_kind, fail) => {
  const { begin, messages } = aForm()
  const end = await begin()
  await end(fail)
  expect(messages()).toEqual([FAILED])
  await begin()
  expect(messages()).toEqual([])
})

const nothing = () => {}
test.each([
  ['something else showed meanwhile', () => showErrorToast(FAILED), nothing, nothing],
  ['something else showed since', nothing, () => showErrorToast('Too large'), () => showErrorToast(FAILED)],
  ['offers something', nothing, () => Toast.show({ type: 'info', text1: FAILED, action }), nothing],
  [
    'stays until it is hidden',
    nothing,
    () => showSnackbar({ text: FAILED, duration: 'indefinite' }),
    nothing,
  ],
])('a try leaves a message that %s', async (_which, meanwhile, atItsEnd, since) => {
  const { begin, messages } = aForm()
  const end = await begin()
  await happen(meanwhile)
  await end(atItsEnd)
  await happen(since)
  await begin()
  expect(messages()).toEqual([FAILED])
})
