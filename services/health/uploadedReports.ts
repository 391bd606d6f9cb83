import type { Customer } from '../data/customer'
import { indianWallClock } from '../data/indianTime'
import { PARAMETERS } from '../laboratory/parameters'
import { examine, judge } from '../laboratory/sample'
import type { CompanyState } from '../state'
import { nextId } from '../storage/books'
import { extracted, type ExtractedValue, parameterOf } from './extractedValues'
import type { Paper, Upload } from './healthFile'
import { detailsOf } from './people'
import { countPages } from './uploads'

/** Reading the values of a new report takes this long. */
const READING_MS = 20_000
const VALUES_PER_PAGE = 8

/** The local company can't read pictures. So it invents values, first of the best known parameters, then of others. */
const LIKELY = PARAMETERS.toSorted((one, other) => Number(other.isExplained) - Number(one.isExplained)).slice(
  0,
  200,
)

/** Invents the values on each page. One person's values resemble each other. */
function inventPages(customer: Customer, personId: number, readingId: number, count: number, now: number) {
  const find = examine({ ...detailsOf(customer, personId, now), id: readingId })
  return Array.from({ length: count }, (_, page) =>
    LIKELY.slice(page * VALUES_PER_PAGE, (page + 1) * VALUES_PER_PAGE).map(find),
  )
}

/** The fields that a report has from its upload on. Its values show when the reading has ended. */
export function startReading(state: CompanyState, customer: Customer, personId: number, files: Upload[]) {
  const readingId = nextId(state.books)
  const reading = { readingId, readAt: state.now() + READING_MS }
  if (!files.every(({ type }) => /^image|pdf$/.test(type)))
    return { ...reading, outcome: 'failed', failureReason: 'processing_error' } as const
  const pages = inventPages(customer, personId, readingId, countPages(state, files), state.now())
  return { ...reading, outcome: 'complete', values: extracted(readingId, pages) } as const
}

/** Adds a PDF of so many pages that has been read, to try a longer report than anybody has. */
export function addLongReport(state: CompanyState, customer: Customer, personId: number, pageCount: number) {
  const id = nextId(state.books)
  const pages = inventPages(customer, personId, id, pageCount, state.now())
  const rows = pages.map(page =>
    page.map(({ parameter, written, unit, usual }) => [parameter.name, `${written} ${unit}`, usual]),
  )
  const about = detailsOf(customer, personId, state.now()).person
  const report: Paper = {
    id,
    kind: 'report',
    readingId: id,
    personId,
    at: indianWallClock(state.now()),
    isBookmarked: false,
    outcome: 'complete',
    values: extracted(id, pages),
    files: [
      {
        key: `long-${id}.pdf`,
        name: 'Long report.pdf',
        type: 'application/pdf',
        sample: { draws: 'paper', head: 'City Hospital', about, pages: rows },
      },
    ],
    labName: 'City Hospital',
  }
  customer.health.records.push(report)
  return id
}

/** All reports that customers have uploaded, the newest first. */
export const uploadedReports = ({ books }: Pick<CompanyState, 'books'>) =>
  Object.values(books.customers)
    .flatMap(customer =>
      customer.health.records.flatMap(record =>
        record.kind === 'report'
          ? { customer, report: record, readingId: record.readingId ?? record.id }
          : [],
      ),
    )
    .sort((one, other) => other.report.at.localeCompare(one.report.at) || other.readingId - one.readingId)

/** Ends a report's reading at once. */
export function endReading(report: Paper, outcome: 'complete' | 'failed') {
  report.outcome = outcome
  delete report.readAt
  if (outcome === 'failed') report.failureReason = 'processing_error'
  else delete report.failureReason
}

/** The meaning of a value for the person to whom the report belongs now. */
export const resultOf = (customer: Customer, report: Paper, value: ExtractedValue, now: number) =>
  judge(parameterOf(value), value.written, detailsOf(customer, report.personId, now).gender)

export function extractedRecords(customer: Customer, report: Paper, now: number) {
  return (report.values ?? []).map(value => {
    const { parameter, written, unit, usual } = resultOf(customer, report, value, now)
    return {
      id: value.id,
      external_report: report.readingId,
      investigation_name: parameter.name,
      investigation_value: written,
      uom: unit,
      page_number: value.page,
      is_synced_to_health_profile: value.isSynced,
      reference_range_text: usual && JSON.stringify({ t: usual }),
    }
  })
}
