import { StackActions, type NavigationState } from '@react-navigation/native'
import { navigationRef } from '@/core/navigation/navigationRef'

type RootRoute = NavigationState['routes'][number]

/** The screen in front, unless it is the first one of the root stack. */
export function getDeeperRoute(): RootRoute | undefined {
  // Don't use getRootState here. For a screen with tabs it makes a new record each time, and its readers would redraw
  // for ever.
  const state = navigationRef.isReady() ? navigationRef.getState() : undefined
  return state && state.index > 0 ? state.routes[state.index] : undefined
}

/** Opens a screen with the same parameters in place of the given one. */
export function replaceRoute(route: RootRoute, name: string): void {
  navigationRef.dispatch({
    ...StackActions.replace(name, route.params),
    source: route.key,
    target: navigationRef.getRootState()?.key,
  })
}
