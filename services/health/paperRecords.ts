/*
 * Shapes reports and prescriptions for the app's timeline and its lists by month. Both views get
 * file names and addresses from filesOf, which hides whether a paper was uploaded or comes from an
 * order. An uploaded report also has a status that depends on the time of the request.
 */
import type { Customer } from '../data/customer'
import { reportAddress } from '../orders/links'
import type { CompanyState } from '../state'
import type { Paper } from './healthFile'
import { fullNameOf } from './people'
import { uploadAddress } from './uploads'

/** The files of a report or prescription as the app opens them. */
export function filesOf(state: CompanyState, { ordered, files }: Paper) {
  // Uploads may have several files or none, so callers that take the first one must cope with
  // undefined.
  if (!ordered)
    return files.map(file => ({ name: file.name, type: file.type, url: uploadAddress(state, file) }))
  const { order, patient } = ordered
  return [
    {
      name: `Report of ${patient.name}.pdf`,
      type: 'application/pdf',
      url: reportAddress(state, order, patient),
    },
  ]
}

/**
 * The outcome stays hidden until the reading is over: with readAt 1000 the status is "processing"
 * at 999, and from 1000 on it is the outcome, or "complete" if there is none.
 */
export const statusOf = ({ outcome, readAt }: Paper, now: number) =>
  readAt !== undefined && now < readAt ? 'processing' : (outcome ?? 'complete')

/** The fields that lead to the interactive report. */
const interactive = ({ ordered }: Paper) => ({
  is_kez_report: ordered?.patient.hasKezReport ?? false,
  oms_order_id: ordered?.patient.id,
  city_code: ordered?.order.id.slice(0, 3),
})

/** A report as a card of the timeline. */
export function timelineReport(state: CompanyState, report: Paper) {
  const [file] = filesOf(state, report)
  const card = {
    timestamp: report.at,
    report_id: report.id,
    is_bookmarked: report.isBookmarked,
    file_name: file?.name,
    report_url: file?.url,
    ...interactive(report),
  }
  // Our own reports need no reading, so they are complete at once. Their card has the report's id
  // twice, while an upload's card has the id of its reading as id.
  if (report.ordered) return { id: report.id, ...card, status: 'complete' }
  const status = statusOf(report, state.now())
  return {
    id: report.readingId,
    ...card,
    status,
    failure_reason: status === 'failed' ? report.failureReason : undefined,
    lab_name: report.labName ?? '',
    is_pii_correct: status !== 'processing' && !report.namesOther && report.failureReason !== 'pii_mismatch',
    report_parsing_feedback: report.isReport,
  }
}

/** A prescription as a card of the timeline. */
export const timelineConsultation = (state: CompanyState, prescription: Paper) => ({
  id: prescription.id,
  timestamp: prescription.at,
  doctor_name: prescription.doctorName ?? '',
  additional_text: prescription.notes ?? '',
  is_bookmarked: prescription.isBookmarked,
  asset_urls: filesOf(state, prescription).map(({ type, url }) => ({ type, url })),
})

/** A report or a prescription in the lists by month. The customer's own name no family member. */
export function listedPaper(state: CompanyState, customer: Customer, paper: Paper) {
  const { ordered, personId, kind } = paper
  const [file] = filesOf(state, paper)
  // Only orders have items, so an uploaded paper gets two empty lists of names.
  const items = ordered?.patient.items ?? []
  // The customer's records bear the customer's own id, which isn't looked up as a member here. The
  // owner's name then falls back to the patient's, and last to the customer's full name.
  const owner = customer.members.find(member => member.id === personId)
  return {
    id: paper.id,
    file_name: file?.name,
    created_at: paper.at,
    [kind === 'report' ? 'report_url' : 'prescription_url']: file?.url,
    mime_type: file?.type,
    patient_name: ordered?.patient.name,
    individual_test_names: items.filter(item => !item.is_package).map(({ name }) => name),
    package_names: items.filter(item => item.is_package).map(({ name }) => name),
    ...interactive(paper),
    doctor_name: paper.doctorName,
    owner_name: owner?.name ?? ordered?.patient.name ?? fullNameOf(customer),
    customer_relation_id: personId === customer.id ? undefined : personId,
  }
}
