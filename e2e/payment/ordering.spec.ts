/*
 * Takes orders from the summary through payment and compares what the page shows with what the
 * company has recorded. Most tests open the summary, read the price while it is still on the page,
 * press the button and then poll newOrders until the order has arrived. That order is then used to
 * find the payment sheet and to recognise the tracking page. The cases differ in how the money
 * comes in: through the sheet, through a link, or not at all because a coupon or a missing slot
 * leaves nothing to pay in the app.
 */
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { test } from '../slots/slotSteps'
import { expect } from '../support/app'
import { button } from '../support/button'
import { paymentSheet } from '../support/paymentSheet'
import {
  CHECKOUT,
  expectTracking,
  newOrders,
  openSummary,
  openSummaryByPhone,
  payButton,
  toPay,
  trackingPage,
} from './summarySteps'

test('an order is reviewed, and paid in the app', async ({ app, company, page }) => {
  await openSummary(app)
  await app.expectAccessible()
  await page.getByRole('button', { name: /2 Tests/ }).click()
  await expect(page.getByRole('dialog', { name: 'Meera Raghavan’s Cart' })).toBeVisible()
  await app.expectAccessible()
  // Back closes only the cart's dialog, so the price can be read from the summary below it.
  await page.goBack()
  const price = await toPay(page)
  await payButton(page).click()

  // The click returns before the checkout is answered, hence the poll. An array with one entry
  // matches only a list of length one, so this also rules out a second order. The order exists
  // unpaid before any money moves.
  await expect.poll(() => newOrders(company)).toMatchObject([{ totalRupees: price, isPaid: false }])
  const [order] = newOrders(company)
  await (await paymentSheet(page, order!)).pay()
  await expect(page.getByText('Payment Successful')).toBeVisible()
  expect(newOrders(company)).toMatchObject([{ isPaid: true, status: 'confirmed' }])
  await expectTracking(page, order)
  expect(await app.kept('newCart')).toMatchObject({ testIds: [] })
  expect(app.audit()).toEqual([])
})

test('a payment that failed is made from the order’s page, where another is backed out of', async ({
  app,
  company,
  page,
}) => {
  await openSummary(app)
  const price = await toPay(page)
  await payButton(page).click()
  await expect.poll(() => newOrders(company)).toHaveLength(1)
  const order = newOrders(company)[0]!
  await (await paymentSheet(page, order)).refuse()
  await expect(page.getByText('Payment Failed')).toBeVisible()

  // A locator is looked up anew at each use, so the same one serves again after the sheet has been
  // cancelled.
  const payNow = trackingPage(page).getByRole('button', { name: /^Pay ₹/ })
  await payNow.click()
  await (await paymentSheet(page, order)).cancel()
  await payNow.click()
  await (await paymentSheet(page, order)).pay()
  await expect(trackingPage(page).getByText('Your visit is confirmed')).toBeVisible()
  // Three attempts to pay, one order: a refusal and a cancellation must not lead to another
  // checkout.
  expect(newOrders(company)).toMatchObject([{ totalRupees: price, isPaid: true }])
})

test('an older order that is paid above the summary leaves the cart alone', async ({
  app,
  company,
  page,
}) => {
  // Taken before the summary is opened, so this is an order from her history and not one that the
  // test places.
  const [older] = company.orders.ofCustomer(KNOWN_NUMBERS.returning)
  company.orders.change(older!, { status: 'queued', isPaid: false })
  await openSummary(app)
  company.openLink({ ROUTE: 'tracking-page', ACTION: 'navigate', id: older!.id, token: older!.uuid })
  await trackingPage(page)
    .getByRole('button', { name: /^Pay ₹/ })
    .click()
  await (await paymentSheet(page, older!)).pay()
  await expect(trackingPage(page).getByText('Your visit is confirmed')).toBeVisible()
  await page.goBack()
  await expect(button(page, 'Proceed')).toBeVisible()
  // No checkout was sent, so the payment went to the older order and the cart was never ordered.
  expect(company.log.find(CHECKOUT)).toEqual([])
})

test('where the SDK isn’t used, an order is paid by its link', async ({ app, company, page }) => {
  // With the city in this set, the payment is a page in a frame, and its button is pressed there
  // instead of in the payment sheet.
  company.linkCities.add('BLR')
  await openSummary(app)
  const price = await toPay(page)
  await payButton(page).click()
  await page.frameLocator('iframe').getByRole('button', { name: /^Pay/ }).click()
  await expect.poll(() => newOrders(company)).toMatchObject([{ totalRupees: price, isPaid: true }])
  await expectTracking(page, newOrders(company)[0])
})

test('a coupon from the list makes the order free, and nothing is left to pay', async ({
  app,
  company,
  page,
}) => {
  await openSummary(app)
  await button(page, 'View all coupons').click()
  await page.getByLabel('Enter coupon code').fill('ONTHEHOUSE')
  await button(page, 'Apply').click()
  await expect(page.getByText('ONTHEHOUSE applied')).toBeVisible()
  // At a price of 0 the button reads "Confirm Order", so payButton, which looks for "Pay ₹", would
  // find nothing.
  expect(await toPay(page)).toBe(0)
  await button(page, 'Confirm Order').click()
  await expect.poll(() => newOrders(company)).toMatchObject([{ totalRupees: 0, couponCode: 'ONTHEHOUSE' }])
  await expectTracking(page, newOrders(company)[0])
})

test('an order without a slot is completed by the company', async ({ app, company, page }) => {
  await openSummaryByPhone(app)
  // Without a slot there is no hold that could run out, so no countdown may be shown.
  await expect(page.getByText(/left to make the payment/)).toBeHidden()
  const price = await toPay(page)
  await button(page, 'Confirm Order').click()
  await expect
    .poll(() => newOrders(company))
    .toMatchObject([{ totalRupees: price, status: 'initiated', visits: [] }])
  await expectTracking(page, newOrders(company)[0])
})

test('while an order is slowly placed, nothing places another', async ({ app, company, page }) => {
  await openSummary(app)
  // Added after the summary is open. The three seconds keep the checkout pending while the double
  // click, the way back and the absence follow.
  company.faults.add({ ...CHECKOUT, harm: { kind: 'slow', ms: 3_000 } })
  await payButton(page).dblclick()
  await page.goBack()
  await app.leaveFor()
  await payButton(page).click()
  await expect(page.getByRole('dialog', { name: 'Payment' })).toBeVisible()
  // Both counts matter: one order alone could also mean that a second request was sent and turned
  // down.
  expect(newOrders(company)).toHaveLength(1)
  expect(company.log.find(CHECKOUT)).toHaveLength(1)
  expect(app.audit()).toEqual([])
})
