import { asId, type RecordId } from '@/core/api/customerRecords'
import { asExternalReport } from '@/core/api/health/externalReportRecords'
import { createApiClient } from '@/core/http/apiClient'
import { createForm } from '@/core/http/form'
import { uri } from '@/core/http/uri'
import { asRecord, required } from '@/core/readers'
import { settings } from '@/core/settings'
import type { UploadFile } from '@/platform/device/files/formFiles.types'

const main = createApiClient(settings.API_HOST, true)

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

export const updateExternalInvestigation = (
  reportId: RecordId,
  investigationId: RecordId,
  review: Record<string, unknown>,
) => main.patch<unknown>(externalReport(reportId) + uri`investigations/${investigationId}/`, review)
