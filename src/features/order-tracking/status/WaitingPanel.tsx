/*
 * Draws the panel for an order that either is being worked on or still waits for money. The order
 * alone decides which of the two texts appears, while the running countdown is read one level
 * lower, in the nested text component. That keeps the animation and the heading out of the redraw
 * that comes with every tick.
 */
import { useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/core/api/orderRecords'
import type { Countdown } from '@/core/dates/countdown'
import { clockText } from '@/core/dates/countdown'
import { CardHeading, CardText, Strong } from '@/features/order-tracking/status/cards/StepCard'
import { isPaid } from '@/features/order-tracking/status/currentStep'
import { waitingAnimation } from '@/features/order-tracking/status/pictures/waitingAnimation'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { Colors } from '@/ui/kit/colors'

type WaitingPanelProps = { order: OrderRecord; timeToPay: Countdown['secondsLeft'] }

/** For an order that is being processed or waits for its payment. */
export function WaitingPanel({ order, timeToPay }: WaitingPanelProps) {
  // A scheduling order counts as processing whether it is paid or not. With any other status the
  // first payment entry decides, so a queued order without a paid entry gets the request to pay.
  const isProcessing = order.status === 'scheduling' || isPaid(order)
  return (
    <View style={styles.panel}>
      <View style={styles.card}>
        <AnimationPlayer document={waitingAnimation} loop style={styles.animation} />
        <CardHeading style={styles.centred}>
          {isProcessing ? 'Processing ...' : 'Order Confirmed - Payment Pending'}
        </CardHeading>
        {isProcessing ? (
          <CardText style={styles.centred}>Please hold on while we process your order.</CardText>
        ) : (
          <CardText style={styles.centred}>
            Please complete payment in <TimeLeft order={order} timeToPay={timeToPay} /> to avoid
            auto-cancellation of order
          </CardText>
        )}
      </View>
    </View>
  )
}

/** A component of its own, so that only this text is drawn again each second. */
function TimeLeft({ order, timeToPay }: WaitingPanelProps) {
  // Subscribing here, not in the panel, ties the ticks to this one text.
  const secondsLeft = useSyncExternalStore(timeToPay.subscribe, timeToPay.current)
  // Until the countdown has a value, the seconds named by the order stand in, and then 0. Because
  // ?? passes over only null and undefined, a countdown that has reached 0 stays 0 and doesn't
  // jump back to the order's figure.
  return <Strong>{clockText(secondsLeft ?? order.auto_cancellation_details?.order_expiry ?? 0)} mins</Strong>
}

const styles = StyleSheet.create({
  panel: { padding: 16, borderRadius: 16, backgroundColor: Colors.orange10 },
  card: { alignItems: 'center', gap: 8, padding: 20, borderRadius: 12, backgroundColor: Colors.white },
  centred: { textAlign: 'center' },
  animation: { width: 90, height: 120 },
})
