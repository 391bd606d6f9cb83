import { StackActions } from '@react-navigation/native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { currentState } from '@/core/store/storeAccess'
import { selectAreSlotsLost } from '@/features/cart/slots/heldSlots'

const { SELECT_SLOTS, NEW_PAYMENT_SUMMARY } = RouteNames

/**
 * Opens the slots so that "Back" leads to an open summary. But if the order has lost its slots, there is nothing to sum
 * up any more, and they take the summary's place.
 */
export function openSlots(): void {
  const { key: target, routes = [] } = navigationRef.getRootState() ?? {}
  const summary = routes.findLast(({ name }) => name === NEW_PAYMENT_SUMMARY)
  if (summary && selectAreSlotsLost(currentState()))
    navigationRef.dispatch({ ...StackActions.popTo(SELECT_SLOTS), source: summary.key, target })
  // A slot screen in front shows the old address's slots. So a new one replaces it.
  else if (routes.at(-1)?.name === SELECT_SLOTS) navigationRef.dispatch(StackActions.replace(SELECT_SLOTS))
  else navigationRef.navigate(SELECT_SLOTS, undefined, { pop: summary === undefined })
}
