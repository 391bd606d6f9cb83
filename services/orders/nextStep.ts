import type { Order, OrderStatus } from './order'
import { readyTests, testsOf } from './reports'

/** The names of these statuses while the order is unpaid. Reports stay locked then. */
const UNPAID: Partial<Record<OrderStatus, OrderStatus>> = {
  payment_completed: 'payment_initiated',
  partial_reports_ready: 'partial_reports_ready_payment_not_completed',
  completed: 'reports_ready_payment_not_completed',
}
const PAID = Object.fromEntries(
  Object.entries(UNPAID).map(([paid, unpaid]) => [unpaid, paid]),
) as typeof UNPAID

const NEXT: Partial<Record<OrderStatus, OrderStatus>> = {
  initiated: 'scheduling',
  scheduling: 'confirmed',
  queued: 'confirmed',
  confirmed: 'collection_in_process',
  collection_in_process: 'delivering_sample_to_lab',
  delivering_sample_to_lab: 'sample_collected',
  sample_collected: 'sample_received_in_lab',
  payment_initiated: 'payment_completed',
}

/** An order's reports come in this many parts at most, even if it has many tests. */
const MOST_PARTS = 5

/** Each step takes this long, and so does each part of the reports. */
const STEP_MS = 30 * 1000
/** Long enough to move or cancel the visit. */
const CONFIRMED_MS = 3 * 60 * 1000

type Step = { status: OrderStatus; readyReports?: number }

export const isWaitingForMoney = ({ status, isPaid }: Order) => status === 'queued' && !isPaid

/** The next thing that happens to an order if nobody does anything. undefined: nothing more happens. */
export function nextStep(order: Order): Step | undefined {
  const { status } = order
  if (isWaitingForMoney(order)) return { status: 'cancelled' }
  if (status === 'completed' || status === 'reports_ready_payment_not_completed' || status === 'cancelled')
    return undefined
  const next = NEXT[status]
  return next ? { status: next } : moreReports(order)
}

/** When an order takes its next step by itself, if it ever does. */
export function movesAt(order: Order): number {
  if (isWaitingForMoney(order)) return order.expiresAt ?? Infinity
  if (!order.isMoving) return Infinity
  return order.changedAt + (order.status === 'confirmed' ? CONFIRMED_MS : STEP_MS)
}

function moreReports(order: Order): Step {
  const total = testsOf(order).length
  const readyReports = readyTests(order).size + Math.ceil(total / MOST_PARTS)
  const status = readyReports < total ? 'partial_reports_ready' : 'completed'
  return { status: statusWhen(order.isPaid, status), readyReports }
}

/** The status's name for a paid order, or for an unpaid one. */
export const statusWhen = (isPaid: boolean, status: OrderStatus): OrderStatus =>
  (isPaid ? PAID : UNPAID)[status] ?? status

/** Some statuses tell whether the order is paid. undefined: this one doesn't. */
export function isPaidIn(status: OrderStatus): boolean | undefined {
  if (status in UNPAID) return true
  return status in PAID ? false : undefined
}
