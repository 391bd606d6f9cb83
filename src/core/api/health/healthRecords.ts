import { asAmount, asHealthDetails, asId } from '@/core/api/customerRecords'
import type { Read } from '@/core/readers'
import { asBoolean, asList, asMap, asOneOf, asRecord, asText, orNull, required } from '@/core/readers'

// The timeline

/** A report of the company's own laboratories, or one that the customer uploaded. */
const asLabReportRecord = asRecord({
  id: required(asId),
  timestamp: asText,
  /** "processing", "failed", "complete" or another. */
  status: asText,
  failure_reason: orNull(asText),
  is_internal_report: asBoolean,
  is_kez_report: asBoolean,
  report_id: orNull(asId),
  /** The service spells it like this. */
  interal_report_id: orNull(asId),
  is_bookmarked: asBoolean,
  lab_name: orNull(asText),
  /** Of an uploaded report: the person named in it is this member. */
  is_pii_correct: asBoolean,
  /** The customer's answer whether it is a report at all. */
  report_parsing_feedback: asBoolean,
  file_name: asText,
  report_url: asText,
  oms_order_id: asId,
  city_code: asText,
})
export type LabReportRecord = Read<typeof asLabReportRecord>

/** A prescription that the customer uploaded. */
const asConsultationRecord = asRecord({
  id: required(asId),
  timestamp: asText,
  doctor_name: orNull(asText),
  additional_text: orNull(asText),
  is_bookmarked: asBoolean,
  /** The file of a record without `asset_urls`. */
  prescription_url: asText,
  mime_type: asText,
  asset_urls: asList(asRecord({ type: asText, url: required(asText) })),
})
export type ConsultationRecord = Read<typeof asConsultationRecord>

const asSelfNote = asRecord({
  id: required(asId),
  timestamp: asText,
  title: asText,
  /** HTML. */
  note: asText,
  asset_urls: asList(asText),
  self_note_date: asText,
  is_bookmarked: asBoolean,
})
export type SelfNote = Read<typeof asSelfNote>

/** The fields depend on the vital. */
const asVitalValue = asRecord({
  value: asAmount,
  unit: asText,
  is_abnormal: asBoolean,
  min_value: asAmount,
  max_value: asAmount,
  blood_sugar_type: asOneOf('FBS', 'RBS', 'PPBS'),
  systolic_value: asAmount,
  diastolic_value: asAmount,
  is_abnormal_systolic: asBoolean,
  is_abnormal_diastolic: asBoolean,
  max_systolic_value: asAmount,
  max_diastolic_value: asAmount,
})

const asVitalReading = asRecord({ timestamp: required(asText), value: required(asVitalValue) })
export type VitalReading = Read<typeof asVitalReading>

const asVitalRecord = asRecord({
  id: required(asId),
  /** The moment of this record's reading. */
  timestamp: asText,
  vital: asText,
  trend: asList(asVitalReading),
  is_bookmarked: asBoolean,
})
export type VitalRecord = Read<typeof asVitalRecord>

/**
 * Only the entries say which records there are, and in which order. Each entry names a list by its type, and a record
 * in it by its id.
 */
export const asTimelineResponse = asRecord({
  timeline: required(asList(asRecord({ id: required(asId), type: required(asText), timestamp: asText }))),
  vz_reports: asList(asLabReportRecord),
  external_reports: asList(asLabReportRecord),
  self_notes: asList(asSelfNote),
  consultations: asList(asConsultationRecord),
  vitals: asList(asVitalRecord),
})
export type TimelineResponse = Read<typeof asTimelineResponse> & {
  /** The time of the request, by the phone's clock. */
  askedAt?: number
}

// Records by month

const asHealthRecord = asRecord({
  id: required(asId),
  file_name: orNull(asText),
  created_at: asText,
  report_url: orNull(asText),
  prescription_url: orNull(asText),
  invoice_url: orNull(asText),
  url: orNull(asText),
  mime_type: orNull(asText),
  patient_name: orNull(asText),
  individual_test_names: orNull(asList(asText)),
  package_names: orNull(asList(asText)),
  is_kez_report: asBoolean,
  oms_order_id: orNull(asId),
  city_code: orNull(asText),
  doctor_name: orNull(asText),
  owner_name: orNull(asText),
  /** Missing on the customer's own records. */
  customer_relation_id: orNull(asId),
})
export type HealthRecord = Read<typeof asHealthRecord>

/** Months in the server's order, each with its records. */
const asMonths = asMap(asList(asHealthRecord))
export type RecordsByMonth = Read<typeof asMonths>

export const asHealthRecordsDetails = asRecord({
  result: asRecord({
    reports: asMonths,
    prescriptions: asMonths,
    invoices: asMonths,
    others: asMonths,
    profile: asHealthDetails,
  }),
})
export type HealthRecordsDetails = Read<typeof asHealthRecordsDetails>

export const asDiseaseList = asRecord({ result: asList(asRecord({ name: required(asText) })) })
