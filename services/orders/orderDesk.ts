import type { SlotBook } from '../scheduler/slotBook'
import { Refusal } from '../server/exchange'
import { isPaidIn, movesAt, nextStep, statusWhen } from './nextStep'
import { type Order, type OrderStatus, TIME_TO_PAY_MS } from './order'
import type { OrderBook } from './orderBook'
import { testsOf } from './reports'
import { visitsFrom } from './visits'

/** This long before a visit, its time is fixed. */
const NOTICE_MS = 45 * 60 * 1000

const CHANGEABLE: OrderStatus[] = ['initiated', 'scheduling', 'queued', 'confirmed']

/** Moves orders on: by themselves, as their customers ask, or by hand from the control page and tests. */
export class OrderDesk {
  constructor(
    private readonly book: OrderBook,
    private readonly slotBook: SlotBook,
    private readonly now: () => number,
  ) {}

  /** Takes the next step of each order whose time has come. */
  goOn() {
    const due = this.book.all().filter(order => movesAt(order) <= this.now() && nextStep(order))
    for (const order of due) {
      // The data set always keeps an unpaid order.
      if (order.isSample) this.book.change(order, { expiresAt: this.now() + TIME_TO_PAY_MS, isSample: true })
      else this.step(order)
    }
  }

  /** Takes the order's next step now. */
  step(order: Order) {
    const next = nextStep(order)
    if (next) this.book.change(order, { ...next, isPaid: isPaidIn(next.status) ?? order.isPaid })
  }

  /** Sets any status, and everything that belongs to it. */
  setStatus(order: Order, status: OrderStatus) {
    const isPaid = isPaidIn(status) ?? order.isPaid
    this.book.change(order, {
      status,
      isPaid,
      readyReports: Math.ceil(testsOf(order).length / 2),
      expiresAt: this.expiryOf(status, isPaid),
    })
  }

  setPaid(order: Order, isPaid: boolean) {
    if (isPaid) this.book.markPaid(order)
    else {
      const status = statusWhen(false, order.status)
      this.book.change(order, { isPaid, status, expiresAt: this.expiryOf(status, isPaid) })
    }
  }

  reschedule(order: Order, startsAt: number) {
    this.refuseIfTooLate(order)
    const visits = visitsFrom(this.slotBook, order, startsAt)
    if (!visits) throw new Refusal(400, { detail: 'Slot unavailable' })
    this.book.change(order, { visits })
  }

  /** A customer who has paid gets the money back. */
  cancel(order: Order, cancelledBecause: string) {
    this.refuseIfTooLate(order)
    this.book.change(order, { status: 'cancelled', cancelledBecause })
  }

  private expiryOf = (status: OrderStatus, isPaid: boolean) =>
    status === 'queued' && !isPaid ? this.now() + TIME_TO_PAY_MS : undefined

  private refuseIfTooLate({ status, visits: [visit = Infinity] }: Order) {
    if (!CHANGEABLE.includes(status) || this.now() >= visit - NOTICE_MS)
      throw new Refusal(400, { detail: 'It is too late to change this order. Please call us.' })
  }
}
