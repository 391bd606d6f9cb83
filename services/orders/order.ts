import { randomUUID } from 'node:crypto'
import type { OrderStatus } from '../../src/core/api/orderRecords'
import type { Address } from '../data/customer'
import type { Item } from '../pricing/items'

export type { OrderStatus }

/** What one patient of an order gets. */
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
  /** When each status was last reached; the first one is that of the placing. */
  reached: Partial<Record<OrderStatus, number>>
  placedAt: number
  patients: PatientOrder[]
  address?: Address
  hubId?: number
  /** When each collection takes place, in their order. None: the company has yet to call about it. */
  visits: number[]
  couponCode?: string
  totalRupees: number
  isPaid: boolean
  /** When the company cancels it unless it is paid. */
  expiresAt?: number
  /** Of the data set and never touched: its times are moved along, so that it doesn't grow old. */
  isSample?: boolean
}

export type NewOrder = Omit<Order, 'uuid' | 'reached' | 'placedAt'> & { placedAt?: number }

export function openOrder(fields: NewOrder, now: number): Order {
  const { placedAt = now, status } = fields
  return { uuid: randomUUID(), ...fields, placedAt, reached: { [status]: placedAt } }
}
