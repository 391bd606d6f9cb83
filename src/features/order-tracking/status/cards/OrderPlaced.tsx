/*
 * Confirms a new order with a looping animation and a fixed promise of a call; it takes no data
 * from the order.
 */
import { StyleSheet } from 'react-native'
import { CardHeading, CardText, StepCard, Strong } from '@/features/order-tracking/status/cards/StepCard'
import { orderPlacedAnimation } from '@/features/order-tracking/status/pictures/orderPlacedAnimation'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'

export const OrderPlaced = () => (
  <StepCard>
    <AnimationPlayer document={orderPlacedAnimation} loop style={styles.animation} />
    <CardHeading>Order Placed</CardHeading>
    <CardText>
      We will connect with you within<Strong> 10 mins </Strong>to confirm order details
    </CardText>
  </StepCard>
)

/**
 * The animation centres itself, since the card around it leaves its children at the start.
 */
const styles = StyleSheet.create({ animation: { alignSelf: 'center', width: 90, height: 120 } })
