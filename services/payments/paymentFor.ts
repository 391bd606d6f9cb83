import { onForeignHost } from '../hosts'
import type { Order } from '../orders/order'
import type { CompanyState } from '../state'

/** Whether a city's orders are paid inside the app. */
export const paysBySdk = ({ linkCities }: CompanyState, cityCode: string) => !linkCities.has(cityCode)

export const isDue = ({ isPaid, totalRupees, status }: Order) =>
  !isPaid && totalRupees > 0 && status !== 'cancelled'

/** The payment company's page for an order. */
export const paymentAddress = (state: CompanyState, { id, uuid }: Order) =>
  onForeignHost(state, `/pay/${id}/${uuid}`)

/** How an order is paid. Every unpaid order gets the link, since apps without the payment SDK need it. */
export function paymentFor(state: CompanyState, order: Order) {
  const isBySdk = paysBySdk(state, order.id.slice(0, 3))
  if (!isDue(order)) return { is_new_payment_flow_enabled: isBySdk }
  return {
    is_new_payment_flow_enabled: isBySdk,
    sdk_payload: isBySdk ? { processor_sdk_payload: sdkPayload(order) } : undefined,
    payment_link: paymentAddress(state, order),
  }
}

const sdkPayload = ({ id, uuid, totalRupees, mobileNumber }: Order) => ({
  requestId: uuid,
  service: 'in.juspay.hyperpay',
  payload: {
    action: 'paymentPage',
    orderId: id,
    clientAuthToken: uuid,
    amount: String(totalRupees),
    currency: 'INR',
    customerPhone: mobileNumber,
  },
})
