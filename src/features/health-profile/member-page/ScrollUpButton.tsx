/*
 * A round button with an upward arrow, placed absolutely at the lower right of its parent. The
 * caller's style comes before the button's own, so it can add properties, but where both set the
 * same one, the button's wins.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { sign } from '@/ui/pictures/Sign'

const ArrowUp = sign('arrowUp')

type ScrollUpButtonProps = { onPress: () => void; style?: StyleProp<ViewStyle> }

/** Leads back to the top of a long list. */
export const ScrollUpButton = ({ onPress, style }: ScrollUpButtonProps) => (
  <BasePressable accessibilityLabel="Scroll to top" onPress={onPress} customStyle={[style, styles.button]}>
    <ArrowUp size={24} color={Colors.white} />
  </BasePressable>
)

/**
 * The radius of 22 is just over half of 43, which makes the square a circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 0,
    bottom: 8,
    width: 43,
    height: 43,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Colors.grey100,
    boxShadow: `0 4px 12px ${withOpacity(Colors.black, 0.25)}`,
  },
})
