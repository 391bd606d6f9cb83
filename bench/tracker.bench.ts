import { openTracker, ORDER, orderThatIs } from '../e2e/order-tracking/trackerSteps'
import { expect } from '../e2e/support/app'
import { button } from '../e2e/support/button'
import type { Company } from '../services/company'
import { bench } from './support/bench'
import { leftovers, watchTimers } from './support/leftovers'

const ROUNDS = 5
const OPENINGS = 10
const PATIENTS = 8
const TESTS = 50
const EMAIL = '/customer/email/'

/** An order for a large family. Some of its reports are ready and locked. */
function largeOrder(company: Company) {
  const order = orderThatIs(company, 'reports_ready_payment_not_completed')
  const [patient] = order.patients
  const [test] = patient!.items
  const testsOf = (index: number) =>
    Array.from({ length: TESTS }, (_, number) => ({ ...test!, name: `Test ${number + 1}` })).filter(
      (_, number) => number % PATIENTS === index,
    )
  const patients = Array.from({ length: PATIENTS }, (_, index) => ({
    ...patient!,
    id: patient!.id + index,
    name: `Patient ${index + 1}`,
    items: testsOf(index),
  }))
  company.orders.change(order, { patients })
  return order
}

bench('an order of 8 patients and 50 tests', async ({ app, company, page, meter, note }) => {
  const order = largeOrder(company)
  await openTracker(app, company, order)
  for (const { name } of order.patients)
    await page.getByRole('button', { name: new RegExp(`^${name}`) }).tap()
  await expect(page.getByText(/^Test \d+$/)).toHaveCount(TESTS)
  await page.getByRole('button', { name: /^Pay ₹/ }).scrollIntoViewIfNeeded()

  for (let round = 0; round < ROUNDS; round++) {
    await page.evaluate(() => {
      window.loadersSeen = 0
      new MutationObserver(() => {
        if (document.querySelector('[role=progressbar]')) window.loadersSeen += 1
      }).observe(document, { childList: true, subtree: true })
    })
    const change = await meter.measure(async () => company.orderDesk.setPaid(order, true), {
      until: '[aria-label=paid]',
    })
    note('a change shows after the last answer (ms)', change.shownAfterAnswerMs(EMAIL), { atMost: 100 })
    note('a change: loaders', await page.evaluate(() => window.loadersSeen), { atMost: 0 })
    note('a change: loads of the order', change.requests(ORDER), { atMost: 1 })
    note('a change: components drawn', change.components)
    company.orderDesk.setPaid(order, false)
    await expect(page.getByRole('button', { name: /^Pay ₹/ })).toBeVisible()
  }
})

bench('the countdown of an order that is due', async ({ app, company, page, meter, note }) => {
  await openTracker(app, company, orderThatIs(company, 'queued'))
  await page.getByText(/\d\d:\d\d mins/).waitFor()
  const watched = await meter.measure(async () => undefined, { thenMs: 5_000 })
  note('a second: commits', watched.commits / 5)
  note('a second: components drawn', watched.components / 5)
  note('buttons redrawn', await watched.redrawn(page.getByRole('button')), { atMost: 0 })
  note('headings redrawn', await watched.redrawn(page.getByRole('heading')), { atMost: 0 })
})

bench('ten openings of the tracker', async ({ app, company, context, page, note }) => {
  await watchTimers(page)
  const devtools = await context.newCDPSession(page)
  await devtools.send('Performance.enable')
  const order = orderThatIs(company, 'queued')
  const seeAndLeave = async () => {
    await page.getByText(/\d\d:\d\d mins/).waitFor()
    await button(page, 'Back').tap()
    await expect(app.tab('Home')).toBeVisible()
    await page.waitForTimeout(2_000)
  }
  await openTracker(app, company, order)
  await seeAndLeave()
  const open = async (times: number) => {
    for (let opening = 0; opening < times; opening++) {
      await button(page, `Banner: follow order ${order.id}`).tap()
      await seeAndLeave()
    }
    return leftovers(page, devtools)
  }
  // The first openings also create objects that the app creates only once.
  const before = await open(2)
  const after = await open(OPENINGS)
  note('listeners left', after.listeners - before.listeners, { atMost: 0 })
  note('timers left', after.timers - before.timers, { atMost: 0 })

  company.log.clear()
  company.orders.change(order, {})
  await page.waitForTimeout(500)
  note('loads of an order that was left', company.log.find(ORDER).length, { atMost: 0 })
})

declare global {
  interface Window {
    loadersSeen: number
  }
}
