/*
 * Runs the three kinds of sheet through their life: opening, closing, the back button, navigation,
 * and content that throws. Most tests hold a sheet by its reference, call its methods inside
 * `act`, and then look at what a customer could reach on the screen. The sheets load their library
 * late, so a test waits with `findByText` for content that should appear, and with `loadingEnds`
 * before it says that something is absent. Back presses go through a mocked `backButton`, whose
 * listeners are shared by all tests here.
 */
import { createNavigationContainerRef, NavigationContainer, ThemeProvider } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native'
import { createContext, createRef, use, useLayoutEffect, useState, type ReactNode } from 'react'
import { FlatList, Keyboard, Text, VirtualizedList, type TextInputProps } from 'react-native'
import * as snackbar from '@/core/messages/snackbar'
import { crashReporting } from '@/platform/outside/analytics/crashReporting'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { SheetTextInput } from '@/ui/basics/SheetTextInput'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetHost } from '@/ui/sheets/SheetHost'
import { lightTheme } from '@/ui/theme'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock". The list is read when a listener is added, not when the factory runs,
 * so it exists by then.
 */
const mockBackListeners: (() => boolean)[] = []
jest.mock('@/platform/device/input/backButton', () => ({
  backButton: {
    onPress(listener: () => boolean) {
      mockBackListeners.push(listener)
      // As with the real subscription, the caller gets a function that takes its own listener away
      // again.
      return () => mockBackListeners.splice(mockBackListeners.indexOf(listener), 1)
    },
  },
}))
/** Returns whether a listener handled the press. */
async function pressBack() {
  let isHandled = false
  await act(async () => {
    // The listener added last is asked first, and it alone. Without a listener the press counts as
    // not handled.
    isHandled = mockBackListeners.at(-1)?.() ?? false
  })
  return isHandled
}

/**
 * The tests of the two shells use this theme. Those of `AppBottomSheet` do without it.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider value={lightTheme}>{children}</ThemeProvider>
)

// Puts spied functions back, so that a silenced `console.error` or a mocked `LiveSheet` doesn't
// reach the next test.
afterEach(() => jest.restoreAllMocks())

/**
 * An empty asynchronous `act` lets waiting promises and the updates they cause finish.
 */
const loadingEnds = () => act(async () => {})

/**
 * Draws the sheet beside some text of the app but doesn't open it; each test calls `present`
 * itself.
 */
function renderPresented(pressBehavior: 'close' | 'none') {
  const sheet = createRef<SheetMethods>()
  const setShow = jest.fn()
  render(
    <SheetHost>
      <Text>The app</Text>
      <BottomSheetModalShell
        accessibilityLabel="Slots"
        ref={sheet}
        setShow={setShow}
        pressBehavior={pressBehavior}
      >
        <Text>Choose a slot</Text>
      </BottomSheetModalShell>
    </SheetHost>,
    { wrapper },
  )
  // The reference is filled as soon as `render` returns, before the sheet's library needs to be
  // loaded.
  return { sheet: sheet.current as SheetMethods, setShow }
}

test('a presented sheet opens at the first call, puts the app out of reach, and gives it back', async () => {
  const { sheet, setShow } = renderPresented('close')
  act(sheet.present)
  expect(await screen.findByText('Choose a slot')).toBeOnTheScreen()
  // Queries pass over elements that are hidden from screen readers, so the app may still be
  // mounted here. It is only out of reach.
  expect(screen.queryByText('The app')).toBeNull()

  await userEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(screen.queryByText('Choose a slot')).toBeNull()
  expect(screen.getByText('The app')).toBeOnTheScreen()
  // The shell hands the same callback to `onDismiss` and `onClose`, yet one closing must be
  // reported once.
  expect(setShow.mock.calls).toEqual([[false]])

  // Closing must not use the sheet up: the same reference opens it again.
  act(sheet.present)
  expect(await screen.findByText('Choose a slot')).toBeOnTheScreen()
})

test('a sheet closed before it has been loaded never opens, and its owner hears of it', async () => {
  const { sheet, setShow } = renderPresented('close')
  // Both calls are in one `act`, so no loading can end between them.
  act(() => {
    sheet.present()
    sheet.close()
  })
  expect(setShow.mock.calls).toEqual([[false]])
  // Without this wait the text would be missing merely because nothing had been loaded yet.
  await loadingEnds()
  expect(screen.queryByText('Choose a slot')).toBeNull()
})

test('a sheet that is closed and opened in one go, before it has begun to move, is drawn', async () => {
  const live = jest.spyOn(await import('@/ui/sheets/live/LiveSheet'), 'LiveSheet')
  // The real component attaches its control at the first movement. This mock never does, so the
  // sheet stays in the state before that.
  live.mockImplementation(() => <Text>Measuring</Text>)
  const { sheet } = renderPresented('close')
  await act(async () => sheet.present())
  await act(async () => {
    sheet.dismiss()
    sheet.present()
  })
  expect(screen.getByText('Measuring')).toBeOnTheScreen()
})

test('the keyboard of a field behind a sheet goes down, or it would cover the sheet', async () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss')
  const { sheet } = renderPresented('none')
  // Drawing a sheet that isn't open must leave the keyboard alone.
  expect(dismiss).not.toHaveBeenCalled()
  await act(async () => sheet.present())
  expect(dismiss).toHaveBeenCalledTimes(1)
})

test.each([
  ['close', 'closes a closable sheet', false],
  ['none', 'does nothing to another one', true],
] as const)(
  'with "%s" the back button %s, and goes nowhere else',
  async (pressBehavior, _what, staysOpen) => {
    const { sheet } = renderPresented(pressBehavior)
    // Before it is opened, the sheet must not take back presses that belong to the app.
    expect(await pressBack()).toBe(false)
    act(sheet.present)
    await screen.findByText('Choose a slot')
    // Handled in both cases: a sheet that can't be closed still keeps the press from reaching the
    // page behind it.
    expect(await pressBack()).toBe(true)
    expect(screen.queryByText('Choose a slot') !== null).toBe(staysOpen)
  },
)

test('a mounted shell opens by itself; an owner who gives a close handler hears of the closing instead', async () => {
  const setShow = jest.fn()
  const onClose = jest.fn()
  render(
    <BottomSheetShell accessibilityLabel="Cart" setShow={setShow} onClose={onClose}>
      <Text>Your cart</Text>
    </BottomSheetShell>,
    { wrapper },
  )
  expect(await screen.findByText('Your cart')).toBeOnTheScreen()
  await pressBack()
  // The shell spreads the remaining props after its own `onClose`, so the owner's handler replaces
  // the one that would call `setShow`.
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
  // Loading has ended, so a missing text now means that the sheet is waiting for its owner.
  await loadingEnds()
  expect(screen.queryByText('Home')).toBeNull()
  // `expand` has to open all three kinds, the presented one included.
  act(() => sheet.current?.expand())
  expect(await screen.findByText('Home')).toBeOnTheScreen()
  expect(screen.queryByText('Saved Addresses') !== null).toBe(showsTitle)
})

test('content finds the contexts of the place where it is written, and follows them', async () => {
  const Member = createContext('nobody')
  const Name = () => <Text>{use(Member)}</Text>
  // Made once and used in both renders. React skips an element that hasn't changed, so "Ravi" can
  // get into the sheet only through the changed context.
  const sheet = (
    <AppBottomSheet index={0} title="Member">
      <Name />
    </AppBottomSheet>
  )
  const app = (member: string) => (
    <SheetHost>
      <Member value={member}>{sheet}</Member>
    </SheetHost>
  )
  render(app('Asha'))
  expect(await screen.findByText('Asha')).toBeOnTheScreen()
  screen.rerender(app('Ravi'))
  expect(screen.getByText('Ravi')).toBeOnTheScreen()
})

test('a sheet that is written in the row of a list doesn’t count as in that list, or its own would not scroll', async () => {
  // A list gives its rows this context. `ContextCarrier` leaves it out when it carries contexts to
  // the place where the sheet is drawn, so the content should find nothing.
  const Place = () => <Text>{use(VirtualizedList.contextType!) ? 'In a list' : 'On its own'}</Text>
  const row = () => (
    <AppBottomSheet index={0} title="Tests">
      <Place />
    </AppBottomSheet>
  )
  render(<FlatList data={['card']} renderItem={row} />, { wrapper: SheetHost })
  expect(await screen.findByText('On its own')).toBeOnTheScreen()
})

test.each([1, 2])(
  'a field %i sheets deep is given an old text again only if its owner refuses the new',
  async depth => {
    // Plays a phone's field: it compares the texts after every key, and writes each difference into the native view.
    const written: (string | undefined)[] = []
    // `native` is what the customer sees and `value` what the owner last gave. Where they differ
    // after a render, a phone would write `value` over the typed text.
    function Field({ value, onChangeText }: TextInputProps) {
      const [native, setNative] = useState({ text: value })
      useLayoutEffect(() => {
        if (native.text !== value) written.push(value)
      }, [native, value])
      const type = (text: string) => {
        // Both updates belong to one event and are drawn together. If the owner's text came
        // through the sheets a render later, the effect would find the old one and record it.
        onChangeText?.(text)
        setNative({ text })
      }
      // Spread because `Text` has no such property of its own; `fireEvent.changeText` looks for
      // the handler here.
      return <Text {...{ onChangeText: type }}>Number</Text>
    }
    // Wraps the content in `left` sheets, one inside the other: 2 gives a sheet in a sheet, and 0
    // the content alone.
    const inSheets = (left: number, content: ReactNode): ReactNode =>
      left === 0 ? (
        content
      ) : (
        <AppBottomSheet index={0} title="Form">
          {inSheets(left - 1, content)}
        </AppBottomSheet>
      )
    function Owner() {
      const [number, setNumber] = useState('9')
      // The field is set inside the innermost sheet, so it is nearer to the input than the one
      // `LiveSheet` provides.
      return inSheets(
        depth,
        <SheetTextInput value={Field}>
          <BaseTextInput value={number} onChangeText={text => /^\d*$/.test(text) && setNumber(text)} />
        </SheetTextInput>,
      )
    }
    render(<Owner />, { wrapper: SheetHost })
    const field = await screen.findByText('Number')
    fireEvent.changeText(field, '98')
    // The owner took "98", so both texts agree and nothing is written back.
    expect(written).toEqual([])
    fireEvent.changeText(field, '98-')
    // The owner allows digits only and keeps "98" while the field shows "98-", so the old text is
    // written once.
    expect(written).toEqual(['98'])
  },
)

test.each([
  ['in place', false],
  ['presented', true],
])('a sheet %s waits while another screen is in front, and leaves with its own', async (_kind, modal) => {
  const Stack = createNativeStackNavigator()
  const navigation = createNavigationContainerRef<Record<string, undefined>>()
  const sheet = createRef<SheetMethods>()
  render(
    <NavigationContainer ref={navigation}>
      <SheetHost>
        <Stack.Navigator>
          <Stack.Screen name="Profile">
            {() => (
              <AppBottomSheet ref={sheet} modal={modal} title="Family">
                <Text>Asha</Text>
              </AppBottomSheet>
            )}
          </Stack.Screen>
          <Stack.Screen name="Report">{() => <Text>Your report</Text>}</Stack.Screen>
        </Stack.Navigator>
      </SheetHost>
    </NavigationContainer>,
  )
  // Lists which of the two texts can be reached, so one comparison shows both what is in front and
  // what isn't.
  const inSight = () => ['Asha', 'Your report'].filter(text => screen.queryByText(text))
  await act(async () => sheet.current?.expand())
  await act(async () => navigation.navigate('Report'))
  expect(inSight()).toEqual(['Your report'])
  await act(async () => navigation.goBack())
  // Nobody called `expand` again: the sheet stayed open while it was out of sight.
  expect(inSight()).toEqual(['Asha'])
  // Unlike `navigate`, this takes the Profile screen out of the stack, and its sheet has to go
  // too.
  await act(async () => navigation.reset({ routes: [{ name: 'Report' }] }))
  expect(inSight()).toEqual(['Your report'])
  // Looks among hidden elements as well, to tell a sheet that has been removed from one that only
  // waits.
  expect(screen.queryByText('Asha', { includeHiddenElements: true })).toBeNull()
})

test('a sheet whose content throws says so and gives the app back, and can be opened again', async () => {
  // React writes errors from rendering to the console, which would clutter the output of a test
  // that passes.
  jest.spyOn(console, 'error').mockImplementation()
  const notify = jest.spyOn(crashReporting, 'notify').mockImplementation()
  const tell = jest.spyOn(snackbar, 'toastAlertMessage').mockImplementation()
  const sheet = createRef<SheetMethods>()
  const setShow = jest.fn()
  // Throws while rendering if there is no slot, which is how the test makes the content fail.
  const Slot = ({ slot }: { slot?: { time: string } }) => <Text>{slot!.time}</Text>
  const app = (slot?: { time: string }) => (
    <SheetHost>
      <Text>The app</Text>
      <BottomSheetModalShell ref={sheet} accessibilityLabel="Slot" setShow={setShow} pressBehavior="none">
        <Slot slot={slot} />
      </BottomSheetModalShell>
    </SheetHost>
  )
  // No slot is given, yet nothing throws: the content isn't drawn until the sheet is presented.
  render(app(), { wrapper })
  // The first failure comes while the sheet opens, the second while it is open.
  for (const failures of [1, 2]) {
    if (failures === 1) await act(async () => sheet.current?.present())
    else screen.rerender(app())
    expect(screen.getByText('The app')).toBeOnTheScreen()
    // The mocks keep counting through both rounds, so each failure must add exactly one call: to
    // the owner, to the customer's message and to the crash report.
    for (const told of [setShow, tell, notify]) expect(told).toHaveBeenCalledTimes(failures)

    screen.rerender(app({ time: '9:00' }))
    // The failure closed the sheet, so sound content alone doesn't bring it back; it must be
    // presented again. This also leaves it open for the second round.
    await act(async () => sheet.current?.present())
    expect(screen.getByText('9:00')).toBeOnTheScreen()
  }
})
