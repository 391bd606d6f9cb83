import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import type { RouteName } from '@/core/navigation/routeNames'

/**
 * The parameters of each screen. A feature declares its own screens:
 *
 *   declare module '@/core/navigation/routes' {
 *     interface Routes { ProductPage: { type: ProductType; productId: string } }
 *   }
 */
export interface Routes {
  UpdateApp: undefined
}

/** A screen that has not declared its parameters takes any. */
export type RouteParams = {
  [Name in RouteName | keyof Routes]: Name extends keyof Routes
    ? Routes[Name]
    : Record<string, unknown> | undefined
}

export type ScreenProps<Name extends keyof RouteParams> = NativeStackScreenProps<RouteParams, Name>
