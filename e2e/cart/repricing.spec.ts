/*
 * Checks how the app tells a customer that her cart changed because her city has other prices or
 * lacks a test. Each test opens the app with remembered prices that differ from the city's, and
 * some hold the pricing answer back so that it arrives on a chosen screen. Where she is at that
 * moment decides the form of the news: a passing message, a message on a later screen, or a sheet.
 * The kept cart shows when the new prices have landed.
 */
import type { Page } from '@playwright/test'
import { addressSheet, button, openMap, slotStep } from '../address/addressSteps'
import { expect, test } from '../support/app'
import { REPRICING, stopOffering } from './repricingSteps'

/** Noida has the blood count at a price of its own, and no ammonia test. */
const BLOOD_COUNT = 40
const AMMONIA = 84

/** Holds the prices back until the returned function is called. */
async function holdPrices(page: Page) {
  // Must be called before the app opens, so that the first pricing request already meets the
  // route. Requests wait on one shared promise: after the release, later ones pass straight
  // through.
  let letThrough = () => {}
  const turn = new Promise<void>(resolve => (letThrough = resolve))
  await page.route(
    ({ pathname }) => pathname.endsWith(REPRICING.path),
    route => turn.then(() => route.continue()),
  )
  return letThrough
}

test('in another city the customer is told once which tests left the cart', async ({
  app,
  company,
  page,
}) => {
  const told = page.getByText(
    'Few tests/checkups are removed from cart as they are not available in Delhi - NCR',
  )
  await app.open({ as: 'delhi', at: 'noida', cart: { [BLOOD_COUNT]: 349, [AMMONIA]: 899 } })
  await expect(told).toBeVisible()
  // The message has to go away by itself. Leaving Home and coming back then gives it an occasion
  // to return, and the exact list of events below would show a second one.
  await expect(told).toBeHidden()
  await app.tab('Records').click()
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
  await expect
    .poll(() => app.eventsAt('firebase').filter(name => name.startsWith('nof_')))
    .toEqual(['nof_toast_shown'])

  // With an empty log, the last pricing request can only be one from after the restart. It asks
  // for one id with a limit of 1, so the ammonia test is really gone from the stored cart.
  company.log.clear()
  await app.restart()
  await expect
    .poll(() => company.log.last(REPRICING)?.query)
    .toContain(`velzin_test_ids=${BLOOD_COUNT}&limit=1`)
})

test('if only prices have changed, the customer hears of it on the next screen that shows the cart', async ({
  app,
  page,
}) => {
  const told = page.getByText('Prices updated for few tests/checkups as per Delhi - NCR')
  const letPricesThrough = await holdPrices(page)
  await app.open({ as: 'delhi', at: 'noida', cart: { [BLOOD_COUNT]: 349 } })
  await app.tab('Records').click()
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()
  letPricesThrough()
  // Waits until the stored price has moved away from 349. Without this, the message could be
  // hidden merely because the prices hadn't come yet.
  await expect
    .poll(async () => (await app.kept('cartTests')).entities[BLOOD_COUNT].discountedPrice)
    .not.toBe(349)
  await expect(told).toBeHidden()
  await page.goBack()
  await expect(told).toBeVisible()
})

test('deeper in the app a sheet tells of lost tests, and leads to the cart', async ({
  app,
  company,
  page,
}) => {
  const letPricesThrough = await holdPrices(page)
  await app.open({ as: 'delhi', at: 'noida', cart: { [AMMONIA]: 899 } })
  await app.tab('Records').click()
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()
  letPricesThrough()
  const sheet = page.getByRole('dialog')
  await expect(sheet).toContainText('Your cart has been refreshed due to city change')
  await expect(sheet).toContainText(
    'All tests/checkups are removed from cart as they are not available in Delhi - NCR',
  )
  await page.goBack()
  await page.getByRole('button', { name: 'View Cart' }).click()
  await expect(sheet).toBeHidden()
  await expect(page.getByRole('heading', { name: 'Who is getting tested?' })).toBeVisible()
  await expect
    .poll(() => company.analytics.mixpanel.find(({ name }) => name === 'nof_cart_error_cta_clicked'))
    .toMatchObject({ properties: { from: 'HealthProfileRecordView' } })
})

test('a test and a checkup whose ids differ get their new prices, and stay', async ({ app, page }) => {
  const [VITAMIN_B12, FULL_BODY] = [6101, 6201]
  // A remembered price of 1 is sure to differ from the real one, so both items must be repriced.
  await app.open({ as: 'returning', cart: { [VITAMIN_B12]: 1 }, checkups: { [FULL_BODY]: 1 } })
  await expect(page.getByText(/^Prices updated for few/)).toBeVisible()
  await page.getByRole('button', { name: 'View details', exact: true }).click()
  // No capital letter may stand between a name and its price, so a price can't be borrowed from
  // the next row. Three and four digits rule out the old price of 1.
  await expect(page.getByRole('dialog')).toContainText(
    /Vitamin B12[^A-Z]*₹\d{3}Full Body Checkup[^A-Z]*₹\d{4}Add/,
  )
})

test('if the city stops offering a test while she is away, she still ends her new address, and is told before she pays', async ({
  app,
  company,
  page,
}) => {
  const ECG_AT_HOME = 1010816
  await openMap(app, { cart: [BLOOD_COUNT, ECG_AT_HOME], now: new Date().toISOString() })
  await button(page, 'Enter Complete Address').click()
  const address = page.getByRole('textbox', { name: 'Address', exact: true })
  await address.fill('Flat 4B')
  await page.getByPlaceholder('Enter label (e.g. Office)').fill('Studio')
  // The route is added only now, so that the ECG is still on offer while the cart is first priced.
  // The hour away then makes the app ask again.
  await stopOffering(page, ECG_AT_HOME)
  await app.leaveFor(60 * 60 * 1000)
  await expect.poll(async () => (await app.kept('newCart')).testIds).toEqual([`${BLOOD_COUNT}`])
  await expect(address).toHaveValue('Flat 4B')
  await button(page, 'Save Address and Proceed').click()
  await expect(slotStep(page)).toBeVisible()
  await expect(addressSheet(page)).toBeHidden()
  // The loss is already stored by now, but the address step was allowed to finish. The news has to
  // come at this press, before payment.
  await button(page, 'Confirm Slot').click()
  const news = page.getByRole('dialog', { name: 'Your cart has been refreshed' })
  await expect(news).toContainText('Few tests/checkups are removed from cart')
  await button(news, 'View Cart').click()
  await expect(page.getByRole('heading', { name: 'Who is getting tested?' })).toBeVisible()
})
