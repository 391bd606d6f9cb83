import { OnBoarding } from '@/app/routes/OnBoardingRoutes'
import type { RootStackNavigator } from '@/app/routes/rootStack'
import { NotBuilt, WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'

export const LoginNew = NotBuilt
const Signup = NotBuilt
const Otp = NotBuilt

export const LoginRoutesNew = (Stack: RootStackNavigator) => (
  <Stack.Group>
    <Stack.Screen name={RouteNames.LOGIN} component={LoginNew} />
    <Stack.Screen name={RouteNames.SIGNUP} component={Signup} />
    <Stack.Screen name={RouteNames.OTP} component={Otp} />
    <Stack.Screen name={RouteNames.ON_BOARDING} component={OnBoarding} />
    <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
  </Stack.Group>
)
