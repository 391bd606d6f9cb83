/*
 * Holds the pieces from which both product cards are put together: placeholder, gradient band,
 * title, prices, badge and cart toggle. Those that show product data take the whole item and pick
 * their own fields, so the cards only arrange them. None keeps state. The cards set their own
 * widths and band sizes, and share corners, shadow and lower padding through `cardStyles`.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { ProductCardItem } from '@/features/product-sections/card/productCardItem'
import { TOGGLE_HEIGHT, ToggleButton } from '@/features/product-sections/card/ToggleButton'
import { CONTENT_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { H, V } from '@/ui/scale'

// The common parts of the wide card and the narrow one.

type ItemProps = { item: ProductCardItem }

/**
 * Takes no item and has one fixed size, so a narrow card that is loading is as wide as a wide one.
 */
export const CardPlaceholder = () => <Shimmer style={styles.placeholder} />

/**
 * The outer view carries the shadow and has no size of its own; it follows the gradient inside.
 * `style` goes to the gradient after the band's own style, so a card's padding and minimum height
 * shape both.
 */
export function GradientOverlay({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  return (
    // On iOS a gradient cuts off whatever reaches beyond it, its own shadow too.
    <View style={styles.bandShadow}>
      <LinearGradient
        colors={[Colors.astonGreen60, Colors.astonGreen100]}
        start={{ x: 0.85, y: 0 }}
        end={{ x: 0.25, y: 1 }}
        style={[styles.band, style]}
      >
        {children}
      </LinearGradient>
    </View>
  )
}

export const CardTitle = ({ item }: ItemProps) => (
  <KitText numberOfLines={2} style={styles.title}>
    {item.title}
  </KitText>
)

/**
 * Only a missing amount gives an empty text; 0 gives "₹0". Nothing is rounded or grouped: 1000
 * becomes "₹1000".
 */
const rupees = (amount?: number) => (amount === undefined ? '' : `₹${amount}`)

/**
 * The flag `discounted` decides, not a comparison of the prices. With 1000 and 750 it shows
 * "₹1000" struck through and then "₹750"; without the flag only "₹1000", even if a discounted
 * price is there. The label says "Was", since the line through the text is only visual.
 */
export function Prices({ item: { price, discounted, discountedPrice } }: ItemProps) {
  return (
    <View style={styles.prices}>
      {discounted && (
        <KitText accessibilityLabel={`Was ${rupees(price)}`} style={styles.listPrice}>
          {rupees(price)}
        </KitText>
      )}
      <KitText style={styles.price}>{rupees(discounted ? discountedPrice : price)}</KitText>
    </View>
  )
}

export function DiscountBadge({ item: { discounted, discountPercentage } }: ItemProps) {
  // A percentage without the flag shows nothing, and neither does the flag with a percentage of 0
  // or none. The number is taken as given, not worked out from the prices.
  if (!discounted || !discountPercentage) return null
  return (
    <View style={styles.badge}>
      <KitText numberOfLines={1} style={styles.badgeText}>{`${discountPercentage}% Off`}</KitText>
    </View>
  )
}

/**
 * A missing `activeButton` falls back to the toggle's default, the inactive face.
 */
export const CardToggle = ({ item }: ItemProps) => (
  <ToggleButton
    active={item.activeButton}
    activeButtonText={item.activeButtonText}
    ActiveButtonIcon={item.ActiveButtonIcon}
    inActiveButtonText={item.inActiveButtonText}
    InaActiveButtonIcon={item.InaActiveButtonIcon}
    subject={item.title}
    onTogglePress={item.onTogglePress}
    height={TOGGLE_HEIGHT}
  />
)

/**
 * Has no width, as each card adds its own after it in the style array.
 */
export const cardStyles = StyleSheet.create({
  card: {
    borderRadius: H(16),
    backgroundColor: Colors.white,
    boxShadow: `0px 4px 14px ${withOpacity(Colors.black, 0.1)}`,
  },
  lowerPart: { padding: H(20), paddingTop: H(16) },
})

/**
 * The title and the badge start from a set width and may shrink when their row gets tight.
 */
const styles = StyleSheet.create({
  placeholder: { width: CONTENT_WIDTH, height: V(220), borderRadius: H(16) },
  band: { borderRadius: H(16) },
  bandShadow: { borderRadius: H(16), boxShadow: `0px 3px 8px ${withOpacity(Colors.astonGreen100, 0.25)}` },
  title: {
    width: H(155) * TEXT_GROWTH,
    minWidth: 0,
    flexShrink: 1,
    color: Colors.white,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(15),
    lineHeight: H(20),
  },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: H(4) },
  listPrice: {
    color: withOpacity(Colors.white, 0.75),
    fontFamily: Fonts.manropeMedium,
    fontSize: H(11),
    textDecorationLine: 'line-through',
  },
  price: { color: Colors.white, fontFamily: Fonts.manropeExtraBold, fontSize: H(17), lineHeight: H(24) },
  badge: {
    width: H(77) * TEXT_GROWTH,
    minHeight: H(20),
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: H(4),
    backgroundColor: Colors.green100,
  },
  badgeText: {
    color: Colors.white,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(12),
    lineHeight: H(16),
  },
})
