/*
 * Draws an orange arrow on a white disc and leaves its movement to a CSS animation.
 */
import { StyleSheet, View } from 'react-native'
import { Path, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'

/** The same arrow as in the phones' document. The browser moves it by itself, and lists scroll undisturbed. */
export const ForwardArrow = ({ size }: { size: number }) => (
  <View style={[styles.disc, { width: size, height: size }]}>
    <View style={styles.arrow}>
      <Svg width={size} height={size} viewBox="0 0 60 60" fill="none">
        <Path
          d="M15 30h26M31 20l10 10-10 10"
          stroke={Colors.orange100}
          strokeWidth={5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  </View>
)

/**
 * The percentage refers to the arrow's box, which is as wide as the disc: at a size of 60 it moves
 * 7.8 to the right. It is there after 0.4 seconds, back after 0.89, and rests until 1.33.
 */
const nudge: object = {
  animationKeyframes: { '30%': { transform: 'translateX(13%)' }, '67%': { transform: 'none' } },
  animationDuration: '1.33s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
}

const styles = StyleSheet.create({
  disc: { borderRadius: '50%', backgroundColor: Colors.white },
  arrow: nudge,
})
