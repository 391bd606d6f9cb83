/*
 * Checks the tracker when its loads go wrong in time or in kind: answers out of order, news during
 * a change, missing settings and failed requests. The tests time their steps by counting requests
 * in the company's log or waiting for responses, so that a change falls exactly before or after a
 * given load.
 */
import type { Company } from '../../services/company'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { openTracker, ORDER, orderThatIs } from './trackerSteps'

const MOVE = { method: 'PATCH', path: '/order/reschedule/' }
const EMAIL = { method: 'GET', path: '/customer/email/' }

const loads = (company: Company) => company.log.find(ORDER).length

test('an answer that a later one has overtaken changes nothing', async ({ app, company, page }) => {
  const order = orderThatIs(company, 'confirmed')
  await openTracker(app, company, order)
  await expect(page.getByRole('heading', { name: 'Collection Scheduled' })).toBeVisible()

  // The promise keeps the answer back until the test calls this function.
  let handOver = () => {}
  const held = new Promise<void>(resolve => (handOver = resolve))
  const before = loads(company)
  await page.route(
    /order\/details/,
    async route => {
      // The company answers at once, with the status as it is now, and only the delivery waits.
      // Just one load is held, so the next one overtakes it.
      const response = await route.fetch()
      await held
      await route.fulfill({ response })
    },
    { times: 1 },
  )
  // An empty change alters nothing in the order but still makes the tracker load it again.
  company.orders.change(order, {})
  // The held load must have reached the company before the order moves on. Otherwise it would
  // carry the new status too, and prove nothing.
  await expect.poll(() => loads(company)).toBe(before + 1)
  company.orderDesk.step(order)
  const onTheWay = page.getByRole('heading', { name: 'Tervo on the way' })
  await expect(onTheWay).toBeVisible()

  // This counts in the company's log: while the held request goes on, the page may miss news of the next one.
  const endedLoads = () => company.log.find(EMAIL).length
  // An email request is taken as the sign that a load has ended, so one more after the release
  // means that the old answer has been dealt with.
  const endedBefore = endedLoads()
  handOver()
  await expect.poll(endedLoads).toBe(endedBefore + 1)
  // Leaves the page a moment to draw the outdated status, should it do so wrongly.
  await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 100)))
  await expect(onTheWay).toBeVisible()
})

test('if an order changes while its visit is being moved, the customer can’t move it a second time', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'confirmed')
  company.orders.change(order, { visits: order.visits.slice(0, 1) })
  await openTracker(app, company, order)
  await button(page, 'Reschedule').click()
  const picker = page.getByRole('dialog', { name: 'Reschedule collection slot' })
  await atRest(picker)
  await picker.getByRole('radio', { name: /^Tomorrow/ }).click()
  await picker.getByRole('radio', { name: '04:00 PM' }).click()

  // Keeps the move under way for five seconds, long enough for the news to come in between.
  company.faults.add({ ...MOVE, harm: { kind: 'slow', ms: 5_000 } })
  await button(picker, 'Reschedule').click()
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible()
  // Waiting starts before the change, or a quick response could be missed.
  const news = page.waitForResponse(response => response.url().includes(EMAIL.path))
  company.orders.change(order, {})
  await news
  // The reload has drawn the order anew, yet the button must stay away while the first move is
  // still running.
  await expect(button(page, 'Reschedule')).toHaveCount(0)
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible()
  await expect(page.getByRole('dialog', { name: 'Slot Updated' })).toBeVisible()
  expect(company.log.find(MOVE)).toHaveLength(1)
})

for (const [why, prepare] of [
  ['the company has not said', (company: Company) => company.showReportTat(undefined)],
  [
    'nobody answers',
    (company: Company) => void company.faults.add({ path: '/realtime/', harm: { kind: 'unanswered' } }),
  ],
] as const)
  test(`when ${why} whether to tell of reports, the order shows without, and back leads home from anywhere`, async ({
    app,
    company,
    page,
  }) => {
    // Has to come before the tracker opens, so that it never gets the setting.
    prepare(company)
    await openTracker(app, company, orderThatIs(company, 'completed'))
    await expect(page.getByRole('heading', { name: 'Reports ready!' })).toBeVisible()
    await app.expectAccessible()
    await button(page, 'Go to my Health Records').click()
    await expect(page.getByText('Track Order')).toBeHidden()
    await page.goBack()
    await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
  })

test('an order that can’t be had says so, and comes back at another try or with the next news', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'confirmed')
  // Returns the function that takes the fault away again, so the test decides when loading works.
  const fail = () => company.faults.add({ ...ORDER, harm: { kind: 'refused', status: 503 } })
  const failure = page.getByText('The requested page does not exist')
  let mend = fail()
  await openTracker(app, company, order)
  await expect(failure).toBeVisible()
  await expect(page.getByText('Failed to load order details')).toBeVisible()
  await app.expectAccessible()
  mend()
  await button(page, 'Try again').click()
  await expect(page.getByRole('heading', { name: 'Collection Scheduled' })).toBeVisible()

  mend = fail()
  company.orderDesk.step(order)
  await expect(failure).toBeVisible()
  mend()
  // The step before went unseen because its load failed. From "Collection Scheduled" two steps
  // lead past "Tervo on the way" to "Delivering sample to lab", so the page has to skip one.
  company.orderDesk.step(order)
  await expect(page.getByRole('heading', { name: 'Delivering sample to lab' })).toBeVisible()
})
