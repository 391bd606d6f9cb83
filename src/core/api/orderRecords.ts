import { asAmount, asId, type RecordId } from '@/core/api/customerRecords'
import {
  asBoolean,
  asEither,
  asList,
  asNumber,
  asNumeric,
  asRecord,
  asText,
  required,
  type Read,
} from '@/core/readers'

/** The services' names for an order's state, in their usual order. */
export const ORDER_STATUSES = [
  'initiated',
  'scheduling',
  'queued',
  'confirmed',
  'collection_in_process',
  'delivering_sample_to_lab',
  'sample_collected',
  'sample_received_in_lab',
  'payment_initiated',
  'payment_completed',
  'partial_reports_ready',
  'partial_reports_ready_payment_not_completed',
  'reports_ready_payment_not_completed',
  'completed',
  'cancelled',
] as const
export type OrderStatus = (typeof ORDER_STATUSES)[number]

const asMemberTest = asRecord({ test: asId, name: asText, is_report_ready: asBoolean })

const asOrderTest = asRecord({
  name: asText,
  is_report_ready: asBoolean,
  /** The time at which its report is due, in UTC. */
  tat: asText,
  test_price: asNumeric,
  is_package: asBoolean,
  /** The tests of a checkup. */
  tests: asList(asMemberTest),
})
export type OrderTest = Read<typeof asOrderTest>

const asInvoice = asRecord({ publicFileUrl: asText, fileName: asText })
export type OrderInvoice = Read<typeof asInvoice>

/** One patient of an order. */
const asOrderPatient = asRecord({
  /** This patient's own order inside the request. */
  id: asId,
  patientId: asId,
  patientName: asText,
  patientAge: asAmount,
  patientGender: asText,
  reportURL: asText,
  /** The report can also be read as an interactive page. */
  is_kez_report: asBoolean,
  tests: asRecord({
    tests: asList(asOrderTest),
    /** The tests that the customer typed, if they didn't choose any. */
    textPrescription: asText,
    prescriptionFile: asRecord({ fileUrl: asText, fileName: asText }),
  }),
  invoice: asInvoice,
})
export type OrderPatient = Read<typeof asOrderPatient>

const asOrderAddress = asRecord({
  latitude: asNumber,
  longitude: asNumber,
  address: asText,
  /** The same place, under the two names that the services have for it. */
  autofillLocation: asText,
  autofill_location: asText,
  pincode: asEither(asText, asNumber),
})
export type OrderAddress = Read<typeof asOrderAddress>

/** An order as its tracker reads it. Amounts are rupees, times UTC. */
export const asOrderRecord = asRecord({
  /** The request id. Its first three letters are the city's code. */
  id: required(asId),
  /** The order's token, which opens it without signing in. */
  uuid: asText,
  /** One of `ORDER_STATUSES`, or a newer one. */
  status: asText,
  source: asText,
  other_source_meta: asRecord({ user_type: asText }),
  customer_details: required(asRecord({ customer_number: asText })),
  // Only the first entry of these three lists counts.
  address: asList(asOrderAddress),
  collection_time: asList(
    asRecord({
      preferred_collection_time: asText,
      confirmed_collection_time: asText,
      sample_collected_at: asText,
    }),
  ),
  paymentMetadata: asList(asRecord({ paymentStatus: asText, paymentAmount: asNumeric, paymentLink: asText })),
  created_on: asText,
  cancelled_on: asText,
  sample_delivered_on: asText,
  /** The app can't move such an order, but the support team can. */
  has_multiple_collections: asBoolean,
  /** The person who collects the sample. */
  tervoDetails: asRecord({
    tervoName: asText,
    tervoMobileNumber: asText,
    trackingLink: asText,
    tervoFeedbackLink: asText,
  }),
  auto_cancellation_details: asRecord({
    /** Seconds until the service cancels the unpaid order. */
    order_expiry: asNumeric,
    tracking_page_message: asRecord({
      payment_message: asRecord({ text: asText, bold_text_array: asList(asText) }),
      cancellation_message: asText,
    }),
  }),
  patient_information: asList(asOrderPatient),
  total_price: asNumeric,
  doctor_details: asRecord({ name: asText }),
  /** One for each patient, in the patients' order. An empty record stands in for a missing one. */
  invoices: asList(invoice => asInvoice(invoice) ?? {}),
})
export type OrderRecord = Read<typeof asOrderRecord>

/** The services need both values to find an order. */
export type OrderKey = { id: RecordId; token: string }
