import type { SlotList } from '@/core/api/slotRecords'
import { chosenSlots } from '@/core/api/slotRecords'
import { unLockSlot } from '@/core/api/slotsApi'
import type { RootState } from '@/core/store/state'
import { createAppAsyncThunk } from '@/core/store/state'

/** Nobody waits for the scheduler, which frees slots itself in the end. */
export function releaseSlots(list?: SlotList) {
  const slots = chosenSlots(list)
  if (slots.length > 0) unLockSlot(slots).catch(() => undefined)
}

/** Slots with which an order went out are its own until it is refused, whatever happens to the cart. */
export function releaseCartSlots({ newCart, sentOrder }: RootState) {
  const areSent = sentOrder.orders?.some(({ slots }) => slots === newCart.slotDetails)
  if (!areSent) releaseSlots(newCart.slotDetails)
}

/** Gives back the cart's slots. The cart forgets them a moment later, with the outcome. */
export const unLockSlotsAction = createAppAsyncThunk('newCart/unLockSlots', async (_: void, { getState }) => {
  releaseCartSlots(getState())
  return true
})
