/*
 * Holds the kinds of slide that a carousel can show, and the placeholders for the time before.
 * Pictures and cards share one geometry: each starts SIDE_MARGIN from the left of its slide and is
 * CONTENT_WIDTH wide unless a card is given another width. Nothing here knows the pager or its
 * position; heights and press handlers come from the caller.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { cardStyles } from '@/features/product-sections/card/cardParts'
import { ArrowDisc } from '@/features/product-sections/pictures/cardIcons'
import { CARD_GROWTH, CONTENT_WIDTH, SIDE_MARGIN } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { H, V } from '@/ui/scale'

export type TestimonialSlide = {
  image?: string
  /** The slide's label for screen readers. */
  label?: string
  /** Shown until the picture has come, and if it fails. */
  fallbackImage?: ReactNode
  /** Without it the slide is only a picture. */
  onBannerClick?: () => void
}

/**
 * The slide's own label wins over the label prop, which is used only when the slide has none. Both
 * matter only for a pressable slide.
 */
export function PictureSlide({
  slide,
  label,
  height,
}: {
  slide: TestimonialSlide
  label: string
  height: number
}) {
  const { image, fallbackImage, onBannerClick } = slide
  const picture = (
    <BaseImage
      source={{ uri: image }}
      resizeMode="contain"
      placeholder={fallbackImage}
      customStyle={{ width: CONTENT_WIDTH, height }}
    />
  )
  // Without a handler the picture stays a plain view, so it isn't announced as something to press.
  if (!onBannerClick) return <View style={styles.picture}>{picture}</View>
  return (
    <BasePressable
      accessibilityLabel={slide.label ?? label}
      noFeedback
      onPress={() => onBannerClick()}
      customStyle={styles.picture}
    >
      {picture}
    </BasePressable>
  )
}

/** Centres a card in its slide. */
export function CardSlide({ width = CONTENT_WIDTH, children }: { width?: number; children: ReactNode }) {
  // The box fills the slide's height, so a lower card stands in its middle.
  return <View style={[styles.cardBox, { width }]}>{children}</View>
}

/**
 * The later style wins over the shared card style. The card has a fixed height, but never more
 * than its parent's.
 */
export function ViewAllCard({ onPress }: { onPress?: () => void }) {
  return (
    <BasePressable onPress={() => onPress?.()} customStyle={[cardStyles.card, styles.viewAll]}>
      <KitText style={styles.viewAllText}>VIEW ALL</KitText>
      <ArrowDisc size={H(48)} disc={Colors.green10} arrow={Colors.deepGreen100} />
    </BasePressable>
  )
}

type SlidePlaceholdersProps = { height: number; blockHeight: number; gap: number }

/** The first slide and the edge of the second, where the pager will stand. */
export function SlidePlaceholders({ height, blockHeight, gap }: SlidePlaceholdersProps) {
  // Both blocks keep their full width, so the second runs past the row's edge and is cut off
  // there. They are centred in the row: a 260 high block in a row of 300 leaves 20 above and
  // below.
  const block = [styles.block, { height: blockHeight }]
  return (
    <View testID="slide-placeholders" style={[styles.placeholders, { height, gap }]}>
      <Shimmer style={block} />
      <Shimmer style={block} />
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { width: CONTENT_WIDTH, marginLeft: SIDE_MARGIN },
  cardBox: { height: '100%', marginLeft: SIDE_MARGIN, alignItems: 'center', justifyContent: 'center' },
  viewAll: {
    width: '100%',
    height: H(220) + CARD_GROWTH,
    maxHeight: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: V(24),
  },
  viewAllText: {
    color: Colors.deepGreen100,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(18),
    letterSpacing: 1,
  },
  placeholders: { flexDirection: 'row', alignItems: 'center', paddingLeft: SIDE_MARGIN, overflow: 'hidden' },
  block: { width: CONTENT_WIDTH, borderRadius: H(10) },
})
