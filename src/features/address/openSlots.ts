import { StackActions } from '@react-navigation/native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'

/** If a slot screen is in front, it shows the old address's slots. So a new one replaces it. */
export function openSlots(): void {
  if (navigationRef.getCurrentRoute()?.name === RouteNames.SELECT_SLOTS)
    navigationRef.dispatch(StackActions.replace(RouteNames.SELECT_SLOTS))
  else navigationRef.navigate(RouteNames.SELECT_SLOTS)
}
