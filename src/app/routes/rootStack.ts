import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { RouteParams } from '@/core/navigation/routes'

/** The one stack of the app. It holds the screens of one route group at a time. */
export const RootStack = createNativeStackNavigator<RouteParams>()

export type RootStackNavigator = typeof RootStack
