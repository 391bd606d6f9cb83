import { randomUUID } from 'node:crypto'
import { ORDER_STATUSES, type OrderStatus } from '../../src/core/api/orderRecords'
import type { Address } from '../data/address'
import { DAY_MS, indianDate, indianMoment } from '../data/indianTime'
import type { Item } from '../pricing/items'

export { ORDER_STATUSES, type OrderStatus }

/** An unpaid order keeps its slots this long. */
export const TIME_TO_PAY_MS = 15 * 60 * 1000

/** One patient's part of an order. */
export type PatientOrder = {
  /** This patient's own order inside the request. */
  id: number
  memberId?: number
  name: string
  age: string
  gender: string
  /** With the prices that they were ordered at. */
  items: Item['record'][]
  notes?: string
  /** The report can also be read as an interactive page. */
  hasKezReport: boolean
}

export type Order = {
  /** The request. Its first three letters are the city's code. */
  id: string
  /** Opens the order without signing in. */
  uuid: string
  mobileNumber: string
  status: OrderStatus
  /** The time at which it reached its status, and each status before. */
  reached: Partial<Record<OrderStatus, number>>
  placedAt: number
  patients: PatientOrder[]
  address?: Address
  hubId?: number
  /** When each collection takes place, in their order. None: the company has yet to call about it. */
  visits: number[]
  /** Gets the reports, too. */
  doctorName?: string
  couponCode?: string
  totalRupees: number
  isPaid: boolean
  /** The time at which the company cancels it, if it is still unpaid. */
  expiresAt?: number
  /** While only some reports are ready: how many tests have theirs. */
  readyReports?: number
  /** Why the customer cancelled it. */
  cancelledBecause?: string
  /** The customer's opinion of the visit. */
  feedback?: { stars: number; words: string }
  /** The order takes its steps by itself. */
  isMoving?: boolean
  changedAt: number
  /**
   * The order belongs to the data set, and nobody has changed it. Its times are moved along, so that it doesn't grow
   * old.
   */
  isSample?: boolean
}

export type NewOrder = Omit<Order, 'uuid' | 'reached' | 'placedAt' | 'changedAt'> & { placedAt?: number }

export function openOrder(fields: NewOrder, now: number): Order {
  const { placedAt = now, status } = fields
  const order = { uuid: randomUUID(), ...fields, placedAt, changedAt: now, reached: {} }
  reach(order, status, placedAt)
  return order
}

const placeOf = (status: OrderStatus) => ORDER_STATUSES.indexOf(status)

/** Moves an order to a later or earlier status. Skipped statuses count as reached at the same moment. */
export function reach(order: Order, status: OrderStatus, at: number) {
  const place = placeOf(status)
  if (status !== 'cancelled') {
    ORDER_STATUSES.forEach((each, index) => {
      if (index < place) order.reached[each] ??= at
      else delete order.reached[each]
    })
    delete order.cancelledBecause
  }
  if (place < placeOf(order.status) && place < placeOf('delivering_sample_to_lab')) planAgain(order, at)
  order.status = status
  order.reached[status] = at
  // Without a slot, customer and company agree on one by phone.
  if (order.reached.confirmed !== undefined && order.visits.length === 0)
    order.visits = [indianMoment(indianDate(at), '09:00', 1)]
}

/** Visits that have passed lie ahead once more, at the same times of day. */
function planAgain(order: Order, now: number) {
  const [firstVisit = now] = order.visits
  const daysLate = Math.max(0, Math.ceil((now - firstVisit) / DAY_MS))
  order.visits = order.visits.map(visit => visit + daysLate * DAY_MS)
  delete order.feedback
}
