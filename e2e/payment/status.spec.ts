/*
 * Checks the screen that asks how a payment ended, and the order's page that follows it. The first
 * tests reach the screen through a banner on the home page, which lets them set a fault on the
 * status request or the tracking request beforehand. The last ones place a real order and end its
 * payment in the sheet. Where the app has gone is read from the company's log, by the order id in
 * the last tracking request.
 */
import type { Company } from '../../services/company'
import { orderThatIs } from '../order-tracking/trackerSteps'
import { test as bookingTest } from '../slots/slotSteps'
import { type App, expect, test } from '../support/app'
import { button } from '../support/button'
import { homeWith } from '../support/homeWith'
import { scrollDownTo } from '../support/pages'
import { paymentSheet } from '../support/paymentSheet'
import { newOrders, openSummary, payButton } from './summarySteps'

const STATUS = { path: '/order/customer/direct/payment/status/' }

/** The order whose page the app has asked for last. */
const shownOrder = (company: Company) =>
  new URLSearchParams(company.log.last({ path: '/web-order/tracking' })?.query).get('id')

/** Opens the screen as after a payment that failed. */
async function endPayment(app: App, company: Company) {
  // The order is still unpaid, so an answer about its payment can't report success.
  const order = orderThatIs(company, 'queued')
  // The status "loading" leaves the outcome open, so the screen has to ask the company for it.
  const params = { status: 'loading', oms_request_id: order.id, token: order.uuid }
  const navigation = { route: 'PaymentStatusScreen', params }
  homeWith(company, { key: 'BrandPrimaryS', data: { title: 'End', assetUrl: 'banner.svg', navigation } })
  await app.open({ as: 'ordering', at: 'hyderabad' })
  const banner = button(app.page, 'Banner')
  await scrollDownTo(app.page, banner)
  await banner.click()
  return order
}

const WAITING = 'Confirming payment with your bank'

for (const harm of [{ kind: 'refused', status: 500 }, { kind: 'broken' }] as const)
  test(`if the answer about her payment is ${harm.kind}, the order’s page opens and shows its state`, async ({
    app,
    company,
    page,
  }) => {
    company.faults.add({ ...STATUS, harm })
    const { id } = await endPayment(app, company)
    await expect(page.getByText(WAITING)).toBeVisible()
    await expect.poll(() => shownOrder(company)).toBe(id)
    // One request in the log: after a useless answer the app doesn't ask again but moves on to the
    // order's page, which shows the state anyway.
    expect(company.log.find(STATUS)).toHaveLength(1)
  })

test('the app waits for a slow bank', async ({ app, company, page }) => {
  // Six seconds are long enough to see and examine the waiting screen before the answer replaces
  // it.
  company.faults.add({ ...STATUS, harm: { kind: 'slow', ms: 6_000 } })
  const { id } = await endPayment(app, company)
  await expect(page.getByText(WAITING)).toBeVisible()
  await app.expectAccessible()
  await expect(page.getByText('Payment Failed')).toBeVisible()
  await app.expectAccessible()
  await expect.poll(() => shownOrder(company)).toBe(id)
})

test('a customer who waits in vain for the order’s page can go home', async ({ app, company, page }) => {
  // The tracking request stays open for good, so the order's page can't appear and Back is the
  // only step the test takes.
  company.faults.add({ path: '/web-order/tracking', harm: { kind: 'unanswered' } })
  await endPayment(app, company)
  await button(page, 'Back').click()
  await expect(app.tab('Home')).toBeVisible()
  await expect(button(page, 'Back')).toHaveCount(0)
})

for (const way of ['refuse', 'cancel'] as const)
  bookingTest(
    `a new order whose payment ends in "${way}" is paid from its page`,
    async ({ app, company, page }) => {
      await openSummary(app)
      await payButton(page).click()
      await expect.poll(() => newOrders(company)).toHaveLength(1)
      const order = newOrders(company)[0]!
      // Both values of "way" are also names of the sheet's methods, so the loop's value picks the
      // call.
      await (await paymentSheet(page, order))[way]()
      await expect(page.getByText('Payment Failed')).toBeVisible()

      // The payment sheet brings a frame of its own. Without first(), the locator would match two
      // frames while the sheet is open, and Playwright would refuse to choose.
      const orderPage = page.frameLocator('iframe').first()
      await orderPage.getByRole('button', { name: /^Pay/ }).click()
      await (await paymentSheet(page, order)).pay()
      await expect(orderPage.getByRole('heading', { name: 'Your visit is confirmed' })).toBeVisible()
      expect(newOrders(company)).toMatchObject([{ id: order.id, isPaid: true }])
      // The status was asked for once, after the failed attempt. Paying from the order's page adds
      // no further request.
      expect(company.log.find(STATUS)).toHaveLength(1)
    },
  )
