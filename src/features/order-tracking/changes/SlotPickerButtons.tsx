/*
 * Draws the buttons at the foot of the slot picker, as one wide button or as a pair with a way to
 * cancel. Both forms take the submit action and the disabled state from their caller and get the
 * words of an enabled button from the same helper.
 */
import { StyleSheet, View } from 'react-native'
import { FloatingSubmitButton } from '@/features/order-tracking/report-email/FloatingSubmitButton'
import { BasePressable } from '@/ui/basics/BasePressable'
import { ForwardArrow } from '@/ui/buttons/ForwardArrow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type RescheduleButtonProps = {
  onSubmit: () => void
  disabled: boolean
  /** The support team moves such an order, in a chat. */
  isMovedBySupport?: boolean
}

/**
 * Takes the whole props so that both forms can pass theirs on unchanged. If isMovedBySupport is
 * left out, it counts as false and the button says 'Reschedule'.
 */
const wordsOf = ({ isMovedBySupport }: RescheduleButtonProps) =>
  isMovedBySupport ? 'Contact Support' : 'Reschedule'

/**
 * Keeps its words while it is disabled, but greys them and drops the arrow. The button of the pair
 * differs: until it is enabled, it says 'Select new slot' instead.
 */
export const RescheduleButton = (props: RescheduleButtonProps) => (
  <FloatingSubmitButton
    accessible
    accessibilityLabel="Reschedule"
    disabled={props.disabled}
    onSubmit={props.onSubmit}
    renderText={() => (
      <View style={styles.face}>
        <Text style={[styles.words, props.disabled && styles.disabledWords]}>{wordsOf(props)}</Text>
        {!props.disabled && <ForwardArrow size={26} />}
      </View>
    )}
  />
)

/** Offers another slot first. The customer can still cancel the order with the button beside it. */
export const RetentionButtons = ({
  onCancel,
  ...button
}: RescheduleButtonProps & { onCancel: () => void }) => (
  <View style={styles.halves}>
    <BasePressable onPress={onCancel} customStyle={styles.cancel}>
      <Text style={styles.cancelText}>Cancel order</Text>
    </BasePressable>
    <View style={styles.half}>
      <FloatingSubmitButton
        accessible
        accessibilityLabel="Reschedule"
        disabled={button.disabled}
        onSubmit={button.onSubmit}
        buttonText={button.disabled ? 'Select new slot' : wordsOf(button)}
        textStyle={styles.narrowWords}
      />
    </View>
  </View>
)

/**
 * The pair splits the width left after the gap in the ratio 1 to 1.35. Of 235 points, the cancel
 * button gets 100 and the submit button 135.
 */
const styles = StyleSheet.create({
  face: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: H(10) },
  words: { color: Colors.white, fontFamily: Fonts.montserratBold, fontSize: H(16) },
  disabledWords: { color: Colors.slate },
  halves: { flexDirection: 'row', alignItems: 'center', gap: H(12) },
  // This button has the longer text.
  half: { flex: 1.35 },
  cancel: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  cancelText: {
    color: Colors.grey80,
    fontFamily: Fonts.montserratSemiBold,
    fontSize: H(14),
    textDecorationLine: 'underline',
  },
  narrowWords: { fontSize: H(14) },
})
