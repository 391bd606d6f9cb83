/*
 * Asks for the coupons that suit a cart, and reorders a list of them. The request is built from
 * the user, the city and the priced cart, whose orders are each split into packages and single
 * tests. Without a pricing it goes out with a value of 0 and no orders.
 */
import { getApplicableCoupons, type VoucherListResponse } from '@/core/api/estimationApi'
import type { Coupon, EstimationResponse, OrderDetail, OrderItem } from '@/core/api/estimationRecords'
import type { RootState } from '@/core/store/state'
import { system } from '@/platform/device/system'

const MALE = 2
const ANY_OTHER_GENDER = 3

const testRecord = ({ master_test_id, test_price }: OrderItem) => ({
  masterTestId: master_test_id,
  testPrice: test_price,
})

/**
 * Just the exact text 'male' maps to 2; anything else, a missing gender included, maps to 3. An
 * age that is missing, not a number or 0 is sent as undefined.
 */
function orderRecord({ patientAge, patientGender, tests }: OrderDetail) {
  const items = tests?.tests
  return {
    patientAge: Number(patientAge) || undefined,
    patientGender: patientGender === 'male' ? MALE : ANY_OTHER_GENDER,
    packages: items
      ?.filter(item => item.is_package)
      .map(item => ({
        masterPackageId: item.master_package_id,
        packageTests: item.tests?.filter(test => !test.is_package).map(testRecord),
        packagePrice: item.test_price,
      })),
    tests: items?.filter(item => !item.is_package).map(testRecord),
  }
}

type Buyer = {
  user: RootState['user']
  cityCode?: string
  /** The cart's price, if it is known. */
  estimation: EstimationResponse | null
}

/** The coupons for this customer's cart, and those that it doesn't qualify for. */
export const getVoucherDetails = ({ user, cityCode, estimation }: Buyer): Promise<VoucherListResponse> =>
  getApplicableCoupons({
    devicePlatform: system.os,
    userNumber: user.mobile_number ?? '',
    cityCode,
    requestValue: estimation?.total_price ?? 0,
    orders: estimation?.order_details?.map(orderRecord),
    userType: (user.order_count_data?.app_order_count ?? 0) > 0 ? 'OLD_USER' : 'NEW_USER',
  })

/**
 * Returns a new array and keeps the order of the rest: A, B, C with code C becomes C, A, B. An
 * unknown code leaves the order as it was.
 */
export const moveObjectToTop = (coupons: Coupon[], code: string): Coupon[] => [
  ...coupons.filter(coupon => coupon.couponCode === code),
  ...coupons.filter(coupon => coupon.couponCode !== code),
]
