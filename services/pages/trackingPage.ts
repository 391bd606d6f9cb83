/*
 * Builds the customer's view of one order as HTML. trackingPage yields the page shell, and
 * trackingContent fills it with sections that are drawn from the order and the company's state.
 * Each section is a function that returns a string, and one that doesn't apply returns an empty
 * string, so joining them needs no further checks. The current status picks the headline and the
 * wording, while the times in reached tell which stages lie behind. Buttons carry messages made by
 * tells, and links carry plain addresses. Nothing is kept between calls.
 */
import { CHECKUPS, TESTS } from '../catalogue/products'
import { sayDayAndTime, sayTime } from '../data/indianTime'
import { onForeignHost } from '../hosts'
import { resultsOf } from '../laboratory/report'
import { feedbackAddress, invoiceAddress, reportAddress, visitAddress } from '../orders/links'
import type { Order, OrderStatus, PatientOrder } from '../orders/order'
import { readyTests } from '../orders/reports'
import { collectorOf } from '../orders/staff'
import { paymentFor } from '../payments/paymentFor'
import type { Item } from '../pricing/items'
import type { CompanyState } from '../state'
import { FOREIGN_PATH } from './foreignPage'
import { escapeHtml } from './html'
import { inAppShell, sign, tells } from './inAppShell'

/**
 * The line of the road is made of pieces: every li draws its own, which runs 4px past its bottom
 * to meet the next one. The last li hides its piece, so nothing hangs below the final step. The
 * class done is set by road() and colours both the circle and the piece that leads on from it.
 */
const STYLE = `
  .state { color: #fff; background: linear-gradient(135deg, #244c44, #2f6f60) }
  .state h1 { color: #fff }
  .state p, .state small { color: #d5ebe4 }
  .due { background: #fff3e0 }
  .due b { display: block; font-weight: 800; font-size: 28px; line-height: 1.3; color: #244c44 }
  .road li { position: relative; display: grid; padding: 0 0 16px 34px }
  .road li:last-child { padding-bottom: 0 }
  .road li::before { content: ''; position: absolute; left: 9px; top: 4px; bottom: -4px; width: 2px; background: #d6dfdc }
  .road li:last-child::before { display: none }
  .road i { position: absolute; left: 0; top: 2px; display: grid; place-items: center; width: 20px; height: 20px;
    border-radius: 50%; border: 2px solid #c2cfcb; background: #fff; color: #fff }
  .road .done::before { background: #01b37a }
  .road .done i { border-color: #01b37a; background: #01b37a }
  .road li:not(.done) { color: #5c6e69 }
  .patient + .patient { margin-top: 18px; padding-top: 18px; border-top: 1px solid #edf1ef }
  .patient li { display: flex; align-items: center; justify-content: space-between; gap: 12px; min-height: 44px }
  .patient li button { min-height: 44px; text-decoration: underline #b9c8c3; text-underline-offset: 4px }
  .tag { flex: none; padding: 2px 10px; border-radius: 10px; font-size: 12px; font-weight: 800; color: #5c6e69; background: #edf1ef }
  .tag.ready { color: #00724e; background: #e5f7f1 }
  .links { display: flex; flex-wrap: wrap; gap: 4px 20px; margin-top: 6px }
  .total { font-weight: 800; color: #244c44 }
  .last { display: grid; gap: 2px; justify-items: start }
`

/**
 * Takes no order, so the shell is the same for every customer. The sections come from
 * trackingContent.
 */
export const trackingPage = () =>
  inAppShell({ title: 'Your order', exit: 'EXIT_TRACKING_PAGE', style: STYLE })

/**
 * The en-IN locale groups by lakh after the first thousand: 123456 becomes ₹1,23,456.
 */
const rupees = (amount: number) => `₹${amount.toLocaleString('en-IN')}`

/**
 * Because the record is keyed by OrderStatus, a new status doesn't compile until it has its words
 * here. The texts go into the page as HTML without escaping, so a literal < or & would have to be
 * written as an entity.
 */
const WORDS: Record<OrderStatus, [title: string, text: string]> = {
  initiated: ['We have your order', 'Our lab team calls you shortly to agree on a time.'],
  scheduling: ['We are planning your visit', 'You hear from us as soon as its time is fixed.'],
  queued: ['One step to go', 'Pay now, and your slot is yours.'],
  confirmed: ['Your visit is confirmed', 'Stay home, and we come to you.'],
  collection_in_process: ['On the way to you', 'Please have your doctor’s note at hand, if there is one.'],
  delivering_sample_to_lab: ['Your samples are on their way', 'They travel cooled, and in good hands.'],
  sample_collected: ['Your samples are with us', 'They go to the laboratory next.'],
  sample_received_in_lab: ['Our laboratory is at work', 'You hear from us when the first report is ready.'],
  payment_initiated: ['Your payment is under way', 'Meanwhile our laboratory is at work.'],
  payment_completed: ['Thank you for paying', 'Our laboratory is at work.'],
  partial_reports_ready: ['The first reports are here', 'The others follow as soon as they are ready.'],
  partial_reports_ready_payment_not_completed: ['The first reports are here', 'Pay, and you can read them.'],
  reports_ready_payment_not_completed: ['Your reports are ready', 'Pay, and you can read them.'],
  completed: ['Your reports are ready', 'Show them to your doctor if a value worries you.'],
  cancelled: ['This order is cancelled', 'Nobody will come. You can book again whenever you like.'],
}

function state({ id, status }: Order): string {
  const [title, text] = WORDS[status]
  return `<section class="state"><small>Order ${id}</small><h1>${title}</h1><p>${text}</p></section>`
}

/**
 * Asks for payment only while something is due. The decision is left to paymentFor, so this page
 * and the payment routes can't disagree about it.
 */
function due(company: CompanyState, order: Order): string {
  // paymentFor leaves payment_link out for an order that is paid, cancelled or has a total of
  // zero, and then the whole section disappears.
  const { payment_link: paymentLink } = paymentFor(company, order)
  if (!paymentLink) return ''
  const { id, uuid, totalRupees, expiresAt } = order
  // The token is the order's uuid. The payment routes look an order up by this same pair of id and
  // token.
  const payload = { requestId: id, token: uuid, paymentLink }
  return `<section class="due"><span>To pay</span><b>${rupees(totalRupees)}</b>
    ${expiresAt ? `<small>Until ${sayTime(expiresAt)} we keep your slot for you.</small>` : ''}
    <button class="button" ${tells({ type: 'OPEN_PAYMENTS', payload })}>Pay ${rupees(totalRupees)}</button></section>`
}

/**
 * Shows the stages with the time at which each was reached. A cancelled order has no road, since
 * its remaining steps will not come.
 */
function road({ placedAt, reached, status }: Order): string {
  if (status === 'cancelled') return ''
  // A step without a time is still ahead. Reports count as ready from the moment they were
  // finished, even if payment came later: finished on Monday and completed on Tuesday, the step
  // shows Monday. An order that never waited for payment has only the time of completed, which is
  // the fallback.
  const steps: [name: string, at?: number][] = [
    ['Ordered', placedAt],
    ['Visit confirmed', reached.confirmed],
    ['Samples taken', reached.delivering_sample_to_lab],
    ['In the laboratory', reached.sample_received_in_lab],
    ['Reports ready', reached.reports_ready_payment_not_completed ?? reached.completed],
  ]
  // Compares with undefined instead of testing for truth, so that any recorded number, even 0,
  // counts as reached. The same test decides the class, the tick and the time, which keeps the
  // three in step.
  const step = ([name, at]: (typeof steps)[number]) =>
    `<li${at === undefined ? '' : ' class="done"'}><i>${at === undefined ? '' : sign('tick', 12)}</i>${name}
      ${at === undefined ? '' : `<small>${sayDayAndTime(at)}</small>`}</li>`
  return `<section><h2>How far we are</h2><ol class="road">${steps.map(step).join('')}</ol></section>`
}

/**
 * Lists the planned times, the place and the collector. It stays empty until a visit has been
 * planned, and again once the order is cancelled.
 */
function visits(company: CompanyState, order: Order): string {
  const { address, reached, status } = order
  if (order.visits.length === 0 || status === 'cancelled') return ''
  const times = order.visits.map(visit => `<h3>${sayDayAndTime(visit)}</h3>`)
  // An order may have no address, in which case place stays undefined and its paragraph is left
  // out. Empty parts are dropped before joining, so that a missing half leaves no stray comma.
  const place = address && [address.address, address.autofill_location].filter(Boolean).join(', ')
  // The status holds only at this moment, whereas the time in reached remains. That is why the
  // sentence about the collector changes from "collects" to "collected" when the status moves on,
  // and why the link to the live page disappears then.
  const isNear = status === 'collection_in_process'
  return `<section><h2>${times.length > 1 ? 'Your visits' : 'Your visit'}</h2>${times.join('')}
    ${place ? `<p class="soft">${escapeHtml(place)}</p>` : ''}
    ${reached.collection_in_process ? `<p class="soft">${collectorOf(order).name} ${isNear ? 'collects' : 'collected'} your samples.</p>` : ''}
    ${isNear ? `<a class="link" href="${visitAddress(company, order)}">See who is coming</a>` : ''}</section>`
}

/** The shop's page of a product uses another id than orders do. */
function productOf(item: Item['record']) {
  // A package is matched by master_package_id and passes on its publicId, a single test is matched
  // by master_test_id and passes on its id. If the catalogue has no match, productId is undefined
  // and nothing is thrown.
  return item.is_package
    ? {
        type: 'checkup',
        productId: CHECKUPS.find(({ masterId }) => masterId === item.master_package_id)?.publicId,
      }
    : { type: 'test', productId: TESTS.find(({ masterId }) => masterId === item.master_test_id)?.id }
}

/**
 * Draws a card for each patient with the items, their progress and, once allowed, the report. The
 * helpers inside share ready and isLocked, which are worked out once for the whole order.
 */
function patients(company: CompanyState, order: Order): string {
  const ready = readyTests(order)
  // Covers both partial_reports_ready_payment_not_completed and
  // reports_ready_payment_not_completed. A new status with this ending would lock the reports as
  // well.
  const isLocked = order.status.endsWith('_payment_not_completed')

  const itemRow = (item: Item['record']) => {
    // A package is ready only when all its tests are: with two of three done it still says "To
    // come". A single test is wrapped in an array so that both kinds pass through the same check.
    const isReady = (item.is_package ? item.tests : [item]).every(test => ready.has(test))
    return `<li><button ${tells({ type: 'OPEN_PDP', payload: productOf(item) })}>${escapeHtml(item.name)}</button>
      <span class="tag${isReady ? ' ready' : ''}">${isReady ? 'Ready' : 'To come'}</span></li>`
  }

  // Returns nothing while payment holds the reports back, or while this patient has no results
  // yet. The lock affects only these links, so the tags in the list may already say "Ready".
  const reportLinks = (patient: PatientOrder) => {
    if (isLocked || resultsOf(order, patient).length === 0) return ''
    const url = reportAddress(company, order, patient)
    const payload = { fileName: `Report of ${patient.name}`, url }
    // The order parameter carries patient.id, not the id of the whole order. The city is the first
    // three characters of the order's id, so BLR7204118 gives BLR. The query joins its parts with
    // &, which is why the address is escaped before it goes into the href.
    const kezReport = `/report?${new URLSearchParams({ order: String(patient.id), city: order.id.slice(0, 3) })}`
    return `<div class="links">
      <button class="link" ${tells({ type: 'OPEN_PDF', fileType: 'reports', payload })}>View report</button>
      ${patient.hasKezReport ? `<a class="link" href="${escapeHtml(kezReport)}">Explore the results</a>` : ''}
      <a class="link" href="${url}">Download PDF</a></div>`
  }

  // Gender and age are optional here: a missing one is filtered out along with its comma.
  const patientCard = (patient: PatientOrder) => `<div class="patient">
    <h3>${escapeHtml(patient.name)}</h3><small>${[patient.gender, patient.age].filter(Boolean).map(escapeHtml).join(', ')}</small>
    <ul>${patient.items.map(itemRow).join('')}</ul>${reportLinks(patient)}</div>`

  return `<section><h2>Who is tested</h2>${order.patients.map(patientCard).join('')}</section>`
}

/**
 * Breaks the total down into rows. The order supplies the prices of its items and the final total,
 * and the difference between them is explained by a row of its own.
 */
function amounts(company: CompanyState, order: Order): string {
  const { totalRupees, isPaid, couponCode, patients } = order
  const items = patients.flatMap(patient => patient.items)
  const itemsRupees = items.reduce((sum, { test_price }) => sum + test_price, 0)
  // Inserts name and amount as HTML, so callers must escape whatever isn't fixed text, as the
  // coupon row does.
  const row = (name: string, amount: string, kind = '') =>
    `<p class="row ${kind}"><span>${name}</span><span>${amount}</span></p>`
  // Above zero the difference appears as a collection fee, below zero as a coupon, and at zero
  // neither row is drawn. Items of ₹1,200 with a total of ₹1,300 give "Collection + ₹100", and
  // with a total of ₹1,000 they give a coupon of − ₹200.
  const change = totalRupees - itemsRupees
  // The invoice needs a paid order and at least one patient, because its address is made from the
  // first one.
  return `<section><h2>Payment</h2>
    ${row(`${items.length} ${items.length === 1 ? 'item' : 'items'}`, rupees(itemsRupees))}
    ${change > 0 ? row('Collection', `+ ${rupees(change)}`) : ''}
    ${change < 0 ? row(`Coupon ${escapeHtml(couponCode ?? '')}`, `− ${rupees(-change)}`) : ''}
    ${row(isPaid ? 'Paid' : 'Total', rupees(totalRupees), 'total')}
    ${isPaid && patients[0] ? `<a class="link" href="${invoiceAddress(company, order, patients[0])}">Download invoice</a>` : ''}
  </section>`
}

/**
 * The question about the visit waits for delivering_sample_to_lab, the same stage that ticks
 * "Samples taken" on the road. Before that there is no visit to judge.
 */
const more = (company: CompanyState, order: Order) => `<section class="last">
  ${order.reached.delivering_sample_to_lab ? `<a class="link" href="${feedbackAddress(company, order)}">How was the visit?</a>` : ''}
  <a class="link" href="${onForeignHost(company, FOREIGN_PATH)}">Good to know before a blood test</a>
  <button class="button quiet" ${tells('GO_HOME')}>Book another test</button></section>`

/** One order, as its customer follows it. */
export const trackingContent = (company: CompanyState, order: Order) =>
  [
    state(order),
    due(company, order),
    road(order),
    visits(company, order),
    patients(company, order),
    amounts(company, order),
    more(company, order),
  ].join('')
