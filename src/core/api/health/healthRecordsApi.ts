import type { RecordId } from '@/core/api/customerRecords'
import { asHealthRecordsDetails } from '@/core/api/health/healthRecords'
import { createApiClient } from '@/core/http/apiClient'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'

const main = createApiClient(settings.API_HOST, true)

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
