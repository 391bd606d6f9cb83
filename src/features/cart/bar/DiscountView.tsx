/*
 * Draws the amount to pay with the struck-out list price before it and a percentage tag below. One
 * number, `percent`, decides on both extras: at 0 neither the list price nor the tag appears.
 */
import { StyleSheet, View } from 'react-native'
import { discountPercentage } from '@/core/catalogue/catalogueProduct'
import { SavingTag } from '@/features/cart/bar/SavingTag'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type DiscountViewProps = { strikeOffPrice?: number; price?: number }

/** The price of an order in a bottom bar, and the saving. */
export function DiscountView({ strikeOffPrice, price }: DiscountViewProps) {
  // An order's price is always known: 0 means that it is free.
  const percent = strikeOffPrice && price === 0 ? 100 : discountPercentage(strikeOffPrice, price)
  // With 400 and 0 the percentage is 100, so the list price and `100% Off` stand beside a dash,
  // because the amount itself is drawn only above 0. With 0 and 0 the special case fails at the
  // list price, and the cart shows just the dash.
  return (
    <View>
      <View style={styles.prices}>
        {percent > 0 && (
          <Text style={styles.listPrice}>
            <Text style={[styles.listPrice, styles.listSign]}>₹</Text>
            {strikeOffPrice}
          </Text>
        )}
        <Text style={styles.price}>
          {price && price > 0 ? (
            <>
              <Text style={[styles.price, styles.sign]}>₹</Text>
              {price}
            </>
          ) : (
            '-'
          )}
        </Text>
      </View>
      <SavingTag percent={percent} />
    </View>
  )
}

/**
 * Baseline alignment sets the small list price and the large amount on one line of writing, and
 * `flexWrap` lets long amounts go to a second line.
 */
const styles = StyleSheet.create({
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: H(6) },
  listPrice: {
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    color: Colors.stone,
    textDecorationLine: 'line-through',
  },
  listSign: { fontFamily: Fonts.manropeMedium, fontSize: H(11) },
  price: { fontFamily: Fonts.manropeSemiBold, fontSize: H(20), lineHeight: H(26) },
  sign: { fontFamily: Fonts.manropeSemiBold, fontSize: H(15) },
})
