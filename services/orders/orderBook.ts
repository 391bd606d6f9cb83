import { DAY_MS } from '../data/indianTime'
import { Refusal } from '../server/exchange'
import type { Books } from '../storage/books'
import { statusWhen } from './nextStep'
import { type NewOrder, openOrder, type Order, reach } from './order'

const HALF_A_YEAR_MS = 180 * DAY_MS

type BookOptions = {
  books: Books
  now(): number
  /** Called after each change of an order, to tell the apps that follow it. */
  onChange(order: Order): void
  /** New orders take their steps by themselves. */
  isMoving?: boolean
}

/** All orders. */
export class OrderBook {
  constructor(private readonly options: BookOptions) {}

  private get orders() {
    return this.options.books.orders
  }

  /** The newest first. */
  all(): Order[] {
    return Object.values(this.orders).sort((one, other) => other.placedAt - one.placedAt)
  }

  ofCustomer(mobileNumber: string): Order[] {
    return this.all().filter(order => order.mobileNumber === mobileNumber)
  }

  /** The orders that a customer may still look after. Older reports stand in the health records. */
  recentOf(mobileNumber: string): Order[] {
    const since = this.options.now() - HALF_A_YEAR_MS
    return this.ofCustomer(mobileNumber).filter(({ placedAt }) => placedAt > since)
  }

  /** Finds an order for a caller who has its token. */
  find(id: string, token: string): Order {
    const order = this.orders[id]
    if (!order || order.uuid !== token) throw new Refusal(404, { detail: 'There is no such order.' })
    return order
  }

  place(fields: NewOrder): Order {
    const order = openOrder({ isMoving: this.options.isMoving, ...fields }, this.options.now())
    this.orders[order.id] = order
    this.tellFollowers(order)
    return order
  }

  change(order: Order, fields: Partial<Omit<Order, 'id' | 'uuid' | 'changedAt'>>) {
    const now = this.options.now()
    const { status = order.status, ...others } = fields
    if (status !== order.status) reach(order, status, now)
    Object.assign(order, { isSample: false }, others, { changedAt: now })
    this.tellFollowers(order)
  }

  /** Tells the apps that follow this order about a change, which may also be in the customer's record. */
  tellFollowers(order: Order) {
    this.options.onChange(order)
  }

  /** The payment has come, so the steps that waited for it go on. */
  markPaid(order: Order) {
    const status = order.status === 'queued' ? 'confirmed' : statusWhen(true, order.status)
    this.change(order, { isPaid: true, expiresAt: undefined, status })
  }

  /** The number of a hub's collections that begin at this time. */
  visitsAt(hubId: number, startsAt: number): number {
    return Object.values(this.orders).filter(
      order => order.hubId === hubId && order.status !== 'cancelled' && order.visits.includes(startsAt),
    ).length
  }
}
