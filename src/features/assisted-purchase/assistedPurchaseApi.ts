import { exchange, isAccepted, statusOf, type Outcome } from '@/core/http/exchange'
import { createForm, createTextForm } from '@/core/http/form'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { asFilledText, asList, asRecord } from '@/core/readers'
import { settings } from '@/core/settings'
import { system } from '@/platform/device/system'

// Both requests go without a token, which the shared clients would add.

export type PrescriptionFile = {
  uri: string
  type: string
  name: string
  /** The file's address at the company, after the upload. */
  remoteUrl?: string
}

type AssistedPrescriptionLead = {
  /** Ten digits. */
  mobileNumber: string
  name: string
  cityCode: string
  channel?: string
  remoteUrl?: string
  fileName?: string
  notes?: string
}

const FEATURE = 'assisted_flow'
/**
 * Other forms get minutes for an upload. This one gets less, since the customer can't try again before it has ended.
 */
const LONGEST_LEAD_MS = 30_000

/** Asks the company to call. Each request is a lead of its own, apart from the cart's. */
export function createPrescriptionLead(lead: AssistedPrescriptionLead): Promise<Outcome> {
  const { API_HOST, APP_VERSION } = settings
  const request = new AbortController()
  const limit = setTimeout(() => request.abort(), LONGEST_LEAD_MS)
  return exchange(`${API_HOST}/customer/lead/`, {
    method: 'POST',
    signal: request.signal,
    headers: { 'User-Agent': `${APP_VERSION}/${system.os}/${APP_VERSION}` },
    body: createTextForm({
      name: lead.name,
      number: lead.mobileNumber,
      textual_prescription: lead.notes ?? '',
      city_code: lead.cityCode,
      other_source_meta: JSON.stringify({ feature: FEATURE, channel: lead.channel ?? null }),
      'utm_info.utm_content': FEATURE,
      file_name: lead.fileName || undefined,
      prescription_url: lead.remoteUrl || undefined,
    }),
  }).finally(() => clearTimeout(limit))
}

type Upload = { prescriptionS3Url: string; error: null } | { prescriptionS3Url: null; error: string }

const UPLOAD_FAILED = "Something went wrong. We couldn't upload your prescription."

const asUploadAnswer = asRecord({ file_url: asFilledText, non_field_errors: asList(asFilledText) })

const failed = (error = UPLOAD_FAILED): Upload => ({ prescriptionS3Url: null, error })

/** Never rejects: the error is a text for the customer. */
export async function uploadPrescriptionToS3(file: PrescriptionFile): Promise<Upload> {
  const body = await createForm({}, { prescription: [file] }).catch(() => undefined)
  if (!body) return failed()
  const outcome = await exchange(`${settings.API_HOST}/prescription/upload/`, { method: 'POST', body })
  const answer = 'data' in outcome ? asUploadAnswer(outcome.data) : undefined
  const status = statusOf(outcome)
  if (status === HTTP_STATUS_CODES.TOO_MANY_REQUESTS)
    return failed('Too many requests. Please try again later.')
  if (status === HTTP_STATUS_CODES.BAD_REQUEST) return failed(answer?.non_field_errors?.[0])
  return isAccepted(outcome) && answer?.file_url
    ? { prescriptionS3Url: answer.file_url, error: null }
    : failed()
}
