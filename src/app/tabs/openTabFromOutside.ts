import type { NavigationAction } from '@react-navigation/native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'

type Request = { name?: string; params?: object }

/** Home and Records exist only as tabs. Asked for from a screen above the tabs, they bring the tabs back. */
export function openTabFromOutside({ type, payload }: Readonly<NavigationAction>): void {
  const { name, params } = (payload ?? {}) as Request
  if (type !== 'NAVIGATE' || (name !== RouteNames.HOME && name !== RouteNames.RECORDS)) return
  navigationRef.navigate(RouteNames.HOME_CONTAINER, { screen: name, params })
}
