/*
 * Cuts the connection under the order summary and its coupons, and checks that “Try again” brings
 * back what was missing without losing what the customer had. The sheets' code must be loaded
 * before going offline.
 */
import { test } from '../slots/slotSteps'
import { type App, expect } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { newOrders, openSummary, payButton } from './summarySteps'

/** A browser fetches the sheets' code a moment after the start. It couldn't do that offline. */
async function openSummaryAndSheets(app: App) {
  // Listens before the summary opens, as the response may come during that.
  const sheetCode = app.page.waitForResponse(/\/LiveSheet-/)
  await openSummary(app)
  await (await sheetCode).finished()
}

test('a double tap on “Try again” loads the missing data once, and keeps the typed text', async ({
  app,
  company,
  context,
  page,
}) => {
  const coupons = { path: '/order/all-vouchers/' }
  company.faults.add({ ...coupons, harm: { kind: 'refused', status: 500 }, times: 1 })
  await openSummaryAndSheets(app)
  await button(page, 'View all coupons').click()
  // The failed load has to be over before the connection goes, so that it counts as the first of
  // two.
  await expect.poll(() => company.log.find(coupons)).toHaveLength(1)
  const code = page.getByLabel('Enter coupon code')
  await code.fill('HLV')

  await context.setOffline(true)
  await atRest(page.getByRole('dialog'))
  await context.setOffline(false)
  await button(page, 'Try again').dblclick()
  await expect(page.getByText('Unlock more coupons')).toBeVisible()
  await expect(code).toHaveValue('HLV')
  // One failed load and one retry: the second tap added none.
  expect(company.log.find(coupons)).toHaveLength(2)
})

test('without a connection the order summary waits for its price, and keeps the slots', async ({
  app,
  company,
  context,
  page,
}) => {
  await openSummaryAndSheets(app)
  await context.setOffline(true)
  await app.leaveFor()
  await atRest(page.getByRole('dialog', { name: 'No internet connection' }))
  // Moves the page's clock on by twenty seconds without waiting for them. The order must still go
  // through afterwards.
  await page.clock.fastForward('00:20')
  await context.setOffline(false)
  await button(page, 'Try again').click()
  await payButton(page).click()
  await expect.poll(() => newOrders(company)).toHaveLength(1)
})
