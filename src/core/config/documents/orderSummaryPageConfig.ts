import { asPlaceholderTexts } from '@/core/config/documents/placeholders'
import { asSwitch, OFF } from '@/core/config/documents/switches'
import { asBoolean, asList, asRecord, asText, type Read } from '@/core/readers'

/** The app puts the time left or the price in place of "{0}", in bold. */
const asSummaryFlow = asRecord({ description: asText, payNowCTA: asText, confirmOrderCTA: asText })

/** The app puts the variable with this index in place of each "{n}", in bold. */
const asTrustMarker = asRecord({ description: asText, variables: asPlaceholderTexts })

export const asOrderSummaryPageConfig = asRecord({
  /** For an order that can be scheduled without a call. */
  newFlow: asSummaryFlow,
  oldFlow: asSummaryFlow,
  memberReportTat: asBoolean,
  individualReportTat: asBoolean,
  componentOrder: asList(asText),
  trustMarkers: asRecord({ enable: asBoolean, left: asTrustMarker, right: asTrustMarker }),
  refundPolicy: asRecord({ enable: asBoolean, heading: asText, bulletPoints: asList(asText) }),
  isCouponDiscoveryEnabled: asBoolean,
  specialInstructions: asSwitch,
  doctorTrust: asSwitch,
})

export type SummaryFlow = Read<typeof asSummaryFlow>
export type TrustMarker = Read<typeof asTrustMarker>
export type OrderSummaryPageConfig = Read<typeof asOrderSummaryPageConfig>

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
