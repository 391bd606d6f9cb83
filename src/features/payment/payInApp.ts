import type { OrderKey } from '@/core/api/orderRecords'
import type { PaymentStart } from '@/core/api/ordersApi'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { endsPayment } from '@/platform/outside/endsPayment'
import { payments } from '@/platform/outside/payments'

/**
 * Shows an order's payment over the app. Returns false if the app can't show one. The customer then pays by the order's
 * link.
 */
export function payInApp({ sdk_payload }: Pick<PaymentStart, 'sdk_payload'>, order: OrderKey): boolean {
  const payload = sdk_payload?.processor_sdk_payload
  if (!payload || !payments.isAvailable()) return false
  const stop = payments.onEvent(event => {
    if (!endsPayment(event)) return
    stop()
    // If the customer has followed a link meanwhile, there may be no open screen left that shows the payment's outcome.
    if (!isShown(order)) navigationRef.navigate(RouteNames.TRACKING_PAGE_WEBVIEW, order)
  })
  payments.process(JSON.stringify(payload))
  return true
}

/** Whether a screen about the order is open, even behind others. */
const isShown = ({ token }: OrderKey) =>
  navigationRef
    .getRootState()
    ?.routes.some(({ params }) => params && 'token' in params && params.token === token)
