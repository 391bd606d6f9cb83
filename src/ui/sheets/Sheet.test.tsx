import { ThemeProvider } from '@react-navigation/native'
import { act, render, screen, userEvent } from '@testing-library/react-native'
import { createRef, type ReactNode } from 'react'
import { Text } from 'react-native'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetHost } from '@/ui/sheets/SheetHost'
import { lightTheme } from '@/ui/theme'

const mockBackListeners: (() => boolean)[] = []
jest.mock('@/platform/device/input/backButton', () => ({
  backButton: {
    onPress(listener: () => boolean) {
      mockBackListeners.push(listener)
      return () => mockBackListeners.splice(mockBackListeners.indexOf(listener), 1)
    },
  },
}))
/** Whether somebody dealt with the press. */
function pressBack(): boolean {
  let isHandled = false
  act(() => {
    isHandled = mockBackListeners.at(-1)?.() ?? false
  })
  return isHandled
}

const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider value={lightTheme}>{children}</ThemeProvider>
)

const loadingEnds = () => act(async () => {})

function renderPresented(pressBehavior: 'close' | 'none') {
  const sheet = createRef<SheetMethods>()
  const setShow = jest.fn()
  render(
    <SheetHost>
      <Text>The app</Text>
      <BottomSheetModalShell ref={sheet} setShow={setShow} pressBehavior={pressBehavior}>
        <Text>Choose a slot</Text>
      </BottomSheetModalShell>
    </SheetHost>,
    { wrapper },
  )
  return { sheet: sheet.current as SheetMethods, setShow }
}

test('a presented sheet opens at the first call, puts the app out of reach, and gives it back', async () => {
  const { sheet, setShow } = renderPresented('close')
  act(sheet.present)
  expect(await screen.findByText('Choose a slot')).toBeOnTheScreen()
  expect(screen.queryByText('The app')).toBeNull()

  await userEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(screen.queryByText('Choose a slot')).toBeNull()
  expect(screen.getByText('The app')).toBeOnTheScreen()
  expect(setShow.mock.calls).toEqual([[false]])

  act(sheet.present)
  expect(await screen.findByText('Choose a slot')).toBeOnTheScreen()
})

test('a sheet closed before it has been loaded never opens, and its owner hears of it', async () => {
  const { sheet, setShow } = renderPresented('close')
  act(() => {
    sheet.present()
    sheet.close()
  })
  expect(setShow.mock.calls).toEqual([[false]])
  await loadingEnds()
  expect(screen.queryByText('Choose a slot')).toBeNull()
})

test.each([
  ['close', 'closes a closable sheet', false],
  ['none', 'does nothing to another one', true],
] as const)(
  'with "%s" the back button %s, and goes nowhere else',
  async (pressBehavior, _what, staysOpen) => {
    const { sheet } = renderPresented(pressBehavior)
    expect(pressBack()).toBe(false)
    act(sheet.present)
    await screen.findByText('Choose a slot')
    expect(pressBack()).toBe(true)
    expect(screen.queryByText('Choose a slot') !== null).toBe(staysOpen)
  },
)

test('a mounted shell opens by itself; an owner who gives a close handler hears of the closing instead', async () => {
  const setShow = jest.fn()
  const onClose = jest.fn()
  render(
    <BottomSheetShell setShow={setShow} onClose={onClose}>
      <Text>Your cart</Text>
    </BottomSheetShell>,
    { wrapper },
  )
  expect(await screen.findByText('Your cart')).toBeOnTheScreen()
  pressBack()
  expect(onClose).toHaveBeenCalledTimes(1)
  expect(setShow).not.toHaveBeenCalled()
})

test.each([
  ['in its place', {}, true],
  ['in its place, with a list of its own', { scrollVIew: true }, false],
  ['presented', { modal: true }, false],
])('a sheet %s waits to be opened, and shows its title or not', async (_where, kind, showsTitle) => {
  const sheet = createRef<SheetMethods>()
  render(
    <AppBottomSheet ref={sheet} title="Saved Addresses" {...kind}>
      <Text>Home</Text>
    </AppBottomSheet>,
  )
  await loadingEnds()
  expect(screen.queryByText('Home')).toBeNull()
  act(() => sheet.current?.expand())
  expect(await screen.findByText('Home')).toBeOnTheScreen()
  expect(screen.queryByText('Saved Addresses') !== null).toBe(showsTitle)
})
