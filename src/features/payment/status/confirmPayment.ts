import type { OrderKey } from '@/core/api/orderRecords'
import { getOrderSummaryCheckoutStatus } from '@/core/api/ordersApi'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { currentSession } from '@/core/store/session'

const REDIRECT_AFTER_MS = 3_000

/**
 * Asks how a payment ended. undefined if the question fails. A moment later the order's tracking page becomes the only
 * screen, even if the customer has gone on to another one. That page shows the truth in any case.
 */
export async function confirmPayment({ id, token }: OrderKey): Promise<'success' | 'failed' | undefined> {
  const session = currentSession()
  const outcome = await getOrderSummaryCheckoutStatus({ oms_request_id: id, token }).then(
    answer => (answer.payment_status === 'paid' ? 'success' : 'failed'),
    () => undefined,
  )
  setTimeout(() => {
    if (session !== currentSession()) return
    navigationRef.reset({ routes: [{ name: RouteNames.TRACKING_PAGE_WEBVIEW, params: { id, token } }] })
  }, REDIRECT_AFTER_MS)
  return outcome
}
