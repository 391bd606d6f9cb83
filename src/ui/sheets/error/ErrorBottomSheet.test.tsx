import { ThemeProvider } from '@react-navigation/native'
import { configureStore } from '@reduxjs/toolkit'
import { act, render, screen, userEvent } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { ErrorBottomSheet } from '@/ui/sheets/error/ErrorBottomSheet'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/useNewOrderFunnelBottomSheets'
import { lightTheme } from '@/ui/theme'

type Screen = { name: string; params?: object }

const mockDispatch = jest.fn()
let mockScreens: Screen[] = []
jest.mock('@/core/navigation/navigationRef', () => ({
  navigationRef: {
    isReady: () => true,
    getState() {
      return this.getRootState()
    },
    getRootState: () => ({
      key: 'root',
      index: mockScreens.length - 1,
      routes: mockScreens.map(screen => ({ ...screen, key: screen.name })),
    }),
    dispatch: (action: unknown) => mockDispatch(action),
  },
}))

const slots = { name: 'SelectSlots', params: { addressId: 7 } }
const summary = { name: 'NewPaymentSummary', params: { from: 'slots' } }
const tabs = { name: 'HomeContainer' }

test.each([
  ['at the root only closes', [tabs], undefined, false],
  ['opens a deeper screen afresh', [tabs, slots], slots, false],
  [
    'gives the slots of the summary back and goes home',
    [tabs, slots, summary],
    { ...summary, ...tabs },
    true,
  ],
])('the main button %s', async (_what, screens, opened, unlocksSlots) => {
  mockScreens = screens
  mockDispatch.mockClear()
  const actions: string[] = []
  const store = configureStore({
    reducer: (state = { newCart: { slotDetails: [] }, sentOrder: {} }, { type }: { type: string }) => {
      actions.push(type)
      return state
    },
  })
  let open = () => {}
  function Screen() {
    const { errorBottomSheetProps } = useNewOrderFunnelBottomSheets()
    open = errorBottomSheetProps.openBottomSheet
    return <ErrorBottomSheet {...errorBottomSheetProps} title="Oops" description="" ctaText="Try again" />
  }
  render(
    <Provider store={store}>
      <ThemeProvider value={lightTheme}>
        <Screen />
      </ThemeProvider>
    </Provider>,
  )
  act(open)
  await userEvent.press(await screen.findByText('Try again'))

  expect(screen.queryByText('Oops')).toBeNull()
  expect(actions.includes('newCart/unLockSlots/fulfilled')).toBe(unlocksSlots)
  const replacement = expect.objectContaining({ type: 'REPLACE', target: 'root', payload: opened })
  expect(mockDispatch.mock.calls).toEqual(opened ? [[replacement]] : [])
})
