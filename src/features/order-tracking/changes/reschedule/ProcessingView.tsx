/*
 * Shows a looping animation with a request to wait, and has no end of its own: it stays until its
 * parent replaces it.
 */
import { StyleSheet } from 'react-native'
import { processingAnimation } from '@/features/order-tracking/pictures/calendarAnimations'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { PageMessage } from '@/ui/basics/PageMessage'

/**
 * `header` gets ' …' added and `text2` follows 'Please wait,' on a new line, so pass both without
 * these.
 */
type ProcessingViewProps = { header?: string; text2?: string }

export const ProcessingView = ({
  header = 'Processing Order',
  text2 = 'as we are processing the order',
}: ProcessingViewProps) => (
  <PageMessage
    role="status"
    picture={<AnimationPlayer document={processingAnimation} loop style={styles.animation} />}
    title={`${header} …`}
    text={`Please wait,\n${text2}`}
  />
)

const styles = StyleSheet.create({ animation: { width: 120, height: 120 } })
