import { StyleSheet, View } from 'react-native'
import type { Observable } from '@/core/observable'
import { CardHeading, CardText, Strong } from '@/features/order-tracking/status/cards/StepCard'
import { countdownText, useSecondsLeft } from '@/features/order-tracking/status/countdown'
import { waitingAnimation } from '@/features/order-tracking/status/pictures/waitingAnimation'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { Colors } from '@/ui/kit/colors'

type WaitingPanelProps = {
  isProcessing: boolean
  /** When an order that isn't paid is cancelled. */
  expiry: Observable<number>
}

export const WaitingPanel = ({ isProcessing, expiry }: WaitingPanelProps) => (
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
          Please complete payment in <TimeLeft until={expiry} /> to avoid auto-cancellation of order
        </CardText>
      )}
    </View>
  </View>
)

/** By itself, so that a second that passes draws nothing else anew. */
function TimeLeft({ until }: { until: Observable<number> }) {
  return <Strong>{countdownText(useSecondsLeft(until))}</Strong>
}

const styles = StyleSheet.create({
  panel: { padding: 16, borderRadius: 16, backgroundColor: Colors.orange10 },
  card: { alignItems: 'center', gap: 8, padding: 20, borderRadius: 12, backgroundColor: Colors.white },
  centred: { textAlign: 'center' },
  animation: { width: 90, height: 120 },
})
