import type { SlotLockRequest } from '@/core/api/slotRecords'
import { bookSlot } from '@/core/api/slotsApi'
import { noAnswerText, refusalText } from '@/core/http/apiError'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { releaseSlots, unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { createAppAsyncThunk } from '@/core/store/state'
import { lockRequested } from '@/features/cart/newCartSlice'

/** As the scheduler refuses a lock itself when one of its slots has been taken. */
const SLOT_GONE = refusalText(HTTP_STATUS_CODES.NOT_FOUND, undefined)

/**
 * Has the scheduler hold the chosen slots in place of those held so far. The order needs a visit for each of them, so
 * a lock that holds fewer gives them back and fails. So does one that is overtaken (by another lock or choice, a
 * release, another address or the cart's end), with "ERR_CANCELED".
 */
export const lockSlotsAction = createAppAsyncThunk(
  'newCart/lockSlots',
  async (request: SlotLockRequest, { dispatch, getState, requestId }) => {
    void dispatch(unLockSlotsAction())
    dispatch(lockRequested({ requestId, timeslots: request.timeslots }))
    const answer = await bookSlot(request)
    const isWanted = getState().newCart.wantedLock?.requestId === requestId
    const isWhole = answer.result.length >= request.timeslots.length
    if (isWanted && isWhole) return answer
    releaseSlots(answer.result)
    throw new Error(isWanted ? SLOT_GONE : noAnswerText('ERR_CANCELED'))
  },
)
