import type { Customer } from '../data/customer'
import { reportedAt, resultsOf } from '../laboratory/report'
import type { Result } from '../laboratory/sample'
import type { CompanyState } from '../state'
import type { Paper } from './healthFile'
import { laboratoryReports } from './laboratoryReports'

/** One value of somebody's, with the report that it stands in. */
export type MeasuredValue = {
  id: number
  result: Result
  at: number
  report: Paper
}

/** A parameter that several tests of a report measure has one value there. */
function valuesIn(report: Paper): MeasuredValue[] {
  if (!report.ordered) return []
  const { order, patient } = report.ordered
  const found = resultsOf(order, patient).flatMap(({ results }) => results)
  const byParameter = new Map(found.map(result => [result.parameter.id, result]))
  const at = reportedAt(order) ?? order.changedAt
  return [...byParameter].map(([id, result]) => ({ id: report.id * 1000 + id, result, at, report }))
}

/** All that was ever measured of somebody, newest first. */
export const measuredValues = (state: CompanyState, customer: Customer, personId: number) =>
  laboratoryReports(state, customer)
    .filter(report => report.kind === 'report' && report.personId === personId)
    .flatMap(valuesIn)
    .sort((one, other) => other.at - one.at || other.id - one.id)
