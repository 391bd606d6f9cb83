import type { EstimationResponse } from '@/core/api/estimationRecords'

/** What a pricing is to do about the voucher. */
export type VoucherRequest = {
  /** The cart's code when the run began. */
  heldCode: string
  /** The code that the order is priced with, or that is to be removed. */
  code: string
  removeVoucher: boolean
  /** An accepted code isn't announced. */
  silent: boolean
  /** The code was applied in the coupon list, which leaves it to us to tell the outcome. */
  isFromCouponList: boolean
}

export type CouponModal = { isShown: boolean; status: '' | 'notValid' }

export const NO_COUPON_MODAL: CouponModal = { isShown: false, status: '' }

type VoucherOutcome = {
  /** Missing: nothing came of it that deserves an event. */
  event?: 'couponApplied' | 'couponRemoved'
  /** The cart is not to keep the code. */
  isCodeDropped: boolean
  successText: string
  /** Missing: whatever is shown stays, for the customer to read. */
  modal?: CouponModal
}

export function voucherOutcome(request: VoucherRequest, answer: EstimationResponse): VoucherOutcome {
  const details = request.code ? answer.voucher_details : undefined
  const isNews = details?.voucher_code !== request.heldCode || request.isFromCouponList
  if (details?.error_message)
    return { isCodeDropped: true, successText: '', modal: { isShown: isNews, status: 'notValid' } }
  if (request.removeVoucher)
    return {
      event: details && 'couponRemoved',
      isCodeDropped: true,
      successText: '',
      modal: NO_COUPON_MODAL,
    }
  if (!details) return { isCodeDropped: false, successText: '' }
  return {
    event: 'couponApplied',
    isCodeDropped: false,
    successText: details.success_message ?? '',
    modal: request.silent ? undefined : { isShown: isNews, status: '' },
  }
}
