import { createHash } from 'node:crypto'
import { withoutZone } from '../data/indianTime'
import type { Hold, SlotBook } from '../scheduler/slotBook'
import { Refusal } from '../server/exchange'
import type { CompanyState } from '../state'
import type { OrderForm } from './orderForm'
import { priceOrder } from './priceOrder'

function holdsOf({ slots = [], customer_number }: OrderForm, book: SlotBook): Hold[] {
  const holds = slots
    .flatMap(({ slot_id, token }) => book.findHold(slot_id, token) ?? [])
    .filter(({ mobileNumber }) => mobileNumber === customer_number)
  if (holds.length < slots.length)
    throw new Refusal(400, { type: 'slot', error: 'These slots are not held any more.' })
  return holds
}

/**
 * Stands for a price and everything in it. The app has to send it with the order, which proves that the customer saw
 * this price.
 */
function tokenFor(mobileNumber: string, { total_price, order_details }: ReturnType<typeof priceOrder>) {
  const items = order_details.map(({ patientIdClient, tests }) => [
    patientIdClient,
    tests.tests.map(({ name, test_price }) => [name, test_price]),
  ])
  return createHash('sha256')
    .update(JSON.stringify([mobileNumber, total_price, items]))
    .digest('hex')
}

/** The price of an order that lacks nothing, and whether its slots are held. */
export function priceSummary(order: OrderForm, { books, slotBook, now }: CompanyState) {
  const holds = holdsOf(order, slotBook)
  const priced = priceOrder(order, books, holds.at(-1)?.startsAt)
  if (priced.order_details.every(({ tests }) => tests.tests.length === 0))
    throw new Refusal(400, { type: 'order', error: 'There is nothing to test.' })
  const heldUntil = Math.min(...holds.map(({ until }) => until))
  return {
    holds,
    priced: {
      ...priced,
      estimation_token: tokenFor(order.customer_number, priced),
      is_request_can_be_scheduled: holds.length > 0,
      slot_details_list: holds.map(({ startsAt }, index) => ({
        slot_datetime: withoutZone(startsAt),
        ...(index === 0 && { slot_valid_time_in_seconds: Math.floor((heldUntil - now()) / 1000) }),
      })),
    },
  }
}
