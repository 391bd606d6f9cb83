import type { Customer } from '../data/customer'
import { atIndianWallClock } from '../data/indianTime'
import { reportedAt, resultsOf } from '../laboratory/report'
import type { Result } from '../laboratory/sample'
import type { CompanyState } from '../state'
import type { Paper } from './healthFile'
import { statusOf } from './paperRecords'
import { recordsOf } from './records'
import { resultOf } from './uploadedReports'

/** One value of a person, with its report. */
export type MeasuredValue = {
  id: number
  result: Result
  at: number
  report: Paper
}

/** The values that our laboratories found. A parameter has one value in a report, even if several tests measure it. */
function ownValues(report: Paper, { order, patient }: NonNullable<Paper['ordered']>): MeasuredValue[] {
  const found = resultsOf(order, patient).flatMap(({ results }) => results)
  const byParameter = new Map(found.map(result => [result.parameter.id, result]))
  const at = reportedAt(order) ?? order.changedAt
  return [...byParameter].map(([id, result]) => ({ id: report.id * 1000 + id, result, at, report }))
}

/** The values of an uploaded report that stand in the health profile. */
function uploadedValues(customer: Customer, report: Paper, now: number): MeasuredValue[] {
  if (statusOf(report, now) !== 'complete') return []
  const at = atIndianWallClock(report.at)
  return (report.values ?? [])
    .filter(({ isSynced }) => isSynced)
    .map(value => ({ id: value.id, result: resultOf(customer, report, value, now), at, report }))
}

/** All values that were ever measured of a person, newest first. */
export const measuredValues = (state: CompanyState, customer: Customer, personId: number) =>
  recordsOf(state, customer)
    .flatMap(record => (record.kind === 'report' && record.personId === personId ? record : []))
    .flatMap(report =>
      report.ordered ? ownValues(report, report.ordered) : uploadedValues(customer, report, state.now()),
    )
    .sort((one, other) => other.at - one.at || other.id - one.id)
