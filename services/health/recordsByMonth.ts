/*
 * Gathers a customer's reports, prescriptions and invoices into lists keyed by month, and adds the
 * health form. Reports and prescriptions come from the health records, while invoices are derived
 * from paid orders, one for each patient. The three lists pass through the same grouping step,
 * which keeps the order it is given and does not sort. A person's id narrows all of them; without
 * one the whole family is listed.
 */
import type { Customer } from '../data/customer'
import { DAY_MS, indianWallClock } from '../data/indianTime'
import { invoiceAddress } from '../orders/links'
import type { CompanyState } from '../state'
import { healthFormRecord } from './forms'
import type { Paper } from './healthFile'
import { listedPaper } from './paperRecords'
import { personOf } from './people'
import { recordsOf } from './records'

/**
 * The records carry Indian wall clock times without a zone. They are parsed as if they were UTC
 * and must be formatted as UTC too, or the last hours of a month could slip into the next: 23:30
 * on 31 January has to stay in January.
 */
const monthName = new Intl.DateTimeFormat('en-IN', { timeZone: 'UTC', month: 'long', year: 'numeric' })

/** From the newest month to the oldest, as the records come. */
function byMonth<Listed extends { created_at: string }>(records: Listed[]) {
  // Keys such as "March 2026" keep the order in which they were added, so the first record decides
  // which month leads.
  const months: Record<string, Listed[]> = {}
  for (const record of records)
    (months[monthName.format(Date.parse(`${record.created_at}Z`))] ??= []).push(record)
  return months
}

/** Invoices got file names only lately. */
const NAMED_SINCE_DAYS = 90

function invoicesOf(state: CompanyState, customer: Customer, personId?: number) {
  return state.orderBook
    .ofCustomer(customer.mobileNumber)
    .filter(({ isPaid, status }) => isPaid && status !== 'cancelled')
    .flatMap(order =>
      order.patients
        .filter(patient => personId === undefined || personId === personOf(customer, patient))
        .map(patient => ({
          id: patient.id,
          file_name:
            order.placedAt > state.now() - NAMED_SINCE_DAYS * DAY_MS ? `Invoice ${patient.id}.pdf` : null,
          created_at: indianWallClock(order.placedAt),
          invoice_url: invoiceAddress(state, order, patient),
          mime_type: 'application/pdf',
          patient_name: patient.name,
        })),
    )
}

/** Everything on paper, and the health form: of one person, or of the whole family with the customer's own form. */
export function recordsByMonth(state: CompanyState, customer: Customer, personId?: number) {
  // Notes and vitals are dropped here, which also narrows the type to what listedPaper is given
  // below.
  const papers = recordsOf(state, customer)
    .filter((record): record is Paper => record.kind === 'report' || record.kind === 'prescription')
    .filter(record => personId === undefined || record.personId === personId)
  const listed = (kind: Paper['kind']) =>
    byMonth(papers.filter(paper => paper.kind === kind).map(paper => listedPaper(state, customer, paper)))
  return {
    reports: listed('report'),
    prescriptions: listed('prescription'),
    invoices: byMonth(invoicesOf(state, customer, personId)),
    others: {},
    profile: healthFormRecord(customer, personId ?? customer.id),
  }
}
