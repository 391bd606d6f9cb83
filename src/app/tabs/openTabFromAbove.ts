import type { NavigationAction } from '@react-navigation/native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'

type Request = { name?: string; params?: object }

export const isOnlyATab = (name: unknown) => name === RouteNames.HOME || name === RouteNames.RECORDS

/** Home and Records exist only as tabs. If a screen above the tabs opens them, the app goes back to the tabs. */
export function openTabFromAbove({ type, payload }: Readonly<NavigationAction>): void {
  const { name, params } = (payload ?? {}) as Request
  if (type !== 'NAVIGATE' || !isOnlyATab(name)) return
  navigationRef.navigate(RouteNames.HOME_CONTAINER, { screen: name, params })
}
