import { getOrderDetails } from '@/core/api/ordersApi'
import { getPatientActiveOrder, type PlacedOrder } from '@/core/api/ordersApi'
import type { SentOrder } from '@/features/cart/order/sentOrderSlice'
import { isSent, type SummaryPage } from '@/features/payment/summary/state/summaryPage'

// Where the answer to an order is lost, the company's own list tells whether the order was placed.

async function allOrders() {
  const { data } = await getPatientActiveOrder()
  if (!data) throw new Error('The answer names no orders.')
  return data
}

/** Notes which orders there are while the page is open, for as long as its own can't be among them. */
export async function noteOrdersBefore({ ordersBefore, state }: SummaryPage) {
  if (ordersBefore.current()) return
  const orders = await allOrders().catch(() => undefined)
  if (!isSent(state.current())) ordersBefore.set(orders?.map(({ id }) => String(id)))
}

type Patient = { patientName?: string; tests?: { tests?: { name?: string }[] } }

/** Who gets which tests: the name, then theirs. The company tells it alike of an order's price and of the order. */
export const contentsOf = (patients: Patient[] = []) =>
  patients
    .map(({ patientName, tests }) => ({ patientName, items: tests?.tests ?? [] }))
    .filter(({ items }) => items.length > 0)
    .map(({ patientName, items }) => [
      asWritten(patientName),
      ...items.map(({ name }) => asWritten(name)).sort(),
    ])
    .sort()

const asWritten = (name = '') => name.toLowerCase().trim().replace(/\s+/g, ' ')

const areSame = (some: unknown, others: unknown) => JSON.stringify(some) === JSON.stringify(others)

const peopleOf = (contents: string[][]) => contents.map(([name]) => name)

/** "unclear": there are new orders but not this, as when a family shares the account, or nobody knows what is new. */
type Finding = PlacedOrder | 'none' | 'unclear'

export const isPlaced = (finding?: Finding): finding is PlacedOrder => typeof finding === 'object'

/**
 * What has become of an order that went out; undefined when the company can't be asked. One that `isJustSent` is known
 * by its patients alone, in case its tests have other names than when they were priced.
 */
export async function findOrder(
  { ordersBefore, contents }: SentOrder,
  isJustSent = false,
): Promise<Finding | undefined> {
  if (!ordersBefore) return 'unclear'
  const orders = await allOrders().catch(() => undefined)
  if (!orders) return undefined
  const since = orders.filter(({ id }) => !ordersBefore.includes(String(id)))
  for (const { id, uuid: token = '', status } of since) {
    const answer = await getOrderDetails(id, token).catch(() => undefined)
    const found = contentsOf(answer?.data.patient_information)
    const isAlone = isJustSent && since.length === 1
    if (areSame(found, contents) || (isAlone && areSame(peopleOf(found), peopleOf(contents))))
      return { oms_request_id: id, token, status }
  }
  return since.length > 0 ? 'unclear' : 'none'
}

const LOOKS_FOR_MS = 20_000
const NEXT_LOOK_AFTER_MS = 4_000

/** The company may still be at work on the order, so only the last look counts when it finds nothing. */
export async function awaitOrder(order: SentOrder, isWanted: () => boolean): Promise<Finding | undefined> {
  const lastLookAt = Date.now() + LOOKS_FOR_MS
  for (;;) {
    const isLast = Date.now() >= lastLookAt
    // Until then, another order for the same patients could be taken for it.
    const finding = await findOrder(order, isLast)
    if (isPlaced(finding) || isLast || !order.ordersBefore || !isWanted()) return finding
    await new Promise<void>(resolve => setTimeout(resolve, NEXT_LOOK_AFTER_MS))
  }
}
