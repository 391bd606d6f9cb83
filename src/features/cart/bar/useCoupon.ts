import type { CouponMessage } from '@/core/config/documents/pages/pageConfig'
import { useHomePageConfig } from '@/core/config/useHomePageConfig'
import { useAppSelector } from '@/core/store/state'

/** The coupon for customers with few orders in the app, if this customer is known to be one. */
export function useCoupon(): CouponMessage | undefined {
  const coupon = useHomePageConfig().homePageConfig.DiscountWidget?.data?.[0]
  const orderCount = useAppSelector(state => state.user.order_count_data?.app_order_count)
  const most = coupon?.appOrderCount
  return typeof orderCount === 'number' && most !== undefined && orderCount <= most ? coupon : undefined
}
