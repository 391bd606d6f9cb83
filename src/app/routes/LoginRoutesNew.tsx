import { loadedAhead } from '@/app/routes/lazyScreens'
import { OnBoardingScreen } from '@/app/routes/OnBoardingRoutes'
import type { RootStackNavigator } from '@/app/routes/rootStack'
import { WebViewLocal } from '@/app/routes/sharedScreens'
import { RouteNames } from '@/core/navigation/routeNames'

export const LoginNew = loadedAhead(async () => (await import('@/features/auth/welcome/LoginNew')).LoginNew)
export const SignupScreen = loadedAhead(
  async () => (await import('@/features/auth/phone/SignupScreen')).SignupScreen,
)
export const OTPScreen = loadedAhead(async () => (await import('@/features/auth/code/OTPScreen')).OTPScreen)

export const LoginRoutesNew = (Stack: RootStackNavigator) => {
  'use no memo'
  return (
    <Stack.Group>
      <Stack.Screen name={RouteNames.LOGIN} component={LoginNew} />
      <Stack.Screen name={RouteNames.SIGNUP} component={SignupScreen} />
      <Stack.Screen name={RouteNames.OTP} component={OTPScreen} />
      <Stack.Screen name={RouteNames.ON_BOARDING} component={OnBoardingScreen} />
      <Stack.Screen name={RouteNames.OPEN_LINK} component={WebViewLocal} />
    </Stack.Group>
  )
}
