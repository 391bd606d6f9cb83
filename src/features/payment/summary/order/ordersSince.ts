import { getOrderDetails } from '@/core/api/endpointCatalogue'
import { getPatientActiveOrder, type PlacedOrder } from '@/core/api/patientApi'
import { stripAndLowerCase } from '@/core/text'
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

/** Who gets which tests. The company tells it alike of an order's price and of the order. */
export const contentsOf = (patients: Patient[] = []) =>
  patients
    .map(({ patientName, tests }) => ({ patientName, items: tests?.tests ?? [] }))
    .filter(({ items }) => items.length > 0)
    .map(({ patientName, items }) => [patientName, ...items.map(({ name }) => name).sort()])
    .map(texts => texts.map(stripAndLowerCase).join('\n'))
    .sort()
    .join('\n\n')

/** "others": somebody has ordered since, but not this, as when a family shares the account. */
type Finding = PlacedOrder | 'none' | 'others'

export const isPlaced = (finding?: Finding): finding is PlacedOrder => typeof finding === 'object'

/** What has become of an order that went out. Nothing when the company can't be asked, or nobody knows what is new. */
export async function findOrder({ ordersBefore, contents }: SentOrder): Promise<Finding | undefined> {
  if (!ordersBefore) return undefined
  try {
    const since = (await allOrders()).filter(({ id }) => !ordersBefore.includes(String(id)))
    for (const { id, uuid: token = '', status } of since) {
      const { data: order } = await getOrderDetails(id, token)
      if (contentsOf(order.patient_information) === contents) return { oms_request_id: id, token, status }
    }
    return since.length > 0 ? 'others' : 'none'
  } catch {
    return undefined
  }
}

const LOOKS_FOR_MS = 20_000
const NEXT_LOOK_AFTER_MS = 4_000

/** The company may still be at work on the order, so only the last look counts when it finds nothing. */
export async function awaitOrder(order: SentOrder, isWanted: () => boolean): Promise<Finding | undefined> {
  const lastLookAt = Date.now() + LOOKS_FOR_MS
  for (;;) {
    const isLast = Date.now() >= lastLookAt
    const finding = await findOrder(order)
    if (isPlaced(finding) || isLast || !order.ordersBefore || !isWanted()) return finding
    await new Promise<void>(resolve => setTimeout(resolve, NEXT_LOOK_AFTER_MS))
  }
}
