import type { HeroSection } from '@/core/config/documents/pages/pageConfig'
import { useAppSelector } from '@/core/store/state'

/** The header's promotion, if the customer is known to have few enough orders for it. */
export function usePromotion(hero: HeroSection['data']) {
  const orderCount = useAppSelector(state => state.user.order_count_data?.app_order_count)
  const { appOrderCount, couponMessage, boldTextArray } = hero?.promotionalMessage ?? {}
  const isShown = orderCount !== undefined && appOrderCount !== undefined && orderCount <= appOrderCount
  return isShown ? { textToDisplay: couponMessage, boldTextArray } : undefined
}
