/*
 * Gives days and times their plain and chosen looks. `choiceLook` returns the box style and the
 * text colour apart, because they go on different elements: `SlotTime` puts `ground` on the
 * pressable and `ink` on the text.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { SlotColors } from '@/features/slots/colors'
import { ChosenSign } from '@/features/slots/picker/pictures/pickerSigns'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

const BADGE_SIZE = H(24)

/** The tick in the upper right corner of the chosen day or time. */
export const ChosenBadge = ({ top, right }: Pick<ViewStyle, 'top' | 'right'>) => (
  <View style={[styles.badge, { top, right }]}>
    <ChosenSign size={BADGE_SIZE} />
  </View>
)

/** The colours of a day or a time. */
export const choiceLook = (isChosen: boolean) =>
  isChosen ? { ground: styles.chosen, ink: Colors.white } : { ground: styles.plain, ink: Colors.grey100 }

/**
 * Both looks share the border width, so a chip keeps its size when it is chosen. Without `as
 * const`, 'center' would widen to a string that the style types refuse.
 */
const centred = { alignItems: 'center', justifyContent: 'center', borderWidth: 1 } as const

/**
 * In `chosen`, the shadow's colour and opacity stand after the spread so that they win over the
 * helper's values.
 */
const styles = StyleSheet.create({
  plain: { ...centred, borderColor: SlotColors.outline, backgroundColor: Colors.white },
  chosen: {
    ...centred,
    borderColor: Colors.green60,
    backgroundColor: Colors.green100,
    ...elevationShadowStyle(2),
    shadowColor: Colors.black,
    shadowOpacity: 0.2,
  },
  badge: {
    position: 'absolute',
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: Colors.white,
    ...elevationShadowStyle(4),
  },
})
