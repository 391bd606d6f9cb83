import type { RootStackNavigator } from '@/app/routes/rootStack'
import { NotBuilt, WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'

export const OnBoarding = NotBuilt

export const OnBoardingRoutes = (Stack: RootStackNavigator) => (
  <Stack.Group>
    <Stack.Screen name={RouteNames.ON_BOARDING} component={OnBoarding} />
    <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
  </Stack.Group>
)
