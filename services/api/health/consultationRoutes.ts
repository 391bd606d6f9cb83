/*
 * Adds, changes and deletes prescriptions, which are papers of their own kind among the customer's
 * health records. A new one is built from a form and its uploaded pages, and its id is what the
 * later requests name in their path. Those requests find the paper through findRecord, limited to
 * prescriptions. A paper keeps the name of its doctor and not the id, so doctorName looks the name
 * up whenever an id is sent.
 */
import type { Paper } from '../../health/healthFile'
import { personWith } from '../../health/people'
import { changePaper, deleteRecord, findRecord } from '../../health/records'
import { keepPages } from '../../health/uploads'
import { type CompanyRequest, created, empty, Refusal, type Route } from '../../server/exchange'
import { anyText, count, flag, jsonText, listOf, optional, readBody, readForm } from '../../server/fields'
import type { CompanyState } from '../../state'
import { nextId } from '../../storage/books'
import { customerOf } from '../caller'
import { wallClock } from './wallClock'

const host = 'API_HOST'

/** Prescriptions, as the cards of consultations show them. */
export function consultationRoutes(state: CompanyState): Route[] {
  // Only the caller's own doctors count, so the id of anybody else's doctor gives a 404.
  const doctorName = (request: CompanyRequest, doctorId: number) => {
    const doctor = customerOf(state, request).doctors.find(({ id }) => id === doctorId)
    if (!doctor) throw new Refusal(404, { error: `There is no doctor ${doctorId}.` })
    return doctor.name
  }
  return [
    {
      host,
      method: 'POST',
      path: '/health_profile/prescription/',
      respond(request) {
        const customer = customerOf(state, request)
        // Every form field arrives as text. An empty doctor_id means that no doctor was chosen, so
        // it skips the count rule. The conditions come as JSON in one field, and only their being
        // a list is checked, since the inner rule returns each item as it is.
        const sent = readForm(request, {
          prescription_date: wallClock,
          customer_relation_id: count,
          notes: anyText,
          doctor_id: optional(value => (value === '' ? undefined : count(value))),
          health_conditions: optional(value => listOf(item => item)(jsonText(value))),
        })
        const personId = personWith(customer, sent.customer_relation_id)
        const doctor = sent.doctor_id && doctorName(request, sent.doctor_id)
        // The pages are kept only after the person and the doctor have been looked up, so an
        // unknown doctor is refused before any upload is stored.
        const files = keepPages(state, request)
        const paper: Paper = {
          id: nextId(state.books),
          kind: 'prescription',
          personId,
          at: sent.prescription_date,
          isBookmarked: false,
          files,
          notes: sent.notes,
          conditions: sent.health_conditions,
          ...(doctor && { doctorName: doctor }),
        }
        customer.health.records.push(paper)
        return created({ data: { id: paper.id } })
      },
    },
    {
      host,
      method: 'PATCH',
      path: '/health_profile/prescription/:/',
      respond(request, id = '') {
        const customer = customerOf(state, request)
        // The kind is part of the search, so this path can't reach a report by its id.
        const paper = findRecord(state, customer, id, ['prescription'])
        const sent = readBody(request, { is_bookmarked: optional(flag), doctor_id: optional(count) })
        // Both fields are compared with undefined because false is a real value: it takes the
        // bookmark off. The doctor's name is looked up before changePaper is called, so an unknown
        // doctor leaves the bookmark as it was too.
        changePaper(customer, paper, {
          ...(sent.is_bookmarked !== undefined && { isBookmarked: sent.is_bookmarked }),
          ...(sent.doctor_id !== undefined && { doctorName: doctorName(request, sent.doctor_id) }),
        })
        return { data: { id: paper.id } }
      },
    },
    {
      host,
      method: 'DELETE',
      path: '/health_profile/prescription/:/',
      respond(request, id = '') {
        const customer = customerOf(state, request)
        deleteRecord(customer, findRecord(state, customer, id, ['prescription']))
        return empty
      },
    },
  ]
}
