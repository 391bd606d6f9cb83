import type { Switch } from '@/core/config/documents/switches'
import { OFF } from '@/core/config/documents/switches'

/** "{0}" takes the time left, or the price, in bold. */
export type SummaryFlow = { description: string; payNowCTA: string; confirmOrderCTA: string }

/** Each "{n}" takes the variable of that index, in bold. */
export type TrustMarker = { description: string; variables: string[] }

export type OrderSummaryPageConfig = {
  /** For an order that can be scheduled at once. */
  newFlow: SummaryFlow
  oldFlow: SummaryFlow
  memberReportTat: boolean
  individualReportTat: boolean
  componentOrder: string[]
  trustMarkers: { enable: boolean; left: TrustMarker; right: TrustMarker }
  refundPolicy: { enable: boolean; heading: string; bulletPoints: string[] }
  isCouponDiscoveryEnabled: boolean
  specialInstructions: Switch
  doctorTrust: Switch
}

const oldFlow: SummaryFlow = {
  description: '{0} left to make the payment & confirm order',
  payNowCTA: 'Confirm Order',
  confirmOrderCTA: 'Confirm Order',
}

export const orderSummaryPageConfig: OrderSummaryPageConfig = {
  newFlow: { ...oldFlow, payNowCTA: 'Pay ₹{0} & Confirm' },
  oldFlow,
  memberReportTat: true,
  individualReportTat: true,
  componentOrder: [
    'MemberDetailsSection',
    'CollectionDetailsSection',
    'ZeroCancelationCard',
    'AdditionalDetails',
    'PaymentDetailsSection',
    'CouponSection',
  ],
  trustMarkers: {
    enable: true,
    left: { description: '{0} Cancellation & Rescheduling Fee', variables: ['Zero'] },
    right: { description: '{0} samples collected on time', variables: ['1 Mn+ '] },
  },
  refundPolicy: {
    enable: true,
    heading: 'Refund Policy',
    bulletPoints: [
      'We do not accept cash payments.',
      'All modes of online payment are accepted.',
      'Refunds will be credited back to the source of payment within 3 hours of order cancellation.',
    ],
  },
  isCouponDiscoveryEnabled: true,
  specialInstructions: OFF,
  doctorTrust: OFF,
}
