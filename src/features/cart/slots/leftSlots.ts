import { isAnyOf } from '@reduxjs/toolkit'
import { asLockAnswer } from '@/core/api/slotRecords'
import { logoutUser } from '@/core/auth/authSlice'
import { parseJson } from '@/core/json'
import { releaseSlots } from '@/core/orders/unLockSlotsAction'
import type { StartListening } from '@/core/store/state'
import { addCartAddress, resetState } from '@/features/cart/newCartSlice'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'
import { fastStore } from '@/platform/storage/fastStore'

export const LEFT_SLOTS_KEY = 'heldSlots'

/** After an order has been sent, the held slots may belong to it, and must not be released. */
export const keepSlotsForOrder = () => fastStore.remove(LEFT_SLOTS_KEY)

/** These actions only forget the cart's slots. All others release the replaced slots themselves. */
const leavesSlots = isAnyOf(addCartAddress, resetState, logoutUser)

/**
 * If the cart forgets its slots, the scheduler would still hold them for some minutes, even against this customer. So
 * this releases them: with another address, with a cleared cart, at a logout, and when the app starts again.
 */
export function releaseLeftSlots(startListening: StartListening) {
  releaseNoted()
  startListening({
    predicate: (_, now, before) => now.newCart.slotDetails !== before.newCart.slotDetails,
    effect(action, { getState }) {
      if (leavesSlots(action)) releaseNoted()
      const state = getState()
      const result = selectAreSlotsHeld(state) && state.newCart.slotDetails
      if (result) fastStore.setText(LEFT_SLOTS_KEY, JSON.stringify({ result }))
      else fastStore.remove(LEFT_SLOTS_KEY)
    },
  })
}

function releaseNoted() {
  const noted = fastStore.getText(LEFT_SLOTS_KEY)
  if (noted) releaseSlots(asLockAnswer(parseJson(noted))?.result)
  fastStore.remove(LEFT_SLOTS_KEY)
}
