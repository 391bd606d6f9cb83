/*
 * Gives the serializers products with just a few fields and compares only the fields that a row
 * names, since `toMatchObject` ignores the others. A last test covers the time of an order's first
 * report.
 */
import { getRecentReportDateTime } from '@/core/catalogue/turnaroundTime'
import { productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'

/**
 * The input types aren't exported, so they are taken from the functions' parameters.
 */
type Test = Parameters<typeof productTestSerializer>[0]
type Checkup = Parameters<typeof productCheckupSerializer>[0]

/**
 * Makes one test for each number of hours; apart from the hours they are all alike, and none needs
 * fasting.
 */
const tat = (...hours: (number | undefined)[]) =>
  hours.map(labTat => ({ testName: 'One', labTat, isFastingRequired: 0 as const }))

test.each<[string, Test, object]>([
  ['the master id names it', { id: 7, masterTestId: 101 }, { id: '101' }],
  ['without one, its own id does', { id: 7 }, { id: '7' }],
  [
    'the first known list price counts',
    { strikeOffPrice: 0, netPrice: 500 },
    { price: 500, discountedPrice: 500, discounted: false },
  ],
  ['without a list price, what is paid', { consumerPrice: 400 }, { price: 400, discountedPrice: 400 }],
  ['free of charge', { strikeOffPrice: 400, consumerPrice: 0 }, { price: 400, discountedPrice: 0 }],
  [
    'a discount in percent',
    { strikeOffPrice: 500, consumerPrice: 400 },
    { discountPercentage: 20, discounted: true },
  ],
  ['21 hours in the laboratory and 3 on the way', { labTat: 21 }, { getReport: '24 hours' }],
  ['beyond a day, days', { labTat: '22' }, { getReport: '2 days' }],
  ['fasting as 1', { isFastingRequired: 1 }, { isFastingRequired: true }],
])('a test in the cart: %s', (_name, product, record) => {
  // The rows for the report time meet at the limit of a day: 21 + 3 = 24 is still told in hours,
  // while 22 + 3 = 25 becomes 2 days. The 22 is given as text, which must count like a number.
  expect(productTestSerializer(product)).toMatchObject(record)
})

test.each<[string, Checkup, object]>([
  ['is ready with its slowest test', { testsMetadata: tat(24, 48) }, { getReport: '3 days', noOfTests: 2 }],
  ['a test without a time holds nobody up', { testsMetadata: tat(24, undefined) }, { getReport: '2 days' }],
  [
    'parameters by their other name',
    { numberOfParameters: 0, noOfParameters: 40 },
    { noOfParameters: 40, withParameters: true },
  ],
  [
    'fasts for one of its tests',
    { testsMetadata: [{ testName: 'Sugar', isFastingRequired: 1 }] },
    { isFastingRequired: true },
  ],
])('a checkup in the cart: %s', (_name, product, record) => {
  // The slowest test decides: 48 + 3 = 51 hours make 3 days. If the other time is unknown, 24 + 3
  // = 27 hours make 2 days.
  expect(productCheckupSerializer(product)).toMatchObject(record)
})

test('an order’s first report is the earliest that has a time, in Indian time', () => {
  // The last entry wins: 19:00 UTC is half past midnight in India, on the next day. If the first
  // one, which has no zone, were read as Indian time, it would be earlier and win. The empty entry
  // and `soon` are passed over.
  const tests = [{ tat: '2026-03-01T20:00:00' }, {}, { tat: 'soon' }, { tat: '2026-03-01T19:00:00Z' }]
  expect(getRecentReportDateTime(tests)).toBe('2nd Mar,  12:30 AM')
  expect([getRecentReportDateTime([{}]), getRecentReportDateTime()]).toEqual(['', ''])
})
