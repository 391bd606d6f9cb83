import { chosenSlots, type SlotList } from '@/core/api/slotRecords'
import { releaseCartSlots } from '@/core/orders/unLockSlotsAction'
import type { AppThunk } from '@/core/store/state'
import { updateLead } from '@/features/cart/lead/updateLead'
import { updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { haveSameTimes, selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'

/** If the customer looks at another day, slots are taken back, but no others are chosen yet. */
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
      // Don't use `unLockSlotsAction` here. When it ends a moment later, it would delete the new choice.
      if (held) releaseCartSlots(getState())
      dispatch(updateBookedSlotDetails(slots))
    }
    dispatch(updateLead())
  }
