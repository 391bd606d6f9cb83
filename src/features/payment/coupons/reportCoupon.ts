import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'

type CouponEvent = 'couponApplied' | 'couponRemoved' | 'couponMoreDetailsExpanded'

export const reportCoupon = (event: CouponEvent, code?: string) =>
  EventBroadcaster({
    eventNameObject: EventNames[event],
    eventParameters: { couponApplied: code },
    whiteList: ALL_SERVICES,
  })
