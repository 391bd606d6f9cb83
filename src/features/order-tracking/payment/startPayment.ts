import type { OrderKey } from '@/core/api/orderRecords'
import { payOrderV2 } from '@/core/api/patientApi'
import { settings } from '@/core/settings'
import { payInApp } from '@/features/payment/payInApp'
import { openPaymentPage } from '@/features/payment/web-pages/openPaymentPage'

/** Shows an order's payment over the app, or its page where the app or the company can't do that. */
export async function startPayment({ id, token }: OrderKey, isStillWanted: () => boolean) {
  const payment = await payOrderV2({ oms_request_id: id, token })
  if (!isStillWanted()) return
  if (payment.is_new_payment_flow_enabled && payInApp(payment)) return
  if (payment.payment_link)
    openPaymentPage({
      id,
      token,
      link: payment.payment_link,
      successPaymentURL: `${settings.WEB}/web-order/tracking/?id=${id}&token=${token}`,
    })
}
