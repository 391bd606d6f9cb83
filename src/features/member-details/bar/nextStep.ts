/*
 * Decides from the store what the order needs next, and pairs it with a button label, an analytics
 * event and a screen. An address comes first, then the slots, then the review. The results are
 * constant objects, so a selector hook sees a change only when the step changes.
 */
import { EventNames, type EventName } from '@/analytics/eventNames'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RootState } from '@/core/store/state'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'

const SELECT_ADDRESS = 'Select Address'
const ADD_ADDRESS = 'Add Address'
const SELECT_SLOT = 'Select Slot'
const REVIEW_ORDER = 'Review Order'

/** If a step has no screen, the sheet of the saved addresses opens. */
const STEPS = {
  selectAddress: { label: SELECT_ADDRESS, event: EventNames.appMultiAddressSaved, screen: undefined },
  addAddress: { label: ADD_ADDRESS, event: EventNames.appAddAddressClicked, screen: RouteNames.ADDRESS_MAP },
  selectSlot: { label: SELECT_SLOT, event: 'select_slot_clicked', screen: RouteNames.SELECT_SLOTS },
  review: { label: REVIEW_ORDER, event: 'review_order_clicked', screen: RouteNames.NEW_PAYMENT_SUMMARY },
} as const satisfies Record<string, { label: string; event: EventName; screen?: string }>

/** The first thing that the order still lacks. */
export function selectNextStep(state: RootState) {
  if (state.newCart.selectedAddress?.id) return selectAreSlotsHeld(state) ? STEPS.review : STEPS.selectSlot
  // Reached when no address with an id is selected. Two saved addresses give Select Address, while
  // an empty or missing list gives Add Address.
  return state.user.addresses?.length ? STEPS.selectAddress : STEPS.addAddress
}
