import type { ReactNode } from 'react'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedReaction, useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { CONTENT_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { H, V } from '@/ui/scale'

export type BannerRecord = { title?: string; description?: string; imageUrl?: string }

type MarketingBannerProps = {
  /** The first banner belongs to the first slide, and so on. */
  bannerData: BannerRecord[]
  scrollX: SharedValue<number>
  /** Shown when a picture fails, and above slides without a banner. */
  fallbackImage?: ReactNode
}

/** The picture and the words for the card in front. When the next card is swiped in, its own replace them. */
export function MarketingBanner({ bannerData, scrollX, fallbackImage }: MarketingBannerProps) {
  const [inFront, setInFront] = useState(0)
  const count = bannerData.length
  useAnimatedReaction(
    () => Math.min(Math.round(scrollX.get()), count),
    (index, previous) => {
      if (index !== previous) scheduleOnRN(setInFront, index)
    },
  )
  if (count === 0) return null
  return (
    <View style={styles.box}>
      {[...bannerData, undefined].map(
        (banner, index) =>
          Math.abs(index - inFront) <= 1 && (
            <Layer
              key={index}
              {...{ banner, index, count, scrollX, fallbackImage }}
              isInFront={index === inFront}
            />
          ),
      )}
    </View>
  )
}

export const MarketingBannerPlaceholder = () => <Shimmer style={styles.placeholder} />

type LayerProps = Omit<MarketingBannerProps, 'bannerData'> & {
  banner?: BannerRecord
  index: number
  count: number
  isInFront: boolean
}

function Layer({ banner, index, count, isInFront, scrollX, fallbackImage }: LayerProps) {
  // A picture fades in over the one before, so that the page never shows through.
  const picture = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, scrollX.get() - index + 1)) }))
  const words = useAnimatedStyle(() => {
    const distance = Math.min(1, Math.max(-1, index - Math.min(scrollX.get(), count)))
    return { opacity: Math.max(0, 1 - 2 * Math.abs(distance)), transform: [{ translateX: distance * 24 }] }
  })
  return (
    <Animated.View aria-hidden={!isInFront} style={[styles.layer, picture]}>
      {banner ? (
        <>
          <Animated.View style={[styles.words, words]}>
            <KitText numberOfLines={2} style={styles.title}>
              {banner.title}
            </KitText>
            <KitText numberOfLines={4} style={styles.description}>
              {banner.description}
            </KitText>
          </Animated.View>
          <BaseImage
            source={{ uri: banner.imageUrl }}
            fallback={fallbackImage}
            // The picture's left half is empty, as the words stand there.
            keepsRightSide
            customStyle={styles.picture}
          />
        </>
      ) : (
        fallbackImage
      )}
    </Animated.View>
  )
}

const box = {
  width: CONTENT_WIDTH,
  height: H(120) * TEXT_GROWTH,
  alignSelf: 'center',
  marginBottom: V(20),
} as const

const styles = StyleSheet.create({
  box: { ...box, borderRadius: H(16), borderWidth: 1, borderColor: Colors.grey10, overflow: 'hidden' },
  placeholder: { ...box, borderRadius: H(10) },
  layer: { ...StyleSheet.absoluteFill, flexDirection: 'row', backgroundColor: Colors.white },
  // Beside the picture, never on it: a picture may be of any colour.
  words: { flex: 1, justifyContent: 'center', gap: H(4), paddingLeft: H(16), paddingRight: H(8) },
  picture: { width: '42%' },
  title: {
    color: Colors.astonGreen120,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(14),
    lineHeight: H(19),
  },
  description: {
    color: Colors.grey100,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(11),
    lineHeight: H(15),
  },
})
