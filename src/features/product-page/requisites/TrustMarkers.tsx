/*
 * Draws a picture, a title and a subtitle for each marker, side by side on a gradient panel. The
 * markers arrive as a prop in the shape that asTrustMarkers reads, and the component keeps no
 * state of its own.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import type { TrustMarker } from '@/features/product-page/requisites/asTrustMarkers'
import { BLOCK_GAP } from '@/features/product-page/requisites/panelStyles'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The band of badges at the foot of the page's header. It reaches over the header's margins. */
export function TrustMarkers({ trustMarkers }: { trustMarkers?: TrustMarker[] }) {
  // Only a missing list hides the band. An empty one passes this check and draws the panel without
  // markers.
  if (!trustMarkers) return null
  // The index is part of the key, so two markers with the same title still get different keys.
  return (
    <View style={styles.band}>
      <LinearGradient colors={[Colors.white, Colors.grey05]} style={styles.panel}>
        {trustMarkers.map(({ title, subtitle, image }, index) => (
          <View key={`${title}-${index}`} style={styles.marker}>
            <BaseImage source={{ uri: image?.src }} resizeMode="contain" customStyle={styles.image} />
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.subtitle}>{subtitle}</Text>
          </View>
        ))}
      </LinearGradient>
    </View>
  )
}

/**
 * Without `as const`, textAlign would widen to string, and the styles that spread it would no
 * longer fit React Native's text style type.
 */
const words = { fontSize: H(12), lineHeight: H(17), textAlign: 'center' } as const

/**
 * A marker starts at a basis of H(72) and grows into what is left of its row. When the next one no
 * longer fits, it wraps to a new row H(12) below.
 */
const styles = StyleSheet.create({
  band: { marginTop: 2 * BLOCK_GAP, marginHorizontal: -H(20), backgroundColor: Colors.white },
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: H(12),
    padding: H(16),
    borderBottomLeftRadius: H(24),
    borderBottomRightRadius: H(24),
  },
  marker: { flexGrow: 1, flexBasis: H(72), alignItems: 'center' },
  image: { width: H(60), height: H(60), marginBottom: H(6) },
  title: { ...words, color: Colors.grey140, fontFamily: Fonts.manropeBold },
  subtitle: { ...words, color: Colors.grey80, fontFamily: Fonts.manropeMedium },
})
