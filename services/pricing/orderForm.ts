import { CITIES } from '../data/cities'
import type { CompanyRequest } from '../server/exchange'
import {
  anyText,
  count,
  jsonText,
  listOf,
  mobileNumber,
  oneOf,
  optional,
  readFields,
  readForm,
  text,
} from '../server/fields'

const idList = (field: string) => (value: unknown) =>
  listOf(item => readFields(item, { [field]: count })[field] as number)(jsonText(value))

/** Somebody who is still being filled in is priced too. */
const PATIENT = {
  patient_id_client: anyText,
  patient_name: optional(anyText),
  age: optional(anyText),
  gender: optional(anyText),
  test_list: idList('masterTestId'),
  panel_list: idList('masterPackageId'),
}

const ORDER = {
  customer_number: mobileNumber,
  city_code: oneOf(...CITIES.map(({ city_code }) => city_code)),
  voucher_code: optional(text),
}

const OTHER_PATIENT = /^additional_patient_details\[(\d+)\](.+)$/

/** The first patient's fields stand among the order's own; each further one's have a prefix. */
export function readOrderForm(request: CompanyRequest) {
  const others = new Map<string, Record<string, string>>()
  for (const part of request.parts ?? []) {
    const [, place, field] = OTHER_PATIENT.exec(part.name) ?? []
    if (place && field && 'text' in part) others.set(place, { ...others.get(place), [field]: part.text })
  }
  const patients = [
    readForm(request, PATIENT),
    ...[...others.values()].map(fields => readFields(fields, PATIENT)),
  ]
  return {
    ...readForm(request, ORDER),
    patients: patients.filter(patient => patient.patient_id_client !== ''),
  }
}

export type OrderForm = ReturnType<typeof readOrderForm>
