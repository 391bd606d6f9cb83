import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { OrderKey, OrderRecord } from '@/core/api/orderRecords'
import { Paid } from '@/features/order-tracking/payment/Paid'
import { PaymentCard } from '@/features/order-tracking/payment/PaymentCard'
import { isPaid } from '@/features/order-tracking/status/currentStep'

/** Nobody can pay for an order that the company hasn't confirmed yet, or for a cancelled one. */
const NOT_PAYABLE = ['initiated', 'cancelled']

/** Shows the amount that is due, or that the payment has arrived. */
export function PaymentSection({ order, id, token }: OrderKey & { order: OrderRecord }) {
  if (isPaid(order)) return <Paid order={order} />
  const amount = order.paymentMetadata?.[0]?.paymentAmount
  if (!amount || NOT_PAYABLE.includes(order.status ?? '')) return null
  return (
    <PaymentCard
      id={id}
      token={token}
      amount={amount}
      paymentMessage={order.auto_cancellation_details?.tracking_page_message?.payment_message}
      trackingEvent={() => MixpanelInstanceEvent('Order Tracking - Pay Now')}
    />
  )
}
