/** @jest-environment node */
import { catalogueOf } from '../catalogue/cityCatalogue'
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { ask } from '../testing/ask'

/**
 * All tests share one running company, so whatever a request leaves in its state is there for the
 * later tests too.
 */
let company: Company
beforeAll(async () => void (company = await startCompany()))
afterAll(() => company.close())

type Items = { tests?: number[]; checkups?: number[] }

/**
 * The first patient's fields have no prefix, and the others count from zero: index 1 gives
 * additional_patient_details[0]test_list.
 */
const itemParts = ({ tests = [], checkups = [] }: Items, index: number) => {
  const prefix = index === 0 ? '' : `additional_patient_details[${index - 1}]`
  return {
    [`${prefix}patient_id_client`]: `patient-${index}`,
    [`${prefix}test_list`]: JSON.stringify(tests.map(masterTestId => ({ masterTestId }))),
    [`${prefix}panel_list`]: JSON.stringify(checkups.map(masterPackageId => ({ masterPackageId }))),
  }
}

/**
 * Later sources win in Object.assign, so "more" can replace the default customer and city as well
 * as add fields such as voucher_code.
 */
function estimate(patients: Items[], more: Record<string, string> = {}) {
  const parts = Object.assign(
    { customer_number: KNOWN_NUMBERS.returning, city_code: 'BLR' },
    ...patients.map(itemParts),
    more,
  )
  // The multipart body is written by hand. The word "edge" must be the same here, in the header
  // and in the closing line, or the parts can't be told apart.
  const written = Object.entries(parts).map(
    ([name, text]) => `--edge\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${text}\r\n`,
  )
  return ask(`${company.settings.API_HOST}/order/customer/cart-estimation/?version=v3`, {
    headers: { 'content-type': 'multipart/form-data; boundary=edge' },
    body: `${written.join('')}--edge--`,
  })
}

const [HAEMOGLOBIN, BLOOD_COUNT, LIPIDS, ECG] = [2, 40, 95, 1010816]
const [BASIC, FULL_BODY] = [11, 6201]
/**
 * The "!" holds only for tests that the city offers; for any other, reading the price would throw.
 */
const priceOf = (test: number, city = 'BLR') => catalogueOf(city).tests.get(test)!.consumerPrice

test.each([
  [
    'a test in a larger one',
    [{ tests: [HAEMOGLOBIN, BLOOD_COUNT] }],
    ['Haemoglobin in Complete Blood Count'],
  ],
  [
    'a test in a checkup',
    [{ tests: [LIPIDS, ECG], checkups: [FULL_BODY] }],
    ['Lipid Profile in Full Body Checkup'],
  ],
  [
    'a checkup in another, with a test of both',
    [{ tests: [BLOOD_COUNT], checkups: [BASIC, FULL_BODY] }],
    ['Complete Blood Count in Full Body Checkup', 'Basic Health Checkup in Full Body Checkup'],
  ],
  ['nothing between two people', [{ tests: [LIPIDS] }, { checkups: [FULL_BODY] }], []],
])('duplicates: %s', async (_name, patients, expected) => {
  const { json } = await estimate(patients)
  // Duplicates are listed under each patient, so they are flattened into one list. Its order
  // counts, because toEqual compares arrays item by item.
  const found = json.order_details.flatMap(({ tests }: any) => tests.duplicateTests)
  expect(found.map(({ test, duplicateOf }: any) => `${test.name} in ${duplicateOf.name}`)).toEqual(expected)
})

test('everybody pays the prices of the city, duplicates cost nothing, and only a small order pays for collection', async () => {
  const family = await estimate([{ tests: [HAEMOGLOBIN, BLOOD_COUNT] }, { tests: [LIPIDS] }], {
    city_code: 'MUM',
  })
  // Haemoglobin is missing from the sum because Complete Blood Count already contains it. The sum
  // has no collection charge either, which the next line expects to be struck off.
  expect(family.json.total_price).toBe(priceOf(BLOOD_COUNT, 'MUM') + priceOf(LIPIDS, 'MUM'))
  expect(family.json.direct_charges_with_strike_off).toMatchObject([{ is_strike_off: true }])

  const small = await estimate([{ tests: [HAEMOGLOBIN] }])
  // One cheap test is too small an order for free collection, so 100 comes on top of its price.
  expect(small.json.total_price).toBe(priceOf(HAEMOGLOBIN) + 100)
})

// The last column is the expected coupon, and undefined means that none is offered. The large
// order repeats one object three times with fill, which works because the patients are only read.
test.each([
  ['a first order', KNOWN_NUMBERS.new, [{ tests: [LIPIDS] }], 'VELZIN20'],
  ['a small later order', KNOWN_NUMBERS.returning, [{ tests: [HAEMOGLOBIN] }], undefined],
  ['a later order', KNOWN_NUMBERS.returning, [{ checkups: [FULL_BODY] }], 'HLVUXJ07'],
  ['a large order', KNOWN_NUMBERS.returning, Array<Items>(3).fill({ checkups: [FULL_BODY] }), 'FAMILY750'],
])(
  'the best coupon for %s is accepted and comes off the price',
  async (_name, customer_number, patients, code) => {
    // The first estimate has no voucher. It gives both the suggested coupon and the full price
    // that the second estimate is compared with.
    const { json: without } = await estimate(patients, { customer_number })
    expect(without.best_coupon?.couponCode).toBe(code)
    expect(without.voucher_details).toBeUndefined()
    // Without a suggested coupon there is nothing to apply, so the case ends here.
    if (!code) return

    const { json } = await estimate(patients, { customer_number, voucher_code: code })
    expect(json.voucher_details.discount).toBeGreaterThan(0)
    expect(json.total_price).toBe(without.total_price - json.voucher_details.discount)
  },
)

test.each([
  ['VELZIN20', 'first order'],
  ['HLVUXJ07', '₹500 or more'],
  ['NOSUCH', 'no coupon'],
])('%s is refused with its reason', async (voucher_code, reason) => {
  // The default customer is a returning one and the order is a single cheap test, so the first two
  // coupons fail on different conditions, and the third code doesn't exist.
  const { json } = await estimate([{ tests: [HAEMOGLOBIN] }], { voucher_code })
  expect(json.voucher_details).toEqual({
    voucher_code,
    discount: 0,
    error_message: expect.stringContaining(reason),
  })
})

test('a test that the city does not offer is refused', async () => {
  // The same ECG is accepted for BLR in the duplicates cases, so it is the city that makes the
  // difference here.
  expect(await estimate([{ tests: [ECG] }], { city_code: 'HYD' })).toMatchObject({
    status: 400,
    json: { type: 'test' },
  })
})
