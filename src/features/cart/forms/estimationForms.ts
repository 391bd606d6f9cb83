import { createTextForm } from '@/core/http/form'
import type { Parts, Person } from '@/features/cart/forms/formParts'
import {
  additionalTestsPart,
  addressParts,
  doctorPair,
  doctorParts,
  itemParts,
  otherPatientsParts,
  text,
  trimmed,
  withStandIns,
} from '@/features/cart/forms/formParts'
import type { OrderArguments } from '@/features/cart/forms/orderParts'
import {
  asGiven,
  attributionPart,
  otherPatientParts,
  slotParts,
  voucherAndCityParts,
} from '@/features/cart/forms/orderParts'
import type { PreparedPatient } from '@/features/cart/forms/preparePatientsList'
import { preparePatientsList } from '@/features/cart/forms/preparePatientsList'
import type { CartAddress } from '@/features/cart/funnelChoices'

export type CartEstimationForm = FormData
export type OrderSummaryForm = FormData

export type EstimationArguments = OrderArguments & {
  customerName?: string
  mobileNumber?: string
  selectedAddress?: CartAddress
  estimation_token?: string | null
  device_platform: string
}

const UNNAMED = 'Test User'

/** Prices the cart while its patients are being filled in. Duplicates are sent too, for the company to find. */
export async function buildCartEstimationPayload(order: EstimationArguments): Promise<CartEstimationForm> {
  const patients = preparePatientsList(order.patients, { dropDuplicates: false })
  return estimationForm(order, {
    patients,
    personOf: withStandIns(patients[0], UNNAMED, 'label'),
    customerName: trimmed(order.customerName) || UNNAMED,
    doctor: doctorPair(order.doctorDetails),
  })
}

/**
 * Prices the finished order and, with the token of that estimation, places it. An order without a slot is placed with
 * `directOrderForm.ts`.
 */
export const buildDirectOrderSummaryPayload = async (order: EstimationArguments): Promise<OrderSummaryForm> =>
  estimationForm(order, {
    patients: preparePatientsList(order.patients),
    personOf: asGiven,
    customerName: trimmed(order.customerName),
    doctor: doctorParts(order.doctorDetails),
    collectionsOf: patient => ({
      member_collection_details: JSON.stringify(patient?.collectionDetails ?? []),
    }),
  })

/** The differences between the two forms. */
type Variant = {
  patients: PreparedPatient[]
  personOf: (patient?: PreparedPatient) => Person
  customerName: string
  doctor: Parts
  collectionsOf?: (patient?: PreparedPatient) => Parts
}

function estimationForm(order: EstimationArguments, variant: Variant) {
  const { patients, personOf, customerName, doctor, collectionsOf } = variant
  const [first, ...others] = patients
  const { patient_name, age, gender } = personOf(first)
  return createTextForm({
    ...additionalTestsPart(order.additionalTest),
    patient_id_client: text(first?.id),
    patient_name,
    customer_name: customerName,
    customer_number: trimmed(order.mobileNumber),
    textual_prescription: trimmed(order.textualPrescription),
    ...itemParts(first),
    age,
    gender,
    ...collectionsOf?.(first),
    ...slotParts(order),
    ...doctor,
    device_platform: order.device_platform,
    ...addressParts(order.selectedAddress),
    estimation_token: order.estimation_token || undefined,
    ...otherPatientsParts(others, patient => ({
      ...otherPatientParts(personOf(patient), patient),
      patient_id_client: patient.id,
      ...collectionsOf?.(patient),
    })),
    ...voucherAndCityParts(order),
    ...attributionPart(order),
  })
}
