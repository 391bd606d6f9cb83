import { asId, type RecordId } from '@/core/api/customerRecords'
import { asExternalReport } from '@/core/api/externalReportRecords'
import {
  asHealthProfileAccount,
  asImportantInvestigations,
  asMasterHealthTags,
  type HealthConditionTag,
} from '@/core/api/healthProfileRecords'
import { asDiseaseList, asHealthRecordsDetails, asTimelineResponse } from '@/core/api/healthRecords'
import { createApiClient } from '@/core/http/apiClient'
import { createForm } from '@/core/http/form'
import { uri } from '@/core/http/uri'
import { asRecord, required } from '@/core/readers'
import { settings } from '@/core/settings'
import type { UploadFile } from '@/platform/device/files/formFiles.types'

const main = createApiClient(settings.API_HOST, true)

type Fields = Record<string, unknown>

// Timeline and health-profile account

export type TimelineFilter = {
  customerRelationId?: RecordId
  bookmarked?: boolean
  reports?: boolean
  consultations?: boolean
  selfNotes?: boolean
  vitals?: boolean
}

export function getHealthProfileTimeline({ customerRelationId, ...filter }: TimelineFilter) {
  const pairs = [
    ['customer_relation_id', customerRelationId && String(customerRelationId)],
    ['bookmarked', filter.bookmarked],
    ['reports', filter.reports],
    ['consultations', filter.consultations],
    ['self_notes', filter.selfNotes],
    ['vitals', filter.vitals],
  ].filter(([, value]) => value)
  const query = new URLSearchParams(pairs.map(([name, value]) => [String(name), String(value)]))
  return main.get(`/health_profile/timeline/?${query}`, { read: asTimelineResponse })
}

export const createAccount = (member: Fields) => main.post<unknown>('/health_profile/account/', member)

export const getAccountInfo = (relationId: RecordId) =>
  main.get(uri`/health_profile/account/${relationId}/`, { read: asHealthProfileAccount })

export const updateAccount = (relationId: RecordId, member: Fields) =>
  main.patch<unknown>(uri`/health_profile/account/${relationId}/`, member)

type MedicalConditions = {
  customer_relation_id: RecordId
  health_conditions: HealthConditionTag[]
  family_conditions: HealthConditionTag[]
}

export const updateMedicalConditions = (conditions: MedicalConditions) =>
  main.patch<unknown>('/health_profile/account/health_tag/', conditions)

export const getHealthConditionds = () =>
  main.get('/health_profile/master_health_tags/', { read: asMasterHealthTags })

// Laboratory values and vitals

const INVESTIGATIONS = '/health_profile/important_investigations/'

export const getImportantInvestigations = (relationId: RecordId) =>
  main.get(
    `${INVESTIGATIONS}?bookmarked=true&health_conditions=true&profiles=true` +
      uri`&customer_relation_id=${relationId}`,
    { read: asImportantInvestigations },
  )

type BookmarkAction = 'add' | 'remove'
type InvestigationKey = {
  investigation_id?: RecordId
  investigation_method_mapping_id?: RecordId
  method?: string | null
}

export const updateInvestigationBookmark = (
  investigation: InvestigationKey,
  relationId: RecordId,
  action: BookmarkAction,
) =>
  main.patch<unknown>(
    `${INVESTIGATIONS}bookmarks/${uri`?action=${action}&customer_relation_id=${relationId}`}`,
    investigation,
  )

type VitalType = 'blood-sugar' | 'blood-pressure'
type Reading = { customer_relation_id?: RecordId; recorded_at: string }
/** The values as they were typed. */
export type NewVitalReading = Reading &
  ({ value: string; blood_sugar_type: string } | { systolic_value: string; diastolic_value: string })

export const addVital = (type: VitalType, reading: NewVitalReading) =>
  main.post<unknown>(uri`/health_profile/vitals/${type}/`, reading)

export const bookmarkSelfTest = (bookmark: Partial<Reading> & { action: BookmarkAction }, type: string) =>
  main.post<unknown>(uri`/health_profile/vitals/${type}/bookmarks/`, bookmark)

/** Deletes blood sugar, too. */
export function deleteBloodPressureDataPoint(
  relationId: RecordId | undefined,
  recordedAt: string,
  type: string,
) {
  const member = relationId === undefined ? '' : uri`customer_relation_id=${relationId}&`
  return main.delete<unknown>(
    `${uri`/health_profile/vitals/${type}/`}?${member}${uri`recorded_at=${recordedAt}`}`,
  )
}

// Self notes and prescriptions

type SelfNoteFields = {
  customer_relation_id?: RecordId
  title?: string
  note?: string
  self_note_date?: string
  is_bookmarked?: boolean
  files?: UploadFile[]
}

export const uploadSelfNote = async (selfNote: SelfNoteFields) => {
  const { customer_relation_id, title = '', note = '', self_note_date = '', is_bookmarked = false } = selfNote
  const texts = { customer_relation_id, title, note, self_note_date, is_bookmarked }
  return main.post<unknown>('/health_profile/self_note/', await createForm(texts, { files: selfNote.files }))
}

/** Texts are sent when they are filled in; the bookmark and the files to delete whenever they are given. */
export const updateSelfNote = async (
  selfNote: SelfNoteFields & { deletion_files?: RecordId[] },
  noteId: RecordId,
) => {
  const texts = {
    customer_relation_id: selfNote.customer_relation_id,
    title: selfNote.title || undefined,
    note: selfNote.note || undefined,
    self_note_date: selfNote.self_note_date || undefined,
    is_bookmarked: selfNote.is_bookmarked,
    deletion_files: selfNote.deletion_files?.join(),
  }
  const form = await createForm(texts, { files: selfNote.files })
  return main.patch<unknown>(uri`/health_profile/self_note/${noteId}/`, form)
}

export const deleteSelfNote = (noteId: RecordId) =>
  main.delete<unknown>(uri`/health_profile/self_note/${noteId}/`)

export type Prescription = {
  prescription_date: string
  customer_relation_id: RecordId
  notes?: string
  doctor_id?: RecordId
  health_conditions?: unknown[]
  files?: UploadFile[]
}

export const uploadPrescription = async ({ health_conditions, files, ...prescription }: Prescription) => {
  const texts = {
    prescription_date: prescription.prescription_date,
    customer_relation_id: prescription.customer_relation_id,
    type: 'prescription',
    notes: prescription.notes ?? '',
    doctor_id: prescription.doctor_id ?? '',
    health_conditions: health_conditions && JSON.stringify(health_conditions),
  }
  const form = await createForm(texts, { files })
  const { data } = await main.post<{ data?: unknown }>('/health_profile/prescription/', form)
  return data
}

export const updatePrescriptionBookmark = (
  prescriptionId: RecordId,
  changes: { is_bookmarked: boolean } | { doctor_id: RecordId },
) => main.patch<unknown>(uri`/health_profile/prescription/${prescriptionId}/`, changes)

export const deletePrescription = (prescriptionId: RecordId) =>
  main.delete<unknown>(uri`/health_profile/prescription/${prescriptionId}/`)

// Chronic diseases

export const getChronicDiseaseList = () => main.get('/common/diseases/', { read: asDiseaseList })

type NewDiseases = { diseases: string[]; customer_relation_id?: RecordId; is_custom_note?: true }

export const addChronicDiseases = (diseases: NewDiseases) =>
  main.post<unknown>('/customer/disease/', diseases)

export const updateChronicDisease = (diseaseId: RecordId, changes: Fields) =>
  main.patch<unknown>(uri`/customer/disease/${diseaseId}/`, changes)

// Reports of other laboratories

export const uploadReport = async ({
  customer_relation_id,
  files,
}: {
  customer_relation_id: RecordId
  files: UploadFile[]
}) =>
  main.post('/report/external_report/', await createForm({ customer_relation_id }, { files }), {
    read: asRecord({ report_id: required(asId) }),
  })

const externalReport = (reportId: RecordId) => uri`/report/external_report/${reportId}/`

export const getInvestigationsForExternalReport = (reportId: RecordId) =>
  main.get(externalReport(reportId), { read: asRecord({ data: required(asExternalReport) }) })

export const externalReportFeedBack = (reportId: RecordId, feedback: { report_parsing_feedback: unknown }) =>
  main.patch<unknown>(externalReport(reportId), feedback)

export const updateExternalInvestigation = (reportId: RecordId, investigationId: RecordId, review: Fields) =>
  main.patch<unknown>(externalReport(reportId) + uri`investigations/${investigationId}/`, review)

// Health records

export const getAllRecords = () => main.get('health_record/details/', { read: asHealthRecordsDetails })

/** The query comes ready from the caller; an empty one asks for everybody's records. */
export const getHealthRecordsForFamilyMember = (query: string) =>
  main.get(`/health_record/details/?${query}`, { read: asHealthRecordsDetails })

export const addHealthRecord = (form: FormData) => main.post<unknown>('/health_record/', form)

export type HealthRecordChange = {
  record_id: RecordId
  source_type: string
  destination_type?: string
  attach_to_self?: true
  customer_relation_id?: RecordId
}

export const updateHealthRecord = (changes: HealthRecordChange) =>
  main.patch<unknown>('/health_record/', changes)

export const deleteHealthRecord = async (record: { type: string; record_id: RecordId }) => {
  await main.delete('/health_record/', record)
  return true
}

export const bookmarkReport = (reportId: RecordId, bookmark: { is_bookmarked: boolean }) =>
  main.patch<unknown>(uri`/health_record/report/${reportId}/`, bookmark)
