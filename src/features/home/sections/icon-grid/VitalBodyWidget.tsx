/*
 * Draws a tile with an icon on a gradient box and a caption of at most two lines. Its states are
 * tried in order: shimmers while loading, an empty view without onPress, otherwise the pressable
 * tile. They share one tile style, so the columns keep their width when the data arrive.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { letteringOf } from '@/features/home/sections/letteringOf'
import { CONTENT_WIDTH } from '@/features/product-sections/sectionLayout'
import { system } from '@/platform/device/system'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { useKitDesignTokens } from '@/ui/kit/ThemeContext'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type VitalBodyWidgetProps = {
  title?: string
  iconUrl?: string
  loading?: boolean
  /** Missing for an empty tile. */
  onPress?: () => void
}

export function VitalBodyWidget({ title = '', iconUrl, loading, onPress }: VitalBodyWidgetProps) {
  const look = useKitDesignTokens().designTokens.component.Card['Symmetrical-Grid'].Primary
  if (loading)
    return (
      <View style={styles.tile}>
        <Shimmer style={styles.boxShimmer} />
        <Shimmer style={styles.captionShimmer} />
      </View>
    )
  // The empty view still takes WIDTH, so that the row's `space-between` leaves the other tiles in
  // their columns.
  if (!onPress) return <View style={styles.tile} />

  // In the caption only the first space becomes a line break: "Full Body Care" gives "Full" and
  // "Body Care". The accessibility label keeps the title unchanged.
  return (
    <BasePressable accessibilityLabel={title} onPress={onPress} customStyle={styles.tile}>
      <LinearGradient
        colors={look.Container.Color.colors}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.box}
      >
        <BaseImage source={{ uri: iconUrl }} resizeMode="contain" customStyle={styles.icon} />
      </LinearGradient>
      <Text numberOfLines={2} style={[letteringOf(look), styles.caption]}>
        {title.replace(' ', '\n')}
      </Text>
    </BasePressable>
  )
}

/** Large text gets the room that the row has to spare, so that no word is broken. */
const WIDTH = Math.min(H(85) * Math.max(1, system.fontScale), CONTENT_WIDTH / 3)

/**
 * WIDTH is worked out once on load. A font scale of 1.2 gives H(102) unless a third of the content
 * is narrower, and a scale below 1 counts as 1.
 */
const styles = StyleSheet.create({
  tile: { width: WIDTH, alignItems: 'center', gap: V(8) },
  box: {
    width: H(80),
    height: H(80),
    borderRadius: H(20),
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: H(70), height: H(70) },
  caption: { lineHeight: H(20), textAlign: 'center' },
  boxShimmer: { width: H(84), height: V(84), borderRadius: H(20) },
  captionShimmer: { width: H(84), height: V(15), borderRadius: H(6) },
})
