/*
 * Drives the rating question through both of its answers, and once more at double text size. Each
 * test opens the app as a returning customer with hasRated false and waits until the sheet is at
 * rest before it answers. Results are read from the sheet itself, from the review events that
 * reached mixpanel and, for feedback, from the company's request log. The first two tests end in
 * expectLeftInPeace, which restarts the app to show that the question stays away.
 */
import type { Page } from '@playwright/test'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { type App, expect, test } from '../support/app'
import { atRest, expectBetweenSystemBars } from '../support/sheets'

const FEEDBACK = { path: '/customer/feedback/' }

const sheetOf = (page: Page) => page.getByRole('dialog', { name: 'Your experience' })
const button = (page: Page, name: string) => sheetOf(page).getByRole('button', { name, exact: true })
const reviewEvents = (app: App) => app.eventsAt('mixpanel').filter(name => name.startsWith('review_modal'))

/** The orders would make the app ask. Events arrive in order, so the question's event would come before the tab's. */
async function expectLeftInPeace(app: App, page: Page) {
  const timesShown = () => reviewEvents(app).filter(name => name === 'review_modal_shown').length
  // Earlier showings are already among the events, so the count is compared with itself and not
  // with zero.
  const before = timesShown()
  // The wait starts before the restart, since an answer that came before anyone listened would be
  // missed.
  const orders = page.waitForResponse(/\/customer\/orders\//)
  await app.restart()
  await (await orders).finished()
  await app.tab('Checkups').click()
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('Checkups Icon Clicked')
  expect(timesShown()).toBe(before)
}

test('"Yes" opens the store, and ends the question for good', async ({ app, company, page }) => {
  await app.open({ as: 'returning', hasRated: false })
  await atRest(sheetOf(page))
  await expect(sheetOf(page)).toContainText('Did you like the Velzin experience?')
  await expectBetweenSystemBars(sheetOf(page))
  await app.expectAccessible()

  const store = page.waitForEvent('popup')
  await button(page, 'Yes').click()
  expect((await store).url()).toBe(company.settings.ANDROID_PLAY_STORE_LINK)
  await expect(sheetOf(page)).toBeHidden()
  await expect.poll(() => reviewEvents(app)).toContain('review_modal_user_clicked_yes')
  await expectLeftInPeace(app, page)
})

test('after "No", refused feedback lets the question return; accepted, it stays away', async ({
  app,
  company,
  page,
}) => {
  const sheet = sheetOf(page)
  const text = sheet.getByPlaceholder('Your feedback is extremely valuable to us.')
  const submit = button(page, 'Submit')
  // With times: 1 the first submission is refused and the second gets through.
  company.faults.add({ ...FEEDBACK, harm: { kind: 'refused', status: 500 }, times: 1 })
  await app.open({ as: 'returning', hasRated: false })
  await atRest(sheet)

  await button(page, 'No').click()
  await expect(submit).toBeDisabled()
  await text.fill('Never mind')
  await app.expectAccessible()
  await button(page, 'Back').click()
  // Going back drops the words typed before, so the field must be empty on the second "No".
  await button(page, 'No').click()
  await expect(text).toHaveValue('')
  await text.fill('The report came late')
  await submit.click()
  // Before the request is logged the status is undefined, which isn't 500, so the poll goes on.
  await expect.poll(() => company.log.last(FEEDBACK)?.status).toBe(500)
  await expect(sheet).toBeHidden()

  // Each return to Home fetches the orders. The sheet then opens at the step at which she left it.
  await app.tab('Tests').click()
  await expect(app.tab('Tests')).toHaveAttribute('aria-selected', 'true')
  await app.tab('Home').click()
  await atRest(sheet)
  await text.fill('The report came late')
  // Half a second keeps the first request under way while the second click of the double click
  // lands.
  company.faults.add({ ...FEEDBACK, harm: { kind: 'slow', ms: 500 } })
  await submit.dblclick()
  await expect(sheet).toBeHidden()
  await expect
    .poll(() => reviewEvents(app).filter(name => name.endsWith('submitted_feedback')))
    .toHaveLength(1)
  const feedback = {
    request_id: 'BLR7101834',
    feedback_reason: 'The report came late',
    mobile_number: KNOWN_NUMBERS.returning,
  }
  // One body is from the refused attempt, the other from the accepted one. A request sent by the
  // second click would make a third.
  expect(company.log.find(FEEDBACK).map(({ json }) => json)).toEqual([feedback, feedback])
  await expectLeftInPeace(app, page)
})

test('at the largest text size the buttons stay in reach in both steps', async ({ app, page }) => {
  await app.open({ as: 'returning', hasRated: false, settings: { BROWSER_FONT_SCALE: '2' } })
  await atRest(sheetOf(page))
  // "No" leads to the feedback step and "Back" returns to the question, so the loop measures both
  // steps.
  for (const name of ['No', 'Back']) {
    await button(page, name).click()
    await atRest(sheetOf(page))
    await expectBetweenSystemBars(sheetOf(page))
  }
})
