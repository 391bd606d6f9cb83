/*
 * Cuts the connection in several places and checks what the app says, and what it loads again
 * afterwards. On the first screen a bar tells of it, on deeper screens a sheet, or the bar if the
 * sheet's code couldn't be loaded. Short drops are timed with a paused clock, which has to resume
 * before a lasting one. Tests that need the sheet wait for its code first, as it can't be fetched
 * offline.
 */
import { TIMELINE } from '../health-records/timelineSteps'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { openSearch, resultCard, searchField } from '../support/searchSteps'

test('on the first screen a bar tells that the connection is gone, and that it is back', async ({
  app,
  context,
  page,
}) => {
  await app.open({ as: 'returning' })
  await app.tab('Home').waitFor()
  await context.setOffline(true)
  await expect(page.getByRole('alert')).toContainText('You are not connected to internet.')
  await app.expectAccessible()
  await context.setOffline(false)
  await expect(page.getByRole('alert')).toContainText('You are back online.')
  await page.getByRole('button', { name: 'Dismiss' }).click()
  await expect(page.getByRole('alert')).toBeHidden()
})

test('on a deeper screen a sheet opens, and only when the connection stays away', async ({
  app,
  company,
  context,
  page,
}) => {
  // The app asks for the list twice: at first, and when the short drop of the connection ends.
  company.faults.add({ ...TIMELINE, harm: { kind: 'refused', status: 500 }, times: 2 })
  const sheet = page.getByText('No internet connection')
  // The wait begins before the app opens, because a response that came earlier would be missed.
  const sheetCode = page.waitForResponse(/\/LiveSheet-/)
  await app.open({ as: 'returning', now: '2026-03-09T08:00' })
  await app.tab('Records').click()
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()
  // finished() waits for the whole body. With the headers alone, the code could still be cut off
  // by the loss of the connection.
  await (await sheetCode).finished()

  await page.clock.pauseAt('2026-03-09T09:00')
  await context.setOffline(true)
  // The drop lasts 900 ms of the page's time. The 5 seconds after it would bring out a sheet that
  // was merely late.
  await page.clock.runFor(900)
  await context.setOffline(false)
  await page.clock.runFor(5_000)
  await expect(sheet).toBeHidden()

  // From here time runs by itself, so this loss can last long enough for the sheet.
  await page.clock.resume()
  await context.setOffline(true)
  await expect(sheet).toBeVisible()
  // The sheet stands in for the bar here, so the customer isn't told twice.
  await expect(page.getByRole('alert')).toBeHidden()
  // If she presses the button too early, it closes the sheet. The missing data come when the connection is back.
  await page.getByRole('dialog').getByRole('button', { name: 'Try again' }).click()
  await expect(sheet).toBeHidden()
  await expect(page.getByText('We couldn’t load the records.')).toBeVisible()
  await context.setOffline(false)
  await expect(page.getByText('Dr Sunita Kamath').first()).toBeVisible()
})

test('a search without a connection says so, and its results come by themselves', async ({
  app,
  company,
  context,
  page,
}) => {
  const sheetCode = page.waitForResponse(/\/LiveSheet-/)
  await app.open({ as: 'returning' })
  await openSearch(page, company, 'test')
  await (await sheetCode).finished()
  await context.setOffline(true)
  const sheet = page.getByRole('dialog', { name: 'No internet connection' })
  await button(sheet, 'Try again').click()
  await searchField(page).fill('b12')
  await expect(page.getByRole('heading', { name: 'No connection' })).toBeVisible()
  // The fault lies with the connection, so no text may put it on the company's side.
  await expect(page.getByText(/our side/)).toHaveCount(0)
  await context.setOffline(false)
  await expect(resultCard(page, 'Vitamin B12')).toBeVisible()
})

test('if the code of sheets can’t be loaded, a deeper screen shows a bar, but not for a short drop', async ({
  app,
  context,
  page,
}) => {
  const bar = page.getByText('You are not connected to internet.')
  // Aborting the request makes the sheet's code unavailable even while the connection is fine.
  await page.route(/\/LiveSheet-/, route => route.abort())
  await app.open({ as: 'returning', now: '2026-03-09T08:00' })
  await app.tab('Records').click()
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()

  await page.clock.pauseAt('2026-03-09T09:00')
  await context.setOffline(true)
  await page.clock.runFor(900)
  await expect(bar).toHaveCount(0)
  await context.setOffline(false)
  await page.clock.runFor(900)
  // A drop that was never announced must not be followed by word that the connection is back.
  await expect(page.getByRole('alert')).toHaveCount(0)

  await page.clock.resume()
  await context.setOffline(true)
  await expect(bar).toBeVisible()
})

test('pictures and animations that couldn’t be had come with the connection', async ({
  app,
  context,
  page,
}) => {
  const hero = page.locator('img[src$="/heroes/app.svg"]')
  const isLost = /\/heroes\/app|\/lottie_light/
  await page.route(isLost, route => route.abort())
  await app.open({ as: 'returning' })
  await page.waitForEvent('requestfailed', request => request.url().endsWith('/heroes/app.svg'))
  await expect(page.getByText('Slot confirmed')).toBeVisible()
  await expect(hero).toHaveCount(0)
  // The block has to go before the connection returns, or the new attempt would fail like the
  // first.
  await page.unroute(isLost)
  await context.setOffline(true)
  await expect(page.getByRole('alert')).toContainText('You are not connected to internet.')
  await context.setOffline(false)
  await expect(hero).toHaveJSProperty('complete', true)
  await page.getByText('Slot confirmed').scrollIntoViewIfNeeded()
  await expect(page.locator('canvas').first()).toBeVisible()
})
