import type { RootStackNavigator } from '@/app/routes/rootStack'
import { WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { LoadingFallback } from '@/ui/loading/LoadingFallback'

export const AccountDelay = lazyComponent(
  async () => (await import('@/features/auth/AccountDelay')).AccountDelay,
)

// Keeps the properties that navigation gives each screen from `LoadingFallback`, which has others.
const Loading = () => (
  <>
    <LoadingFallback />
    <AccountDelay />
  </>
)

export const LoadingRoutes = (Stack: RootStackNavigator) => {
  'use no memo'
  return (
    <Stack.Group>
      <Stack.Screen name={RouteNames.LOADING} component={Loading} />
      <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
    </Stack.Group>
  )
}
