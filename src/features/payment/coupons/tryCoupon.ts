import { fetchCartEstimationDetails, getOrderSummaryPageDetails } from '@/core/api/estimationApi'
import type { EstimationResponse } from '@/core/api/estimationRecords'
import { readApiError } from '@/core/http/apiError'
import { isRecord } from '@/core/plainObjects'
import {
  buildCartEstimationPayload,
  buildDirectOrderSummaryPayload,
  type EstimationArguments,
} from '@/features/cart/forms/estimationForms'
import type { PricingScreen } from '@/features/payment/Section'

const ESTIMATIONS: Record<PricingScreen, (order: EstimationArguments) => Promise<EstimationResponse>> = {
  NewPaymentSummary: async order => getOrderSummaryPageDetails(await buildDirectOrderSummaryPayload(order)),
  MemberDetails: async order => fetchCartEstimationDetails(await buildCartEstimationPayload(order)),
}

/** 'ignored': the order was priced as if there were no such code. 'failed': nobody knows whether the code is good. */
type Outcome = 'accepted' | 'refused' | 'ignored' | 'failed' | 'slotsLapsed'

/** Lets the company judge a coupon: prices the order with it, in the same way as the screen that opened the list. */
export async function tryCoupon(screen: PricingScreen, order: EstimationArguments): Promise<Outcome> {
  try {
    const { voucher_details } = await ESTIMATIONS[screen](order)
    if (voucher_details?.error_message) return 'refused'
    return voucher_details ? 'accepted' : 'ignored'
  } catch (error) {
    const { message } = readApiError(error)
    return isRecord(message) && message.type === 'slot' ? 'slotsLapsed' : 'failed'
  }
}
