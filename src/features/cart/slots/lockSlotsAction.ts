import type { SlotLockRequest } from '@/core/api/slotRecords'
import { bookSlot } from '@/core/api/slotsApi'
import { noAnswerText, refusalText } from '@/core/http/apiError'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { releaseSlots, unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { createAppAsyncThunk } from '@/core/store/state'
import { lockRequested } from '@/features/cart/newCartSlice'

/** The scheduler refuses a lock in the same way if one of the slots has been taken. */
const SLOT_GONE = refusalText(HTTP_STATUS_CODES.NOT_FOUND, undefined)

/**
 * Asks the scheduler to hold the chosen slots in place of the old ones. The order needs a visit for each slot. If the
 * scheduler holds fewer, this releases them and fails. It also fails, with "ERR_CANCELED", if the lock isn't wanted any
 * more: after another lock or choice, a release, another address or the cart's end.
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
