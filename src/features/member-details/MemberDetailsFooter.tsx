import { StyleSheet, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import { DoctorTrust } from '@/features/member-details/doctor/DoctorTrust'
import type { CartEstimation } from '@/features/member-details/estimation/useCartEstimation'
import type { MemberListRef } from '@/features/member-details/memberList'
import { AddNotes } from '@/features/member-details/notes/AddNotes'
import { useMemberDetailsConfig } from '@/features/member-details/useMemberDetailsConfig'
import { CouponSection } from '@/features/payment/coupons/CouponSection'
import { PaymentDetailsSection } from '@/features/payment/summary/PaymentDetailsSection'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

type MemberDetailsFooterProps = { estimation: CartEstimation; voucher: string; listRef: MemberListRef }

/** The sections about the order as a whole. */
export function MemberDetailsFooter({ estimation, voucher, listRef }: MemberDetailsFooterProps) {
  const { hasCoupons, hasPriceSummary, hasDoctor, hasNotes } = useMemberDetailsConfig()
  const { orderEstimationDetails: details, discount, isLoading } = estimation
  return (
    <View style={styles.sections}>
      {hasCoupons && (
        <CouponSection
          screenName={RouteNames.MEMBER_DETAILS}
          isLoading={isLoading}
          voucher={voucher}
          discount={discount}
          best_coupon={details?.best_coupon}
          successfullyCouponAppliedText={estimation.successfullyCouponAppliedText}
          applyDiscount={estimation.getCartEstimationDetails}
          navigateToCouponScreen={estimation.navigateToCouponScreen}
        />
      )}
      {hasPriceSummary && (
        <PaymentDetailsSection
          screenName={RouteNames.MEMBER_DETAILS}
          isLoading={isLoading}
          subTotal={details?.sub_total}
          mrpDiscount={details?.mrp_discount}
          discount={discount}
          directCharges={details?.direct_charges_with_strike_off}
          toPay={details?.total_price}
        />
      )}
      {hasDoctor && <DoctorTrust listRef={listRef} />}
      {hasNotes && (
        <View>
          <Heading style={styles.title}>Additional details</Heading>
          <AddNotes listRef={listRef} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  sections: { gap: V(24), marginTop: V(24), marginHorizontal: H(16) },
  title: { marginBottom: V(12), fontSize: H(16), lineHeight: H(22) },
})
