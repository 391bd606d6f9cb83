export type PaymentOption = {
  id: number
  enable: boolean
  CTAText: string
  submitCTA: string
  isSelected: boolean
  disable: boolean
}

export type PaymentPageConfig = {
  paymentOptions: PaymentOption[]
  infoMessage: Record<'requested' | 'scheduled', { variable: string; message: string }>
}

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
