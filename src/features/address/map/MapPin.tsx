/*
 * Stacks the callout and the pin upwards from the bottom edge of the map area's upper half, which
 * is the middle of the map. Touches pass through to the map below. The callout is hidden by its
 * opacity and keeps its space.
 */
import { StyleSheet, View } from 'react-native'
import { PIN_SIZE, PinPicture } from '@/features/address/pictures/PinPicture'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** Lies over the map, with its tip on the map's middle. */
export const MapPin = ({ calloutVisible }: { calloutVisible: boolean }) => (
  <View aria-hidden pointerEvents="none" style={styles.upperHalf}>
    <View style={[styles.callout, !calloutVisible && styles.hidden]}>
      <Text maxFontSizeMultiplier={1.2} style={styles.title}>
        We’ll collect your sample here
      </Text>
      <Text maxFontSizeMultiplier={1.2} style={styles.advice}>
        Move the map to place the pin at your door
      </Text>
      <View style={styles.tail} />
    </View>
    <View style={styles.pin}>
      <PinPicture />
    </View>
  </View>
)

/**
 * The pin's bottom margin is negative and lets the part of the picture below the tip hang under
 * the middle. With a height of 60 and a tip 56 from the top, for example, the margin is -4, and
 * the tip lies exactly on the line.
 */
const styles = StyleSheet.create({
  upperHalf: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: '50%',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  callout: {
    alignItems: 'center',
    marginBottom: 10,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: Colors.deepGreen160,
    boxShadow: `0px 4px 10px ${withOpacity(Colors.black, 0.18)}`,
  },
  hidden: { opacity: 0 },
  title: { fontFamily: Fonts.manropeBold, fontSize: 13, color: Colors.white },
  advice: { marginTop: 1, fontFamily: Fonts.manropeMedium, fontSize: 11, color: Colors.deepGreen20 },
  tail: {
    position: 'absolute',
    bottom: -5,
    width: 12,
    height: 12,
    borderRadius: 2,
    backgroundColor: Colors.deepGreen160,
    transform: [{ rotate: '45deg' }],
  },
  pin: { marginBottom: PIN_SIZE.tip - PIN_SIZE.height },
})
