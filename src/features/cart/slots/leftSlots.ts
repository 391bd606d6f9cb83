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

/** Once an order is sent, the held slots may be its own, and aren't given back. */
export const keepSlotsForOrder = () => fastStore.remove(LEFT_SLOTS_KEY)

/** Actions that only forget the cart's slots. All others give the replaced ones back themselves. */
const leavesSlots = isAnyOf(addCartAddress, resetState, logoutUser)

/**
 * The scheduler would go on holding slots that the cart has forgotten for minutes, against this customer too. So they
 * are given back: at another address, with a cart that is cleared, at a logout, and after a restart at the next start.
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
