import { loadedAhead } from '@/app/routes/lazyScreens'
import type { RootStackNavigator } from '@/app/routes/rootStack'
import { WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'

export const OnBoardingScreen = loadedAhead(
  async () => (await import('@/features/auth/name/OnBoardingScreen')).OnBoardingScreen,
)

export const OnBoardingRoutes = (Stack: RootStackNavigator) => {
  'use no memo'
  return (
    <Stack.Group>
      <Stack.Screen name={RouteNames.ON_BOARDING} component={OnBoardingScreen} />
      <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
    </Stack.Group>
  )
}
