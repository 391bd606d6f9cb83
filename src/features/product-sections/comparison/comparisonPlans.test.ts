/*
 * Checks how a server answer becomes comparison plans, and how such a plan becomes a cart record.
 * The cart tests run the whole path, from raw answer to record, so they cover the reader as well.
 */
import {
  asComparisonDocument,
  serializeCheckupData,
} from '@/features/product-sections/comparison/comparisonPlans'

/**
 * The given data is spread last, so a test can replace a field or, with undefined, take it away.
 */
const aPlan = (data: object = {}) => ({
  id: 1,
  velzinId: 1004,
  profiles: [],
  data: {
    id: 14,
    velzinPackageId: 1004,
    packageName: 'Advanced',
    consumerPrice: 700,
    totalTestsPrice: 800,
    ...data,
  },
})
const read = (...checkups: unknown[]) => asComparisonDocument({ result: { checkups } })
const cartRecordOf = (data: object) => serializeCheckupData(read(aPlan(data))!.checkups[0]!)

test('a plan goes into the cart with its prices, report time and fasting', () => {
  const appTatInformation = { description: 'Reports in', tat_string: '12 hours' }
  expect(cartRecordOf({ appTatInformation, isFastingRequired: 1, numberOfParameters: 90 })).toMatchObject({
    id: '14',
    velzinPackageId: '1004',
    title: 'Advanced',
    price: 800,
    discountedPrice: 700,
    discounted: true,
    getReport: '12 hours',
    isFastingRequired: true,
    withParameters: true,
  })
})

test('without a list price, the cart uses the price that the customer pays', () => {
  expect(cartRecordOf({ totalTestsPrice: undefined })).toMatchObject({ price: 700, discounted: false })
})

test('its master id, where it has one, is its id in the cart', () => {
  expect(cartRecordOf({ masterPackageId: 6014 }).id).toBe('6014')
})

// Halves round away from zero: 100 / 800 is 12.5% and gives 13, and -5 / 200 is -2.5% and gives
// -3. A list price of 0 counts as none.
test.each([
  [800, 700, '13'],
  [200, 205, '-3'],
  [1000, 1001, '0'],
  [0, 700, '0'],
  [undefined, 700, '0'],
])('listed at %s and sold at %s, the discount is %s', (totalTestsPrice, consumerPrice, discount) => {
  expect(read(aPlan({ totalTestsPrice, consumerPrice }))?.checkups[0]?.data.discount).toBe(discount)
})

test.each([
  ['without its package', { ...aPlan(), data: undefined }],
  ['without a package id', aPlan({ velzinPackageId: undefined })],
])('a plan %s discards the whole document', (_name, plan) => {
  expect(read(aPlan(), plan)).toBeUndefined()
})

// toMatchObject also compares an array's length, so exactly one of the two plans may remain.
test('a plan without a price is not offered', () => {
  expect(read(aPlan({ consumerPrice: null }), aPlan())?.checkups).toMatchObject([{ velzinId: '1004' }])
})
