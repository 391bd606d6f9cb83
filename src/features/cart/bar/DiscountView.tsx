import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { CartColors } from '@/features/cart/colors'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { moderateHorizontalScale as H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type DiscountViewProps = { strikeOffPrice?: number; price?: number }

/** Every saving counts as at least 1, and only what is free as 100. */
export function percentOff(listPrice = 0, price?: number): number {
  if (price === undefined || price >= listPrice) return 0
  if (price <= 0) return 100
  return Math.min(99, Math.max(1, Math.round((1 - price / listPrice) * 100)))
}

/** The price of an order in a bottom bar, with what it saves. */
export function DiscountView({ strikeOffPrice, price }: DiscountViewProps) {
  const percent = percentOff(strikeOffPrice, price)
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
      {percent > 0 && (
        <LinearGradient
          colors={[CartColors.tagStart, CartColors.tagEnd]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.tag}
        >
          <Text style={styles.percent}>{percent}% Off</Text>
        </LinearGradient>
      )}
    </View>
  )
}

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
  tag: {
    alignSelf: 'flex-start',
    minWidth: 80,
    marginTop: 2,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 12,
  },
  percent: { fontFamily: Fonts.manropeBold, fontSize: H(12), color: Colors.white, textAlign: 'center' },
})
