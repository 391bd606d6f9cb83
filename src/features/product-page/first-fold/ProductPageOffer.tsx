/*
 * Shows offers as cards in a pager, with a counter on top when there are several. The pager and
 * the counter share one progress value: the pager gets it to report its position, the counter
 * watches it and turns whole positions into "2/3" and an active dot. A single offer neither loops
 * nor plays by itself.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnimatedReaction, useSharedValue, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import type { Offer } from '@/features/product-page/first-fold/asOffer'
import { OfferIcon } from '@/features/product-page/first-fold/pictures/OfferIcon'
import { BLOCK_GAP } from '@/features/product-page/requisites/panelStyles'
import { PAGE_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Pager } from '@/ui/pager/Pager'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * Pager and card share this width and the height below, so one card fills exactly one slide.
 */
const WIDTH = PAGE_WIDTH - H(40)
/**
 * The height is fixed rather than measured, so it has to grow along with the text size.
 */
const HEIGHT = H(56) * TEXT_GROWTH
const READING_MS = 3_000

/** The coupons under the primary card. Several take turns. */
export function ProductPageOffer({ offersData }: { offersData: Offer[] }) {
  // A shared value changes without a React render, so the movement of the pager doesn't redraw the
  // cards.
  const progress = useSharedValue(0)
  const hasSeveral = offersData.length > 1
  return (
    <View style={styles.panel}>
      <Pager
        label="Offers"
        slides={offersData.map((offer, index) => (
          <OfferCard key={offer.id ?? index} offer={offer} />
        ))}
        width={WIDTH}
        height={HEIGHT}
        progress={progress}
        loop={hasSeveral}
        autoplay={hasSeveral}
        autoplayInterval={READING_MS}
      />
      {hasSeveral && <Counter count={offersData.length} progress={progress} />}
    </View>
  )
}

/**
 * Codes are cut to 15 characters and descriptions to 30, before numberOfLines shortens what still
 * doesn't fit. A missing field leaves its line empty.
 */
const OfferCard = ({ offer }: { offer: Offer }) => (
  <View style={styles.card}>
    <OfferIcon size={H(32)} />
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.code}>
        {offer.couponCode?.slice(0, 15)}
      </Text>
      <Text numberOfLines={1} style={styles.description}>
        {offer.shortDescription?.slice(0, 30)}
      </Text>
    </View>
  </View>
)

/** "2/3" and its dots, which change once an offer rests. Screen readers hear it from the pager. */
function Counter({ count, progress }: { count: number; progress: SharedValue<number> }) {
  // Counts from 0, like the pager's positions; the text adds 1.
  const [inView, setInView] = useState(0)
  useAnimatedReaction(
    () => progress.get(),
    at => {
      // Between two offers the position is a fraction and the counter keeps its last value: 0.8
      // changes nothing, 1 gives "2/3". This also spares a render for every frame. The reaction
      // runs on the UI thread, where React state can't be set directly, hence scheduleOnRN.
      if (Number.isInteger(at)) scheduleOnRN(setInView, at)
    },
  )
  return (
    <View aria-hidden style={styles.counter}>
      <Text style={styles.count}>{`${inView + 1}/${count}`}</Text>
      <View style={styles.dots}>
        {Array.from({ length: count }, (_, index) =>
          index === inView ? (
            <LinearGradient
              key={index}
              colors={[Colors.orange60, Colors.orange100]}
              style={styles.activeDot}
            />
          ) : (
            <View key={index} style={styles.dot} />
          ),
        )}
      </View>
    </View>
  )
}

/**
 * The counter lies over the right edge of the pager. Its white ground covers the cards that slide
 * beneath, the card's right padding of H(44) keeps the words clear of it, and pointerEvents 'none'
 * lets swipes through to the pager.
 */
const styles = StyleSheet.create({
  panel: { marginTop: BLOCK_GAP, borderRadius: H(16), backgroundColor: Colors.white, overflow: 'hidden' },
  card: {
    width: WIDTH,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(10),
    paddingLeft: 20,
    paddingRight: H(44),
    borderRadius: H(16),
    backgroundColor: Colors.white,
  },
  words: { flex: 1 },
  code: { color: Colors.grey140, fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(19) },
  description: {
    color: Colors.grey80,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(17),
  },
  counter: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: H(3),
    paddingLeft: H(8),
    paddingRight: H(12),
    backgroundColor: Colors.white,
    pointerEvents: 'none',
  },
  count: { fontFamily: Fonts.manropeBold, fontSize: H(11), fontVariant: ['tabular-nums'] },
  dots: { flexDirection: 'row', alignItems: 'center', gap: H(2) },
  dot: { width: H(4), height: H(4), borderRadius: H(2), backgroundColor: Colors.grey20 },
  activeDot: { width: H(6), height: H(6), borderRadius: H(3) },
})
