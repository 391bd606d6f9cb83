/*
 * Disturbs the way from the chosen slot to the placed order, and checks that the customer ends up
 * with one order or with none, but not with two. A refused request leaves no order, so she gets
 * her cart back. A lost answer leaves an order that the app has to find by asking for her orders,
 * and some tests block that question as well. Faults are added just before the request they are
 * meant for, and the function that comes back from adding one ends it. The company's orders and
 * its log of requests then tell what really happened.
 */
import type { Page } from '@playwright/test'
import { choice, confirm, ITEMS, LOCK, openSlots, test } from '../slots/slotSteps'
import { expect } from '../support/app'
import { button } from '../support/button'
import { leaveMemberDetails } from '../support/memberDetailsSteps'
import { paymentSheet } from '../support/paymentSheet'
import { productLink } from '../support/productPageSteps'
import {
  CHECKOUT,
  DIRECT_ORDER,
  ESTIMATION,
  expectTracking,
  newOrders,
  openSummary,
  openSummaryByPhone,
  payButton,
} from './summarySteps'

/**
 * The body's type leads to the title "Invalid customer details" for a price and a checkout. A
 * direct order gets the general title despite the same body.
 */
const REFUSED = { kind: 'refused', status: 400, body: { type: 'customer' } } as const
/**
 * The company does its work and only the answer is lost: a checkout with this fault leaves an
 * order in newOrders.
 */
const BROKEN = { kind: 'broken' } as const

test('slots whose time runs out are chosen again', async ({ app, company, page }) => {
  await openSummary(app)
  // The hold lasts ten minutes, so 09:58 leaves about two seconds. The countdown then reads 00m
  // and a second between 00 and 09, and runs out by itself.
  await page.clock.fastForward('09:58')
  await expect(page.getByText(/^00m : 0/)).toBeVisible()
  const notice = page.getByRole('dialog', { name: 'Slot hold timer exceeded' })
  await expect(notice).toBeVisible()
  await app.expectAccessible()
  // Back must not get rid of the notice: its button is pressed right after this.
  await page.goBack()
  await button(notice, 'Select Slot').click()
  await choice(page, '10:00 AM').click()
  await confirm(page)
  await expect(page.getByText('| 10:00 AM').last()).toBeVisible()

  // The hold ends at the company. The app doesn't know that yet.
  company.slotBook.lapseHolds()
  // Paying is the moment at which the app learns of the lapsed hold. The same notice comes up, and
  // no order is made.
  await payButton(page).click()
  await expect(notice).toBeVisible()
  expect(newOrders(company)).toEqual([])
})

const FAILURES = [
  ['a price that is refused', ESTIMATION, REFUSED, 'Invalid customer details'],
  ['a price that gets lost', ESTIMATION, BROKEN, 'Something went wrong'],
  ['an order that is refused', CHECKOUT, REFUSED, 'Invalid customer details'],
  ['a direct order that is refused', DIRECT_ORDER, REFUSED, 'Something went wrong'],
] as const

for (const [what, request, harm, title] of FAILURES)
  test(`${what} is explained, and the cart is kept`, async ({ app, company, page }) => {
    // Compared by identity, which works because the table holds the imported objects themselves
    // and not copies.
    const isDirect = request === DIRECT_ORDER
    await (isDirect ? openSummaryByPhone(app) : openSummary(app))
    // Added only now, since opening the summary needs a price and would itself run into a fault on
    // the estimation.
    company.faults.add({ ...request, harm })
    // Coming back to the app makes it ask for the price again, so no button is needed for that
    // request.
    if (request === ESTIMATION) await app.leaveFor()
    else await (isDirect ? button(page, 'Confirm Order') : payButton(page)).click()
    const notice = page.getByRole('dialog', { name: title })
    await expect(notice).toBeVisible()
    await app.expectAccessible()
    await button(notice, 'Try Again').click()
    await expect(button(page, 'Proceed')).toBeVisible()
    expect(newOrders(company)).toEqual([])
  })

for (const [what, request, open, press] of [
  ['an order', CHECKOUT, openSummary, payButton],
  ['a direct order', DIRECT_ORDER, openSummaryByPhone, (page: Page) => button(page, 'Confirm Order')],
] as const)
  test(`${what} whose answer gets lost is found and shown`, async ({ app, company, page }) => {
    await open(app)
    company.faults.add({ ...request, harm: BROKEN })
    await press(page).click()
    // The company has the order although the app got no usable answer. The list of orders still
    // works here, so the app can find the order and show it.
    await expect.poll(() => newOrders(company)).toHaveLength(1)
    await expectTracking(page, newOrders(company)[0])
    expect(await app.kept('newCart')).toMatchObject({ testIds: [] })
    expect(app.audit()).toEqual([])
  })

test('where nobody can tell whether an order was placed, the customer is led to her orders', async ({
  app,
  company,
  page,
}) => {
  await openSummary(app)
  company.faults.add({ ...CHECKOUT, harm: BROKEN })
  // The returned function ends the fault: after hideOrders() is called, the orders can be seen
  // again.
  const hideOrders = company.faults.add({ path: '/customer/orders/', harm: { kind: 'refused', status: 503 } })
  await payButton(page).click()
  await expect.poll(() => newOrders(company)).toHaveLength(1)
  // The clock jumps only after the order has arrived, so the time skipped is the app's search for
  // it and not the checkout itself.
  await page.clock.fastForward(20_000)
  const notice = page.getByRole('dialog', { name: 'Your order may have been placed' })
  await expect(notice).toBeVisible()
  await app.expectAccessible()
  hideOrders()
  await button(notice, 'See Orders').click()
  await expect(page.getByText(newOrders(company)[0]!.id)).toBeVisible()
  // The held slots belong to the order now, so the app must not release them.
  expect(company.log.find({ method: 'PATCH', path: LOCK.path })).toEqual([])
})

test('an order that never arrived leaves her the time that she chose', async ({ app, company, page }) => {
  await openSummary(app)
  company.faults.add({ ...CHECKOUT, harm: { kind: 'refused', status: 502 }, times: 1 })
  await payButton(page).click()
  const notice = page.getByRole('dialog', { name: 'Something went wrong' })
  // Waits until the refused checkout is in the log; a jump before that could pass while the
  // request was still on its way.
  await expect.poll(() => company.log.find(CHECKOUT)).toHaveLength(1)
  await page.clock.fastForward(20_000)
  await button(notice, 'Try Again').click()
  await button(page, 'Proceed').click()
  await leaveMemberDetails(page)
  // Of ten minutes, the jump has used 20 seconds, so about 09m : 40 remain. A fresh hold would
  // soon show 09m too, which is why the number of lock requests is checked below.
  await expect(page.getByText(/^09m : /)).toBeVisible()
  await payButton(page).click()
  await expect.poll(() => newOrders(company)).toHaveLength(1)
  expect(company.log.find(LOCK)).toHaveLength(1)
})

test('an order doesn’t go out again while the company can’t be asked about it', async ({
  app,
  company,
  page,
}) => {
  // Stops at the slots instead of the summary, because this test confirms a slot more than once.
  await openSlots(app, [ITEMS.bloodCount])
  const hideOrders = company.faults.add({ path: '/customer/orders/', harm: { kind: 'refused', status: 503 } })
  company.faults.add({ ...CHECKOUT, harm: BROKEN })
  const notice = page.getByRole('dialog', { name: 'Your order may have been placed' })
  // Starts at the slots and ends with the press on Pay; openSlotsAgain leads from her orders back
  // to the slots. The two therefore have to alternate.
  async function order() {
    await confirm(page)
    await payButton(page).click()
  }
  async function openSlotsAgain() {
    await button(page, 'Back').click()
    await button(page, 'Proceed').click()
    await leaveMemberDetails(page)
  }

  await order()
  await expect.poll(() => newOrders(company)).toHaveLength(1)
  await page.clock.fastForward(20_000)
  await button(notice, 'See Orders').click()
  await expect(page.getByText('We couldn’t check for newer orders.')).toBeVisible()
  await openSlotsAgain()
  // The second press on Pay must not send an order, since the app still can't learn what became of
  // the first. The notice returns instead.
  await order()
  await expect(button(notice, 'Support')).toBeVisible()
  await app.expectAccessible()
  await button(notice, 'See Orders').click()
  hideOrders()
  await openSlotsAgain()
  // Pressed directly and not through order(): now that the orders can be read, this step leads to
  // the earlier order's page, and no Pay button would follow.
  await button(page, 'Confirm Slot').click()
  await expectTracking(page, newOrders(company)[0])
  await expect(page.getByText(/^Your earlier order went through/)).toBeVisible()
  expect(newOrders(company)).toHaveLength(1)
})

test('an order that was placed when the app was closed is not placed again', async ({
  app,
  company,
  page,
}) => {
  await openSummary(app)
  company.faults.add({ ...CHECKOUT, harm: BROKEN })
  // Left unanswered, not refused, so the app is still waiting for her orders when it is closed.
  const hideOrders = company.faults.add({ path: '/customer/orders/', harm: { kind: 'unanswered' } })
  await payButton(page).click()
  await expect.poll(() => newOrders(company)).toHaveLength(1)
  // After the restart the app has only what it kept to tell it that an order may be on its way.
  await app.restart()
  hideOrders()
  await button(page, 'Proceed').click()
  await leaveMemberDetails(page)
  await button(page, 'Confirm Slot').click()
  await expectTracking(page, newOrders(company)[0])
  expect(newOrders(company)).toHaveLength(1)
})

test('a test that is added while an order is slowly placed stays in the cart, and the order keeps its slot', async ({
  app,
  company,
  page,
}) => {
  await openSummary(app)
  // The six seconds leave time to open another product and add it before the order is answered.
  company.faults.add({ ...CHECKOUT, harm: { kind: 'slow', ms: 6_000 } })
  await payButton(page).click()
  company.openLink(productLink('test', ITEMS.fasting))
  await button(page, 'Add to Cart').first().click()
  await expect.poll(() => newOrders(company)).toHaveLength(1)
  await (await paymentSheet(page, newOrders(company)[0]!)).pay()
  await expectTracking(page, newOrders(company)[0])
  // Only the added test is left; the two that were ordered are gone. Clearing the whole cart after
  // the order would lose it. Ids are kept as strings, hence the conversion.
  expect(await app.kept('newCart')).toMatchObject({ testIds: [String(ITEMS.fasting)] })
})
