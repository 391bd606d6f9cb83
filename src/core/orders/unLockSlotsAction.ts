import { unLockSlot } from '@/core/api/endpointCatalogue'
import type { SlotList } from '@/core/api/slotRecords'
import { chosenSlots } from '@/core/api/slotRecords'
import { createAppAsyncThunk } from '@/core/store/state'

/** Nobody waits for the scheduler, which frees slots itself in the end. */
export function releaseSlots(list?: SlotList) {
  const slots = chosenSlots(list)
  if (slots.length > 0) unLockSlot(slots).catch(() => undefined)
}

/** Gives back the cart's slots. The cart forgets them a moment later, with the outcome. */
export const unLockSlotsAction = createAppAsyncThunk('newCart/unLockSlots', async (_: void, { getState }) => {
  releaseSlots(getState().newCart.slotDetails)
  return true
})
