import { unLockSlot } from '@/core/api/endpointCatalogue'
import { createAppAsyncThunk } from '@/core/store/state'

/** Gives back the slots that the cart holds. Nobody waits for the scheduler, which frees them itself in the end. */
export const unLockSlotsAction = createAppAsyncThunk('newCart/unLockSlots', async (_: void, { getState }) => {
  const { slotDetails = [] } = getState().newCart
  if (slotDetails.length > 0) unLockSlot(slotDetails).catch(() => undefined)
  return true
})
