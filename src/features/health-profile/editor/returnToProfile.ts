import { getFocusedRouteNameFromRoute } from '@react-navigation/native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { exchangeScreen } from '@/core/navigation/stackChanges'

/** The editor took Profile's place, unless Profile is the tab that still stands below. */
export function returnToProfile(editorKey: string) {
  const screens = navigationRef.getRootState()?.routes ?? []
  const below = screens[screens.findIndex(({ key }) => key === editorKey) - 1]
  const isTabBelow = below && getFocusedRouteNameFromRoute(below) === RouteNames.PROFILE
  exchangeScreen(editorKey, isTabBelow ? undefined : { name: RouteNames.PROFILE, params: undefined })
}
