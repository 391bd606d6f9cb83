/*
 * Asks the server to price a cart or an order and to say which coupons apply. The two price calls
 * send a form and may be aborted; the coupon call sends a plain object.
 */
import { asCoupon, asEstimation, asOrderEstimation } from '@/core/api/estimationRecords'
import { createApiClient } from '@/core/http/apiClient'
import { asList, asRecord, type Read } from '@/core/readers'
import { settings } from '@/core/settings'

const open = createApiClient(settings.API_HOST)
const main = createApiClient(settings.API_HOST, true)
const mainV2 = createApiClient(settings.API_HOST_V2, true)

export const fetchCartEstimationDetails = (form: FormData, signal?: AbortSignal) =>
  open.post('/order/customer/cart-estimation/?version=v3', form, { signal, read: asEstimation })

/**
 * Stricter than the cart's call: an estimation with `is_request_can_be_scheduled` set but no
 * `total_price` is read as undefined.
 */
export const getOrderSummaryPageDetails = (form: FormData, signal?: AbortSignal) =>
  mainV2.post('/order/customer/estimation/?version=v3', form, { signal, read: asOrderEstimation })

export type VoucherListRequest = {
  devicePlatform: string
  userNumber: string
  cityCode?: string
  requestValue: number
  orders?: unknown[]
  userType: 'NEW_USER' | 'OLD_USER'
}

/**
 * A coupon without a code is left out of its list, as `asCoupon` requires one.
 */
const asVoucherListResponse = asRecord({
  eligibleCoupons: asList(asCoupon),
  NonEligibleCoupons: asList(asCoupon),
})
export type VoucherListResponse = Read<typeof asVoucherListResponse>

export const getApplicableCoupons = (request: VoucherListRequest) =>
  main.post('/order/all-vouchers/', request, { read: asVoucherListResponse })
