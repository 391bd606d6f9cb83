import { BlankScreen } from '@/app/BlankScreen'
import { lazyComponent } from '@/app/lazyComponent'
import { OnBoarding } from '@/app/routes/OnBoardingRoutes'
import type { RootStackNavigator } from '@/app/routes/rootStack'
import { WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'

export const LoginNew = lazyComponent(
  async () => (await import('@/features/auth/LoginNew')).LoginNew,
  BlankScreen,
)
export const Signup = lazyComponent(
  async () => (await import('@/features/auth/SignupScreen')).SignupScreen,
  BlankScreen,
)
export const Otp = lazyComponent(
  async () => (await import('@/features/auth/OTPScreen')).OTPScreen,
  BlankScreen,
)

export const LoginRoutesNew = (Stack: RootStackNavigator) => (
  <Stack.Group>
    <Stack.Screen name={RouteNames.LOGIN} component={LoginNew} />
    <Stack.Screen name={RouteNames.SIGNUP} component={Signup} />
    <Stack.Screen name={RouteNames.OTP} component={Otp} />
    <Stack.Screen name={RouteNames.ON_BOARDING} component={OnBoarding} />
    <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
  </Stack.Group>
)
