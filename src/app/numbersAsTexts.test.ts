/*
 * Checks that the readers of service answers give the same result whether prices and counts come
 * as numbers or as texts. Each record is written here with plain numbers. The test makes a copy in
 * which every number is a text, reads both and compares the results. Another reader needs only a
 * record and a row in the table.
 */
import { asCatalogueAnswer } from '@/core/api/catalogueRecords'
import { asCustomerProfile } from '@/core/api/customerRecords'
import { asEstimation } from '@/core/api/estimationRecords'
import { asOrderRecord } from '@/core/api/orderRecords'
import { asInstantSlotResponse, asMultipleSlotsResponse } from '@/core/api/slotRecords'
import { asTagProduct } from '@/core/catalogue/catalogueProduct'
import type { Reader } from '@/core/readers'
import { asProductPageData } from '@/features/product-page/productPageData'
import { asComparisonDocument } from '@/features/product-sections/comparison/comparisonPlans'

// All numbers in these records are prices or counts, which the services may write as texts.

const ITEM = { test_price: 99.5, mrp_price: 150 }
/**
 * Prices stand at several depths, down to a test inside another test, so that a reader which
 * converts only the outer ones is noticed.
 */
const ESTIMATION = {
  total_price: 988,
  sub_total: 1500,
  mrp_discount: 500.5,
  total_discount: 512,
  voucher_details: { discount: 11.5 },
  slot_details_list: [{ slot_valid_time_in_seconds: 600 }],
  best_coupon: { couponCode: 'BEST', discount: 15, discountType: 2 },
  direct_charges_with_strike_off: [{ reason: 'Home visit', amount: 100 }],
  order_details: [
    { tests: { tests: [{ ...ITEM, tests: [ITEM] }], duplicateTests: [{ test: { test_price: 300 } }] } },
  ],
}
/**
 * The id contains a digit but is a text from the start, so the copy leaves it as it is.
 */
const ORDER = {
  id: 'BLR7',
  customer_details: {},
  total_price: 988,
  paymentMetadata: [{ paymentAmount: 988 }],
  auto_cancellation_details: { order_expiry: 900 },
  patient_information: [{ tests: { tests: [{ test_price: 99.5 }] } }],
}
const PLAN = {
  id: 'b',
  velzinPackageId: 'c',
  consumerPrice: 2000,
  totalTestsPrice: 3000,
  numberOfParameters: 72,
}
const CATALOGUE = {
  tests: [{ id: 'a', testName: 'Zinc', consumerPrice: 300, strikeOffPrice: 400 }],
  packages: [{ ...PLAN, packageName: 'Full' }],
  logisticTat: 24,
}
const TAGGED = {
  ...{ id: 'a', name: 'Zinc', type: 'test' },
  ...{ netPrice: 400, consumerPrice: 300, numberOfParameters: 3 },
}
const PRODUCT = {
  ...{ id: 'a', consumerPrice: 300, strikeOffPrice: 400, totalTestsPrice: 500 },
  ...{ price: 301, netPrice: 401, discountedPrice: 302 },
  ...{ numberOfParameters: 72, noOfParameters: 73, noOfTests: 8 },
}
const BOOKED = { key: 'UserBookedProductCarousel', data: { products: [{ ...PRODUCT, discount: 25 }] } }

test.each<[string, Reader<unknown>, object]>([
  ['an estimation', asEstimation, ESTIMATION],
  ['an order', asOrderRecord, ORDER],
  ['the catalogue', asCatalogueAnswer, CATALOGUE],
  ['a section', asTagProduct, TAGGED],
  ['the comparison', asComparisonDocument, { result: { checkups: [{ id: 'b', data: PLAN }] } }],
  ['a fixed product page', asProductPageData, { result: PRODUCT }],
  [
    'a product page with its own content',
    asProductPageData,
    { productData: { productInformation: PRODUCT }, config: { mWeb: { sections: [BOOKED] } } },
  ],
  ['a customer', asCustomerProfile, { order_count_data: { app_order_count: 3 } }],
  ['the plan of the visits', asMultipleSlotsResponse, { configuration: { collection_count: 2 } }],
  [
    'an instant visit',
    asInstantSlotResponse,
    { book_now_data: { book_now_slot: { slot_datetime: 'x' }, eta_in_minutes: 45 } },
  ],
])('in %s, prices and counts that came as texts are numbers', (_name, read, record) => {
  // 988 becomes "988.00" and 99.5 becomes "99.50". Two decimals are enough for these records. A
  // third would be rounded away, and the results would differ for that reason alone.
  const withTexts = JSON.stringify(record, (_key, value) =>
    typeof value === 'number' ? value.toFixed(2) : value,
  )
  expect(read(JSON.parse(withTexts))).toEqual(read(record))
  // Without this, a reader that drops all numbers would pass, since its two results are equal. The
  // pattern wants a digit right after a colon, which a text such as :"988.00" doesn't have.
  expect(JSON.stringify(read(record))).toMatch(/:\d/)
})
