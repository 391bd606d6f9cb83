import type { LabReportRecord } from '@/core/api/health/healthRecords'
import { lookUp } from '@/core/plainObjects'

const FAILURES = {
  not_report: 'This document is not a report.',
  pii_mismatch: 'This report does not belong to you.',
  processing_error: 'We are unable to process this report.',
}

/** The text under the report's title. */
export function stateOfReport(report: LabReportRecord): string {
  if (report.status === 'processing') return 'Generating Digital Reports ...'
  if (report.status === 'failed') return lookUp(FAILURES, report.failure_reason ?? '') ?? ''
  return `Source: ${report.lab_name || (report.is_internal_report ? 'Velzin Labs' : 'External Report')}`
}

/** The kind of page that shows the report's values, if there is one beside the PDF. */
export function digitalWay(report: LabReportRecord): 'kez' | 'digital' | undefined {
  if (report.is_kez_report) return 'kez'
  return !report.is_internal_report && report.status === 'complete' ? 'digital' : undefined
}

/** Whether the app asks the customer if an uploaded file is a report at all. */
export const isInDoubt = (report: LabReportRecord): boolean =>
  !report.is_internal_report &&
  report.report_parsing_feedback === undefined &&
  ((!report.is_pii_correct && report.status !== 'processing') ||
    (report.status === 'failed' && report.failure_reason === 'not_report'))
