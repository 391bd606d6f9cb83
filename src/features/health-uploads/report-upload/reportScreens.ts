import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import { getMembersList } from '@/core/api/familyApi'
import type { ExternalReport } from '@/core/api/health/externalReportRecords'
import { getInvestigationsForExternalReport, uploadReport } from '@/core/api/health/externalReportsApi'
import { pathSegment } from '@/core/http/uri'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import type { NewScreen, OpenScreen } from '@/core/navigation/stackChanges'
import { isRecord } from '@/core/plainObjects'
import { untilLogout } from '@/core/store/session'
import { tellRecordsChanged, tellReportUpload } from '@/features/health-records/recordsChanged'
import { getFileMeta } from '@/features/health-uploads/getFileMeta'
import { reviewOf } from '@/features/health-uploads/uploaded-report/reportPages'

type LoadingParams = RouteParams['HealthProfileLoadingScreen']

/** Whether a screen belongs to this uploaded report. A link gives the report's id as a text. */
const isAbout = (reportId: RecordId, { params }: OpenScreen) =>
  isRecord(params) && String(params.report_id) === String(reportId)

/** The screens without those that ask the customer to wait for this report. */
export const withoutNotice = (screens: OpenScreen[], reportId: RecordId) =>
  screens.filter(
    screen => screen.name !== RouteNames.HEALTH_PROFILE_LAB_REPORT_SCREEN || !isAbout(reportId, screen),
  )

/**
 * Uploads a report. The screen after that always says that the report is being read. There is none if the message about
 * the report has opened it meanwhile.
 */
export async function uploadNewReport({
  pdf,
  imagesPayload,
  customer,
}: LoadingParams): Promise<NewScreen | undefined> {
  const { customer_relation_id, files } = pdf ? pdfPayload(pdf, customer) : (imagesPayload ?? NOTHING)
  if (!customer_relation_id || files.length === 0) throw new Error('There is nothing to upload.')
  tellReportUpload()
  // Even if no answer comes, the report may be stored.
  const upload = untilLogout(uploadReport({ customer_relation_id, files })).finally(tellRecordsChanged)
  const { report_id } = await upload
  // The report has arrived, even if this request fails. If customers heard of a failure, they would upload it again.
  const reportDetails = await getInvestigationsForExternalReport(report_id).then(
    ({ data }) => data,
    () => undefined,
  )
  if (navigationRef.getRootState()?.routes.some(screen => isAbout(report_id, screen))) return undefined
  return { name: RouteNames.HEALTH_PROFILE_LAB_REPORT_SCREEN, params: { reportDetails, customer, report_id } }
}

/** The screen after a failed upload. It keeps the photos, since the customer may no longer have the paper. */
export const photosOf = ({ imagesPayload, picker, customer }: LoadingParams): NewScreen | undefined =>
  imagesPayload && {
    name: RouteNames.HEALTH_PROFILE_REPORT_UPLOAD_SCREEN,
    params: { images: imagesPayload.files.map(({ uri }) => uri), picker, customer },
  }

type Payload = NonNullable<LoadingParams['imagesPayload']>
const NOTHING: Payload = { files: [] }

const pdfPayload = (
  { name, uri, type, mime }: NonNullable<LoadingParams['pdf']>,
  customer?: CustomerRelation,
): Payload => {
  const part = getFileMeta(uri ?? '', 'pdf')
  const file = { ...part, name: name || part.name, type: type || mime || part.type }
  return { customer_relation_id: customer?.id, files: uri ? [file] : [] }
}

/** The page that asks the customer to wait may know only a part of the member. */
type ReportSearch = Omit<LoadingParams, 'customer'> & { customer?: Partial<CustomerRelation> }

/** The screen for an uploaded report. It depends on whether the company has read the report. */
export async function findUploadedReport(params: ReportSearch): Promise<NewScreen> {
  const { report_id, dataPointId, memberId, shouldShowDigitalByDefault } = params
  const segment = pathSegment(report_id)
  if (!segment) throw new Error('No report can have this id.')
  const { data: reportDetails } = await untilLogout(getInvestigationsForExternalReport(segment))
  const customer = await memberOf(params)
  const report = { reportDetails, customer, report_id }
  if (!reportDetails.status.startsWith('complete'))
    return { name: RouteNames.HEALTH_PROFILE_LAB_REPORT_SCREEN, params: report }
  if (dataPointId) {
    const value = valueOf(reportDetails, dataPointId)
    return {
      name: RouteNames.HEALTH_PROFILE_REVIEW_PARAMETERS_SCREEN,
      params: { ...reviewOf(reportDetails, value), customer, memberId },
    }
  }
  return {
    name: RouteNames.HEALTH_PROFILE_LAB_REPORT_WITH_PDF_SCREEN,
    params: { ...report, shouldShowDigitalByDefault },
  }
}

/** A link has only the member's id, and the history of a value has no member at all. */
async function memberOf({
  customer,
  customer_id,
}: ReportSearch): Promise<Partial<CustomerRelation> | undefined> {
  if (customer) return { ...customer }
  if (!customer_id) return {}
  const { members = [] } = await getMembersList()
  return members.find(({ id }) => String(id) === String(customer_id))
}

function valueOf({ investigation_results, assets }: ExternalReport, valueId: RecordId) {
  if (!investigation_results || !assets) throw new Error('The report has lost its values or its pages.')
  return investigation_results.find(({ id }) => String(id) === String(valueId))
}
