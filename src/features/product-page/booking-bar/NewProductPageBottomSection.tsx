/*
 * Draws a strip with the price and one button, unless BarOrCart shows the cart's bar in its place.
 * buttonOf turns the bar's props into the button's label and press handler, so there is no booking
 * logic here. The handle of the cart sheet comes from the caller and goes on to BarOrCart, which
 * draws the sheet in either case.
 */
import { StyleSheet, View } from 'react-native'
import { HopeComponent } from '@/features/cart/bar/CouponStrip'
import { BarOrCart, type CartSheetProps } from '@/features/product-page/booking-bar/BarOrCart'
import { buttonOf, type BookingBarProps } from '@/features/product-page/booking-bar/bookingBar'
import { PriceBlock } from '@/features/product-page/booking-bar/PriceBlock'
import { BasePressable } from '@/ui/basics/BasePressable'
import { ForwardArrow } from '@/ui/buttons/ForwardArrow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { useEdgeInset } from '@/ui/SafeArea'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * The sheet's props carry a `route` that BarOrCart reads, while buttonOf reads the one in the
 * bar's props. Both must be the same route, or the bar and its button would disagree on whether
 * the page books for one member.
 */
type NewProductPageBottomSectionProps = BookingBarProps & { bottomSheetProps: CartSheetProps }

/** The content page's booking bar. It shares the cart sheet with the page's top bar. */
export function NewProductPageBottomSection({ bottomSheetProps, ...bar }: NewProductPageBottomSectionProps) {
  return (
    <BarOrCart isProductPartOfCart={bar.isProductPartOfCart} sheet={bottomSheetProps}>
      <Strip {...bar} />
    </BarOrCart>
  )
}

/**
 * A component of its own, so that its hooks run only while the strip is mounted, and not while the
 * cart's bar replaces it.
 */
function Strip(bar: BookingBarProps) {
  const { label, onPress } = buttonOf(bar)
  // The strip's background reaches down to the edge while its content stays above the inset: an
  // inset of 34 gives a padding of 44.
  const paddingBottom = useEdgeInset('bottom') + PADDING
  // Goes to the outer View, so the measured height takes in HopeComponent and the bottom padding
  // too.
  const measure = useMeasuredBar()
  return (
    <View onLayout={measure}>
      <HopeComponent />
      <View style={[styles.strip, { paddingBottom }]}>
        <PriceBlock totalTestsPrice={bar.totalTestsPrice} consumerPrice={bar.consumerPrice} />
        <BasePressable onPress={onPress} hitSlop={PADDING} customStyle={styles.button}>
          <Text style={styles.label}>{label}</Text>
          <ForwardArrow size={20} />
        </BasePressable>
      </View>
    </View>
  )
}

/**
 * Must stay above `styles`, which reads it as the module loads. Strip may stand before it, since
 * it reads it only when it renders.
 */
const PADDING = 10

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: H(12),
    paddingTop: PADDING,
    paddingHorizontal: H(20),
    backgroundColor: Colors.green20,
  },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(10),
    paddingLeft: H(20),
    paddingRight: H(14),
    borderRadius: 22,
    backgroundColor: Colors.green140,
  },
  label: { fontFamily: Fonts.manropeBold, fontSize: H(14), color: Colors.white },
})
