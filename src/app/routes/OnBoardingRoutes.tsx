import { BlankScreen } from '@/app/BlankScreen'
import { lazyComponent } from '@/app/lazyComponent'
import type { RootStackNavigator } from '@/app/routes/rootStack'
import { WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'

export const OnBoardingScreen = lazyComponent(
  async () => (await import('@/features/auth/OnBoardingScreen')).OnBoardingScreen,
  BlankScreen,
)

export const OnBoardingRoutes = (Stack: RootStackNavigator) => (
  <Stack.Group>
    <Stack.Screen name={RouteNames.ON_BOARDING} component={OnBoardingScreen} />
    <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
  </Stack.Group>
)
