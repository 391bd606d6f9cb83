/*
 * Shows the coupon from `useCoupon` in two shapes, a band with a seal and a plain pill. Both
 * render nothing without a coupon, and both leave the wording to `Offer`. The band reaches under
 * the element that follows it, so its visible height is less than its full height, and
 * `SQUARE_STRIP_ROOM` gives the visible part to layouts that need it.
 */
import { StyleSheet, View } from 'react-native'
import type { CouponMessage } from '@/core/config/documents/pages/pageConfig'
import { useCoupon } from '@/features/cart/bar/useCoupon'
import { DiscountSeal } from '@/features/cart/pictures/DiscountSeal'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

export const STRIP_COLOR = Colors.green100
/**
 * Used both for the style and for the exported room, so the two change together.
 */
const SQUARE_HEIGHT = V(65)
/** So much of the strip lies under what follows it, and fills in behind that one's round corners. */
const TUCKED = V(24)
/**
 * Before scaling this is 65 - 24 = 41. It holds for the square band at its minimum height; a
 * message that needs more lines makes the band taller than this.
 */
export const SQUARE_STRIP_ROOM = SQUARE_HEIGHT - TUCKED

/** The coupon as a band on top of a bar. */
export function HopeComponent({ withoutRadius = false }: { withoutRadius?: boolean }) {
  const coupon = useCoupon()
  if (!coupon) return null
  return (
    <View style={[styles.strip, styles.band, withoutRadius ? styles.square : styles.rounded]}>
      <DiscountSeal size={H(18)} />
      <Offer {...coupon} />
    </View>
  )
}

/** The coupon as a pill inside the cart bar. */
export function NewHopeComponent() {
  const coupon = useCoupon()
  if (!coupon) return null
  return (
    <View style={[styles.strip, styles.pill]}>
      <Offer {...coupon} />
    </View>
  )
}

/**
 * Returns a fragment, so its parts become direct children of the strip's row and get that row's
 * gap and centring.
 */
const Offer = ({ couponMessage, boldTextArray, couponCode }: CouponMessage) => (
  <>
    <TextWithBoldParts
      sentence={couponMessage}
      boldTexts={boldTextArray}
      style={[styles.text, styles.message]}
      boldStyle={styles.bold}
    />
    <View style={styles.divider} />
    <Text style={styles.text}>
      Use: <Text style={styles.bold}>{couponCode}</Text>
    </Text>
  </>
)

const topCorners = { borderTopLeftRadius: H(20), borderTopRightRadius: H(20) }
// White would be too faint on this green.
const INK = Colors.green180

/**
 * In `band` the padding and the negative margin must stay equal: the padding keeps the text out of
 * the covered part, and the margin pulls the next element up over it. If only one changed, the
 * text would slip under the bar or a gap would open. The heights are minimums, so the strip can
 * grow with its text, and only the message shrinks when the row is too narrow.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: H(6),
    paddingHorizontal: H(8),
    backgroundColor: STRIP_COLOR,
  },
  band: { paddingBottom: TUCKED, marginBottom: -TUCKED },
  square: { minHeight: SQUARE_HEIGHT },
  rounded: { ...topCorners, minHeight: V(58) },
  pill: { minHeight: V(28), marginTop: V(12), borderRadius: V(14) },
  text: { fontFamily: Fonts.manropeMedium, fontSize: H(10.5), lineHeight: H(14), color: INK },
  message: { flexShrink: 1, fontFamily: Fonts.manropeMedium },
  bold: { fontFamily: Fonts.manropeExtraBold, color: INK },
  divider: { width: 1, height: V(14), backgroundColor: withOpacity(INK, 0.4) },
})
