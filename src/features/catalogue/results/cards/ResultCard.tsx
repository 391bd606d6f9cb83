/*
 * Lays out what the cards of both kinds of result share and leaves the rest to its caller. The
 * caller passes the add control as a ready node and its own facts as children, so the frame needs
 * to know nothing of carts or of the kind of product. Prices go through `discountPercentage`,
 * whose result decides whether the list price is drawn at all, while `Price` draws what the
 * customer pays. The item properties declared here are shared by the test card and the checkup
 * card.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { discountPercentage } from '@/core/catalogue/catalogueProduct'
import { CARD_PADDING } from '@/features/catalogue/results/cards/cardStyles'
import { Price } from '@/features/catalogue/results/cards/Price'
import type { ResultTag } from '@/features/catalogue/results/cards/useResultTags'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * The properties that a list gives to each card. The list reuses a card for other results, so a component with state
 * needs a key.
 */
export type ResultItemProps<Result> = {
  /**
   * The result's position, which the cards hand back unchanged as the second argument of both
   * callbacks.
   */
  index: number
  /**
   * Passed on to `renderGroupTests`, which puts the first matching name in front. An empty term
   * keeps the order.
   */
  searchTerm: string
  memberId?: string
  onPressSelect: (result: Result, index: number) => void
  onViewDetails: (result: Result, index: number) => void
}

type ResultCardProps = {
  name: string
  /**
   * Its presence alone adds the ribbon and the extra room above the name.
   */
  recommended?: ResultTag
  addControl: ReactNode
  listPrice?: number
  price?: number
  children: ReactNode
}

/** The common frame of tests and checkups: ribbon, name, add control and prices. */
export function ResultCard({ name, recommended, addControl, listPrice, price, children }: ResultCardProps) {
  // A list price of 1500 and a price of 1200 give 20. Equal prices, or a list price of 0, lead to
  // no discount, and then only the price to pay is shown. The comparison with 0 below yields a
  // boolean, so no stray number is drawn.
  const discount = discountPercentage(listPrice, price)
  return (
    <View role="group" aria-label={name} style={[styles.card, recommended && styles.belowRibbon]}>
      {recommended && (
        <View style={styles.ribbon}>
          <Text numberOfLines={1} style={styles.ribbonText}>
            {recommended.text}
          </Text>
        </View>
      )}
      <View style={styles.head}>
        <Text style={styles.name}>{name}</Text>
        {addControl}
      </View>
      <View style={styles.prices}>
        {discount > 0 && (
          <>
            <View style={styles.discount}>
              <Text style={styles.discountText}>{`${discount}% Off`}</Text>
            </View>
            <Text accessibilityLabel={`Was ₹${listPrice}`} style={styles.listPrice}>{`₹${listPrice}`}</Text>
          </>
        )}
        <Price price={price} />
      </View>
      {children}
    </View>
  )
}

/**
 * The ribbon is positioned absolutely and takes up no room, so `belowRibbon` raises the top
 * padding from 16 to 30 to keep the name clear of it. It must come after `card` in the style array
 * to win. In the row of prices, the discount's automatic right margin holds it at the left edge
 * while the prices stay at the right.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: H(16),
    marginBottom: 16,
    paddingHorizontal: CARD_PADDING,
    paddingTop: 16,
    paddingBottom: 14,
    borderWidth: 1,
    borderColor: Colors.chalk,
    borderRadius: 16,
    backgroundColor: Colors.white,
  },
  belowRibbon: { paddingTop: 30 },
  ribbon: {
    position: 'absolute',
    top: 0,
    left: CARD_PADDING,
    maxWidth: '80%',
    paddingHorizontal: 10,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: Colors.astonGreen100,
  },
  ribbonText: {
    fontFamily: Fonts.montserratSemiBold,
    fontSize: H(10),
    lineHeight: H(20),
    color: Colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  name: {
    flex: 1,
    alignSelf: 'center',
    fontFamily: Fonts.montserratSemiBold,
    fontSize: H(15),
    lineHeight: H(21),
    color: Colors.grey140,
  },
  prices: {
    minHeight: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginTop: 10,
  },
  discount: {
    marginLeft: -CARD_PADDING,
    marginRight: 'auto',
    paddingLeft: CARD_PADDING,
    paddingRight: 12,
    borderTopRightRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: Colors.green10,
  },
  discountText: {
    fontFamily: Fonts.montserratBold,
    fontSize: H(12),
    lineHeight: H(24),
    color: Colors.green140,
  },
  listPrice: { fontSize: H(13), color: Colors.stone, textDecorationLine: 'line-through' },
})
