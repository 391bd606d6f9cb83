import { CommonActions, type NavigationState } from '@react-navigation/native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'

export type OpenScreen = NavigationState['routes'][number]
export type NewScreen = {
  [Name in keyof RouteParams]: { name: Name; params: RouteParams[Name] }
}[keyof RouteParams]

/** Exchanges the stack's screens in one step; the last of them is in front. */
function changeScreens(change: (screens: OpenScreen[]) => (OpenScreen | NewScreen)[]): void {
  const state = navigationRef.getRootState()
  if (!state) return
  const routes = change([...state.routes])
  navigationRef.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }))
}

/**
 * Replaces a screen and those below it. Use it when an answer may come late: if the screen has gone, nothing changes,
 * and screens above it stay in front.
 */
export function exchangeScreens(
  screenKey: string,
  change: (below: OpenScreen[]) => (OpenScreen | NewScreen)[],
): void {
  const at = navigationRef.getRootState()?.routes.findIndex(({ key }) => key === screenKey) ?? -1
  if (at >= 0) changeScreens(screens => [...change(screens.slice(0, at)), ...screens.slice(at + 1)])
}

/** Closes a screen, even if others lie above it. */
export const closeScreen = (screenKey: string) => exchangeScreens(screenKey, below => below)

/** Closes a screen and the one below it, and opens another in their place. The tabs always stay. */
export const closeInto = (screenKey: string, next: NewScreen) =>
  exchangeScreens(screenKey, below => [
    ...(below.at(-1)?.name === RouteNames.HOME_CONTAINER ? below : below.slice(0, -1)),
    next,
  ])
