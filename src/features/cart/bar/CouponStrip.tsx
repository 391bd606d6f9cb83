/*
 * Draws the customer's coupon in two shapes: a band above a bar, and a pill inside the cart bar.
 * Both ask `useCoupon` themselves, draw nothing without a coupon, and leave the wording to
 * `Offer`, which differs between them only in colour.
 */
import { StyleSheet, View } from 'react-native'
import type { CouponMessage } from '@/core/config/documents/pages/pageConfig'
import { useCoupon } from '@/features/cart/bar/useCoupon'
import { DiscountSeal } from '@/features/cart/pictures/DiscountSeal'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

/**
 * Exported so that the space under a strip without a bar can have the same colour.
 */
export const STRIP_COLOR = Colors.green140
const SQUARE_HEIGHT = V(65)
/** How much of the strip lies under the bar below it, behind that bar's round corners. */
const TUCKED = V(24)
/**
 * What the strip adds above a bar. Of its 65 units 24 are tucked away, so a list has to leave room
 * for 41 more.
 */
export const SQUARE_STRIP_ROOM = SQUARE_HEIGHT - TUCKED

/** The coupon as a band on top of a bar. */
export function HopeComponent({ withoutRadius = false }: { withoutRadius?: boolean }) {
  const coupon = useCoupon()
  if (!coupon) return null
  return (
    <View style={[styles.strip, styles.band, withoutRadius ? styles.square : styles.rounded]}>
      <View>
        <DiscountSeal size={H(18)} />
      </View>
      <Offer {...coupon} color={Colors.white} />
    </View>
  )
}

/** The coupon as a pill inside the cart bar. */
export function NewHopeComponent() {
  const coupon = useCoupon()
  if (!coupon) return null
  return (
    <View style={[styles.strip, styles.pill]}>
      <Offer {...coupon} color={Colors.green180} />
    </View>
  )
}

/**
 * The message can shrink and wrap on a narrow screen. The code keeps its full width, as it is the
 * part that the customer has to type or recognise.
 */
function Offer({ couponMessage, boldTextArray, couponCode, color }: CouponMessage & { color: string }) {
  const plain = { ...styles.text, color }
  const bold = { fontFamily: Fonts.manropeExtraBold, color }
  return (
    <>
      <TextWithBoldParts
        sentence={couponMessage}
        boldTexts={boldTextArray}
        style={{ ...plain, ...styles.message }}
        boldStyle={bold}
      />
      <View style={[styles.divider, { backgroundColor: color }]} />
      <Text style={{ ...plain, flexShrink: 0 }}>
        Use: <Text style={bold}>{couponCode}</Text>
      </Text>
    </>
  )
}

const topCorners = { borderTopLeftRadius: H(20), borderTopRightRadius: H(20) }

/**
 * In `band`, the negative margin pulls the next bar up over the strip's lower end, and the same
 * amount of padding keeps the offer out of the covered part. The two must change together, through
 * `TUCKED`.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: H(6),
    paddingHorizontal: H(8),
  },
  band: {
    paddingTop: V(4),
    paddingBottom: TUCKED + V(4),
    marginBottom: -TUCKED,
    backgroundColor: STRIP_COLOR,
  },
  square: { minHeight: SQUARE_HEIGHT },
  rounded: { ...topCorners, minHeight: V(58) },
  pill: {
    minHeight: V(28),
    marginTop: V(12),
    paddingVertical: V(4),
    borderRadius: V(14),
    backgroundColor: Colors.green100,
  },
  text: { fontFamily: Fonts.manropeMedium, fontSize: H(10.5), lineHeight: H(14) },
  message: { flexShrink: 1 },
  divider: { width: 1, height: V(14), opacity: 0.4 },
})
