import { getUserType, NEW_USER } from '@/analytics/userProperties'
import type { CityRecord } from '@/core/location/cities'
import type { RootState } from '@/core/store/state'
import { estimationInputs } from '@/features/cart/forms/estimationInputs'
import { getPatientsForEstimation } from '@/features/cart/patients/collectionSelectors'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'

export const selectIsNewUser = ({ user }: RootState) => getUserType(user.order_count_data) === NEW_USER

/** Where the customer came from, and how the slots were chosen. */
export function sourceMeta({ deeplinking, newCart }: RootState) {
  const { noOfCollections = 0, ...meta } = newCart.collectionMeta ?? {}
  return {
    is_multiple_collection: noOfCollections > 1,
    is_override_to_manual_collection: meta.isOverRideToManualCollection,
    is_multiple_collection_enabled: meta.isMultipleCollectionEnabled,
    is_no_slots_available_for_all_days: meta.isNoSlotsAvailableForAllDays,
    is_automatic_slot_selection: meta.isAutomaticSlotSelection,
    ...deeplinking.sourceData,
    feature: 'estimation',
  }
}

/** The data with which the order is priced, without the voucher. The coupon list gets the same data. */
export function orderInputs(state: RootState, selectedCity?: Partial<CityRecord>) {
  const { slotDetails, selectedSlotDateIndex = 0 } = state.newCart
  // If the scheduler doesn't hold the chosen slots, the company would refuse them as lapsed.
  const isOnlyChosen = Boolean(slotDetails?.length) && !selectAreSlotsHeld(state)
  return {
    ...estimationInputs(state, selectedCity),
    slotDetails: isOnlyChosen ? undefined : slotDetails,
    conversionData: sourceMeta(state),
    estimation_token: '',
    selectedSlotDateIndex,
    isNewUser: selectIsNewUser(state),
    patients: getPatientsForEstimation(state),
  }
}
