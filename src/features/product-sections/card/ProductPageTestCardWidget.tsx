/*
 * Draws a product as a narrow card: a gradient band with title, prices and discount badge, and the
 * cart toggle below it. Its pieces come from `cardParts`, so a change there shows in the wide card
 * too.
 */
import { StyleSheet, View } from 'react-native'
import {
  CardPlaceholder,
  cardStyles,
  CardTitle,
  CardToggle,
  DiscountBadge,
  GradientOverlay,
  Prices,
} from '@/features/product-sections/card/cardParts'
import type { ProductCardItem } from '@/features/product-sections/card/productCardItem'
import { CONTENT_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { H } from '@/ui/scale'

/**
 * Grows with the text but stops at `CONTENT_WIDTH`. The carousel takes its narrow slides' width
 * and parallax offset from here.
 */
export const NARROW_CARD_WIDTH = Math.min(H(202) * TEXT_GROWTH, CONTENT_WIDTH)

/** The narrow card of a product page: name, price and the button for the cart. */
export function ProductPageTestCardWidget(item: ProductCardItem) {
  // A loading item needs no title or price, as none is read.
  if (item.loading) return <CardPlaceholder />
  return (
    <View testID="product-card" style={[cardStyles.card, styles.card]}>
      <GradientOverlay style={styles.band}>
        <CardTitle item={item} />
        <View style={styles.priceRow}>
          <Prices item={item} />
          <DiscountBadge item={item} />
        </View>
      </GradientOverlay>
      <View style={cardStyles.lowerPart}>
        <CardToggle item={item} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { width: NARROW_CARD_WIDTH },
  band: { minHeight: H(106), padding: H(16), justifyContent: 'space-between' },
  priceRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: H(6) },
})
