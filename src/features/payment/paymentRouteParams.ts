import type { EstimationResponse } from '@/core/api/estimationRecords'
import type { OrderKey } from '@/core/api/orderRecords'
import type { EstimationArguments } from '@/features/cart/forms/estimationForms'
import type { PricingScreen } from '@/features/payment/Section'

/** The choice that the coupon list returns to the screen that opened it. */
export type CouponChoice = {
  /** The code to apply, or the one that the cart held before. */
  voucher?: string
  /** The code was accepted in the list, but the customer hasn't been told yet. */
  showCouponModel?: boolean
  /** The customer came back without choosing. */
  fromBackButton?: boolean
}

export type ApplyCouponParams = {
  from: PricingScreen
  /** The code that the cart holds. */
  voucher: string
  orderEstimationDetails: EstimationResponse | null
  /** The data with which the screen before prices its order. */
  payloadFromOrderSummaryPage?: Omit<EstimationArguments, 'validVoucher'> & Record<string, unknown>
}

export type PaymentStatusParams = {
  /**
   * "stabeLoading": the payment has just been handed over. "loading": it has ended, and the app asks for its outcome.
   */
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
