/*
 * Draws a pressable card with a title, an arrow on a disc and a coloured ground, or a shimmer
 * while loading. The constants below the component tie its measures together: the width follows
 * from the page, and the room for the title is that width less the padding, the arrow and a gap.
 * This room in turn limits how far the title may grow with the system's font size.
 */
import { StyleSheet, View } from 'react-native'
import { ArrowDisc } from '@/features/product-sections/pictures/cardIcons'
import { GreenMasonBG, OrangeMasonBG } from '@/features/product-sections/pictures/masonryGrounds'
import { PAGE_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { KitText } from '@/ui/kit/KitText'
import { Component } from '@/ui/kit/tokens'
import { H, V } from '@/ui/scale'
import { growthWithin } from '@/ui/text/WholeWords'

type PrimaryCardWithTwoIconProps = {
  title?: string
  /** A large card is orange and has a picture, a small one is green. */
  size: 'large' | 'small'
  /** The picture stands above the title. */
  reverse?: boolean
  iconUrl?: string
  loading?: boolean
  onPress(): void
}

export function PrimaryCardWithTwoIcon({
  title,
  size,
  reverse,
  iconUrl,
  loading,
  onPress,
}: PrimaryCardWithTwoIconProps) {
  const isLarge = size === 'large'
  // Must come before the check of the title, which may still be missing during loading. Otherwise
  // there would be no placeholder.
  if (loading) return <Shimmer style={[styles.placeholder, { height: V(isLarge ? 159 : 84) }]} />
  // A card that has loaded without a title draws nothing, as in a grid with fewer tags than
  // places.
  if (!title) return null
  // The ground comes first, so the title and the picture are painted over it. The multiplier never
  // falls below 1: a title too wide for its room keeps its normal size, and React Native would
  // read 0 as no limit at all.
  return (
    <BasePressable onPress={onPress} customStyle={[styles.card, styles[size], reverse && styles.reversed]}>
      <View style={styles.ground}>{isLarge ? <OrangeMasonBG /> : <GreenMasonBG />}</View>
      <View style={styles.titleRow}>
        <KitText
          numberOfLines={2}
          ellipsizeMode="clip"
          maxFontSizeMultiplier={Math.max(1, growthWithin(TITLE_ROOM, title, TITLE_SIZE))}
          style={styles.title}
        >
          {title}
        </KitText>
        <ArrowDisc
          size={ARROW}
          disc={Colors.white}
          arrow={isLarge ? Colors.orange120 : Colors.deepGreen100}
        />
      </View>
      {isLarge && (
        <BaseImage
          source={{ uri: iconUrl }}
          resizeMode="contain"
          priority="high"
          customStyle={styles.picture}
        />
      )}
    </BasePressable>
  )
}

/**
 * Two cards side by side take PAGE_WIDTH less 2 × H(36), which leaves H(72) for the outer margins
 * and the gap between them.
 */
const WIDTH = PAGE_WIDTH / 2 - H(36)
const PADDING = H(14)
const ARROW = H(22)
const { Typo, 'Font-Color': titleColor } = Component.Card['Masonry-Grid'].Primary['Top-Aligned']
const TITLE_SIZE = H(Typo.fontSize)
/** How far a title's words may reach: they keep off the arrow. */
const TITLE_ROOM = WIDTH - 2 * PADDING - ARROW - H(8)

/**
 * A small card has only a minimum height and can grow with its text. A large one is a square of
 * WIDTH, where space-between pushes the title and the picture to opposite ends.
 */
const styles = StyleSheet.create({
  placeholder: { width: WIDTH, borderRadius: H(20) },
  card: { width: WIDTH, padding: PADDING, borderRadius: H(20) },
  small: {
    minHeight: H(76),
    justifyContent: 'center',
    paddingVertical: H(6),
    boxShadow: `0px 6px 14px ${withOpacity(Colors.green120, 0.25)}`,
  },
  large: {
    height: WIDTH,
    justifyContent: 'space-between',
    boxShadow: `0px 6px 14px ${withOpacity(Colors.orange120, 0.25)}`,
  },
  reversed: { flexDirection: 'column-reverse' },
  ground: { ...StyleSheet.absoluteFill, borderRadius: H(20), overflow: 'hidden' },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: {
    width: H(85) * TEXT_GROWTH,
    flexShrink: 1,
    color: titleColor,
    fontFamily: Typo.fontFamily,
    fontSize: TITLE_SIZE,
    lineHeight: H(Typo.lineHeight),
    letterSpacing: Typo.letterSpacing,
  },
  picture: { width: H(60), height: H(55) },
})
