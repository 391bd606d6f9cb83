/*
 * Shows what the customer pays and, if there is a discount, the full price struck through before
 * it. Both booking bars use it with the same two prices, and it keeps no state.
 */
import { StyleSheet, View } from 'react-native'
import { discountPercentage } from '@/core/catalogue/catalogueProduct'
import type { Prices } from '@/features/product-page/booking-bar/bookingBar'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export function PriceBlock({ totalTestsPrice, consumerPrice }: Prices) {
  const isDiscounted = discountPercentage(totalTestsPrice, consumerPrice) > 0
  // With `||`, a consumer price of 0 falls back to the full price just as a missing one does. So
  // 600 and 450 give 450, while 600 and 0 give 600.
  const paid = consumerPrice || totalTestsPrice
  return (
    // The label tells screen readers what the line through the full price means.
    <View
      accessible
      role="group"
      aria-label={isDiscounted ? `₹${paid}, reduced from ₹${totalTestsPrice}` : `₹${paid}`}
      style={styles.prices}
    >
      {isDiscounted && <Text style={styles.full}>₹{totalTestsPrice}</Text>}
      <Text style={styles.paid}>₹{paid}</Text>
    </View>
  )
}

/**
 * The block may shrink and wrap, so long prices go onto two lines instead of crowding the button
 * beside them.
 */
const styles = StyleSheet.create({
  prices: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: H(8) },
  full: {
    fontFamily: Fonts.manropeMedium,
    fontSize: H(14),
    color: Colors.grey80,
    textDecorationLine: 'line-through',
  },
  paid: { fontFamily: Fonts.manropeExtraBold, fontSize: H(20), lineHeight: H(28), color: Colors.grey140 },
})
