import { chosenSlots, type SlotList } from '@/core/api/slotRecords'
import { releaseCartSlots } from '@/core/orders/unLockSlotsAction'
import type { AppThunk } from '@/core/store/state'
import { updateLead } from '@/features/cart/lead/updateLead'
import { updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { haveSameTimes, selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'

/** A look at another day takes slots back, but chooses none in their place. */
function choosesOthers(held: SlotList, slots: SlotList) {
  const withoutGaps = slots.map((slot, index) => slot ?? held[index])
  return chosenSlots(slots).length > 0 && !haveSameTimes(held, withoutGaps)
}

/** Stores the chosen slots and updates the lead. Held slots stay held until the customer chooses others. */
export const addSlotDetailsAndUpdateLead =
  (slots: SlotList): AppThunk =>
  (dispatch, getState) => {
    const held = selectAreSlotsHeld(getState()) ? getState().newCart.slotDetails : undefined
    if (!held || choosesOthers(held, slots)) {
      // Not through `unLockSlotsAction`, whose outcome would wipe the new choice a moment later.
      if (held) releaseCartSlots(getState())
      dispatch(updateBookedSlotDetails(slots))
    }
    dispatch(updateLead())
  }
