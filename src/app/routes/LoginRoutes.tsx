import type { RootStackNavigator } from '@/app/routes/rootStack'
import { NotBuilt, WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'

export const LoginScreen = NotBuilt

/** The older way in: one screen, on which the steps of signing in open as sheets. */
export const LoginRoutes = (Stack: RootStackNavigator) => (
  <Stack.Group>
    <Stack.Screen name={RouteNames.LOGIN} component={LoginScreen} />
    <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
  </Stack.Group>
)
