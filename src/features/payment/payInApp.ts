import type { OrderKey } from '@/core/api/orderRecords'
import type { PaymentStart } from '@/core/api/ordersApi'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { endsPayment } from '@/platform/outside/endsPayment'
import { payments } from '@/platform/outside/payments'

/** Shows an order's payment over the app. false: it has none that this app can show, and is paid by its link. */
export function payInApp({ sdk_payload }: Pick<PaymentStart, 'sdk_payload'>, order: OrderKey): boolean {
  const payload = sdk_payload?.processor_sdk_payload
  if (!payload || !payments.isAvailable()) return false
  const stop = payments.onEvent(event => {
    if (!endsPayment(event)) return
    stop()
    // A link that was followed meanwhile may have closed every screen that would tell how it went.
    if (!isShown(order)) navigationRef.navigate(RouteNames.TRACKING_PAGE_WEBVIEW, order)
  })
  payments.process(JSON.stringify(payload))
  return true
}

/** Whether a screen about the order is open, be it behind others. */
const isShown = ({ token }: OrderKey) =>
  navigationRef
    .getRootState()
    ?.routes.some(({ params }) => params && 'token' in params && params.token === token)
