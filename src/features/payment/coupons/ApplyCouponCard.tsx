/*
 * Shows the cart's coupon in one of two forms: the applied code with its saving, a Remove button
 * and a link to the list, or a single row that leads to the list. The isApplied flag picks the
 * form. The card prices nothing itself: a press first sends its event and then calls applyDiscount
 * or navigateToCouponScreen from the props. Both events go through one helper, so they carry the
 * same parameters.
 */
import { useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { Coupon } from '@/core/api/estimationRecords'
import { Card } from '@/features/payment/Card'
import { shimmerStyle } from '@/features/payment/orderSummaryStyles'
import { CouponSign } from '@/features/payment/pictures/CouponSign'
import { BasePressable } from '@/ui/basics/BasePressable'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronRight, Tick } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The cart's coupon, and the functions that change it. */
export type CouponProps = {
  /**
   * The cart's code. It doesn't decide what the card shows: with isApplied false, a voucher may be
   * present and the card still shows the row that leads to the list.
   */
  voucher?: string
  /** The saving of the cart's coupon, in rupees. */
  discount?: number
  /**
   * Puts the whole card into its loading state, whereas isChanging just swaps the Remove button
   * for a loader and leaves the rest in place.
   */
  isLoading?: boolean
  /** A coupon is being applied or removed. Meanwhile the screen shows its old prices. */
  isChanging?: boolean
  /** Prices the order again: without its coupon, or with this code. */
  applyDiscount: (removeVoucher?: boolean, voucherToApply?: string) => unknown
  navigateToCouponScreen: () => void
}

/**
 * The caller decides isApplied. The best coupon has one effect here: it changes the label of the
 * row from "Apply coupon" to "View all coupons".
 */
type ApplyCouponCardProps = CouponProps & { isApplied: boolean; bestCoupon?: Coupon }

/** The way to the list of coupons, under the one that is applied. */
export function ApplyCouponCard(props: ApplyCouponCardProps) {
  // Without a discount the saving reads ₹0; undefined would render as nothing and leave a bare
  // rupee sign.
  const {
    isApplied,
    voucher,
    discount = 0,
    bestCoupon,
    isLoading,
    isChanging,
    applyDiscount,
    navigateToCouponScreen,
  } = props
  // The route's name goes into the events, so they tell on which screen the card stood.
  const { name: from } = useRoute()

  // The status and the code come from the props of the current render, so a removal is reported as
  // 'applied', together with the code that is about to go.
  const send = (event: EventName) =>
    sendToAllServices(event, { from, status: isApplied ? 'applied' : 'not_applied', voucher })

  // Passing true without a code asks for prices without the coupon. While isChanging is set the
  // button is not rendered, so a second removal can't be started from here.
  function remove() {
    send(EventNames.removeButtonClicked)
    applyDiscount(true)
  }

  function viewAll() {
    send(EventNames.viewAllCouponsTitleClicked)
    navigateToCouponScreen()
  }

  // A long code is shortened in its middle, so both its ends stay readable and Remove keeps its
  // place in the row. The link to the list stays pressable while the coupon is changing.
  return (
    <Card isLoading={isLoading} shimmerStyle={shimmerStyle(70)}>
      {isApplied ? (
        <>
          <View style={styles.applied}>
            <View style={styles.heading}>
              <Text numberOfLines={1} ellipsizeMode="middle" style={styles.code}>
                {voucher} applied
              </Text>
              {isChanging ? (
                <MiniLoader theme="orange" style={styles.loader} />
              ) : (
                <BasePressable hitSlop={12} onPress={remove}>
                  <Text style={styles.remove}>Remove</Text>
                </BasePressable>
              )}
            </View>
            <View style={styles.withSign}>
              <Tick size={16} color={Colors.green140} />
              <Text style={styles.savings}>
                <Text style={styles.amount}>₹{discount}</Text> savings with coupon
              </Text>
            </View>
          </View>
          <BasePressable onPress={viewAll} customStyle={[styles.withSign, styles.viewAll]}>
            <Text style={styles.viewAllLabel}>View all coupons</Text>
            <ChevronRight size={14} />
          </BasePressable>
        </>
      ) : (
        <BasePressable onPress={viewAll} customStyle={styles.notApplied}>
          <CouponSign size={20} />
          <Text style={styles.label}>{bestCoupon ? 'View all coupons' : 'Apply coupon'}</Text>
          <ChevronRight size={18} />
        </BasePressable>
      )}
    </Card>
  )
}

/**
 * The loader is 30 high, and its two margins of -6 leave it 18 in the layout of the heading row.
 */
const styles = StyleSheet.create({
  applied: { gap: V(6), padding: H(16) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: H(12) },
  code: { flexShrink: 1, maxWidth: 200, fontFamily: Fonts.manropeExtraBold, fontSize: H(14) },
  remove: { fontFamily: Fonts.manropeBold, fontSize: H(13), color: Colors.red100 },
  // So that the button keeps its height.
  loader: { width: 30, height: 30, marginVertical: -6 },
  withSign: { flexDirection: 'row', alignItems: 'center', gap: H(4) },
  savings: { flexShrink: 1, fontFamily: Fonts.manropeMedium, fontSize: H(13), color: Colors.slate },
  amount: { fontFamily: Fonts.manropeBold, color: Colors.green140 },
  viewAll: { justifyContent: 'center', minHeight: 44, borderTopWidth: 1, borderTopColor: Colors.grey10 },
  viewAllLabel: { fontFamily: Fonts.manropeSemiBold, fontSize: H(13) },
  notApplied: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(10),
    minHeight: V(56),
    paddingHorizontal: H(16),
  },
  label: { flex: 1, fontFamily: Fonts.manropeSemiBold, fontSize: H(14) },
})
