import { asLockAnswer } from '@/core/api/slotRecords'
import { releaseSlots } from '@/core/orders/unLockSlotsAction'
import { parseJson } from '@/core/records'
import type { StartListening } from '@/core/store/state'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'
import { fastStore } from '@/platform/storage/fastStore'

export const LEFT_SLOTS_KEY = 'heldSlots'

/** From the moment an order goes out they may be its own, whatever becomes of the answer. */
export const keepSlotsForOrder = () => fastStore.remove(LEFT_SLOTS_KEY)

/**
 * After a restart the cart has no slots. The scheduler would go on holding them for minutes, against this customer
 * too, so the next start gives back what the last one left.
 */
export function releaseLeftSlots(startListening: StartListening) {
  const left = fastStore.getText(LEFT_SLOTS_KEY)
  if (left) releaseSlots(asLockAnswer(parseJson(left))?.result)
  fastStore.remove(LEFT_SLOTS_KEY)
  startListening({
    predicate: (_, now, before) => now.newCart.slotDetails !== before.newCart.slotDetails,
    effect(_, { getState }) {
      const state = getState()
      const result = selectAreSlotsHeld(state) && state.newCart.slotDetails
      if (result) fastStore.setText(LEFT_SLOTS_KEY, JSON.stringify({ result }))
      else fastStore.remove(LEFT_SLOTS_KEY)
    },
  })
}
