import type { SlotList } from '@/core/api/slotRecords'
import { releaseCartSlots } from '@/core/orders/unLockSlotsAction'
import type { AppThunk } from '@/core/store/state'
import { updateLead } from '@/features/cart/lead/updateLead'
import { updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { haveSameTimes, selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'

/** Stores the chosen slots and updates the lead. Slots already held for the same times stay held. */
export const addSlotDetailsAndUpdateLead =
  (slots: SlotList): AppThunk =>
  (dispatch, getState) => {
    const held = selectAreSlotsHeld(getState()) ? getState().newCart.slotDetails : undefined
    if (!held || !haveSameTimes(held, slots)) {
      // Not through `unLockSlotsAction`, whose outcome would wipe the new choice a moment later.
      if (held) releaseCartSlots(getState())
      dispatch(updateBookedSlotDetails(slots))
    }
    dispatch(updateLead())
  }
