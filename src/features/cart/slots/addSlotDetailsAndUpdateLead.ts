import { chosenSlots, type SlotList } from '@/core/api/slotRecords'
import type { AppThunk } from '@/core/store/state'
import { updateCreateAppLead } from '@/features/cart/lead/updateLead'
import { updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'

/**
 * Tells the lead about the chosen slots. The cart stores them, too, unless it has held ones: those stay until others are
 * locked, so that the customer can still go back to them.
 */
export const addSlotDetailsAndUpdateLead =
  (slots: SlotList): AppThunk =>
  (dispatch, getState) => {
    if (!selectAreSlotsHeld(getState())) dispatch(updateBookedSlotDetails(slots))
    const state = getState()
    const hasChosen = chosenSlots(slots).length > 0
    const slotDetails = hasChosen ? slots : state.newCart.slotDetails
    dispatch(updateCreateAppLead({ state: { ...state, newCart: { ...state.newCart, slotDetails } } }))
  }
