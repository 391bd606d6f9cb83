/*
 * Serves the health timeline and what a family adds to it by hand: prescriptions, notes, and
 * readings of blood sugar and blood pressure. healthTimelineRoutes joins its own timeline route
 * with the lists that prescriptions, selfNotes and vitals build from the same `state`. The
 * handlers find the customer from the request, and new entries are pushed to
 * `customer.health.records`. Later requests find prescriptions and notes by id, but readings by
 * person, kind and moment.
 */
import { nextId } from '../books'
import {
  changePaper,
  deleteRecord,
  findRecord,
  type Note,
  type Paper,
  type Reading,
  recordsOf,
} from '../health/healthFile'
import { personWith } from '../health/people'
import { timelineOf } from '../health/timeline'
import { keepUploads } from '../health/uploads'
import { type CompanyRequest, created, empty, Refusal, type Route } from '../server/exchange'
import {
  anyText,
  count,
  flag,
  jsonText,
  listOf,
  matching,
  number,
  oneOf,
  optional,
  readBody,
  readForm,
  readQuery,
  text,
} from '../server/fields'
import type { CompanyState } from '../state'
import { customerOf } from './caller'

const host = 'API_HOST'

/** As the clock showed it where it happened. */
const wallClock = matching(
  /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d{3})?$/,
  'Datetime has wrong format. Use YYYY-MM-DDTHH:mm:ss.SSS.',
)
/**
 * Serves both as a filter of the timeline and as the bookmark of a note. A missing value is not
 * the same as false: when a note is edited, false takes the bookmark away and a missing value
 * leaves it.
 */
const yes = optional(oneOf(true, false))
const ONE_FILE = 'At least one file is needed.'

export function healthTimelineRoutes(state: CompanyState): Route[] {
  return [
    {
      host,
      method: 'GET',
      path: '/health_profile/timeline/',
      respond(request) {
        const customer = customerOf(state, request)
        const { customer_relation_id: memberId, ...kinds } = readQuery(request, {
          customer_relation_id: optional(count),
          bookmarked: yes,
          reports: yes,
          consultations: yes,
          self_notes: yes,
          vitals: yes,
        })
        // A missing relation id is passed on as undefined, so personWith sees only ids that were
        // sent.
        const personId = memberId === undefined ? undefined : personWith(customer, memberId)
        return timelineOf(state, customer, { ...kinds, personId })
      },
    },
    ...prescriptions(state),
    ...selfNotes(state),
    ...vitals(state),
  ]
}

/**
 * A prescription needs at least one file when it is made. Afterwards these routes change only its
 * bookmark and its doctor, or delete it.
 */
function prescriptions(state: CompanyState): Route[] {
  // Searches only the customer's own doctors and refuses an id that is not among them. The paper
  // is given the name that this returns and not the doctor's id.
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
        // An empty `doctor_id` is read as none, since a form can send a field with nothing in it,
        // and count is called only on the rest. `health_conditions` arrives as JSON text, so it is
        // parsed first and then read as a list whose items are taken as they are.
        const sent = readForm(request, {
          prescription_date: wallClock,
          customer_relation_id: count,
          notes: anyText,
          doctor_id: optional(value => (value === '' ? undefined : count(value))),
          health_conditions: optional(value => listOf(item => item)(jsonText(value))),
        })
        const personId = personWith(customer, sent.customer_relation_id)
        // The doctor is looked up before the files are kept and the id is taken, so an unknown
        // doctor stops the request before either happens.
        const doctor = sent.doctor_id && doctorName(request, sent.doctor_id)
        const files = keepUploads(state, request, 'files')
        if (files.length === 0) throw new Refusal(400, { error: ONE_FILE })
        // `doctorName` is added only if a doctor was sent; otherwise the paper has no such field
        // at all.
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
        const paper = findRecord(state, customer, id, ['prescription'])
        const sent = readBody(request, { is_bookmarked: optional(flag), doctor_id: optional(count) })
        // The tests are against undefined because false is a real value here: it removes the
        // bookmark. An unknown doctor throws while this object is being built, so changePaper is
        // not reached and the bookmark sent along with it is not changed either.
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

/**
 * Notes are records of the kind `note`, with their text in `html` and their pictures in `photos`.
 * Editing and deleting ask findRecord for that kind only.
 */
function selfNotes(state: CompanyState): Route[] {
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
          is_bookmarked: yes,
        })
        // A note without a bookmark value starts unmarked. Photos are not required, unlike the
        // files of a prescription.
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
          title: optional(text),
          note: optional(text),
          self_note_date: optional(wallClock),
          is_bookmarked: yes,
          deletion_files: optional(anyText),
        })
        // An edit can move the note to another person. Without a relation id it stays with the one
        // it has.
        const personId = sent.customer_relation_id
          ? personWith(customer, sent.customer_relation_id)
          : note.personId
        // One string holds the addresses of all photos to remove, parted by commas.
        const gone = sent.deletion_files?.split(',') ?? []
        // The key must fill the whole stretch between a slash and a question mark. The address
        // part `/photo12?` removes the key photo12, while photo1 stays, because `/photo1?` does
        // not occur in it.
        const kept = note.photos.filter(({ key }) => !gone.some(address => address.includes(`/${key}?`)))
        // Fields that were not sent are given their old values again, so a partial edit loses
        // nothing. New photos go after the kept ones.
        Object.assign(note, {
          personId,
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

/**
 * Used as it stands to look a reading up, by query or by body. Saving puts a required relation id
 * in place of the optional one.
 */
const MOMENT = { customer_relation_id: optional(count), recorded_at: wallClock }

/**
 * Readings are saved under the kind in the path, and each kind has its own fields. The app names a
 * reading later by its moment, so `recorded_at` has to come back exactly as it was saved.
 */
function vitals(state: CompanyState): Route[] {
  /** A reading goes by its person, its kind and its moment. */
  function readingAt(
    request: CompanyRequest,
    kind: string,
    { customer_relation_id: memberId, recorded_at }: { customer_relation_id?: number; recorded_at: string },
  ): Reading {
    const customer = customerOf(state, request)
    const personId = memberId && personWith(customer, memberId)
    // An absent person drops that condition from the search, and the first reading that fits is
    // taken. Times are compared as text: one with milliseconds does not equal the same time
    // without them.
    const found = recordsOf(state, customer).find(
      (record): record is Reading =>
        record.kind === kind && (!personId || record.personId === personId) && record.at === recorded_at,
    )
    if (!found) throw new Refusal(404, { error: 'There is no such reading.' })
    return found
  }

  return [
    {
      host,
      method: 'POST',
      path: '/health_profile/vitals/:/',
      respond(request, kind = '') {
        const customer = customerOf(state, request)
        // The body is read here for the person and the moment, and again below for the values,
        // because those depend on the kind.
        const moment = readBody(request, { ...MOMENT, customer_relation_id: count })
        const common = {
          id: nextId(state.books),
          personId: personWith(customer, moment.customer_relation_id),
          at: moment.recorded_at,
          isBookmarked: false,
        }
        if (kind === 'blood-sugar') {
          const sent = readBody(request, { value: number, blood_sugar_type: oneOf('FBS', 'RBS', 'PPBS') })
          customer.health.records.push({
            ...common,
            kind,
            value: sent.value,
            sugarKind: sent.blood_sugar_type,
          })
        } else if (kind === 'blood-pressure') {
          // Both pressures are read before the push, so a reading is not stored with only one of
          // them.
          const sent = readBody(request, { systolic_value: number, diastolic_value: number })
          customer.health.records.push({
            ...common,
            kind,
            systolic: sent.systolic_value,
            diastolic: sent.diastolic_value,
          })
        } else throw new Refusal(404, { error: `We keep no ${kind}.` })
        return created({ data: { id: common.id } })
      },
    },
    {
      host,
      method: 'DELETE',
      path: '/health_profile/vitals/:/',
      respond(request, kind = '') {
        // The person and the moment come from the query here, while the bookmark route takes them
        // from the body.
        deleteRecord(customerOf(state, request), readingAt(request, kind, readQuery(request, MOMENT)))
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/health_profile/vitals/:/bookmarks/',
      respond(request, kind = '') {
        const sent = readBody(request, { ...MOMENT, action: oneOf('add', 'remove') })
        // Adding and removing set the flag outright, so repeating a request changes nothing more.
        readingAt(request, kind, sent).isBookmarked = sent.action === 'add'
        return {}
      },
    },
  ]
}
