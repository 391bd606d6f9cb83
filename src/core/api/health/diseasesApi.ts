import type { RecordId } from '@/core/api/customerRecords'
import { asDiseaseList } from '@/core/api/health/healthRecords'
import { createApiClient } from '@/core/http/apiClient'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'

const main = createApiClient(settings.API_HOST, true)

export const getChronicDiseaseList = () => main.get('/common/diseases/', { read: asDiseaseList })

type NewDiseases = { diseases: string[]; customer_relation_id?: RecordId; is_custom_note?: true }

export const addChronicDiseases = (diseases: NewDiseases) =>
  main.post<unknown>('/customer/disease/', diseases)

export const updateChronicDisease = (diseaseId: RecordId, changes: Record<string, unknown>) =>
  main.patch<unknown>(uri`/customer/disease/${diseaseId}/`, changes)
