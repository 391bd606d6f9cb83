import type { Hub } from '../data/cities'
import { DAY_MS, indianDate, indianHour, indianMoment, withoutZone } from '../data/indianTime'
import type { VisitKind } from './collectionPlan'
import { SLOT_MS, type SlotBook } from './slotBook'

const MEAL_GAP_MS = 2 * 60 * 60 * 1000

// Every slot carries all later visits that may follow it. More times for these would make the answer too large.
const PICKUP_TIMES = ['07:00', '07:30', '08:00', '08:30', '09:00', '09:30'] as const
const PICKUP_DAYS = 2

export function slotRecord(startsAt: number) {
  const hour = indianHour(startsAt)
  return {
    slot_datetime: withoutZone(startsAt),
    is_morning_slot: hour < 12,
    is_afternoon_slot: hour >= 12 && hour < 17,
    is_evening_slot: hour >= 17,
  }
}

export type Offer = ReturnType<typeof slotRecord> & {
  available_tervos: number[]
  next_available_slots?: Record<string, Record<string, Offer>>
}

/** A can is filled from one morning to the next, and fetched when a whole day has passed since it came. */
function pickupMoments(droppedAt: number) {
  const earliest = droppedAt + DAY_MS
  const date = indianDate(earliest)
  const firstDay = indianMoment(date, PICKUP_TIMES[0]) >= earliest ? 0 : 1
  return Array.from({ length: PICKUP_DAYS }, (_, day) =>
    PICKUP_TIMES.map(time => indianMoment(date, time, firstDay + day)),
  ).flat()
}

/**
 * The slots of a day, the full ones included. Each carries, by day, the free slots of the next visit. If the later
 * visits find no room after a slot, it counts as full.
 */
export function offeredSlots(book: SlotBook, hub: Hub, date: string, laterVisits: VisitKind[] = []) {
  const known = new Map<number, boolean>()
  function isFree(startsAt: number) {
    if (!known.has(startsAt)) known.set(startsAt, book.isFree(hub, startsAt))
    return known.get(startsAt)
  }

  function momentsAfter(startsAt: number, kind: VisitKind) {
    if (kind !== 'afterMeal') return pickupMoments(startsAt).filter(isFree)
    const onTime = startsAt + MEAL_GAP_MS
    return isFree(onTime) ? [onTime, onTime + SLOT_MS].filter(isFree) : []
  }

  function offer(startsAt: number, [next, ...rest]: VisitKind[]): Offer {
    const slot = { ...slotRecord(startsAt), available_tervos: book.freePeople(hub, startsAt) }
    if (!next || slot.available_tervos.length === 0) return slot
    const days: Offer['next_available_slots'] = {}
    for (const moment of momentsAfter(startsAt, next)) {
      const later = offer(moment, rest)
      if (later.available_tervos.length > 0) (days[indianDate(moment)] ??= {})[later.slot_datetime] = later
    }
    return Object.keys(days).length > 0
      ? { ...slot, next_available_slots: days }
      : { ...slot, available_tervos: [] }
  }

  return Object.fromEntries(
    book.slotsOf(date).map(startsAt => [withoutZone(startsAt), offer(startsAt, laterVisits)]),
  )
}
