/*
 * Draws the percentage on a pill with a gradient from left to right, or nothing at 0 and below.
 * The comparison yields `false` and not the number 0, which React would try to render outside a
 * text element.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { CartColors } from '@/features/cart/colors'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** Stands under the prices of a bar at the foot of the screen, if they differ. */
export const SavingTag = ({ percent }: { percent: number }) =>
  percent > 0 && (
    <LinearGradient
      colors={[CartColors.tagStart, CartColors.tagEnd]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.tag}
    >
      <Text style={styles.percent}>{percent}% Off</Text>
    </LinearGradient>
  )

/**
 * `flex-start` keeps the pill as narrow as its text, though not under 80, where it would otherwise
 * stretch across its parent.
 */
const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    minWidth: 80,
    marginTop: 2,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 12,
  },
  percent: { fontFamily: Fonts.manropeBold, fontSize: H(12), color: Colors.white, textAlign: 'center' },
})
