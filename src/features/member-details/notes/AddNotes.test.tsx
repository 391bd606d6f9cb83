/*
 * Renders the notes card on a real booking store and opens it by a press, as a customer would. One
 * table checks which typed text reaches the store, the other which errors survive when the field
 * loses focus.
 */
import { ThemeProvider } from '@react-navigation/native'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { updateError } from '@/features/cart/newCartSlice'
import { updatePatient } from '@/features/cart/patients/patientsSlice'
import { AddNotes } from '@/features/member-details/notes/AddNotes'
import { aPatient, bookingStore } from '@/testing/bookingStore'
import { lightTheme } from '@/ui/theme'

jest.useFakeTimers()

const field = () => screen.getByTestId('notes-addition')

async function openNotes() {
  const store = bookingStore(aPatient('1'))
  await renderAsync(
    <Provider store={store}>
      <ThemeProvider value={lightTheme}>
        <AddNotes listRef={{ current: null }} />
      </ThemeProvider>
    </Provider>,
  )
  await fireEventAsync.press(screen.getByTestId('add-notes'))
  return store
}

test.each([
  [['Ring ', 'Ring t'], 'Ring t'],
  [['Ring\nthe bell '], 'Ring\nthe bell '],
  [['bell ', 'bell 2'], 'bell'],
  [['bell', 'bell,'], 'bell'],
  [['bell', '  '], '  '],
])('typing %j leaves %j', async (texts, kept) => {
  const store = await openNotes()
  // The texts are typed in turn, because a refused text falls back to what the one before it left
  // in the store.
  for (const text of texts) await fireEventAsync.changeText(field(), text)
  expect(store.getState().newCart.additionalNotes).toBe(kept)
})

test.each([
  ['the doctor’s', () => updateError({ type: 'doctor', error: 'Wrong' })],
  [
    'a patient’s',
    () => updatePatient({ id: '1', changes: { errors: { name: 'Wrong', age: '', gender: '', test: '' } } }),
  ],
])(
  'leaving the field clears %s older error, but not one that took the focus away',
  async (_name, failCheck) => {
    const store = await openNotes()
    // Searches the whole state as text, so one check serves for both the doctor's error and a
    // patient's.
    const isShown = () => JSON.stringify(store.getState()).includes('Wrong')
    await fireEventAsync(field(), 'focus')
    // The error is written between focus and blur, so it is newer than the snapshot taken on
    // focus.
    await act(async () => void store.dispatch(failCheck()))
    await fireEventAsync(field(), 'blur')
    expect(isShown()).toBe(true)

    // This second focus takes the same error into the snapshot, so the blur may clear it.
    await fireEventAsync(field(), 'focus')
    await fireEventAsync(field(), 'blur')
    expect(isShown()).toBe(false)
  },
)
