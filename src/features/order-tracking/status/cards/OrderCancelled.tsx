import type { OrderRecord } from '@/core/api/orderRecords'
import { CardHeading, CardText, StepCard, Strong } from '@/features/order-tracking/status/cards/StepCard'
import { cancelTime } from '@/features/order-tracking/status/orderTimes'

/** For an order that was not paid. Only the collapsed view shows the reason for the cancellation. */
export function OrderCancelled({ order, isCollapsed }: { order: OrderRecord; isCollapsed?: boolean }) {
  const reason = order.auto_cancellation_details?.tracking_page_message?.cancellation_message
  return (
    <StepCard>
      <CardHeading>Order cancelled</CardHeading>
      <CardText>
        Order cancelled at: <Strong isPlain> {cancelTime(order.cancelled_on)}</Strong>
      </CardText>
      {isCollapsed && !!reason && <CardText>{reason}</CardText>}
    </StepCard>
  )
}
