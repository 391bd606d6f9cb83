/*
 * Checks the API modules against a pretended server: what they send, and what they make of the
 * answers. `pretendServer` takes a function that gives status and body, and returns the list in
 * which requests are recorded, so it has to be set up before the call under test. The tables first
 * compare whole requests, then the parts of forms, then answers that fail or resolve to nothing,
 * and last answers whose values have the wrong kind.
 */
import * as addresses from '@/core/api/addressesApi'
import * as auth from '@/core/api/authApi'
import * as catalogue from '@/core/api/catalogueApi'
import * as cities from '@/core/api/citiesApi'
import * as customer from '@/core/api/customerApi'
import * as doctors from '@/core/api/doctorsApi'
import * as family from '@/core/api/familyApi'
import * as healthProfile from '@/core/api/health/healthProfileApi'
import * as healthRecords from '@/core/api/health/healthRecordsApi'
import * as prescriptions from '@/core/api/health/prescriptionsApi'
import * as selfNotes from '@/core/api/health/selfNotesApi'
import * as vitals from '@/core/api/health/vitalsApi'
import * as orders from '@/core/api/ordersApi'
import * as slots from '@/core/api/slotsApi'
import { readApiError } from '@/core/http/apiError'
import { UnservedPosition } from '@/core/location/cities'
import { settings } from '@/core/settings'
import { pretendServer } from '@/testing/pretendedServer'

const { API_HOST, API_HOST_V2, DRAVIK_HOST, GEO_MARK_HOST, SCHEDULER } = settings

/**
 * A form iterates as name and value pairs in the order they were appended, so comparing the lists
 * also catches a repeated or misplaced part.
 */
const partsOf = (form: unknown) => [...(form as FormData)]
const times = [{ slot_datetime: '2030-01-01T03:30:00' }, { slot_datetime: '2030-01-02T03:30:00' }]
const lock = { lat: 12.9, long: 77.5, timeslots: times, mobileNumber: '9876543210', isInstantSlot: false }

// Each row holds a title, the call, the method with the full address, and the body if one is
// expected. A space may be encoded in two ways: as `+` in the search for tests, as `%20` in the
// doctors' search, whose text goes through `uri`. Values that come already encoded, like the
// invoice's `I%2F7`, must not be encoded again, or `%2F` would turn into `%252F`.
test.each<[string, () => Promise<unknown>, string, unknown?]>([
  [
    'a search names its service’s version',
    () => catalogue.searchTestsCheckups({ cityCode: 'BLR', limit: 50, search: 'vitamin d & b12' }),
    `GET ${DRAVIK_HOST}/v1/search/aggregated?city_code=BLR&limit=50&search_substring=vitamin+d+%26+b12`,
  ],
  [
    'items of the cart: each id once, checkups first, a limit for all that were given',
    () => catalogue.getTestsCheckupsNew({ testIds: ['5', '5', ''], checkupIds: ['7', '9'], cityCode: 'BLR' }),
    `GET ${API_HOST}/customer/tests/?city_code=BLR&velzin_package_ids=7&velzin_package_ids=9&velzin_test_ids=5&limit=5`,
  ],
  [
    'slots without collection data are locked with the usual values',
    () => slots.bookSlot(lock),
    `POST ${SCHEDULER}/task/lock/slot/multiple`,
    {
      latitude: 12.9,
      longitude: 77.5,
      requested_collection_slots: [
        { ...times[0], collection_sequence: 1, slot_duration: 10, skills: ['BLOOD'] },
        { ...times[1], collection_sequence: 2, slot_duration: 10, skills: ['BLOOD'] },
      ],
      mobile_number: '9876543210',
      on_demand_slot: false,
    },
  ],
  [
    'slots are released by their tokens',
    () => slots.unLockSlot([{ slot_id: 4, token: 't', slot_datetime: '2030-01-01' }]),
    `PATCH ${SCHEDULER}/task/lock/slot/multiple`,
    [{ token: 't', slot_id: 4, is_available: true }],
  ],
  [
    'an address is checked by its text',
    () => addresses.isLocationIdentified('12, MG Road', { place: 1 }),
    `POST ${GEO_MARK_HOST}/address/valid?formatted_address=12%2C+MG+Road`,
    { maps_data: { place: 1 } },
  ],
  [
    'a doctor’s name is encoded once',
    () => doctors.getDoctorSearchResults('Rao & Sons'),
    `GET ${API_HOST}/doctor/search/?query=Rao%20%26%20Sons&page_limit=30`,
  ],
  [
    'an invoice’s number and token go as they stand',
    () => orders.getInvoiceURL('I%2F7', 'a%3D'),
    `GET ${API_HOST}/invoice/I%2F7/?token=a%3D`,
  ],
  [
    'members are named one by one',
    () => family.dismissMerge([3, 'b&c']),
    `DELETE ${API_HOST}/customer/relation/merge/?members=3&members=b%26c`,
  ],
  [
    'orders come in their second version',
    () => orders.getPatientActiveOrder(),
    `GET ${API_HOST_V2}/customer/orders/`,
  ],
  [
    'orders of the first version',
    () => orders.getPatientActiveOrder('v1'),
    `GET ${API_HOST}/customer/orders/`,
  ],
  [
    'doctors of the second version',
    () => doctors.getDoctors('9876543210', 'v2'),
    `GET ${API_HOST_V2}/customer/doctors/?mobile_number=9876543210`,
  ],
  [
    'a timeline asks for what is set, the member first',
    () => healthProfile.getHealthProfileTimeline({ vitals: true, reports: false, customerRelationId: 12 }),
    `GET ${API_HOST}/health_profile/timeline/?customer_relation_id=12&vitals=true`,
  ],
  [
    'a timeline of everything',
    () => healthProfile.getHealthProfileTimeline({}),
    `GET ${API_HOST}/health_profile/timeline/?`,
  ],
  [
    'a reading is deleted by its time',
    () => vitals.deleteBloodPressureDataPoint(12, '2030-01-01T10:00:00+05:30', 'blood-pressure'),
    `DELETE ${API_HOST}/health_profile/vitals/blood-pressure/?customer_relation_id=12&recorded_at=2030-01-01T10%3A00%3A00%2B05%3A30`,
  ],
  [
    'the records’ query comes ready',
    () => healthRecords.getHealthRecordsForFamilyMember('get_self_records=true'),
    `GET ${API_HOST}/health_record/details/?get_self_records=true`,
  ],
  ['all records', () => healthRecords.getAllRecords(), `GET ${API_HOST}/health_record/details/`],
  [
    'a record is deleted with a body',
    () => healthRecords.deleteHealthRecord({ type: 'report', record_id: 5 }),
    `DELETE ${API_HOST}/health_record/`,
    { type: 'report', record_id: 5 },
  ],
])('%s', async (_name, call, ...[request, body]) => {
  const sent = pretendServer(() => [200, { result: [], timeline: [] }])
  await call()
  // Compares the whole list, so a second request fails the row just as a wrong one does. Rows
  // without a body expect undefined.
  expect(sent.map(one => [`${one.method} ${one.address}`, one.body])).toEqual([[request, body]])
})

// Each row lists the parts that the form must have, and no others. Values become texts: false is
// sent as 'false' rather than left out, and an empty `deletion_files` as a blank part. A
// prescription gets its `type` and a blank `notes` even though the caller gave neither.
test.each<[string, () => Promise<unknown>, string[][]]>([
  [
    'a bookmark taken off a note',
    () => selfNotes.updateSelfNote({ customer_relation_id: 3, is_bookmarked: false }, 8),
    [
      ['customer_relation_id', '3'],
      ['is_bookmarked', 'false'],
    ],
  ],
  [
    'a note that keeps all its pictures',
    () => selfNotes.updateSelfNote({ customer_relation_id: 3, note: 'Fasted', deletion_files: [] }, 8),
    [
      ['customer_relation_id', '3'],
      ['note', 'Fasted'],
      ['deletion_files', ''],
    ],
  ],
  [
    'a prescription without conditions',
    () =>
      prescriptions.uploadPrescription({
        prescription_date: '2030-01-01',
        customer_relation_id: 3,
        doctor_id: 4,
      }),
    [
      ['prescription_date', '2030-01-01'],
      ['customer_relation_id', '3'],
      ['type', 'prescription'],
      ['notes', ''],
      ['doctor_id', '4'],
    ],
  ],
])('%s is a form of just these parts', async (_name, call, parts) => {
  const sent = pretendServer(() => [200, {}])
  await call()
  expect(partsOf(sent[0]?.body)).toEqual(parts)
  // Only the beginning is matched, as the boundary that follows differs from form to form.
  expect(sent[0]?.headers['content-type']).toMatch(/^multipart\/form-data/)
})

describe('answers that are failures, or none', () => {
  const position = { latitude: 12.9, longitude: 77.5 }
  // Rows hold the call, the status and body of the answer, and a piece of the expected message.
  // The first call is strict and must fail despite its 200, because the body carries an `error`.
  // The second isn't strict and fails by its 400, with `detail` as the message since there is no
  // `error`. The third gets a text where a hub is due.
  test.each<[string, () => Promise<unknown>, [number, unknown?], unknown]>([
    [
      'an unserved position, strictly',
      () => cities.isLocationServiceable(position, true),
      [200, { error: 'Far' }],
      'Far',
    ],
    [
      'a serviceability check that breaks',
      () => cities.isLocationServiceable(position),
      [400, { detail: 'No' }],
      'No',
    ],
    ['a hub that is no record', () => cities.isLocationServiceable(position), [200, 'ok'], 'names no hub'],
    [
      'refused prices',
      () => catalogue.getTestsCheckupsNew({ testIds: [], checkupIds: [], cityCode: 'XXX' }),
      [404, { detail: 'No such city' }],
      'No such city',
    ],
    [
      'a payment not started',
      () => orders.payOrderV2({ oms_request_id: 1, token: 't' }),
      [300, {}],
      "Couldn't generate the payment link",
    ],
  ])('%s fails', async (_name, call, answer, message) => {
    pretendServer(() => answer)
    // A text given to `toThrow` needs to be only part of the message: 'names no hub' matches 'The
    // answer names no hub.'
    await expect(call()).rejects.toThrow(message as string)
  })

  // Undefined has two sources here: a 204 is a success without a hub, while the other two calls
  // turn a failed request into undefined.
  test.each<[string, () => Promise<unknown>, [number, unknown?]]>([
    ['a position that no hub answers for', () => cities.isLocationServiceable(position, true), [204]],
    ['an address that could not be checked', () => addresses.isLocationIdentified('x', {}), [500]],
    ['a refused change of a member', () => family.updateCustomerRelation({ id: 1, data: {} }), [400, {}]],
  ])('%s resolves to nothing', async (_name, call, answer) => {
    pretendServer(() => answer)
    await expect(call()).resolves.toBeUndefined()
  })

  // The body is the same in the rows, so the status alone decides. A 400 has to come out as
  // `UnservedPosition`, a 429 or 503 as some other error, so that callers can tell a refused place
  // from a service that gave no verdict.
  test.each([
    [400, true],
    [429, false],
    [503, false],
  ])('a %i is the company’s word that a place is unserved: %s', async (status, isUnserved) => {
    pretendServer(() => [status, { error: 'No' }])
    const failure = await cities.isLocationServiceable(position, true).catch((error: unknown) => error)
    // Must come before the next check: if the call resolved, `failure` would be a hub or
    // undefined, and the rows that expect false would pass there.
    expect(failure).toBeInstanceOf(Error)
    expect(failure instanceof UnservedPosition).toBe(isUnserved)
  })

  test('an address without id is not sent', async () => {
    const sent = pretendServer(() => [200, {}])
    await expect(addresses.updateAddresses({ is_deleted: true })).resolves.toBeUndefined()
    // The undefined result alone would not show that the request was held back; the empty list
    // does.
    expect(sent).toEqual([])
  })
})

describe('senseless answers', () => {
  const checkCode = () =>
    auth.verifyOtp({ otp: '4821', mobile_number: '98', is_firebase_token_required: true })
  const search = () => catalogue.searchTestsCheckups({ cityCode: 'BLR', limit: 50, search: '' })
  const order = { id: 'BLR7', uuid: 'u', status: 'queued' }
  const mumbai = { id: 6, name: 'Mumbai', city_code: 'MUM', live: true, parent_city: 'MUM' }
  const zinc = { id: 1, testName: 'Zinc', consumerPrice: 500 }
  const fullBody = { id: 3, velzinPackageId: 90, packageName: 'Full body', consumerPrice: 2000 }

  // The status is 200 in all the rows, so a failure can come only from the body. An empty or
  // non-text token isn't enough for a code, and a customer has to be a record, not a list, a text
  // or missing.
  test.each<[string, () => Promise<unknown>, unknown]>([
    ['a code with one token', checkCode, { access: 'a', refresh: '' }],
    ['a code with tokens that are no texts', checkCode, { access: {}, refresh: 1 }],
    ['a code with an empty answer', checkCode, undefined],
    ['a customer that is a list', customer.getPatient, { result: [] }],
    ['a customer that is a text', customer.getPatient, { result: 'ok' }],
    ['no customer', customer.getPatient, {}],
    ['reasons that are no list', orders.getReasons, { detail: 'ok' }],
    ['an invoice that is none', () => orders.getInvoiceURL(7, 't'), null],
  ])('%s: the call fails', async (_name, call, body) => {
    pretendServer(() => [200, body])
    // `readApiError` turns the rejection into an object with a `code`. A call that resolved would
    // skip it, and the match would fail.
    expect(await call().catch(readApiError)).toMatchObject({ code: 'ERR_BAD_RESPONSE' })
  })

  // Each row gives a body and exactly what must be left of it. A bad optional field is dropped
  // alone: the order loses `collection_time` and stays. A bad required one takes its whole list
  // item along, as with Mumbai without `city_code` or zinc without a price. Null is kept in the
  // customer's `dob`, and `testsMetadata` comes as JSON text and leaves as a list.
  test.each<[string, () => Promise<unknown>, unknown, unknown]>([
    ['orders that are a text', orders.getPatientActiveOrder, { data: 'none' }, {}],
    [
      'orders',
      orders.getPatientActiveOrder,
      { data: [null, { ...order, collection_time: 7 }] },
      { data: [order] },
    ],
    [
      'cities',
      cities.getAllCities,
      { cities: [null, { ...mumbai, city_code: null }, { ...mumbai, parent_city: null }] },
      { cities: [mumbai] },
    ],
    [
      'the customer, whose null empties a field',
      customer.getPatient,
      {
        result: {
          has_onboarded: 'no',
          first_name: {},
          dob: null,
          order_count_data: 3,
          customer_addresses: [null],
        },
      },
      { result: { dob: null, customer_addresses: [] } },
    ],
    [
      'the family',
      family.getMembersList,
      { members: [{ name: 'Nobody' }, { id: 2, gender: 'x' }], member_groups_under_merge: [null] },
      { members: [{ id: 2 }], member_groups_under_merge: [] },
    ],
    [
      'a hub, whose id may be a text',
      () => cities.isLocationServiceable({ latitude: 19, longitude: 72.8 }),
      { id: 'MUM-2', name: [], city_code: 'MUM' },
      { id: 'MUM-2', city_code: 'MUM' },
    ],
    ['a new member', () => family.createCustomerRelation({}), 'ok', undefined],
    ['addresses', addresses.getAddresses, { data: [7, { id: 1, address: [] }] }, { data: [{ id: 1 }] }],
    ['reasons', orders.getReasons, [{ id: 1, reason: {} }], []],
    [
      'search results',
      search,
      {
        tests: [null, zinc, { ...zinc, consumerPrice: null }],
        packages: [{ ...fullBody, testsMetadata: '[null,{"labTat":8}]' }],
        logisticTat: 'soon',
      },
      { tests: [zinc], packages: [{ ...fullBody, testsMetadata: [{ labTat: 8 }] }] },
    ],
  ])('%s: a value of the wrong kind reads as missing', async (_name, call, body, read) => {
    pretendServer(() => [200, body])
    // `toStrictEqual` tells a missing key from one set to undefined, so a dropped field has to be
    // absent: `{ data: 'none' }` must read as `{}`, not as `{ data: undefined }`.
    expect(await call()).toStrictEqual(read)
  })
})
