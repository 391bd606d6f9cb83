import { getFocusedRouteNameFromRoute } from '@react-navigation/native'
import { RouteNames } from '@/core/navigation/routeNames'
import { exchangeScreens } from '@/core/navigation/stackChanges'

/** The editor took Profile's place, unless Profile is the tab that still stands below. */
export const returnToProfile = (editorKey: string) =>
  exchangeScreens(editorKey, screens => {
    const below = screens.at(-1)
    const isTabBelow = below && getFocusedRouteNameFromRoute(below) === RouteNames.PROFILE
    return isTabBelow ? screens : [...screens, { name: RouteNames.PROFILE, params: undefined }]
  })
