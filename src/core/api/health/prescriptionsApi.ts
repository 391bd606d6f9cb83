import type { RecordId } from '@/core/api/customerRecords'
import { createApiClient } from '@/core/http/apiClient'
import { createForm } from '@/core/http/form'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'
import type { UploadFile } from '@/platform/device/files/formFiles.types'

const main = createApiClient(settings.API_HOST, true)

export type Prescription = {
  prescription_date: string
  customer_relation_id: RecordId
  notes?: string
  doctor_id?: RecordId
  health_conditions?: unknown[]
  files?: UploadFile[]
}

export const uploadPrescription = async (
  { health_conditions, files, ...prescription }: Prescription,
  signal?: AbortSignal,
) => {
  const texts = {
    prescription_date: prescription.prescription_date,
    customer_relation_id: prescription.customer_relation_id,
    type: 'prescription',
    notes: prescription.notes ?? '',
    doctor_id: prescription.doctor_id ?? '',
    health_conditions: health_conditions && JSON.stringify(health_conditions),
  }
  const form = await createForm(texts, { files })
  const { data } = await main.post<{ data?: unknown }>('/health_profile/prescription/', form, { signal })
  return data
}

export const updatePrescriptionBookmark = (
  prescriptionId: RecordId,
  changes: { is_bookmarked: boolean } | { doctor_id: RecordId },
) => main.patch<unknown>(uri`/health_profile/prescription/${prescriptionId}/`, changes)

export const deletePrescription = (prescriptionId: RecordId) =>
  main.delete<unknown>(uri`/health_profile/prescription/${prescriptionId}/`)
