import { bookSlot } from '@/core/api/endpointCatalogue'
import type { SlotLockRequest } from '@/core/api/slotRecords'
import { noAnswerText } from '@/core/http/apiError'
import { releaseSlots, unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { createAppAsyncThunk } from '@/core/store/state'
import { lockRequested } from '@/features/cart/newCartSlice'

/**
 * Has the scheduler hold the chosen slots in place of those held so far. A lock that is overtaken (by another lock
 * or choice, a release, another address or the cart's end) gives its slots back and fails with "ERR_CANCELED".
 */
export const lockSlotsAction = createAppAsyncThunk(
  'newCart/lockSlots',
  async (request: SlotLockRequest, { dispatch, getState, requestId }) => {
    void dispatch(unLockSlotsAction())
    dispatch(lockRequested({ requestId, timeslots: request.timeslots }))
    const answer = await bookSlot(request)
    if (getState().newCart.wantedLock?.requestId === requestId) return answer
    releaseSlots(answer.result)
    throw new Error(noAnswerText('ERR_CANCELED'))
  },
)
