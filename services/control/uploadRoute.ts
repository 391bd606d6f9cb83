/*
 * Lets the control page list recent uploads and end the reading of one, whose readingId uploadsNow
 * gives as id and the route takes back in its path.
 */
import { statusOf } from '../health/paperRecords'
import { detailsOf } from '../health/people'
import { endReading, uploadedReports } from '../health/uploadedReports'
import { empty, Refusal, type Route } from '../server/exchange'
import { oneOf, readBody } from '../server/fields'
import type { CompanyState } from '../state'

const SHOWN = 12

/** The reports that customers have uploaded lately, as the control page lists them. */
export const uploadsNow = (state: CompanyState) =>
  uploadedReports(state)
    .slice(0, SHOWN)
    .map(({ customer, report, readingId }) => ({
      id: readingId,
      owner: detailsOf(customer, report.personId, state.now()).person,
      file: report.files[0]?.name,
      status: statusOf(report, state.now()),
    }))

export const uploadRoute = (state: CompanyState): Route => ({
  host: 'CONTROL',
  method: 'POST',
  path: '/uploads/:',
  respond(request, id) {
    const { outcome } = readBody(request, { outcome: oneOf('complete', 'failed') })
    // Searches all uploads, not just the SHOWN ones, so one that has dropped off the list can
    // still be ended. The path part is text: reading 8103 matches "8103".
    const found = uploadedReports(state).find(({ readingId }) => String(readingId) === id)
    if (!found) throw new Refusal(404, { detail: 'There is no such report.' })
    endReading(found.report, outcome)
    return empty
  },
})
