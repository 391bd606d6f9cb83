/*
 * Draws a card of two text panels, with a pager of pictures over their border and a row of dots
 * near the bottom. One shared value joins them: the pager gets scrollX as its progress, and the
 * panels and dots fade by it. It counts slides, not pixels, because crossFade compares it with
 * positions. The parts take the entries in the same order, so a position means the same slide in
 * each.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { useSharedValue, type SharedValue } from 'react-native-reanimated'
import type { Banner } from '@/core/config/documents/pages/sectionConfig'
import { CrossFade } from '@/features/home/sections/lab/CrossFade'
import { BOTTOM_HEIGHT, BottomCardItem, TOP_HEIGHT, TopCardItem } from '@/features/home/sections/lab/panels'
import { LabFallback } from '@/features/home/sections/lab/pictures/LabFallback'
import { CONTENT_WIDTH } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { Pager } from '@/ui/pager/Pager'
import { H, V } from '@/ui/scale'

type LabBannerCarouselProps = { entries: Banner[]; label?: string; loading: boolean }
type Following = { entries: Banner[]; scrollX: SharedValue<number> }

/** Pictures to swipe, over the border between two panels with their texts. */
export function LabBannerCarousel({ entries, label, loading }: LabBannerCarouselProps) {
  // The hook stands before the loading check because it must run at each render. It starts at the
  // first slide.
  const scrollX = useSharedValue(0)
  if (loading) return <Shimmer style={styles.card} />
  return (
    <LinearGradient
      colors={[Colors.orange05, Colors.orange20]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.card}
    >
      <TopCardItem topCardContent={entries} scrollX={scrollX} />
      <BottomCardItem bottomText={entries.map(entry => entry.bottomText)} scrollX={scrollX} />
      <CustomCarousel entries={entries} label={label} scrollX={scrollX} />
      <LabPagination entries={entries} scrollX={scrollX} />
    </LinearGradient>
  )
}

/**
 * The key is the number of entries, so a changed count mounts a new pager instead of keeping the
 * one laid out for the old count. A single picture doesn't loop.
 */
const CustomCarousel = ({ entries, label, scrollX }: Following & { label?: string }) => (
  <View style={styles.carousel}>
    <Pager
      key={entries.length}
      label={label}
      width={CONTENT_WIDTH}
      height={V(180)}
      loop={entries.length > 1}
      progress={scrollX}
      slides={entries.map(({ imageUrl }, position) => (
        <BaseImage
          key={position}
          source={{ uri: imageUrl }}
          priority="high"
          resizeMode="contain"
          placeholder={<LabFallback />}
          customStyle={styles.picture}
        />
      ))}
    />
  </View>
)

/**
 * Each pale dot holds a lit one of the same size that fades in over it. At a scrollX of 0.5 the
 * first two dots are both half lit.
 */
const LabPagination = ({ entries, scrollX }: Following) => (
  <View testID="lab-dots" style={styles.dots}>
    {entries.map((_, position) => (
      <View key={position} style={styles.dot}>
        <CrossFade
          scrollX={scrollX}
          position={position}
          count={entries.length}
          style={[styles.dot, styles.lit]}
        />
      </View>
    ))}
  </View>
)

/**
 * The carousel's top hangs on TOP_HEIGHT, so the pictures move down with the border when large
 * text makes the upper panel grow. Of its H(170), H(106) lies over the upper panel and H(64) over
 * the lower one.
 */
const styles = StyleSheet.create({
  card: {
    width: CONTENT_WIDTH,
    height: TOP_HEIGHT + BOTTOM_HEIGHT,
    borderRadius: H(20),
    overflow: 'hidden',
  },
  carousel: { position: 'absolute', top: TOP_HEIGHT - H(106), height: H(170), justifyContent: 'center' },
  picture: { flex: 1, marginHorizontal: H(16), marginVertical: V(8) },
  dots: { position: 'absolute', bottom: H(23), alignSelf: 'center', flexDirection: 'row', gap: H(8) },
  dot: { width: H(8), height: H(8), borderRadius: H(4), backgroundColor: Colors.astonGreen20 },
  lit: { backgroundColor: Colors.orange100 },
})
