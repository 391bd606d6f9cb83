/*
 * Wraps the shared submit button so that its face holds a text on the left and an arrow on the
 * right. Since the face is drawn by a function instead of a plain button text, the label is also
 * handed over as the accessibility label.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { BasePressableProps } from '@/ui/basics/BasePressable'
import { ForwardArrow } from '@/ui/buttons/ForwardArrow'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type ArrowButtonProps = Pick<BasePressableProps, 'subject'> & {
  label: string
  onPress: () => void
  /**
   * Comes after the card's own button style, so its values win where both set the same one.
   */
  buttonStyle?: StyleProp<ViewStyle>
}

/** A card's button for the next step: its label, and an arrow that nudges forward. */
export const ArrowButton = ({ label, subject, onPress, buttonStyle }: ArrowButtonProps) => (
  <SubmitButton
    accessibilityLabel={label}
    subject={subject}
    onSubmit={onPress}
    buttonStyle={[styles.button, buttonStyle]}
    renderText={() => (
      <View style={styles.face}>
        <Text style={styles.label}>{label}</Text>
        <ForwardArrow size={26} />
      </View>
    )}
  />
)

/**
 * The free height and the shrinking label belong together: a long label wraps and the button grows
 * from 40 upwards.
 */
const styles = StyleSheet.create({
  button: { height: 'auto', minHeight: 40, paddingVertical: 6, paddingHorizontal: 12 },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    width: '100%',
  },
  label: { flexShrink: 1, fontFamily: Fonts.manropeBold, fontSize: H(14), color: Colors.white },
})
