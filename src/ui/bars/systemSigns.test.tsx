/*
 * Walks a real navigator, a sheet and a dialog through one chain of steps and checks the colour of
 * the clock and of Android's buttons after each. The screens differ in what they ask for: nothing,
 * a light clock, or both signs light. The native setters are replaced by spies, and the last call
 * to each tells which colour is in force. Every step starts from the stack that the one before it
 * left, so the steps can't be reordered on their own.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'
import { NavigationBar } from 'expo-navigation-bar'
import { createRef } from 'react'
import { StatusBar, Text } from 'react-native'
import { system } from '@/platform/device/system'
import { showSystemSigns } from '@/ui/bars/systemSigns'
import { useDarkScreen } from '@/ui/bars/useDarkScreen'
import { useLightStatusBar } from '@/ui/bars/useLightStatusBar'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetHost } from '@/ui/sheets/SheetHost'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { lightTheme } from '@/ui/theme'

const Stack = createNativeStackNavigator()
/**
 * Filled by the sheet inside `Dark`, so the test can open and close it only while that screen is
 * mounted.
 */
const sheet = createRef<SheetMethods>()

const White = () => null

function DarkTop() {
  useLightStatusBar()
  return null
}

function Dark() {
  useDarkScreen()
  return (
    <BottomSheetModalShell ref={sheet} accessibilityLabel="Sheet">
      <Text>Light</Text>
    </BottomSheetModalShell>
  )
}

const Question = () => (
  <DialogWindow isVisible accessibilityLabel="Question" onClose={() => {}}>
    <Text>Sure?</Text>
  </DialogWindow>
)

beforeAll(loadSheets)

test('the clock and Android’s buttons stand out from whatever is in front', async () => {
  jest.replaceProperty(system, 'os', 'android')
  const clock = jest.spyOn(StatusBar, 'setBarStyle').mockImplementation(() => {})
  const buttons = jest.spyOn(NavigationBar, 'setStyle').mockImplementation(() => {})
  const navigation = createNavigationContainerRef()
  render(
    <SheetHost>
      <NavigationContainer ref={navigation} theme={lightTheme}>
        <Stack.Navigator>
          {Object.entries({ White, DarkTop, Dark, Question }).map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </SheetHost>,
  )
  // Sets both signs to dark once. `DarkTop` asks only for the clock, so the `dark` expected of the
  // buttons in the first step comes from this call.
  showSystemSigns()

  // Returns a function, so that the dispatch happens later, inside `act`.
  const go = (action: Parameters<typeof navigation.dispatch>[0]) => () => navigation.dispatch(action)
  // The clock's colour comes first, then the buttons'. The sheet stays open while `Question` and
  // `White` lie over `Dark`: after `pop(2)` the buttons are dark again because of it, and closing
  // it makes them light.
  const steps = [
    [go(StackActions.push('DarkTop')), 'light dark'],
    [go(StackActions.push('Dark')), 'light light'],
    [() => sheet.current?.present(), 'light dark'],
    [go(StackActions.push('Question')), 'dark light'],
    [go(StackActions.push('White')), 'dark dark'],
    [go(StackActions.pop(2)), 'light dark'],
    [() => sheet.current?.close(), 'light light'],
    [go(StackActions.popToTop()), 'dark dark'],
  ] as const
  for (const [step, colors] of steps) {
    await act(async () => step())
    // A setter is called only when its colour changes, so the last call may stem from an earlier
    // step. `light-content` is cut to `light`, to be compared with the button's plain word.
    const clockColor = String(clock.mock.lastCall?.[0]).replace('-content', '')
    expect(`${clockColor} ${buttons.mock.lastCall?.[0]}`).toBe(colors)
  }
})
