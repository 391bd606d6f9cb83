import { loadedAhead } from '@/app/routes/lazyScreens'
import type { RootStackNavigator } from '@/app/routes/rootStack'
import { WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'

export const Login = loadedAhead(async () => (await import('@/features/auth/welcome/Login')).Login)

/** The older sign-in: one screen, on which the steps open as sheets. */
export const LoginRoutes = (Stack: RootStackNavigator) => {
  'use no memo'
  return (
    <Stack.Group>
      <Stack.Screen name={RouteNames.LOGIN} component={Login} />
      <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
    </Stack.Group>
  )
}
