import { GENDER_MAP } from '@/core/user/memberOptions'
import { buildDirectOrderPayload } from '@/features/cart/forms/directOrderForm'
import type { EstimationArguments } from '@/features/cart/forms/estimationForms'
import {
  buildCartEstimationPayload,
  buildDirectOrderSummaryPayload,
} from '@/features/cart/forms/estimationForms'
import { vitalTests } from '@/features/cart/itemConstants'
import { aPatient, HELD_SLOT, partsOf } from '@/testing/bookingStore'

const SLOT = { ...HELD_SLOT, hub_details: { id: 3 } }

const ORDER: EstimationArguments = {
  additionalTest: vitalTests,
  patients: [
    aPatient('7', {
      name: ' Leela ',
      age: '61',
      gender: GENDER_MAP.f,
      testIds: ['5', '12'],
      checkupIds: ['12'],
      duplicates: [{ test: { master_test_id: 12, is_package: false } }],
      collectionDetails: [{ sequence: 1 }],
    }),
    aPatient('typed', { name: '  ', testIds: ['5'] }),
  ],
  customerName: 'Asha ',
  mobileNumber: '9876543210',
  textualPrescription: ' Ring twice ',
  doctorDetails: { name: 'Dr Rao ', phoneNumber: '9000000001' },
  selectedAddress: { id: 4, address: '12, MG Road', latitude: 12.9, longitude: 77.5, label_metadata: 'Flat' },
  slotDetails: [undefined, SLOT],
  estimation_token: 'e-1',
  validVoucher: ' SAVE ',
  selectedCity: { city_code: 'NOA', parent_city: 'DEL' },
  conversionData: Object.freeze({ campaign: 'winter' }),
  selectedSlotDateIndex: 2,
  isNewUser: true,
  device_platform: 'android',
}

const SLOTS = [
  ['slot_data.slot_id', '41'],
  ['slot_data.token', 'lock-41'],
  ['slot_data.hub_details', '{"id":3}'],
  ['slots', JSON.stringify([SLOT])],
]
const DOCTOR = [
  ['doctor_name', 'Dr Rao'],
  ['doctor_number', '9000000001'],
]
const OPENING = [
  ['additional_tests', ''],
  ['patient_id_client', '7'],
  ['patient_name', 'Leela'],
  ['customer_name', 'Asha'],
  ['customer_number', '9876543210'],
  ['textual_prescription', 'Ring twice'],
]
const VISIT = [
  ...SLOTS,
  ...DOCTOR,
  ['device_platform', 'android'],
  ['address.id', '4'],
  ['address.address', '12, MG Road'],
  ['address.autofill_location', ''],
  ['address.latitude', '12.9'],
  ['address.longitude', '77.5'],
  ['address.label', 'home'],
  ['address.label_metadata', 'Flat'],
  ['estimation_token', 'e-1'],
]
const VOUCHER_AND_CITY = [
  ['voucher_code', 'SAVE'],
  ['city_code', 'NOA'],
]
const SOURCE = ['other_source_meta', '{"campaign":"winter","userType":"New user","day_number_selected":"D2"}']

const secondPatient = (parts: Record<string, string>) =>
  Object.entries(parts).map(([name, value]) => [`additional_patient_details[0]${name}`, value])

const UNFILLED = { patient_name: '', age: '', gender: '', textual_prescription: '' }
const VITAMIN_D_ALONE = { test_list: '[{"masterTestId":5}]', panel_list: '[]', patient_id_client: 'typed' }

test('the cart’s estimation keeps duplicates, and fills a person’s gaps from the first', async () => {
  expect(partsOf(await buildCartEstimationPayload(ORDER))).toEqual([
    ...OPENING,
    ['test_list', '[{"masterTestId":5},{"masterTestId":12}]'],
    ['panel_list', '[{"masterPackageId":12}]'],
    ['age', '61'],
    ['gender', 'Female'],
    ...VISIT,
    ...secondPatient({
      ...UNFILLED,
      patient_name: ' Leela ',
      age: '61',
      gender: 'Female',
      ...VITAMIN_D_ALONE,
    }),
    ...VOUCHER_AND_CITY,
    SOURCE,
  ])
})

test('the order’s summary drops duplicates, names the collections, and fills no gaps', async () => {
  expect(partsOf(await buildDirectOrderSummaryPayload(ORDER))).toEqual([
    ...OPENING,
    ['test_list', '[{"masterTestId":5}]'],
    ['panel_list', '[{"masterPackageId":12}]'],
    ['age', '61'],
    ['gender', 'Female'],
    ['member_collection_details', '[{"sequence":1}]'],
    ...VISIT,
    ...secondPatient({ ...UNFILLED, ...VITAMIN_D_ALONE, member_collection_details: '[]' }),
    ...VOUCHER_AND_CITY,
    SOURCE,
  ])
})

test('the direct order names items as text, the address by its id, and the slots last', async () => {
  expect(partsOf(await buildDirectOrderPayload({ ...ORDER, selectedAddressId: 4 }))).toEqual([
    ['additional_tests', ''],
    ['patient_name', 'Leela'],
    ['textual_prescription', 'Ring twice'],
    ['test_list', '[{"test_id":"5"}]'],
    ['panel_list', '[{"package_id":"12"}]'],
    ['age', '61'],
    ['gender', 'Female'],
    ['customer_address_id', '4'],
    ...DOCTOR,
    ...secondPatient({ ...UNFILLED, test_list: '[{"test_id":"5"}]', panel_list: '[]' }),
    ...VOUCHER_AND_CITY,
    ...SLOTS,
    SOURCE,
  ])
})

test('an estimation of nothing has stand-ins, and only the parts that are always there', async () => {
  const form = await buildCartEstimationPayload({
    additionalTest: vitalTests,
    patients: [],
    device_platform: 'ios',
    selectedAddress: { id: 4, address: '' },
    validVoucher: ' ',
    conversionData: '',
    estimation_token: '',
  })
  expect(Object.fromEntries(partsOf(form))).toEqual({
    additional_tests: '',
    patient_id_client: '',
    patient_name: 'Test User',
    customer_name: 'Test User',
    customer_number: '',
    textual_prescription: '',
    test_list: '[]',
    panel_list: '[]',
    age: '25',
    gender: 'Male',
    allow_without_slots: 'true',
    device_platform: 'ios',
  })
})

const NAME_ALONE = { doctorDetails: { name: 'Dr Rao', phoneNumber: null } }

test.each<[string, typeof buildCartEstimationPayload, Partial<EstimationArguments>, RegExp, string[][]]>([
  ['an empty list of slots', buildDirectOrderPayload, { slotDetails: [] }, /slot/, [['slots', '[]']]],
  [
    'no list of slots',
    buildDirectOrderPayload,
    { slotDetails: undefined },
    /slot/,
    [['allow_without_slots', 'true']],
  ],
  ['half a doctor in the cart', buildCartEstimationPayload, NAME_ALONE, /doctor/, []],
  ['half a doctor in the direct order', buildDirectOrderPayload, NAME_ALONE, /doctor/, []],
  [
    'half a doctor in the summary',
    buildDirectOrderSummaryPayload,
    NAME_ALONE,
    /doctor/,
    [['doctor_name', 'Dr Rao']],
  ],
  [
    'a source that is a text',
    buildDirectOrderPayload,
    { conversionData: 'ad' },
    /source/,
    [['other_source_meta', '"ad"']],
  ],
  ['a city without a code', buildDirectOrderPayload, { selectedCity: {} }, /city/, [['city_code', '']]],
])('%s', async (_name, build, change, names, parts) => {
  expect(partsOf(await build({ ...ORDER, ...change })).filter(([name = '']) => names.test(name))).toEqual(
    parts,
  )
})
