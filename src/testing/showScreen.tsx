import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { renderAsync } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import type { EventName } from '@/analytics/eventNames'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteName } from '@/core/navigation/routeNames'
import { freshStore } from '@/testing/freshStore'
import { InCity } from '@/testing/InCity'
import { lightTheme } from '@/ui/theme'

const Stack = createNativeStackNavigator()
const Nothing = () => null

type Setting = {
  name: RouteName
  params?: object
  /** The routes to which the screen may lead. They are empty here. */
  leadsTo?: RouteName[]
  store?: ReturnType<typeof freshStore>
  city?: string
}

/** Draws a screen as the only open one of a stack, with the real store. */
export const showScreen = (content: ReactNode, setting: Setting) => {
  const { name, params, leadsTo = [], store = freshStore(), city = 'BLR' } = setting
  return renderAsync(
    <Provider store={store}>
      <InCity currentLocation={{ city_code: city }}>
        <NavigationContainer ref={navigationRef} theme={lightTheme}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name={name} initialParams={params}>
              {() => content}
            </Stack.Screen>
            {leadsTo.map(next => (
              <Stack.Screen key={next} name={next} component={Nothing} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </InCity>
    </Provider>,
  )
}

export const openRoutes = () =>
  navigationRef.getRootState()?.routes.map(({ name, params }) => ({ name, params }))

/** The parameters of each such event, in a test that mocks `EventBroadcaster`. */
export const broadcast = (event: EventName) =>
  jest
    .mocked(EventBroadcaster)
    .mock.calls.flatMap(([call]) => (call.eventNameObject === event ? (call.eventParameters ?? {}) : []))
