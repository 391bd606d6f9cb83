import type { OrderRecord } from '@/core/api/orderRecords'
import { getOrderDetails, getPatientActiveOrder, type PlacedOrder } from '@/core/api/ordersApi'
import { chosenSlots } from '@/core/api/slotRecords'
import { formatTimeToIST, timeValue } from '@/core/dates/dateTimeUtils'
import { isRefusal, readApiError } from '@/core/http/apiError'
import type { SentOrder } from '@/features/cart/order/sentOrderSlice'
import { isSent, type SummaryPage } from '@/features/payment/summary/state/summaryPage'

// If the answer to an order is lost, the company's list of orders shows whether the order was placed.

async function allOrders() {
  const { data } = await getPatientActiveOrder()
  if (!data) throw new Error('The answer names no orders.')
  return data
}

/** Notes the customer's orders before the page sends its own, so that the new order can be recognised later. */
export async function noteOrdersBefore({ ordersBefore, state }: SummaryPage) {
  if (ordersBefore.current()) return
  const orders = await allOrders().catch(() => undefined)
  if (!isSent(state.current())) ordersBefore.set(orders?.map(({ id }) => String(id)))
}

type Patient = { patientName?: string; tests?: { tests?: { name?: string }[] } }

/**
 * Each patient's name, followed by their tests. The company writes them in the same way in an order's price and in the
 * order.
 */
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

/** "unclear": there are orders that may be the same one, with other names or at another time. */
type Finding = PlacedOrder | 'none' | 'unclear'

export const isPlaced = (finding?: Finding): finding is PlacedOrder => typeof finding === 'object'

/**
 * Looks whether an order that was sent has been placed. undefined if the company can't be asked. If the order
 * `isJustSent` and there is only one new order, it compares only the patients: the tests may have other names than when
 * they were priced.
 */
export async function findOrder(sent: SentOrder, isJustSent = false): Promise<Finding | undefined> {
  const { ordersBefore, contents, sentAt } = sent
  const orders = await allOrders().catch(() => undefined)
  if (!orders) return undefined
  // A cancelled order isn't the one, nor is one that was completed before this one was sent.
  const since = orders.filter(
    ({ id, status, completed_on: completedOn }) =>
      status !== 'cancelled' &&
      !ordersBefore?.includes(String(id)) &&
      !(completedOn && timeValue(completedOn) < sentAt),
  )
  const isAlone = isJustSent && ordersBefore && since.length === 1
  const looks = since.map(async ({ id, uuid: token = '', status }) => {
    const { data: order } = await getOrderDetails(id, token)
    const found = contentsOf(order.patient_information)
    const isSame = areSame(found, contents) || (isAlone && areSame(peopleOf(found), peopleOf(contents)))
    // Without the list of earlier orders, this may be an order that she placed last month.
    const isInTime = ordersBefore !== undefined || isAtItsTime(order, sent)
    if (isSame && isInTime) return { oms_request_id: id, token, status }
    return isSame || isInTime ? 'unclear' : 'none'
  })
  // Without the list of earlier orders, this may be an old order that can never be read. It must not keep the customer
  // from ordering. A new order may well be the one, so the company is asked again about it.
  const isUnclear = (failure: unknown) =>
    isRefusal(failure) || (!ordersBefore && readApiError(failure).code !== 'ERR_NETWORK')
  const findings = await Promise.all(
    looks.map(look => look.catch((failure: unknown) => (isUnclear(failure) ? 'unclear' : undefined))),
  )
  const placed = findings.find(isPlaced)
  if (placed || findings.includes(undefined)) return placed
  return findings.includes('unclear') ? 'unclear' : 'none'
}

/** If the company still has to call about an order, it has no time. It had none when it was sent, either. */
function isAtItsTime({ collection_time: [visit] = [] }: OrderRecord, { slots }: SentOrder) {
  const time = visit?.preferred_collection_time ?? visit?.confirmed_collection_time
  return formatTimeToIST(time) === formatTimeToIST(chosenSlots(slots)[0]?.slot_datetime)
}

const LOOKS_FOR_MS = 20_000
const NEXT_LOOK_AFTER_MS = 4_000

/** The company may still be working on the order. So only the last look may decide that there is none. */
export async function awaitOrder(order: SentOrder, isWanted: () => boolean): Promise<Finding | undefined> {
  const lastLookAt = Date.now() + LOOKS_FOR_MS
  for (;;) {
    const isLast = Date.now() >= lastLookAt
    // Only the last look compares patients alone. An earlier one might mistake another order for the same patients for
    // this one.
    const finding = await findOrder(order, isLast)
    if (isPlaced(finding) || isLast || !isWanted()) return finding
    await new Promise<void>(resolve => setTimeout(resolve, NEXT_LOOK_AFTER_MS))
  }
}
