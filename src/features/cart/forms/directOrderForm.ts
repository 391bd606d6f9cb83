import type { RecordId } from '@/core/api/customerRecords'
import { createTextForm } from '@/core/http/form'
import {
  additionalTestsPart,
  doctorPair,
  itemParts,
  otherPatientsParts,
  text,
  trimmed,
} from '@/features/cart/forms/formParts'
import type { OrderArguments } from '@/features/cart/forms/orderParts'
import {
  asGiven,
  attributionPart,
  otherPatientParts,
  slotParts,
  voucherAndCityParts,
} from '@/features/cart/forms/orderParts'
import { preparePatientsList } from '@/features/cart/forms/preparePatientsList'

export type DirectOrderForm = FormData

type DirectOrderArguments = OrderArguments & { selectedAddressId?: RecordId }

/** Places an order that the estimation could not schedule. */
export async function buildDirectOrderPayload(order: DirectOrderArguments): Promise<DirectOrderForm> {
  const [first, ...others] = preparePatientsList(order.patients, { masterIdRecords: false })
  const { patient_name, age, gender } = asGiven(first)
  return createTextForm({
    ...additionalTestsPart(order.additionalTest),
    patient_name,
    textual_prescription: trimmed(order.textualPrescription),
    ...itemParts(first),
    age,
    gender,
    customer_address_id: text(order.selectedAddressId),
    ...doctorPair(order.doctorDetails),
    ...otherPatientsParts(others, patient => otherPatientParts(asGiven(patient), patient)),
    ...voucherAndCityParts(order),
    ...slotParts(order),
    ...attributionPart(order),
  })
}
