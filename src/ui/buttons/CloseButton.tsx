/*
 * Draws a cross on a grey disc and calls `onPress` when touched. The caller's `style` comes after
 * the disc's, so it can set the position.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Cross } from '@/ui/pictures/signs'

type CloseButtonProps = { onPress: () => void; style?: StyleProp<ViewStyle> }

/** Put it into the upper right corner of the view that it closes. */
export const CloseButton = ({ onPress, style }: CloseButtonProps) => (
  <BasePressable accessibilityLabel="Close" hitSlop={8} onPress={onPress} customStyle={[styles.disc, style]}>
    <Cross size={18} />
  </BasePressable>
)

/**
 * A radius of half the side makes the circle. With the `hitSlop` a touch counts over 8 + 32 + 8 =
 * 48 points.
 */
const styles = StyleSheet.create({
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: Colors.grey05,
  },
})
