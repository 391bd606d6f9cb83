/*
 * Lists a day's slots with the number of people free at each, locks chosen slots, and releases
 * them. The three handlers share one slot book, which `slotRoutes` makes when it is called, so a
 * second call works with a separate book. A lock gives out a slot id and a token for each slot,
 * and the release handler passes both back to the book.
 */
import { indianHour, withoutZone } from '../data/indianTime'
import { SlotBook } from '../data/slotBook'
import { empty, Refusal, type Route } from '../server/exchange'
import {
  count,
  day,
  flag,
  listOf,
  matching,
  mobileNumber,
  oneOf,
  optional,
  readBody,
  readFields,
  readQuery,
  text,
} from '../server/fields'
import type { CompanyState } from '../state'
import { hubAt, POSITION } from './places'

const moment = matching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$/, 'Datetime has wrong format.')

const WANTED_SLOT = {
  slot_datetime: moment,
  collection_sequence: count,
  slot_duration: count,
  skills: listOf(text),
}
/** A slot that was chosen and never locked is released too. It has neither id nor token, and frees nothing. */
const HELD_SLOT = { slot_id: optional(text), token: optional(text), is_available: oneOf(true) }

/**
 * One of the three flags is true for any hour: 11 is morning, 12 to 16 are afternoon, and from 17
 * on it is evening.
 */
function slotRecord(startsAt: number) {
  const hour = indianHour(startsAt)
  return {
    slot_datetime: withoutZone(startsAt),
    is_morning_slot: hour < 12,
    is_afternoon_slot: hour >= 12 && hour < 17,
    is_evening_slot: hour >= 17,
  }
}

export function slotRoutes({ now }: CompanyState): Route[] {
  const book = new SlotBook(now)
  return [
    {
      host: 'SCHEDULER',
      method: 'GET',
      path: '/task/public/available/slot/',
      respond(request) {
        const { request_date: date, ...place } = readQuery(request, { ...POSITION, request_date: day })
        const hub = hubAt(place)
        // `slotsOf` gets only the date, so the hub affects the number of people and not which
        // slots are listed.
        const slots = book.slotsOf(date).map(startsAt => ({
          ...slotRecord(startsAt),
          available_tervos: book.freePeople(hub, startsAt),
        }))
        // The answer is an object keyed by datetime, and each slot repeats its key in
        // `slot_datetime`.
        return { result: Object.fromEntries(slots.map(slot => [slot.slot_datetime, slot])) }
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
        // The "Z" fixes the zone; a text without it would be parsed in the local zone of the
        // machine.
        const moments = sent.requested_collection_slots.map(slot => Date.parse(`${slot.slot_datetime}Z`))
        // This check covers the whole request before anything is held, so a refusal leaves no slot
        // locked halfway.
        if (!moments.every(startsAt => book.isFree(hub, startsAt)))
          throw new Refusal(404, { detail: 'This slot is no longer available.' })
        const result = moments.map(startsAt => {
          const { slotId, token } = book.hold(hub, startsAt)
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
        const slots = listOf(slot => readFields(slot, HELD_SLOT))(request.json)
        // An entry needs both id and token to reach the book. Others are passed over, and the
        // answer is empty either way.
        for (const { slot_id, token } of slots) if (slot_id && token) book.release(slot_id, token)
        return empty
      },
    },
  ]
}
