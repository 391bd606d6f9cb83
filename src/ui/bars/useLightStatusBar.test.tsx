/*
 * Pushes and pops white and dark screens in a real navigator and checks the last style given to
 * the status bar. The setter is a spy, and the steps share one stack.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'
import { StatusBar } from 'react-native'
import { useLightStatusBar } from '@/ui/bars/useLightStatusBar'

const Stack = createNativeStackNavigator()
const WhiteScreen = () => null

function DarkScreen() {
  useLightStatusBar()
  return null
}

test('the clock is light just while a dark screen is in front', () => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle').mockImplementation(() => {})
  const navigation = createNavigationContainerRef()
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="White" component={WhiteScreen} />
        <Stack.Screen name="Dark" component={DarkScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  // The stack grows to White, Dark, Dark, White and then shrinks again. Going from one dark screen
  // to another must stay light, although one request is taken back while the other is made. That
  // may cause no new call, which is why the last call is compared and not the number of calls.
  const steps = [
    [StackActions.push('Dark'), 'light-content'],
    [StackActions.push('Dark'), 'light-content'],
    [StackActions.push('White'), 'dark-content'],
    [StackActions.pop(), 'light-content'],
    [StackActions.pop(), 'light-content'],
    [StackActions.popToTop(), 'dark-content'],
  ] as const
  for (const [step, style] of steps) {
    act(() => navigation.dispatch(step))
    expect(setBarStyle.mock.lastCall?.[0]).toBe(style)
  }
})
