import { getPatientActiveOrder } from '@/core/api/ordersApi'
import { REORDER_NUDGED_KEY } from '@/core/store/storageKeys'
import { slowStore } from '@/platform/storage/slowStore'

const QUIET_MS = 24 * 60 * 60 * 1000

/** The confirmed order that the customer may want to edit. undefined if they said no within the last day. */
export async function findOrderToOffer() {
  try {
    const { data: orders } = await getPatientActiveOrder('v1')
    const order = orders?.find(({ status }) => status === 'confirmed')
    if (!order) return undefined
    const dismissedAt = await slowStore.getText(REORDER_NUDGED_KEY)
    return !dismissedAt || Date.now() - Number(dismissedAt) > QUIET_MS ? order : undefined
  } catch {
    // Booking goes on without the offer.
    return undefined
  }
}

/** If this fails, the customer is only asked again. */
export const rememberDismissal = () =>
  void slowStore.setText(REORDER_NUDGED_KEY, String(Date.now())).catch(() => undefined)
