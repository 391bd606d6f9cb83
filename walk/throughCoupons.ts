import { act } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { estimationInputs } from '@/features/cart/forms/estimationInputs'
import { resetState } from '@/features/cart/newCartSlice'
import type { ApplyCouponParams } from '@/features/payment/paymentRouteParams'
import { press, see, type } from './phone/steps'
import { prepareTwoVisits } from './throughSlots'

/** An order with two visits. Returns the parameters with which member details opens its coupons. */
export async function couponsForTwoVisits(): Promise<ApplyCouponParams> {
  await prepareTwoVisits()
  return {
    from: 'MemberDetails',
    voucher: '',
    orderEstimationDetails: { order_details: [{ tests: { tests: [{ test_price: 498 }] } }] },
    payloadFromOrderSummaryPage: estimationInputs(mainStore.getState(), { city_code: 'BLR' }),
  }
}

/** On the coupon list: a coupon's conditions, and a wrong code. */
export async function throughCoupons() {
  await press('More Details')
  await see('One coupon for each order.')
  await type('Enter coupon code', 'NOPE')
  await press('Apply')
  await see('Discount coupon not valid')
  await press('Clear')
  await act(async () => void mainStore.dispatch(resetState()))
}
