import { CITIES } from '../data/cities'
import type { CompanyRequest } from '../server/exchange'
import {
  anyText,
  count,
  jsonText,
  listOf,
  matching,
  mobileNumber,
  oneOf,
  optional,
  readFields,
  readForm,
  text,
} from '../server/fields'

const idList = (field: string) => (value: unknown) =>
  listOf(item => readFields(item, { [field]: count })[field] as number)(jsonText(value))

/** A patient whose form is only half filled in is priced too. */
const PERSON = {
  patient_name: optional(anyText),
  age: optional(anyText),
  gender: optional(anyText),
  textual_prescription: optional(anyText),
}

const PRICED_PATIENT = {
  ...PERSON,
  patient_id_client: anyText,
  test_list: idList('masterTestId'),
  panel_list: idList('masterPackageId'),
}

/** A direct order has other names for the items' ids, and none of the cart's ids for its patients. */
const DIRECT_PATIENT = { ...PERSON, test_list: idList('test_id'), panel_list: idList('package_id') }

const moment = matching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$/, 'Datetime has wrong format.')
const SLOT = { slot_id: text, token: text, slot_datetime: moment }

const ORDER = {
  city_code: oneOf(...CITIES.map(({ city_code }) => city_code)),
  voucher_code: optional(text),
  doctor_name: optional(text),
  doctor_number: optional(text),
  slots: optional(value => listOf(slot => readFields(slot, SLOT))(jsonText(value))),
}

const OTHER_PATIENT = /^additional_patient_details\[(\d+)\](.+)$/

/** The first patient's fields stand among the order's own; each further one's have a prefix. */
function patientFields(request: CompanyRequest) {
  const first: Record<string, string> = {}
  const others = new Map<string, Record<string, string>>()
  for (const part of request.parts ?? []) {
    if (!('text' in part)) continue
    const [, place, field] = OTHER_PATIENT.exec(part.name) ?? []
    if (place && field) others.set(place, { ...others.get(place), [field]: part.text })
    else first[part.name] = part.text
  }
  return [first, ...others.values()]
}

/** The fields that a cart's price needs. */
export const readOrderForm = (request: CompanyRequest) => ({
  ...readForm(request, { ...ORDER, customer_number: mobileNumber }),
  patients: patientFields(request)
    .map(fields => readFields(fields, PRICED_PATIENT))
    .filter(patient => patient.patient_id_client !== ''),
})

/** The fields that the price and the placing of a finished order need, for the customer who is signed in. */
export const readSummaryForm = (request: CompanyRequest, customer_number: string) => ({
  ...readOrderForm(request),
  customer_number,
})

export const readDirectOrderForm = (request: CompanyRequest, customer_number: string) => ({
  ...readForm(request, ORDER),
  customer_number,
  patients: patientFields(request).map(fields => ({
    ...readFields(fields, DIRECT_PATIENT),
    patient_id_client: '',
  })),
})

export type OrderForm = ReturnType<typeof readOrderForm>
