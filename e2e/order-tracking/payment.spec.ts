/*
 * Follows unpaid orders from the tracker to their end: paid in the app, paid by a link, or left to
 * expire. The tests act as customer and company in turn, and compare the page with the company's
 * own order, which changes as they go.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { paymentSheet } from '../support/paymentSheet'
import { expectTrackingPage, openTracker, orderThatIs } from './trackerSteps'

const PAYMENT = { path: '/order/customer/direct/payment/' }

test('an order paid over the app is followed to its reports without a touch', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'queued')
  await openTracker(app, company, order)
  await expect(page.getByText('Order Confirmed - Payment Pending')).toBeVisible()
  await app.expectAccessible()
  await button(page, `Pay ₹${order.totalRupees}`).click()
  await (await paymentSheet(page, order)).pay()

  await expect(page.getByText(/^Your payment of/)).toBeVisible()
  const milestones = [
    'Collection Scheduled',
    'Tervo on the way',
    'Delivering sample to lab',
    'Processing your sample',
    'Reports are ready',
  ]
  for (const milestone of milestones) {
    // There may be several steps between two milestones.
    await expect(async () => {
      const heading = page.getByRole('heading', { name: milestone, exact: true })
      // Each attempt takes at most one step, and only while the milestone isn't showing. The
      // second's wait lets the page catch up, so that the order isn't driven past a heading before
      // it was seen.
      if (!(await heading.isVisible())) company.orderDesk.step(order)
      await expect(heading).toBeVisible({ timeout: 1_000 })
    }).toPass()
  }
  expect(order.status).toBe('completed')
})

test('an order of a city without payments in the app is paid by its link, and ends on its page', async ({
  app,
  company,
  page,
}) => {
  // Must be set before paying; the order belongs to this city.
  company.linkCities.add('HYD')
  const order = orderThatIs(company, 'queued')
  await openTracker(app, company, order)
  const pay = button(page, `Pay ₹${order.totalRupees}`)

  for (const harm of [{ kind: 'refused', status: 500 }, { kind: 'broken' }] as const) {
    // Emptied in each round, so the count of one stands for this tap alone.
    company.log.clear()
    company.faults.add({ ...PAYMENT, harm, times: 1 })
    await pay.click()
    await expect.poll(() => company.log.find(PAYMENT)).toHaveLength(1)
    // After a failure the customer must be able to pay again.
    await expect(pay).toBeEnabled()
  }

  company.log.clear()
  // Two quick taps may start only one payment, which the count below confirms.
  await pay.dblclick()
  const browser = page.frameLocator('iframe').last()
  await browser.getByRole('button', { name: /^Pay / }).click()
  await expectTrackingPage(company, order)
  await expect(button(page, 'Done')).toHaveCount(0)
  expect(company.log.find(PAYMENT)).toHaveLength(1)
  expect(order.isPaid).toBe(true)
})

test('an order that nobody pays is cancelled before the customer’s eyes', async ({ app, company, page }) => {
  const order = orderThatIs(company, 'queued')
  await openTracker(app, company, order)
  await expect(page.getByText(/^Please complete payment in \d\d:\d\d mins/)).toBeVisible()
  // Brings the deadline to six seconds from now, so the countdown can be caught anywhere from
  // 00:05 to 00:01 before the order is cancelled.
  company.orders.change(order, { expiresAt: Date.now() + 6_000 })
  await expect(page.getByText(/00:0[1-5] mins/)).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Order cancelled' })).toBeVisible()
  await expect(page.getByRole('button', { name: /^Pay/ })).toHaveCount(0)
})
