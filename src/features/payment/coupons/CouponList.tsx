/*
 * Sorts the coupons of the screen into two titled groups, or shows a notice when there are none.
 * Cards in the first group learn by comparing codes whether they are the cart's own or the one
 * being applied, and they pass a press straight to onApply. Cards in the second are disabled and
 * get no such function. The loading version borrows the group's layout, so the real cards appear
 * in the same place.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Coupon } from '@/core/api/estimationRecords'
import { CouponCard } from '@/features/payment/coupons/CouponCard'
import { NoCoupons } from '@/features/payment/coupons/NoCoupons'
import { moveObjectToTop } from '@/features/payment/coupons/voucherList'
import { CARD_WIDTH } from '@/features/payment/orderSummaryStyles'
import { Fonts } from '@/ui/kit/fonts'
import { LoadingCards } from '@/ui/loading/LoadingCards'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

type CouponListProps = {
  eligible: Coupon[]
  locked: Coupon[]
  /** The code that the cart holds. */
  voucher: string
  /**
   * Undefined while no code is being applied.
   */
  codeUnderWay?: string
  onApply: (couponCode: string) => void
}

/** The coupons that can be applied, the cart's own first, and those that ask for a larger cart. */
export function CouponList({ eligible, locked, voucher, codeUnderWay, onApply }: CouponListProps) {
  // The notice needs both lists to be empty; if just one is, its group is left out with its title.
  if (eligible.length + locked.length === 0) return <NoCoupons />
  // With BIG and HELD eligible and HELD in the cart, HELD comes first and is marked as applied,
  // followed by BIG with its button.
  return (
    <>
      {eligible.length > 0 && (
        <Group title="Available coupons">
          {moveObjectToTop(eligible, voucher).map(coupon => (
            <CouponCard
              key={coupon.id}
              {...coupon}
              status={coupon.couponCode === voucher ? 'applied' : undefined}
              isBusy={coupon.couponCode === codeUnderWay}
              onApplyCoupon={onApply}
            />
          ))}
        </Group>
      )}
      {locked.length > 0 && (
        <Group title="Unlock more coupons">
          {locked.map(coupon => (
            <CouponCard key={coupon.id} {...coupon} status="disabled" />
          ))}
        </Group>
      )}
    </>
  )
}

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <Heading style={styles.title}>{title}</Heading>
    {children}
  </View>
)

const COUPONS = [V(160), V(160), V(160)]

export const CouponListLoading = () => (
  <LoadingCards heights={COUPONS} style={[styles.group, styles.loading]} />
)

/**
 * The 28 is the group's top margin of 16 plus its gap of 12, and the 22 is the title's line
 * height. A change to one of these has to be repeated in loading, which overrides the margin
 * because it comes last in the style array.
 */
const styles = StyleSheet.create({
  group: { alignSelf: 'center', gap: V(12), width: CARD_WIDTH, marginTop: V(16) },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(15), lineHeight: H(22) },
  // Leaves room for the title, so that the cards don't jump.
  loading: { marginTop: V(28) + H(22) },
})
