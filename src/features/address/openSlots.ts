import { StackActions } from '@react-navigation/native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'

/** A slot screen that is in front shows the slots of the former address, so a fresh one takes its place. */
export function openSlots(): void {
  if (navigationRef.getCurrentRoute()?.name === RouteNames.SELECT_SLOTS)
    navigationRef.dispatch(StackActions.replace(RouteNames.SELECT_SLOTS))
  else navigationRef.navigate(RouteNames.SELECT_SLOTS)
}
