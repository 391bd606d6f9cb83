import type { BrowserContext } from '@playwright/test'
import type { Company } from '../../services/company'
import { fullNameOf } from '../../services/health/people'
import type { Order } from '../../services/orders/order'
import { matches, type RequestFilter } from '../../services/server/requestFilter'
import type { LoggedRequest } from '../../services/server/requestLog'

/** A press on a button, or a start of the app, by the company's clock. */
export type Press = { at: number; what: string; isStart?: boolean }

/** Two presses on the same button within this time count as one double press. */
const DOUBLE_PRESS_MS = 600
/** The note about a press may arrive later than the request that the press caused. */
const NEWS_MS = 250

/** If one of these requests is sent twice, its data are saved twice. Others only set a value, and may be repeated. */
const SAVES: RequestFilter[] = [
  { path: '/order/customer/estimation/checkout/' },
  { path: '/order/customer/direct/' },
  { path: '/task/lock/slot/multiple' },
  { path: '/customer/address/' },
  { path: '/customer/relation/' },
  { path: '/customer/create/doctors/' },
  { path: '/customer/disease/' },
  { path: '/customer/feedback/' },
  { path: '/health_profile/account/' },
  { path: '/health_profile/prescription/' },
  { path: '/health_profile/self_note/' },
  { path: '/health_profile/vitals/*' },
  { path: '/health_record/' },
  { path: '/report/external_report/' },
]

const TRACKING_PAGE = { host: 'WEB', path: '/web-order/tracking/*' } as const
const OWN_ORDERS = { method: 'GET', path: '/customer/orders/' }
/** Fields with the customer's number, and with the number of a family member or an address. */
const NAMES_CUSTOMER = /^(customer_number|userNumber)$/
const NAMES_HERS = /^(customer_relation_id|cusotmer_relation_id|customer_address_id|address\.id)$/

/** Notes each press, beginning with the app's next start. Call this before the app opens. */
export async function watchPresses(context: BrowserContext, { now }: Company): Promise<Press[]> {
  const presses: Press[] = []
  await context.exposeBinding('notePress', (_, what: string, isStart: boolean) => {
    presses.push({ at: now(), what, isStart })
  })
  // Don't use named functions here. Some compilers mark them with a helper that the page doesn't have.
  await context.addInitScript(() => {
    const note = Reflect.get(window, 'notePress') as (what: string, isStart: boolean) => void
    if (window === top) note('start', true)
    for (const kind of ['click', 'keydown'])
      window.addEventListener(
        kind,
        event => {
          if (!(event.target instanceof Element) || ('key' in event && event.key !== 'Enter')) return
          const pressed = event.target.closest('button, a, [role], [tabindex]') ?? event.target
          note(pressed.getAttribute('aria-label') ?? pressed.textContent?.trim() ?? '', false)
        },
        true,
      )
  })
  return presses
}

/** Checks the company's books after a journey, and returns the faults in words. Let the app come to rest first. */
export const auditBooks = (company: Company, presses: Press[]): string[] => [
  ...unknownRequests(company),
  ...savedTwice(company, presses),
  ...heldTwice(company, presses),
  ...newOrders(company, presses).flatMap(order => [
    ...otherPrice(presses, order),
    ...withoutTracking(company, order),
    ...strangers(company, order),
  ]),
  ...mixedUp(company),
]

const isMade = ({ outcome }: LoggedRequest) => outcome !== undefined && outcome.status < 300
/** The orders placed since the app first opened. */
const newOrders = ({ orders }: Company, [start]: Press[]) =>
  orders.all().filter(({ placedAt }) => start && placedAt > start.at)

const unknownRequests = ({ log }: Company) => log.astray.map(place => `The company has nothing at ${place}.`)

/**
 * If an answer is lost, a customer may press again and save twice. A double press must not save twice, and the app
 * itself must not either.
 */
function savedTwice({ log, tokens }: Company, presses: Press[]) {
  const saves = log
    .find({ method: 'POST' })
    .filter(sent => isMade(sent) && SAVES.some(save => matches(save, sent)))
    .map(sent => ({
      ...sent,
      sender: tokens.ownerOf(sent.headers.authorization),
      content: JSON.stringify(sent.json ?? sent.parts),
    }))
  return saves.flatMap((save, index) => {
    const before = saves
      .slice(0, index)
      .findLast(
        ({ path, sender, content }) =>
          path === save.path && sender === save.sender && content === save.content,
      )
    if (
      !before ||
      ownPresses(presses).some(({ at }) => at > before.time + NEWS_MS && at < save.time + NEWS_MS)
    )
      return []
    return `${save.path} was sent and took effect twice, ${save.time - before.time} ms apart, without a press between: ${save.content}`
  })
}

/** The presses, each double press counted once. */
const ownPresses = (presses: Press[]) =>
  presses.filter(({ at, what, isStart }, index) => {
    const before = presses[index - 1]
    return !isStart && !(before?.what === what && at - before.at < DOUBLE_PRESS_MS)
  })

/**
 * If an answer gets lost, or comes after the app was closed, the app doesn't know of the hold. The same happens if a
 * release gets lost. The scheduler ends such holds itself.
 */
function heldTwice({ customers, log, slotBook }: Company, presses: Press[]) {
  const starts = presses.filter(({ isStart }) => isStart)
  const path = '/task/lock/slot/multiple'
  const lostReleases = log.find({ method: 'PATCH', path }).filter(({ outcome }) => !outcome)
  const lostAnswers = log.find({ method: 'POST', path }).filter(({ time, status, outcome }) => {
    if (!outcome || outcome.status >= 300) return false
    return status === undefined || starts.some(({ at }) => at > time && at < outcome.at + NEWS_MS)
  })
  return customers.all().flatMap(({ mobileNumber }) => {
    const held = slotBook.heldBy(mobileNumber).map(({ hubId, startsAt }) => `${hubId} ${startsAt}`)
    const again = held.filter((slot, index) => held.indexOf(slot) < index)
    const known = lostAnswers.length + lostReleases.length
    return again.length > known ? `${mobileNumber} holds the same slot twice: ${again[0]}.` : []
  })
}

/** The button that places an order shows the price, unless there is nothing to pay yet. */
function otherPrice(presses: Press[], { id, placedAt, totalRupees }: Order) {
  const press = presses.findLast(
    ({ at, what }) => at < placedAt + NEWS_MS && /^(Pay ₹.* & Confirm|Confirm Order)$/.test(what),
  )
  const shown = /₹([\d,]+)/.exec(press?.what ?? '')?.[1]?.replaceAll(',', '')
  return shown === undefined || Number(shown) === totalRupees
    ? []
    : [`Order ${id} costs ₹${totalRupees}, and the button said "${press?.what}".`]
}

/** After paying, a customer must see the order's page, or at least her list of orders, which leads to it. */
function withoutTracking({ log }: Company, { id, mobileNumber, isPaid }: Order) {
  const payment = log.find({ host: 'WEB', method: 'POST' }).find(({ path }) => path.startsWith(`/pay/${id}/`))
  if (!isPaid || !payment) return []
  const sawOrder = [...log.find(TRACKING_PAGE), ...log.find(OWN_ORDERS)].some(
    ({ time, status, path, query }) =>
      time >= payment.time && status === 200 && (path.startsWith('/customer/orders') || query.includes(id)),
  )
  return sawOrder ? [] : [`${mobileNumber} paid order ${id}, and was shown no way to its tracking page.`]
}

/** People in an order who belong to another customer's family. */
function strangers({ customers }: Company, { id, mobileNumber, patients }: Order) {
  const namesOf = (isOwn: boolean) =>
    customers
      .all()
      .filter(customer => (customer.mobileNumber === mobileNumber) === isOwn)
      .flatMap(customer => [...customer.members.map(({ name }) => name), fullNameOf(customer)])
  const [known, others] = [namesOf(true), namesOf(false)]
  return patients
    .filter(({ name }) => name && !known.includes(name) && others.includes(name))
    .map(({ name }) => `${mobileNumber} ordered ${id} for ${name}, who belongs to another customer.`)
}

/** The customer in a request must be the one to whom the request's token belongs. */
function mixedUp({ customers, log, tokens }: Company) {
  const owners = new Map(
    customers
      .all()
      .flatMap(({ mobileNumber, members, addresses }) =>
        [...members, ...addresses].map(({ id }) => [String(id), mobileNumber] as const),
      ),
  )
  return log.find().flatMap(({ method, path, query, headers, json, parts }) => {
    const sender = tokens.ownerOf(headers.authorization)
    if (!sender) return []
    const fields = [
      ...new URLSearchParams(query),
      ...Object.entries(json ?? {}),
      ...(parts ?? []).map(({ name, text }) => [name, text] as const),
    ]
    const named = fields.flatMap(([name, value]) =>
      NAMES_CUSTOMER.test(name)
        ? String(value)
        : NAMES_HERS.test(name)
          ? (owners.get(String(value)) ?? [])
          : [],
    )
    const other = named.find(number => number !== sender)
    return other ? `${method} ${path} was signed by ${sender}, and names what belongs to ${other}.` : []
  })
}
