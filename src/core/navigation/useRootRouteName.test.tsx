/*
 * Checks that currentScreenKey reads the navigation state itself and so is right immediately after
 * navigating, in both directions.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { currentScreenKey } from '@/core/navigation/useRootRouteName'

const Stack = createNativeStackNavigator()
const Page = () => null

test('the screen in front is known before it is drawn', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="HomeContainer" component={Page} />
        <Stack.Screen name="Search" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  // The expectations stand inside act because it flushes rendering when its callback ends;
  // afterwards, a key that waited for drawing would pass too.
  act(() => {
    navigationRef.navigate('Search')
    // A route's key is its name with a generated ending, so only the beginning can be compared.
    expect(currentScreenKey()).toMatch(/^Search/)
    navigationRef.goBack()
    expect(currentScreenKey()).toMatch(/^HomeContainer/)
  })
})
