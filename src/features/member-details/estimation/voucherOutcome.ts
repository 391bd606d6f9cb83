import type { EstimationResponse } from '@/core/api/estimationRecords'

/** What a run is to do about the voucher. */
export type VoucherRequest = {
  /** The cart's code when the run began. */
  heldCode: string
  /** The held code, or else the one to apply. */
  code: string
  removeVoucher: boolean
  /** An accepted code isn't announced. */
  silent: boolean
  /** The code was applied in the coupon list, which leaves it to us to tell the outcome. */
  isFromCouponList: boolean
}

export type VoucherOutcome =
  | { kind: 'none' }
  | { kind: 'removed'; isConfirmed: boolean }
  | { kind: 'accepted' | 'refused'; isNews: boolean }

export function voucherOutcome(request: VoucherRequest, answer: EstimationResponse): VoucherOutcome {
  const details = request.code ? answer.voucher_details : undefined
  const isNews = details?.voucher_code !== request.heldCode || request.isFromCouponList
  if (details?.error_message) return { kind: 'refused', isNews }
  if (request.removeVoucher) return { kind: 'removed', isConfirmed: Boolean(details) }
  return details ? { kind: 'accepted', isNews } : { kind: 'none' }
}
