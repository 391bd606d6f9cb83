/*
 * Checks the rules for a report card as tables of reports and expected results. The first table
 * tests `digitalWay` and `isInDoubt` on the same report, the second the text under the title. Each
 * row names only the fields that matter to it.
 */
import type { LabReportRecord } from '@/core/api/health/healthRecords'
import { digitalWay, isInDoubt, stateOfReport } from '@/features/health-records/cards/report/reportRules'

type Case = [report: Partial<LabReportRecord>, digitalWay: ReturnType<typeof digitalWay>, isInDoubt: boolean]

const OWN = { is_internal_report: true }
const CORRECT = { is_pii_correct: true }

test.each<Case>([
  [{ ...OWN, status: 'complete', is_kez_report: true }, 'kez', false],
  [{ ...OWN, status: 'complete' }, undefined, false],
  [{ ...CORRECT, status: 'complete' }, 'digital', false],
  [{ status: 'complete' }, 'digital', true],
  [{ status: 'complete', report_parsing_feedback: false }, 'digital', false],
  [{ status: 'complete', report_parsing_feedback: true }, 'digital', false],
  [{ status: 'processing' }, undefined, false],
  [{ ...CORRECT, status: 'failed', failure_reason: 'not_report' }, undefined, true],
  [{ ...CORRECT, status: 'failed', failure_reason: 'processing_error' }, undefined, false],
  [{ status: 'complete_unverified' }, undefined, true],
])('%j: digital way %s, in doubt: %s', (report, way, inDoubt) => {
  // The rows leave out `id`, which the type demands, so it is added here.
  expect(digitalWay({ id: 1, ...report })).toBe(way)
  expect(isInDoubt({ id: 1, ...report })).toBe(inDoubt)
})

// Every plain object inherits `constructor`, so a bare index into the failure texts would find a
// function. The row makes sure that only the listed reasons give a text.
test.each([
  [{ status: 'failed', failure_reason: 'pii_mismatch' }, 'This report does not belong to you.'],
  [{ status: 'failed', failure_reason: 'constructor' }, ''],
  [{ ...OWN, lab_name: '' }, 'Source: Velzin Labs'],
  [{ ...OWN, lab_name: 'Other Labs' }, 'Source: Other Labs'],
  [{ lab_name: null }, 'Source: External Report'],
])('%j says "%s"', (report, text) => expect(stateOfReport({ id: 1, ...report })).toBe(text))
