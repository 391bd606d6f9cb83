import { asId } from '@/core/api/customerRecords'
import type { Read, Reader } from '@/core/readers'
import {
  asBoolean,
  asEither,
  asFilledText,
  asList,
  asNumber,
  asNumeric,
  asRecord,
  asText,
  required,
} from '@/core/readers'

/** An item of a patient that another item of the same patient includes. */
const asPatientDuplicate = asRecord({
  test: required(
    asRecord({
      master_test_id: asId,
      master_package_id: asId,
      name: asText,
      test_price: asNumeric,
      is_package: asBoolean,
    }),
  ),
  duplicateOf: asRecord({ name: asText }),
})
export type PatientDuplicate = Read<typeof asPatientDuplicate>

export const asCoupon = asRecord({
  id: asId,
  couponCode: required(asFilledText),
  discount: asNumeric,
  /** 2: `discount` is per cent. Anything else: rupees. */
  discountType: asNumeric,
  shortDescription: asText,
  longDescriptionArray: asList(asText),
})
export type Coupon = Read<typeof asCoupon>

const asDirectCharge = asRecord({
  reason: required(asText),
  amount: asNumeric,
  /** The customer needn't pay this charge. */
  is_strike_off: asBoolean,
  description: asRecord({ text: asText, boldTextArray: asList(asText) }),
})
export type DirectCharge = Read<typeof asDirectCharge>

const ITEM = {
  name: asText,
  is_package: asBoolean,
  master_test_id: asId,
  master_package_id: asId,
  test_price: asNumeric,
  mrp_price: asNumeric,
  /** The time at which its report is due. */
  tat: asText,
}

const asOrderItem = asRecord({ ...ITEM, tests: asList(asRecord(ITEM)) })
/** A test, or a checkup with its tests. */
export type OrderItem = Read<typeof asOrderItem>

/** One member of the order. */
const asOrderDetail = asRecord({
  patientId: asId,
  /** The id of the cart's patient. */
  patientIdClient: asId,
  patientName: asText,
  patientAge: asEither(asNumber, asText),
  patientGender: asText,
  /** The time at which the last of this patient's reports is due. */
  tat: asText,
  tests: asRecord({
    tests: asList(asOrderItem),
    duplicateTests: asList(asPatientDuplicate),
    // These two belong to the whole order, but stand with its first patient.
    prescriptionFile: asRecord({ fileName: asText }),
    textPrescription: asText,
  }),
})
export type OrderDetail = Read<typeof asOrderDetail>

/** Any reason means a refusal, even if it isn't a text. */
const asRefusal: Reader<string> = value => asText(value) ?? (value ? JSON.stringify(value) : undefined)

const ESTIMATION = {
  estimation_token: asText,
  /** To pay. */
  total_price: asNumeric,
  /** At list prices. */
  sub_total: asNumeric,
  mrp_discount: asNumeric,
  total_discount: asNumeric,
  direct_charges_with_strike_off: asList(asDirectCharge),
  /** The outcome for the code that was sent. An `error_message` means that it was refused. */
  voucher_details: asRecord({
    voucher_code: asText,
    discount: asNumeric,
    error_message: asRefusal,
    success_message: asText,
  }),
  best_coupon: asCoupon,
  is_request_can_be_scheduled: asBoolean,
  is_new_payment_flow_enabled: asBoolean,
  slot_details_list: asList(asRecord({ slot_datetime: asText, slot_valid_time_in_seconds: asNumeric })),
  address: asRecord({
    label: asText,
    labelMetadata: asText,
    autofillLocation: asText,
    city: asText,
    pincode: asEither(asText, asNumber),
  }),
  order_details: asList(asOrderDetail),
}

/** The price of a cart or a finished order. Amounts are rupees, times UTC. */
export const asEstimation = asRecord(ESTIMATION)
export type EstimationResponse = Read<typeof asEstimation>

/**
 * Customers must see a price before they pay. So an order that they can pay needs its price. Any other order may get
 * its price later.
 */
export const asOrderEstimation: Reader<EstimationResponse> = value => {
  const estimation = asEstimation(value)
  if (!estimation || estimation.total_price !== undefined) return estimation
  const isEmpty = !Object.keys(ESTIMATION).some(name => name in estimation)
  return isEmpty || estimation.is_request_can_be_scheduled ? undefined : estimation
}
