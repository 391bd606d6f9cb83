/*
 * Joins the reports derived from orders with the stored records, and finds, changes and deletes
 * them. Lookups go through recordsOf, so what it hides can't be found either.
 */
import type { Customer } from '../data/customer'
import { Refusal } from '../server/exchange'
import type { CompanyState } from '../state'
import type { HealthRecord, Paper, ReportChange } from './healthFile'
import { laboratoryReports } from './laboratoryReports'

/** All records, newest first. Those of people who have left the family aren't shown. */
export function recordsOf(state: CompanyState, customer: Customer): HealthRecord[] {
  // Records without a person stay in the list. Times are compared as text, which needs one format
  // throughout, and of two equal times the higher id comes first.
  const people = [customer.id, ...customer.members.map(({ id }) => id)]
  return [...laboratoryReports(state, customer), ...customer.health.records]
    .filter(({ personId }) => personId === undefined || people.includes(personId))
    .sort((one, other) => other.at.localeCompare(one.at) || other.id - one.id)
}

type OfKind<Kind, Each = HealthRecord> = Each extends { kind: infer Known }
  ? Kind extends Known
    ? Each
    : never
  : never

/** The customer's record with this number, if it is of the right kind. */
export function findRecord<Kind extends HealthRecord['kind']>(
  state: CompanyState,
  customer: Customer,
  id: number | string,
  kinds: Kind[],
) {
  // Ids are compared as text, because they may come as strings. A record of the wrong kind is
  // refused just like a missing one.
  const found = recordsOf(state, customer).find(record => String(record.id) === String(id))
  if (!found || !kinds.some(kind => kind === found.kind))
    throw new Refusal(404, { detail: `There is no record ${id}.` })
  return found as OfKind<Kind>
}

export function changePaper({ health }: Customer, paper: Paper, change: Omit<ReportChange, 'isDeleted'>) {
  // A report from an order is rebuilt on each call, so a change to the object itself would be
  // lost.
  if (paper.ordered) health.laboratoryReports[paper.id] = { ...health.laboratoryReports[paper.id], ...change }
  else Object.assign(paper, change)
}

export function deleteRecord({ health }: Customer, record: HealthRecord) {
  // The mark replaces all earlier changes, and laboratoryReports then skips the report.
  if ('ordered' in record && record.ordered) health.laboratoryReports[record.id] = { isDeleted: true }
  else health.records = health.records.filter(({ id }) => id !== record.id)
}
