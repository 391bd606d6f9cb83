import type { SlotList } from '@/core/api/slotRecords'
import { chosenSlots } from '@/core/api/slotRecords'
import { unLockSlot } from '@/core/api/slotsApi'
import type { AppThunk, RootState } from '@/core/store/state'
import { createAppAsyncThunk } from '@/core/store/state'

/** Nobody waits for the scheduler's answer. If the request fails, the slots are freed when their time is over. */
export function releaseSlots(list?: SlotList) {
  const slots = chosenSlots(list)
  if (slots.length > 0) unLockSlot(slots).catch(() => undefined)
}

/**
 * If an order was sent with these slots, they belong to it until it is refused. They must not be released then.
 */
export const areSlotsSent = ({ newCart, sentOrder }: RootState, list = newCart.slotDetails) =>
  Boolean(sentOrder.orders?.some(({ slots }) => slots === list))

/** Releases the cart's slots. The cart forgets them a moment later, when this action is fulfilled. */
export const unLockSlotsAction = createAppAsyncThunk('newCart/unLockSlots', async (_: void, { getState }) => {
  const state = getState()
  if (!areSlotsSent(state)) releaseSlots(state.newCart.slotDetails)
  return true
})

/**
 * After an order that never arrived, the cart keeps its slots for the next try. The scheduler still holds them, even
 * against this customer, who would find her own time taken.
 */
export const unLockUnsentSlots = (): AppThunk => (dispatch, getState) => {
  if (!areSlotsSent(getState())) void dispatch(unLockSlotsAction())
}
