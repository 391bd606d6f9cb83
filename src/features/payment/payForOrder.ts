import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { OrderKey } from '@/core/api/orderRecords'
import { payOrderV2 } from '@/core/api/ordersApi'
import { settings } from '@/core/settings'
import { openPaymentPage } from '@/features/payment/openPaymentPage'
import { payInApp } from '@/features/payment/payInApp'

type Payment = OrderKey & {
  /** The order can't be paid inside the app. */
  onFailure: () => void
  /** Called when the answer comes. The payment must not open over a screen that the customer has opened meanwhile. */
  isStillHere: () => boolean
}

/** Asks for an order's payment and shows it over the app. Without an answer nothing happens: another press tries again. */
export async function payForOrder({ id, token, onFailure, isStillHere }: Payment): Promise<void> {
  sendToAllServices(EventNames.queuedPayNowClicked)
  const payment = await payOrderV2({ oms_request_id: id, token }).catch(() => undefined)
  if (!payment || !isStillHere()) return
  if (!payInApp(payment, { id, token })) onFailure()
}

export const retryPaymentOnWebView = (id: OrderKey['id'], token: string, link?: string) =>
  openPaymentPage({
    id,
    token,
    link,
    successPaymentURL: `${settings.WEB}/web-order/tracking/?id=${id}&token=${token}`,
  })
