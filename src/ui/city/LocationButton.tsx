import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown, Pin } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type LocationButtonProps = {
  currentLocation?: string
  onLocationMenuPress: () => void
  /** The colour of the city's name and its arrow. */
  color?: string
  /** Without it the button lies at the upper left corner of its surroundings. */
  style?: StyleProp<ViewStyle>
}

/** The city that the app works in. A press lets the customer choose another one. */
export function LocationButton(props: LocationButtonProps) {
  const { currentLocation, onLocationMenuPress, color = Colors.grey100, style } = props
  return (
    <BasePressable
      accessibilityLabel={currentLocation ? undefined : 'Select City'}
      accessibilityHint="Changes the city"
      onPress={onLocationMenuPress}
      customStyle={[styles.button, style]}
    >
      <Pin size={20} color={Colors.orange100} />
      <Text numberOfLines={1} style={{ ...styles.city, color }}>
        {currentLocation}
      </Text>
      <ChevronDown size={16} color={color} />
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: H(28),
    top: V(28),
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    // Taller than it looks, so that a finger can hit it.
    marginVertical: -12,
    paddingVertical: 12,
  },
  city: { flexShrink: 1, fontFamily: Fonts.manropeBold, fontSize: H(14) },
})
