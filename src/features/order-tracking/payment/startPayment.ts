import type { OrderKey } from '@/core/api/orderRecords'
import { payOrderV2 } from '@/core/api/ordersApi'
import { retryPaymentOnWebView } from '@/features/payment/payForOrder'
import { payInApp } from '@/features/payment/payInApp'

/** Shows an order's payment over the app. If the app or the company can't do that, the payment page opens. */
export async function startPayment({ id, token }: OrderKey, isStillWanted: () => boolean) {
  const payment = await payOrderV2({ oms_request_id: id, token })
  if (!isStillWanted()) return
  const isShown = payment.is_new_payment_flow_enabled && payInApp(payment, { id, token })
  if (!isShown && payment.payment_link) retryPaymentOnWebView(id, token, payment.payment_link)
}
