/*
 * Gives the root stack its loading screen, and a screen for opened links that `LoggedInRoutes`
 * registers with the same name and component.
 */
import type { RootStackNavigator } from '@/app/routes/rootStack'
import { WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { LoadingFallback } from '@/ui/loading/LoadingFallback'

export const AccountDelay = lazyComponent(
  async () => (await import('@/features/auth/AccountDelay')).AccountDelay,
)

// Navigation gives each screen properties. `LoadingFallback` must not get them, since its own are different.
const Loading = () => (
  <>
    <LoadingFallback />
    <AccountDelay />
  </>
)

/**
 * To be called with the stack, not drawn as a component: React Navigation takes only screens,
 * groups and fragments as a navigator's children.
 */
export const LoadingRoutes = (Stack: RootStackNavigator) => {
  'use no memo'
  return (
    <Stack.Group>
      <Stack.Screen name={RouteNames.LOADING} component={Loading} />
      <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
    </Stack.Group>
  )
}
