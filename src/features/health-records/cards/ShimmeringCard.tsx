import type { ReactNode } from 'react'
import { StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'

/** A card that is still loading. One light passes over all its gaps. */
export const ShimmeringCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>
    {children}
    <Shimmer style={styles.light} />
  </View>
)

type GapProps = { width: DimensionValue; height: number; style?: StyleProp<ViewStyle> }

/** A grey shape in place of a text or a picture. */
export const Gap = ({ width, height, style }: GapProps) => (
  <View style={[styles.gap, { width, height }, style]} />
)

const styles = StyleSheet.create({
  card: {
    height: 140,
    justifyContent: 'space-between',
    padding: 16,
    borderRadius: 12,
    backgroundColor: Colors.white,
    overflow: 'hidden',
  },
  light: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent', opacity: 0.6 },
  gap: { borderRadius: 5, backgroundColor: Colors.grey10 },
})
