/*
 * Stores, deletes and bookmarks readings, with the kind taken from the path. Saving reads the body
 * twice: first the person and the moment, then the values that belong to the kind. Deleting and
 * bookmarking are sent no id, so both find their reading through readingAt, the one from the query
 * and the other from the body.
 */
import type { Reading } from '../../health/healthFile'
import { personWith } from '../../health/people'
import { deleteRecord, recordsOf } from '../../health/records'
import { type CompanyRequest, created, empty, Refusal, type Route } from '../../server/exchange'
import { count, number, oneOf, optional, readBody, readQuery } from '../../server/fields'
import type { CompanyState } from '../../state'
import { nextId } from '../../storage/books'
import { customerOf } from '../caller'
import { wallClock } from './wallClock'

const host = 'API_HOST'

/**
 * What names a reading when it is looked up. The person may be left out here, but not when a
 * reading is saved.
 */
const MOMENT = { customer_relation_id: optional(count), recorded_at: wallClock }

/** The least and the most that a living person can have, in mg/dL and in mm/Hg. */
const POSSIBLE = { sugar: [20, 800], systolic: [50, 300], diastolic: [20, 200] } as const

/**
 * Both limits are allowed: a sugar of 20 or 800 passes, 19 or 801 is refused. The refusal carries
 * the field's name, which tells the two pressures apart.
 */
function refuseImprobable(field: string, value: number, [least, most]: readonly [number, number]) {
  if (value < least || value > most) throw new Refusal(400, { [field]: ['improbable'] })
}

/** Blood sugar and blood pressure, as the family measures them at home. */
export function vitalRoutes(state: CompanyState): Route[] {
  /** Finds a reading by its person, its kind and its moment. */
  function readingAt(
    request: CompanyRequest,
    kind: string,
    { customer_relation_id: memberId, recorded_at }: { customer_relation_id?: number; recorded_at: string },
  ): Reading {
    const customer = customerOf(state, request)
    const personId = memberId && personWith(customer, memberId)
    // Without a person, a reading of anyone in these records will do. The moment is compared as
    // text, so 08:00:00 does not match 08:00:00.000 of the same day. If several readings fit, the
    // first is taken.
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
        // The later key replaces the optional one from MOMENT, so a new reading must name its
        // person.
        const moment = readBody(request, { ...MOMENT, customer_relation_id: count })
        const common = {
          id: nextId(state.books),
          personId: personWith(customer, moment.customer_relation_id),
          at: moment.recorded_at,
          isBookmarked: false,
        }
        if (kind === 'blood-sugar') {
          const sent = readBody(request, { value: number, blood_sugar_type: oneOf('FBS', 'RBS', 'PPBS') })
          refuseImprobable('value', sent.value, POSSIBLE.sugar)
          customer.health.records.push({
            ...common,
            kind,
            value: sent.value,
            sugarKind: sent.blood_sugar_type,
          })
        } else if (kind === 'blood-pressure') {
          const sent = readBody(request, { systolic_value: number, diastolic_value: number })
          // Both pressures are checked before the push, so one improbable value keeps the whole
          // reading out.
          refuseImprobable('systolic_value', sent.systolic_value, POSSIBLE.systolic)
          refuseImprobable('diastolic_value', sent.diastolic_value, POSSIBLE.diastolic)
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
        // The mark is set on the very object that the search found, so it lasts only as long as
        // recordsOf hands out the stored records.
        readingAt(request, kind, sent).isBookmarked = sent.action === 'add'
        return {}
      },
    },
  ]
}
