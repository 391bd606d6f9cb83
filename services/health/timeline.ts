/*
 * Builds the answer for the health timeline from a customer's records. Each record is turned into
 * a card, sorted into one of five lists and filtered by the query. The stream holds only id, type
 * and time, and the type names the list in which the full card stands.
 */
import type { Customer } from '../data/customer'
import type { CompanyState } from '../state'
import type { HealthRecord, Reading } from './healthFile'
import { timelineConsultation, timelineReport } from './paperRecords'
import { memberIdOf } from './people'
import { recordsOf } from './records'
import { uploadAddress } from './uploads'
import { valueOf } from './vitals'

const LISTS = ['vz_reports', 'external_reports', 'consultations', 'self_notes', 'vitals'] as const
type List = (typeof LISTS)[number]

type TimelineQuery = {
  personId?: number
  bookmarked?: boolean
  reports?: boolean
  consultations?: boolean
  self_notes?: boolean
  vitals?: boolean
}

/**
 * The third test catches whatever is neither note, prescription nor report, so a new kind of
 * record would count as a vital until it gets a line of its own.
 */
function listOf(record: HealthRecord): List {
  if (record.kind === 'note') return 'self_notes'
  if (record.kind === 'prescription') return 'consultations'
  if (record.kind !== 'report') return 'vitals'
  return record.ordered ? 'vz_reports' : 'external_reports'
}

/**
 * Both lists of reports hang on the one flag "reports"; the other lists are named like their
 * flags.
 */
const flagOf = (list: List) => (list.endsWith('_reports') ? 'reports' : (list as keyof TimelineQuery))

/** One stream of records, newest first, and each kind's records beside it. */
export function timelineOf(state: CompanyState, customer: Customer, query: TimelineQuery) {
  const all = recordsOf(state, customer)
  // A flag set to false counts like a missing one, so a query with only "reports: false" still
  // shows everything. The person and the bookmark don't count as a choice of lists.
  const asksForAll = !LISTS.some(list => query[flagOf(list)])

  const cardOf = (record: HealthRecord) => {
    if (record.kind === 'report') return timelineReport(state, record)
    if (record.kind === 'prescription') return timelineConsultation(state, record)
    const common = { id: record.id, timestamp: record.at, is_bookmarked: record.isBookmarked }
    if (record.kind === 'note') {
      const { title, html, photos } = record
      const asset_urls = photos.map(photo => uploadAddress(state, photo))
      return { ...common, title, note: html, asset_urls, self_note_date: record.at }
    }
    // The trend is taken from all records and not from the filtered ones, so asking for bookmarks
    // doesn't shorten it. It includes the reading itself.
    const series = all.filter(
      (other): other is Reading => other.kind === record.kind && other.personId === record.personId,
    )
    const trend = series.map(reading => ({ timestamp: reading.at, value: valueOf(reading) }))
    return { ...common, vital: record.kind, trend }
  }

  const shown = all
    .filter(record => query.personId === undefined || record.personId === query.personId)
    .filter(record => !query.bookmarked || record.isBookmarked)
    .map(record => ({
      type: listOf(record),
      card: { ...cardOf(record), customer_relation_id: memberIdOf(customer, record.personId) },
    }))
    .filter(({ type }) => asksForAll || query[flagOf(type)])
  // Every list is present in the answer, empty if it was filtered out.
  return {
    timeline: shown.map(({ type, card: { id, timestamp } }) => ({ id, type, timestamp })),
    ...Object.fromEntries(
      LISTS.map(list => [list, shown.flatMap(({ type, card }) => (type === list ? card : []))]),
    ),
  }
}
