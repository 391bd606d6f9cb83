/*
 * Sends a coupon event to analytics; the code goes under `couponApplied`, even for a removal.
 */
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'

type CouponEvent = 'couponApplied' | 'couponRemoved' | 'couponMoreDetailsExpanded'

export const reportCoupon = (event: CouponEvent, code?: string) =>
  sendToAllServices(EventNames[event], { couponApplied: code })
