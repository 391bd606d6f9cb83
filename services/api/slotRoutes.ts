/*
 * Serves the scheduler's slot requests: listing a day's slots, planning several collections for a
 * group of patients, offering an instant visit, and locking or releasing slots. Each handler reads
 * its fields first and then asks the scheduler functions or the slot book. The book comes from the
 * company's shared state, so a hold made here also counts for the other users of that book. A lock
 * answers with a slot id and a token for each slot, and a later release has to bring both back.
 */
import { planCollections, type Visit } from '../scheduler/collectionPlan'
import { instantOffer, isInstantOfferOpen } from '../scheduler/instantVisit'
import { offeredSlots, slotRecord } from '../scheduler/offeredSlots'
import { empty, Refusal, type Route } from '../server/exchange'
import {
  count,
  day,
  flag,
  listOf,
  matching,
  mobileNumber,
  nullable,
  oneOf,
  optional,
  readBody,
  readFields,
  readQuery,
  text,
} from '../server/fields'
import type { CompanyState } from '../state'
import { hubAt, POSITION } from './placeRoutes'

/**
 * No zone is accepted here, because the lock handler adds its own "Z" before it parses the text.
 */
const moment = matching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$/, 'Datetime has wrong format.')

const WANTED_SLOT = {
  slot_datetime: moment,
  collection_sequence: count,
  slot_duration: count,
  skills: listOf(text),
}
/** The app also releases a slot that it never locked. Such a slot has neither id nor token, and nothing is freed. */
const HELD_SLOT = { slot_id: optional(text), token: optional(text), is_available: oneOf(true) }

const PATIENT = {
  identifier: text,
  master_test_ids: optional(listOf(count)),
  master_package_ids: optional(listOf(count)),
}
/** The list may hold null for a patient without items. */
const patients = (value: unknown) =>
  listOf(nullable(patient => readFields(patient, PATIENT)))(value).flatMap(patient => patient ?? [])

/**
 * Sequence numbers start at 1, so the first visit of the plan has index 0 and sequence 1.
 */
const collectionRecord = ({ skills, minutes }: Visit, index: number) => ({
  sequence: index + 1,
  skills,
  slot_duration: minutes,
})

/**
 * `now` is kept as a function and called within the handlers, so an instant offer is judged at the
 * time of its request.
 */
export function slotRoutes({ slotBook: book, now }: CompanyState): Route[] {
  return [
    {
      host: 'SCHEDULER',
      method: 'GET',
      path: '/task/public/available/slot/',
      respond(request) {
        const { request_date: date, ...place } = readQuery(request, { ...POSITION, request_date: day })
        return { result: offeredSlots(book, hubAt(place), date) }
      },
    },
    {
      host: 'SCHEDULER',
      method: 'POST',
      path: '/task/slots/multiple',
      respond(request) {
        const sent = readBody(request, { ...POSITION, request_date: day, order_details: patients })
        const { visits, shares, reason, isByPhone } = planCollections(sent.order_details)
        // The slots are offered for the first visit, and only the kinds of the visits after it go
        // along. With a single visit this list is empty, so `auto_select_slots` becomes false.
        const laterVisits = visits.slice(1).map(({ kind }) => kind)
        return {
          restructured: {
            [sent.request_date]: offeredSlots(book, hubAt(sent), sent.request_date, laterVisits),
          },
          cds_order_mapping: shares,
          cds_collections: visits.map(collectionRecord),
          cds_collection_reason: reason,
          configuration: {
            collection_count: visits.length,
            // Only customers know on which day they will fill the can.
            auto_select_slots: laterVisits[0] === 'afterMeal',
            override_to_manual_collection: isByPhone,
          },
        }
      },
    },
    {
      host: 'SCHEDULER',
      method: 'POST',
      path: '/task/public/book-now',
      respond(request) {
        const sent = readBody(request, {
          ...POSITION,
          order_details: patients,
          cut_off_eta_in_seconds: count,
        })
        const offer = instantOffer(sent, now())
        // The offer counts minutes and the cut-off counts seconds. An offer of 45 minutes is 2700
        // seconds: a cut-off of 2700 still accepts it, 2699 doesn't. Having no offer and being too
        // late give the same null.
        if (!offer || offer.minutes * 60 > sent.cut_off_eta_in_seconds) return { book_now_data: null }
        return { book_now_data: { book_now_slot: slotRecord(offer.startsAt), eta_in_minutes: offer.minutes } }
      },
    },
    {
      host: 'SCHEDULER',
      method: 'POST',
      path: '/task/lock/slot/multiple',
      respond(request) {
        const sent = readBody(request, {
          ...POSITION,
          requested_collection_slots: listOf(slot => readFields(slot, WANTED_SLOT)),
          mobile_number: mobileNumber,
          on_demand_slot: flag,
        })
        const hub = hubAt(sent)
        // Without the "Z", `Date.parse` would take the text as local time, and the result would
        // depend on the zone of the machine.
        const moments = sent.requested_collection_slots.map(slot => Date.parse(`${slot.slot_datetime}Z`))
        // An on-demand slot is checked against the instant offer instead of the book, but is held
        // in the book like the others.
        const isFree = (startsAt: number) =>
          sent.on_demand_slot ? isInstantOfferOpen(sent, startsAt, now()) : book.isFree(hub, startsAt)
        // All moments are checked before the first hold. If the second of two slots is taken, the
        // request is refused and the first isn't left locked.
        if (!moments.every(isFree)) throw new Refusal(404, { detail: 'This slot is no longer available.' })
        const result = moments.map(startsAt => {
          const { slotId, token } = book.hold(hub, startsAt, sent.mobile_number)
          const { id, name, city_code } = hub
          return { ...slotRecord(startsAt), slot_id: slotId, token, hub_details: { id, name, city_code } }
        })
        return { result }
      },
    },
    {
      host: 'SCHEDULER',
      method: 'PATCH',
      path: '/task/lock/slot/multiple',
      respond(request) {
        // The body is a bare list, so it is read without `readBody`. The whole list is read before
        // anything is released.
        const slots = listOf(slot => readFields(slot, HELD_SLOT))(request.json)
        for (const { slot_id, token } of slots) if (slot_id && token) book.release(slot_id, token)
        return empty
      },
    },
  ]
}
