import { getFocusedRouteNameFromRoute } from '@react-navigation/native'
import { RouteNames } from '@/core/navigation/routeNames'
import { exchangeScreens } from '@/core/navigation/stackChanges'

/** Goes back to the tab Profile if it is right below the editor. Otherwise opens Profile in place of the editor. */
export const returnToProfile = (editorKey: string) =>
  exchangeScreens(editorKey, screens => {
    const below = screens.at(-1)
    const isTabBelow = below && getFocusedRouteNameFromRoute(below) === RouteNames.PROFILE
    return isTabBelow ? screens : [...screens, { name: RouteNames.PROFILE, params: undefined }]
  })
