/*
 * Draws one plan's card in the comparison: its name, price, optional struck-out price and saving
 * in percent, and a cart button unless the card is compact. The button asks the cart whether the
 * plan is there; a press sends an analytics event and then dispatches the toggle. Sizes come from
 * one of two sheets made by `stylesFor`, laid over the styles that both variants share.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { useAppDispatch } from '@/core/store/state'
import { cartIdOf } from '@/features/cart/cartRecords'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import { useIsInCart } from '@/features/cart/useIsInCart'
import { ADD_TO_CART, REMOVE_FROM_CART } from '@/features/product-sections/card/productCardItem'
import { TOGGLE_HEIGHT, ToggleButton } from '@/features/product-sections/card/ToggleButton'
import {
  savingOf,
  serializeCheckupData,
  type ComparisonCheckup,
} from '@/features/product-sections/comparison/comparisonPlans'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type CheckupCardProps = {
  checkup: ComparisonCheckup
  /**
   * Picks the order of the gradient's colours and the side with round corners. Without it the card
   * is a right one.
   */
  isLeft?: boolean
  /**
   * Gives smaller sizes and leaves out the cart button.
   */
  isCompact?: boolean
  /** If this is set, only this patient of the cart gets the plan. */
  memberId?: string
}

/**
 * The same two colours in opposite order. The gradient gets no start or end point, so it runs from
 * top to bottom, and the two neighbouring cards run opposite ways.
 */
const DARKENING = [Colors.astonGreen60, Colors.astonGreen120] as const
const LIGHTENING = [Colors.astonGreen120, Colors.astonGreen60] as const

export function CheckupCard({ checkup, isLeft, isCompact, memberId }: CheckupCardProps) {
  // If `strikeOffPrice` is missing or 0, the card renders null in its place. A bare 0 would be an
  // error, since React Native allows text only inside a Text.
  const { consumerPrice, strikeOffPrice } = checkup.data
  const sized = isCompact ? compact : full
  return (
    <LinearGradient
      colors={isLeft ? DARKENING : LIGHTENING}
      style={[styles.card, sized.card, isLeft ? sized.left : sized.right]}
    >
      <Text numberOfLines={2} style={[styles.name, sized.name]}>
        {checkup.name}
      </Text>
      <View style={styles.prices}>
        <Text style={sized.price}>₹ {consumerPrice}</Text>
        {strikeOffPrice ? <Text style={[styles.listPrice, sized.listPrice]}>₹ {strikeOffPrice}</Text> : null}
      </View>
      <View style={styles.badge}>
        <Text style={sized.saving}>Save {Math.round(savingOf(strikeOffPrice, consumerPrice))}%</Text>
      </View>
      {!isCompact && <CartButton checkup={checkup} memberId={memberId} />}
    </LinearGradient>
  )
}

function CartButton({ checkup, memberId }: Pick<CheckupCardProps, 'checkup' | 'memberId'>) {
  const dispatch = useAppDispatch()
  // Looks up the same `memberId` that `toggle` passes on, so the button's text and its effect
  // concern the same patient.
  const isInCart = useIsInCart('checkup', cartIdOf('checkup', checkup.data), memberId)

  function toggle() {
    const item = serializeCheckupData(checkup)
    // `isInCart` is still the state before this press, so true means that the press removes the
    // plan.
    sendToAllServices(isInCart ? EventNames.productRemoveFromCart : EventNames.productAddToCart, {
      productId: item.id,
      productName: item.title,
      productPrice: item.discountedPrice,
      currency: 'INR',
      from: 'comparison-page',
    })
    // Passes the item and the patient, but not the direction that the button showed.
    dispatch(toggleCartItem({ item, memberId }))
  }

  // This box grows to fill the card and holds the button at its bottom, so the buttons of both
  // cards line up even if only one name takes two lines. `active` means here that the plan can
  // still be added.
  return (
    <View style={styles.button}>
      <ToggleButton
        active={!isInCart}
        activeButtonText={ADD_TO_CART}
        inActiveButtonText={REMOVE_FROM_CART}
        subject={checkup.name}
        height={TOGGLE_HEIGHT}
        onTogglePress={toggle}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { width: '50%', alignItems: 'center' },
  name: { color: Colors.white, textAlign: 'center' },
  prices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'center',
    columnGap: 5,
  },
  listPrice: { color: Colors.astonGreen10, textDecorationLine: 'line-through' },
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 6, backgroundColor: Colors.green20 },
  button: { flexGrow: 1, alignSelf: 'stretch', justifyContent: 'flex-end', paddingTop: 6 },
})

/**
 * `large` sizes the name and the price, `small` the struck-out price and the saving; `corner`
 * rounds the outer corners and `inset` pads the sides. Both sheets have the same keys, so a card
 * can use either without further checks.
 */
const stylesFor = (size: { large: number; small: number; corner: number; inset: number }) =>
  StyleSheet.create({
    card: { gap: 6, paddingHorizontal: size.inset, paddingVertical: 14 },
    left: { borderTopLeftRadius: size.corner, borderBottomLeftRadius: size.corner },
    right: { borderTopRightRadius: size.corner, borderBottomRightRadius: size.corner },
    name: { fontFamily: Fonts.manropeBold, fontSize: size.large },
    price: { fontFamily: Fonts.manropeExtraBold, fontSize: size.large, color: Colors.white },
    listPrice: { fontFamily: Fonts.manropeMedium, fontSize: size.small },
    saving: { fontFamily: Fonts.manropeExtraBold, fontSize: size.small, color: Colors.green160 },
  })

const compact = stylesFor({ large: H(10), small: H(8), corner: 10, inset: 4 })
const full = stylesFor({ large: H(16), small: H(12), corner: 16, inset: 10 })
