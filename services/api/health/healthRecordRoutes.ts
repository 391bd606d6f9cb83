/*
 * Lists a family's health records, takes in uploaded reports and prescriptions, and changes,
 * bookmarks or deletes them. The routes that work on one paper go through findPaper, so either
 * number of a report will do; those that are also sent its type go through paperNamed, which
 * checks it. New papers are pushed to `customer.health.records`, while changes and deletions are
 * left to changePaper and deleteRecord.
 */
import type { Customer } from '../../data/customer'
import { indianWallClock } from '../../data/indianTime'
import type { Paper } from '../../health/healthFile'
import { listedPaper } from '../../health/paperRecords'
import { ownerOf, personWith } from '../../health/people'
import { changePaper, deleteRecord, findRecord } from '../../health/records'
import { recordsByMonth } from '../../health/recordsByMonth'
import { startReading } from '../../health/uploadedReports'
import { keepUploads } from '../../health/uploads'
import { created, empty, Refusal, type Route } from '../../server/exchange'
import { count, flag, oneOf, optional, readBody, readForm, readQuery } from '../../server/fields'
import type { CompanyState } from '../../state'
import { nextId } from '../../storage/books'
import { customerOf } from '../caller'

const host = 'API_HOST'
const kind = oneOf('report', 'prescription')

/** Reports, prescriptions and invoices as the lists by month show them. */
export function healthRecordRoutes(state: CompanyState): Route[] {
  /** The app names a report by one of two numbers: its own, or the one under which its values are read. */
  function findPaper(customer: Customer, id: string | number) {
    // The reading number is tried first and wins over an equal record id. For a report with id 12
    // and readingId 40, the number 40 becomes 12 here; 12 itself goes on to findRecord as it is,
    // unless another report is read under it. Both sides are made strings because the id comes
    // from a path or from a body.
    const read = customer.health.records.find(
      record => record.kind === 'report' && String(record.readingId) === String(id),
    )
    return findRecord(state, customer, read?.id ?? id, ['report', 'prescription'])
  }

  // Adds a check of the kind, so the number of a report sent with the type prescription gets a 404
  // instead of the report.
  function paperNamed(customer: Customer, id: number, named: Paper['kind']) {
    const paper = findPaper(customer, id)
    if (paper.kind !== named) throw new Refusal(404, { detail: `There is no ${named} ${id}.` })
    return paper
  }

  return [
    {
      host,
      method: 'GET',
      path: '/health_record/details/',
      respond(request) {
        const customer = customerOf(state, request)
        const { get_self_records: isOwn, customer_relation_id: memberId } = readQuery(request, {
          get_self_records: optional(oneOf(true, false)),
          customer_relation_id: optional(count),
        })
        const personId = memberId === undefined ? undefined : personWith(customer, memberId)
        // `get_self_records` wins over a relation id. With neither, the person passed on is
        // undefined.
        return { result: recordsByMonth(state, customer, isOwn ? customer.id : personId) }
      },
    },
    {
      host,
      method: 'POST',
      path: '/health_record/',
      respond(request) {
        const customer = customerOf(state, request)
        const sent = readForm(request, { type: kind, customer_relation_id: optional(count) })
        const personId = ownerOf(customer, sent.customer_relation_id)
        const files = keepUploads(state, request, 'record_file')
        // The check stands before the paper is built, so a request without a file takes no id and
        // starts no reading.
        if (files.length === 0) throw new Refusal(400, { record_file: ['No file was submitted.'] })
        // For a report the last spread adds what startReading returns. For a prescription it
        // spreads `false`, which adds no field.
        const paper: Paper = {
          id: nextId(state.books),
          kind: sent.type,
          personId,
          at: indianWallClock(state.now()),
          isBookmarked: false,
          files,
          ...(sent.type === 'report' && startReading(state, customer, personId, files)),
        }
        customer.health.records.push(paper)
        return created({ result: listedPaper(state, customer, paper) })
      },
    },
    {
      host,
      method: 'PATCH',
      path: '/health_record/',
      respond(request) {
        const customer = customerOf(state, request)
        const sent = readBody(request, {
          record_id: count,
          source_type: kind,
          destination_type: optional(kind),
          attach_to_self: optional(flag),
          customer_relation_id: optional(count),
        })
        const paper = paperNamed(customer, sent.record_id, sent.source_type)
        // `attach_to_self` comes first, so a relation id sent along with it is ignored.
        const personId = sent.attach_to_self
          ? customer.id
          : sent.customer_relation_id && personWith(customer, sent.customer_relation_id)
        // A falsy value spreads to nothing, so the change holds only the fields that the app asked
        // for.
        changePaper(customer, paper, {
          ...(personId && { personId }),
          ...(sent.destination_type && { kind: sent.destination_type }),
        })
        // The paper is looked up again, so the answer shows what is found after the change.
        return { result: listedPaper(state, customer, findPaper(customer, paper.id)) }
      },
    },
    {
      host,
      method: 'DELETE',
      path: '/health_record/',
      respond(request) {
        const customer = customerOf(state, request)
        const { record_id: id, type } = readBody(request, { record_id: count, type: kind })
        deleteRecord(customer, paperNamed(customer, id, type))
        return empty
      },
    },
    {
      host,
      method: 'PATCH',
      path: '/health_record/report/:/',
      respond(request, id = '') {
        const customer = customerOf(state, request)
        const { is_bookmarked: isBookmarked } = readBody(request, { is_bookmarked: flag })
        changePaper(customer, findPaper(customer, id), { isBookmarked })
        return { is_bookmarked: isBookmarked }
      },
    },
  ]
}
