/*
 * Merges four routes without parameters into the shared route list, and gives screens a navigation
 * hook typed by it.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import type { RouteParams } from '@/core/navigation/routes'

declare module '@/core/navigation/routes' {
  interface Routes {
    Login: undefined
    Signup: undefined
    Otp: undefined
    OnBoarding: undefined
  }
}

export const useAppNavigation = () => useNavigation<NavigationProp<RouteParams>>()
