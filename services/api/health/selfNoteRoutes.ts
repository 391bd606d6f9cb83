/*
 * Creates, edits and deletes the notes that a family writes about its health. A note is one record
 * among the customer's health records, marked by the kind `note`, and the routes for editing and
 * deleting ask findRecord for that kind alone. Photos arrive as files of the same form and go
 * through keepUploads.
 */
import type { Note } from '../../health/healthFile'
import { personWith } from '../../health/people'
import { deleteRecord, findRecord } from '../../health/records'
import { keepUploads } from '../../health/uploads'
import { created, empty, type Route } from '../../server/exchange'
import { anyText, count, oneOf, optional, readForm } from '../../server/fields'
import type { CompanyState } from '../../state'
import { nextId } from '../../storage/books'
import { customerOf } from '../caller'
import { wallClock } from './wallClock'

const host = 'API_HOST'

export function selfNoteRoutes(state: CompanyState): Route[] {
  return [
    {
      host,
      method: 'POST',
      path: '/health_profile/self_note/',
      respond(request) {
        const customer = customerOf(state, request)
        const sent = readForm(request, {
          customer_relation_id: count,
          title: anyText,
          note: anyText,
          self_note_date: wallClock,
          is_bookmarked: optional(oneOf(true, false)),
        })
        const note: Note = {
          id: nextId(state.books),
          kind: 'note',
          personId: personWith(customer, sent.customer_relation_id),
          at: sent.self_note_date,
          isBookmarked: sent.is_bookmarked ?? false,
          title: sent.title,
          html: sent.note,
          photos: keepUploads(state, request, 'files'),
        }
        customer.health.records.push(note)
        return created({ data: { id: note.id } })
      },
    },
    {
      host,
      method: 'PATCH',
      path: '/health_profile/self_note/:/',
      respond(request, id = '') {
        const customer = customerOf(state, request)
        const note = findRecord(state, customer, id, ['note'])
        const sent = readForm(request, {
          customer_relation_id: optional(count),
          title: optional(anyText),
          note: optional(anyText),
          self_note_date: optional(wallClock),
          is_bookmarked: optional(oneOf(true, false)),
          deletion_files: optional(anyText),
        })
        if (sent.customer_relation_id) personWith(customer, sent.customer_relation_id)
        // The photos to remove come as one string of addresses with commas between them. Without
        // it the list is empty and all photos stay.
        const gone = sent.deletion_files?.split(',') ?? []
        // A photo goes if its key stands between a slash and a question mark in one of the
        // addresses. An address with `/abc?` removes the key abc but not ab, which a bare search
        // for the key would also hit.
        const kept = note.photos.filter(({ key }) => !gone.some(address => address.includes(`/${key}?`)))
        // `??` falls back to the old value only when the new one is missing, so a bookmark sent as
        // false is kept as false. Photos that stay come before the new ones.
        Object.assign(note, {
          at: sent.self_note_date ?? note.at,
          isBookmarked: sent.is_bookmarked ?? note.isBookmarked,
          title: sent.title ?? note.title,
          html: sent.note ?? note.html,
          photos: [...kept, ...keepUploads(state, request, 'files')],
        })
        return { data: { id: note.id } }
      },
    },
    {
      host,
      method: 'DELETE',
      path: '/health_profile/self_note/:/',
      respond(request, id = '') {
        const customer = customerOf(state, request)
        deleteRecord(customer, findRecord(state, customer, id, ['note']))
        return empty
      },
    },
  ]
}
