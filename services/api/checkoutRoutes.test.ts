/** @jest-environment node */
import { catalogueOf } from '../catalogue/cityCatalogue'
import { type Company, startCompany } from '../company'
import { withoutZone } from '../data/indianTime'
import { KNOWN_NUMBERS, POSITIONS } from '../data/knownCustomers'
import { ask, bearer } from '../testing/ask'

/**
 * This instant is 09:30 in India, and TOMORROW_9 is 09:00 there on the next day, because Indian
 * time runs five and a half hours ahead of UTC.
 */
const NOW = Date.parse('2030-01-07T04:00:00Z')
const TOMORROW_9 = Date.parse('2030-01-08T03:30:00Z')
const BLOOD_COUNT = 40
/**
 * The 100 comes on top of the test's own price. The free order below shows the same amount, where
 * the discount has to reach sub_total + 100 before the total is 0.
 */
const PRICE = catalogueOf('BLR').tests.get(BLOOD_COUNT)!.consumerPrice + 100

let company: Company
/**
 * The company reads this variable through a closure, so a test moves the clock just by assigning
 * to it. It is set back before each test, since several tests leave it changed.
 */
let now = NOW
beforeEach(async () => {
  now = NOW
  company = await startCompany({ now: () => now })
})
afterEach(() => company.close())

/**
 * Locks one slot of ten minutes for tomorrow at nine and returns the list of holds, which the
 * tests send on as the `slots` text. The hold belongs to `mobile_number`, while `order` signs in
 * as the returning customer, so passing another number yields a slot that is not the caller's.
 */
async function hold(mobile_number: string = KNOWN_NUMBERS.returning) {
  const { json } = await ask(`${company.settings.SCHEDULER}/task/lock/slot/multiple`, {
    json: {
      ...POSITIONS.bengaluru,
      requested_collection_slots: [
        {
          slot_datetime: withoutZone(TOMORROW_9),
          collection_sequence: 1,
          slot_duration: 10,
          skills: ['BLOOD'],
        },
      ],
      mobile_number,
      on_demand_slot: false,
    },
  })
  return json.result
}

/**
 * A complete form that prices one blood count for one patient. Tests spread their own fields over
 * it, so each states just what differs. The lists travel as JSON text inside form fields.
 */
const SUMMARY = {
  customer_number: KNOWN_NUMBERS.returning,
  city_code: 'BLR',
  'address.id': '3001',
  patient_id_client: 'a',
  patient_name: 'Meera Raghavan',
  age: '41',
  gender: 'Female',
  test_list: JSON.stringify([{ masterTestId: BLOOD_COUNT }]),
  panel_list: '[]',
}

/**
 * Writes the multipart body by hand. Each part opens with `--edge`, a blank line parts its header
 * from its text, and `--edge--` ends the form. The bearer token is the returning customer's,
 * whatever `customer_number` the fields name.
 */
function order(path: string, fields: Record<string, string>) {
  const parts = Object.entries(fields).map(
    ([name, text]) => `--edge\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${text}\r\n`,
  )
  return ask(`${company.settings.API_HOST_V2}/order/customer/${path}`, {
    headers: {
      'content-type': 'multipart/form-data; boundary=edge',
      ...bearer(company.signIn(KNOWN_NUMBERS.returning).access),
    },
    body: `${parts.join('')}--edge--`,
  })
}

const estimate = (fields: Record<string, string>) =>
  order('estimation/?version=v3', { ...SUMMARY, ...fields })
const checkOut = (fields: Record<string, string>) =>
  order('estimation/checkout/?version=v3', { ...SUMMARY, ...fields })

test('held slots are priced with their time, checked out once, and taken from then on', async () => {
  const slots = JSON.stringify(await hold())
  // The hold is a minute old when it is priced, so 540 seconds are left of its 600.
  now += 60_000
  const priced = await estimate({ slots })
  expect(priced.json).toMatchObject({
    total_price: PRICE,
    is_request_can_be_scheduled: true,
    is_new_payment_flow_enabled: true,
    slot_details_list: [{ slot_datetime: '2030-01-08T03:30:00', slot_valid_time_in_seconds: 540 }],
    address: { label: 'home', city: 'Bengaluru' },
    order_details: [{ tat: '2030-01-08T12:30:00Z' }],
  })

  // The count is read after the estimate, so the later comparison shows that the checkout alone
  // raises it by one.
  const ordersBefore = company.customers.get(KNOWN_NUMBERS.returning)!.appOrderCount
  const { estimation_token } = priced.json
  const placed = await checkOut({ slots, estimation_token, doctor_name: 'Dr Anil Menon' })
  expect(placed.json).toMatchObject({ status: 'queued', payment_link: expect.stringMatching(/^http/) })
  expect(company.customers.get(KNOWN_NUMBERS.returning)!.appOrderCount).toBe(ordersBefore + 1)
  const { oms_request_id: id, token } = placed.json
  expect(company.orders.find(id, token)).toMatchObject({
    totalRupees: PRICE,
    isPaid: false,
    doctorName: 'Dr Anil Menon',
    visits: [TOMORROW_9],
    patients: [{ memberId: 2001, name: 'Meera Raghavan' }],
  })
  // Checking out gives up the hold, so from here it is the order's own visit that counts at this
  // time.
  expect(company.orders.visitsAt(11, TOMORROW_9)).toBe(1)
  // The slots and the token are the same as before, but the first checkout has released the hold.
  // The refusal is therefore about the slot, and no second order comes of a repeated request.
  expect(await checkOut({ slots, estimation_token })).toMatchObject({ status: 400, json: { type: 'slot' } })
})

// The profile knows just “meera”. “Meera Rao” is taken for the same person and completes her: 41
// years in 2030 give 1989-01-01. “Ravi Rao” is not, so his order gets no member id and her entry
// stays as it was. Both rows send the id 2001, which shows that the id alone doesn't decide.
test.each([
  ['Meera Rao', { name: 'Meera Rao', gender: 'f', dob: '1989-01-01' }, 2001],
  ['Ravi Rao', { name: 'meera', gender: null, dob: null }, undefined],
])('“meera” orders as “%s”', async (patient_name, known, memberId) => {
  const { profile, members } = company.customers.get(KNOWN_NUMBERS.returning)!
  // Name, gender and birth date are emptied in the profile and in her family entry alike, because
  // an order fills in only what the profile lacks.
  Object.assign(profile, { first_name: 'meera', last_name: '', gender: null, dob: null })
  Object.assign(members[0]!, { name: 'meera', gender: null, dob: null })
  const fields = { slots: JSON.stringify(await hold()), patient_id_client: '2001', patient_name }
  const { estimation_token } = (await estimate(fields)).json
  const { oms_request_id: id, token } = (await checkOut({ ...fields, estimation_token })).json
  expect(company.orders.find(id, token)?.patients[0]?.memberId).toBe(memberId)
  expect(company.customers.get(KNOWN_NUMBERS.returning)!.members[0]).toMatchObject(known)
})

// A row holds its name, what happens between estimate and checkout, the fields that differ at
// checkout, and the type of refusal. Eleven minutes outlast the ten of a hold. The other patient
// costs the same and is still refused under `prices`, so the token covers more than the sum.
test.each([
  ['slots that have lapsed', () => void (now += 11 * 60_000), {}, 'slot'],
  [
    'a price that has changed',
    () => undefined,
    { voucher_code: 'HLVUXJ07', test_list: '[{"masterTestId":95}]' },
    'prices',
  ],
  ['another patient than was priced', () => undefined, { patient_id_client: 'b' }, 'prices'],
  ['nothing to test', () => undefined, { test_list: '[]' }, 'order'],
  ['another customer’s address', () => undefined, { 'address.id': '3011' }, 'order'],
])('%s: no order', async (_name, meanwhile, changes, type) => {
  const slots = JSON.stringify(await hold())
  const { estimation_token } = (await estimate({ slots })).json
  const before = company.orders.all().length
  // This runs once the token is issued, so the estimate succeeds in every row and only the
  // checkout meets the change.
  meanwhile()
  expect(await checkOut({ slots, estimation_token, ...changes })).toMatchObject({
    status: 400,
    json: { type },
  })
  expect(company.orders.all().length).toBe(before)
})

test('a customer can use neither another customer’s slots nor another’s coupon for a first order', async () => {
  const slots = JSON.stringify(await hold(KNOWN_NUMBERS.delhi))
  expect(await estimate({ slots })).toMatchObject({ status: 400, json: { type: 'slot' } })
  // The form names a new customer, but the coupon is judged by the one who is signed in, who has
  // ordered before. A coupon that doesn't apply is reported inside the priced answer instead of
  // failing the request.
  const { json } = await estimate({ customer_number: KNOWN_NUMBERS.new, voucher_code: 'VELZIN20' })
  expect(json.voucher_details.error_message).toContain('first order')
})

test('a free order is confirmed at once, and asks for no payment', async () => {
  const sent = { slots: JSON.stringify(await hold()), voucher_code: 'ONTHEHOUSE' }
  const priced = (await estimate(sent)).json
  expect(priced).toMatchObject({ total_price: 0, total_discount: priced.sub_total + 100 })
  const { estimation_token } = priced
  const { json } = await checkOut({ ...sent, estimation_token })
  // `toEqual` allows no further keys, so a `payment_link` in the answer would fail the test.
  expect(json).toEqual({ oms_request_id: expect.any(String), token: expect.any(String), status: 'confirmed' })
})

test('without slots an order can’t be scheduled, and goes as a direct one', async () => {
  const priced = await estimate({ allow_without_slots: 'true' })
  expect(priced.json).toMatchObject({ is_request_can_be_scheduled: false, slot_details_list: [] })
  // The direct form has field names of its own, such as `customer_address_id` and `test_id`, and
  // carries no estimation token.
  const { json } = await order('direct/?version=v2', {
    patient_name: 'Meera Raghavan',
    age: '41',
    gender: 'Female',
    test_list: `[{"test_id":"${BLOOD_COUNT}"}]`,
    panel_list: '[]',
    customer_address_id: '3001',
    city_code: 'BLR',
    allow_without_slots: 'true',
  })
  expect(json).toMatchObject({ status: 'initiated' })
  expect(company.orders.find(json.oms_request_id, json.token).patients[0]?.items).toHaveLength(1)
})

test('the list of coupons and the best one agree, and a gift is never the best', async () => {
  const { best_coupon } = (
    await estimate({ panel_list: '[{"masterPackageId":6201}]', allow_without_slots: 'true' })
  ).json
  const { json } = await ask(`${company.settings.API_HOST}/order/all-vouchers/`, {
    headers: bearer(company.signIn(KNOWN_NUMBERS.returning).access),
    json: {
      devicePlatform: 'android',
      userNumber: KNOWN_NUMBERS.returning,
      requestValue: 2500,
      orders: [{ patientGender: 3, tests: [], packages: [{ packagePrice: 2500 }] }],
      userType: 'OLD_USER',
    },
  })
  const codes = (coupons: { couponCode: string }[]) => coupons.map(({ couponCode }) => couponCode)
  // The order of the codes counts here: the best coupon comes first and the gift after it,
  // although the gift would take off more.
  expect(codes(json.eligibleCoupons)).toEqual([best_coupon.couponCode, 'ONTHEHOUSE'])
  expect(codes(json.NonEligibleCoupons)).toEqual(['VELZIN20', 'FAMILY750'])
})
