import { HUBS } from '../data/cities'
import { indianDate, withoutZone } from '../data/indianTime'
import { planCollections } from '../scheduler/collectionPlan'
import { type Offer, offeredSlots } from '../scheduler/offeredSlots'
import type { SlotBook } from '../scheduler/slotBook'
import type { Order } from './order'

/** The visits that an order needs, and each patient's share in them. */
export const planVisits = ({ patients }: Order) =>
  planCollections(
    patients.map(({ id, items }) => ({
      identifier: String(id),
      master_test_ids: items.flatMap(item => (item.is_package ? [] : item.master_test_id)),
      master_package_ids: items.flatMap(item => (item.is_package ? item.master_package_id : [])),
    })),
  )

const slotIn = (days: Offer['next_available_slots']) =>
  Object.values(days ?? {})
    .flatMap(Object.values<Offer>)
    .at(0)

/**
 * The times of an order's visits if the first one begins at `startsAt`. The later ones keep their distance. undefined:
 * there are no free slots.
 */
export function visitsFrom(book: SlotBook, order: Order, startsAt: number): number[] | undefined {
  const hub = HUBS.find(({ id }) => id === order.hubId)
  if (!hub) return undefined
  const kinds = planVisits(order).visits.map(({ kind }) => kind)
  const laterKinds = kinds.slice(1, order.visits.length)
  let slot: Offer | undefined = offeredSlots(book, hub, indianDate(startsAt), laterKinds)[
    withoutZone(startsAt)
  ]
  if (!slot || slot.available_tervos.length === 0) return undefined
  const visits = []
  for (; slot; slot = slotIn(slot.next_available_slots)) visits.push(Date.parse(`${slot.slot_datetime}Z`))
  return visits
}
