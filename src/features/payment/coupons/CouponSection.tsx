import type { Coupon } from '@/core/api/estimationRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { ApplyCouponCard, type CouponProps } from '@/features/payment/coupons/ApplyCouponCard'
import { CouponCard } from '@/features/payment/coupons/CouponCard'
import { Section, type PricingScreen } from '@/features/payment/Section'

type CouponSectionProps = CouponProps & {
  /** Never shown: it only says that the held coupon was accepted. */
  successfullyCouponAppliedText?: string
  best_coupon?: Coupon
  screenName: PricingScreen
}

export function CouponSection(props: CouponSectionProps) {
  const { successfullyCouponAppliedText: appliedText, best_coupon: bestCoupon, screenName, ...coupon } = props
  const { voucher, isLoading, isChanging, applyDiscount } = coupon
  // The cart gets a code before the company accepts it. Until then the card stays, so that nothing below it jumps under
  // the finger.
  const isBeingApplied = (isLoading || isChanging) && voucher === bestCoupon?.couponCode
  const isEnabled = useRemoteConfig().remoteConfig.ORDER_SUMMARY_PAGE_CONFIG?.isCouponDiscoveryEnabled
  return (
    <Section title="Offers" isLoading={isLoading} screenName={screenName}>
      {isEnabled && !appliedText && (!voucher || isBeingApplied) && bestCoupon && (
        <CouponCard
          {...bestCoupon}
          screen={screenName}
          isBusy={isBeingApplied}
          onApplyCoupon={code => applyDiscount(undefined, code)}
        />
      )}
      {isEnabled && (
        <ApplyCouponCard {...coupon} isApplied={!!appliedText && !!voucher} bestCoupon={bestCoupon} />
      )}
    </Section>
  )
}
