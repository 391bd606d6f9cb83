import type { EstimationResponse } from '@/core/api/estimationRecords'
import type { OrderKey } from '@/core/api/orderRecords'
import type { EstimationArguments } from '@/features/cart/forms/estimationForms'
import type { PricingScreen } from '@/features/payment/Section'

/** What the coupon list hands back to the screen that opened it. */
export type CouponChoice = {
  /** The code to apply, or the one that the cart held before. */
  voucher?: string
  /** The code was accepted in the list, and the customer is still to be told. */
  showCouponModel?: boolean
  /** The customer came back without choosing. */
  fromBackButton?: boolean
}

export type ApplyCouponParams = {
  from: PricingScreen
  /** The code that the cart holds. */
  voucher: string
  orderEstimationDetails: EstimationResponse | null
  /** What the opener prices its order with. */
  payloadFromOrderSummaryPage?: Omit<EstimationArguments, 'validVoucher'> & Record<string, unknown>
}

export type PaymentStatusParams = {
  /** "stabeLoading": the payment has just been handed over; "loading": it has ended, and its outcome is asked for. */
  status?: 'stabeLoading' | 'loading'
  oms_request_id?: string
  token?: string
}

declare module '@/core/navigation/routes' {
  interface Routes {
    NewPaymentSummary: (CouponChoice & Partial<OrderKey>) | undefined
    ApplyCouponScreen: ApplyCouponParams
    PaymentStatusScreen: PaymentStatusParams | undefined
  }
}
