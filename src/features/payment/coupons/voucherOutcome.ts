import type { EstimationResponse } from '@/core/api/estimationRecords'

/** The voucher's part in a pricing. */
export type VoucherRequest = {
  /** The cart's code when the run began. */
  heldCode: string
  /** The code that the order is priced with, or that is to be removed. */
  code: string
  removeVoucher: boolean
  /** An accepted code isn't announced. */
  silent: boolean
  /** The code was applied in the coupon list, which doesn't show the outcome itself. */
  isFromCouponList: boolean
}

/** The company's answer to a code. */
export type CouponStatus = 'applied' | 'notValid'

export type CouponModal = { isShown: boolean; status: CouponStatus }

export const NO_COUPON_MODAL: CouponModal = { isShown: false, status: 'applied' }

type VoucherOutcome = {
  /** Missing when no event is due. */
  event?: 'couponApplied' | 'couponRemoved'
  /** The cart must forget the code. */
  isCodeDropped: boolean
  successText: string
  /** In rupees, as it is taken off the order. */
  discount?: number
  /** Missing when an open message should stay. */
  modal?: CouponModal
}

export function voucherOutcome(request: VoucherRequest, answer: EstimationResponse): VoucherOutcome {
  const details = request.code ? answer.voucher_details : undefined
  const isRefused = Boolean(details?.error_message)
  const discount = discountOf(request, answer)
  if (request.removeVoucher)
    return {
      event: details && !isRefused ? 'couponRemoved' : undefined,
      isCodeDropped: true,
      successText: '',
      discount,
      modal: NO_COUPON_MODAL,
    }
  // Shown even if `silent`: without a code that was accepted before, the price rises.
  if (isRefused) return { isCodeDropped: true, successText: '', modal: { isShown: true, status: 'notValid' } }
  if (!details) return { isCodeDropped: false, successText: '', discount }
  const isNews = details.voucher_code !== request.heldCode || request.isFromCouponList
  return {
    event: 'couponApplied',
    isCodeDropped: false,
    successText: details.success_message ?? '',
    discount,
    modal: request.silent ? undefined : { isShown: isNews, status: 'applied' },
  }
}

/**
 * A discount without a code counts, too. That of a refused or removed code doesn't, though the answer may still name
 * it.
 */
function discountOf({ code, removeVoucher }: VoucherRequest, { voucher_details = {} }: EstimationResponse) {
  const { voucher_code, discount, error_message } = voucher_details
  const isPricedWithCode = Boolean(code) && !removeVoucher
  return error_message || (voucher_code && !isPricedWithCode) ? undefined : discount
}
