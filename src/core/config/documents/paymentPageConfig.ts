import { asMessageWithVariable } from '@/core/config/documents/placeholders'
import { asBoolean, asList, asNumber, asRecord, asText, type Read } from '@/core/readers'

// No screen reads this document.

const asPaymentOption = asRecord({
  id: asNumber,
  enable: asBoolean,
  CTAText: asText,
  submitCTA: asText,
  isSelected: asBoolean,
  disable: asBoolean,
})

export const asPaymentPageConfig = asRecord({
  paymentOptions: asList(asPaymentOption),
  infoMessage: asRecord({ requested: asMessageWithVariable, scheduled: asMessageWithVariable }),
})

type PaymentPageConfig = Read<typeof asPaymentPageConfig>

export const paymentPageConfig: PaymentPageConfig = {
  paymentOptions: [
    { id: 1, enable: true, CTAText: 'Pay now', submitCTA: 'Pay Now', isSelected: false, disable: true },
    {
      id: 2,
      enable: false,
      CTAText: 'Pay online after sample collection',
      submitCTA: 'Confirm Order',
      isSelected: true,
      disable: true,
    },
  ],
  infoMessage: {
    requested: {
      variable: '10 minutes',
      message: 'We have received your request. We will connect with you in {0} to confirm your order.',
    },
    scheduled: {
      variable: '',
      message:
        'Your order {0} is confirmed. We will notify you once we assign a medical professional for the sample collection.\n \nPlease complete your payment below.',
    },
  },
}
