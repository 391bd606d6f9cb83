import type { Books } from '../books'
import { Refusal } from '../server/exchange'
import { type NewOrder, openOrder, type Order, type OrderStatus, reach } from './order'

const UNLOCKED_BY_PAYMENT: Partial<Record<OrderStatus, OrderStatus>> = {
  queued: 'confirmed',
  partial_reports_ready_payment_not_completed: 'partial_reports_ready',
  reports_ready_payment_not_completed: 'completed',
}

/** All orders. Whoever follows one hears of each of its changes. */
export class OrderBook {
  constructor(
    private readonly books: Books,
    private readonly now: () => number,
    private readonly onChange: (order: Order) => void,
  ) {}

  /** The newest first. */
  all(): Order[] {
    return Object.values(this.books.orders).sort((one, other) => other.placedAt - one.placedAt)
  }

  ofCustomer(mobileNumber: string): Order[] {
    return this.all().filter(order => order.mobileNumber === mobileNumber)
  }

  /** An order shows itself only to those who have its token. */
  find(id: string, token: string): Order {
    const order = this.books.orders[id]
    if (!order || order.uuid !== token) throw new Refusal(404, { detail: 'There is no such order.' })
    return order
  }

  place(fields: NewOrder): Order {
    const order = openOrder(fields, this.now())
    this.books.orders[order.id] = order
    this.onChange(order)
    return order
  }

  change(order: Order, fields: Partial<Omit<Order, 'id' | 'uuid'>>) {
    const { status = order.status, ...others } = fields
    if (status !== order.status) reach(order, status, this.now())
    Object.assign(order, others, { isSample: false })
    this.onChange(order)
  }

  /** The money has come: what waited for it goes on. */
  markPaid(order: Order) {
    const status = UNLOCKED_BY_PAYMENT[order.status] ?? order.status
    this.change(order, { isPaid: true, expiresAt: undefined, status })
  }

  /** How many collections of a hub begin then. */
  visitsAt(hubId: number, startsAt: number): number {
    return Object.values(this.books.orders).filter(
      order => order.hubId === hubId && order.status !== 'cancelled' && order.visits.includes(startsAt),
    ).length
  }
}
