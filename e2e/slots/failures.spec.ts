/*
 * Makes the requests for days and for locks fail in different ways, and checks that the customer
 * learns of it, keeps her choice where it still exists, and can go on. Faults are added to the
 * company before the press that should meet them; one with a number of times wears off by itself,
 * the others stay until they are removed or the test ends. The log then shows how many requests a
 * press really cost.
 */
import { expect } from '../support/app'
import { button } from '../support/button'
import { atRest, expectBetweenSystemBars } from '../support/sheets'
import { choice, DAY_PLAN, LOCK, openSlots, summary, test } from './slotSteps'

test('a scan and a day that fail say so, and work at the next try', async ({ app, company, page }) => {
  // Spread into other objects below, the kind must keep its literal type; without the const
  // assertion it would widen to string.
  const failing = { ...DAY_PLAN, harm: { kind: 'refused', status: 503 } } as const
  const mend = company.faults.add(failing)
  await openSlots(app)
  const failure = page.getByRole('heading', { name: 'Something went wrong' })
  await expect(failure).toBeVisible()
  await expect(button(page, 'Support')).toBeVisible()
  // A trial click checks that the button could be pressed, but doesn't leave the screen.
  await button(page, 'Back').click({ trial: true })
  await app.expectAccessible()
  mend()
  await button(page, 'Try Again').click()
  await expect(choice(page, 'Saturday 05 JAN')).toBeChecked()

  // Only the first request for Sunday fails, so the next try succeeds without mending anything.
  company.faults.add({ ...failing, times: 1 })
  await choice(page, 'Sunday 06 JAN').click()
  await expect(failure).toBeVisible()
  await button(page, 'Try Again').click()
  await choice(page, '09:00 AM').click()
  await expect(page.getByText('6th Jan | 09:00 AM')).toBeVisible()
})

test('without a connection, another day says so, and comes by itself', async ({ app, context, page }) => {
  // The wait starts before the app opens, or the response could slip by unnoticed.
  const sheetCode = page.waitForResponse(/\/LiveSheet-/)
  await openSlots(app)
  await choice(page, 'Saturday 05 JAN').waitFor()
  // The sheet's code is loaded separately. It must have arrived in full before the network goes,
  // or the sheet couldn't be shown offline.
  await (await sheetCode).finished()
  await context.setOffline(true)
  const sheet = page.getByRole('dialog', { name: 'No internet connection' })
  await button(sheet, 'Try again').click()
  await choice(page, 'Sunday 06 JAN').click()
  await expect(page.getByRole('heading', { name: 'No connection' })).toBeVisible()
  await expect(page.getByText(/contact support/)).toHaveCount(0)
  await context.setOffline(false)
  // Nothing is pressed after the network returns: the times must load by themselves.
  await expect(choice(page, '09:00 AM')).toBeVisible()
})

test('a lock meets a taken slot, throttling, a fault and a lost connection; a double tap then holds one slot', async ({
  app,
  company,
  page,
}) => {
  async function confirmAndMeet(title: string, wayOn: string) {
    await button(page, 'Confirm Slot').click()
    const sheet = page.getByRole('dialog', { name: title })
    await atRest(sheet)
    await expectBetweenSystemBars(sheet)
    await button(page, wayOn).click()
    await expect(sheet).toBeHidden()
    await expect(choice(page, 'Monday 07 JAN')).toBeChecked()
  }

  await openSlots(app)
  await choice(page, 'Monday 07 JAN').click()
  await choice(page, '06:00 PM').click()
  company.faults.add({ ...LOCK, harm: { kind: 'refused', status: 429 }, times: 1 })
  await confirmAndMeet('Too many requests', 'Try Again')
  await expect(choice(page, '06:00 PM')).toBeChecked()
  company.faults.add({ ...LOCK, harm: { kind: 'refused', status: 500 }, times: 1 })
  await confirmAndMeet('Something went wrong', 'Try Again')
  await expect(choice(page, '06:00 PM')).toBeChecked()
  // This time the slot is really gone, so unlike after the two faults above, her choice can't
  // survive, and the app proposes another time on the same day.
  company.slotBook.bookAway('Indiranagar', '2030-01-07', '18:00')
  await confirmAndMeet('Slot unavailable', 'Book another slot')
  await expect(choice(page, '06:00 PM')).toHaveCount(0)
  // The day's first time.
  await expect(page.getByText(/^7th Jan \| 06:\d0 AM$/)).toBeVisible()

  await choice(page, '09:00 AM').click()
  // Forgets the earlier locks, so that the count below covers this press alone.
  company.log.clear()
  company.faults.add({ ...LOCK, harm: { kind: 'broken' }, times: 1 })
  await button(page, 'Confirm Slot').click()
  await expect.poll(() => company.log.find(LOCK)).toHaveLength(1)
  await expect(page.getByText('Network Error')).toBeVisible()
  // The button must be free again before the double tap, which would otherwise test a button that
  // is still loading.
  await expect(button(page, 'Confirm Slot')).toHaveAttribute('aria-busy', 'false')
  await expect(choice(page, '09:00 AM')).toBeChecked()

  company.log.clear()
  // Half a second of delay keeps the first lock under way while the second tap lands.
  company.faults.add({ ...LOCK, harm: { kind: 'slow', ms: 500 } })
  await button(page, 'Confirm Slot').dblclick()
  await expect(summary(page)).toBeVisible()
  expect(company.log.find(LOCK)).toHaveLength(1)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a lock that works right after one that failed leaves no error behind', async ({
  app,
  company,
  page,
}) => {
  await openSlots(app)
  await choice(page, '09:00 AM').click()
  company.faults.add({ ...LOCK, harm: { kind: 'refused', status: 429 }, times: 1 })
  company.faults.add({ ...LOCK, harm: { kind: 'slow', ms: 800 } })
  // An impatient customer: she presses again as soon as the button stops loading.
  await button(page, 'Confirm Slot').evaluate((confirm: HTMLElement) => {
    // Runs inside the page, so the second press follows at once, without a round trip to the test.
    // The change to busy also calls the observer, hence the early return.
    const watch = new MutationObserver(() => {
      if (confirm.ariaBusy === 'true') return
      // Stops watching before the second press, or the end of that lock would press a third time.
      watch.disconnect()
      confirm.click()
    })
    // Watching begins before the first press, so that its change to busy and back can't be missed.
    watch.observe(confirm, { attributeFilter: ['aria-busy'] })
    confirm.click()
  })
  await expect(summary(page)).toBeVisible()
  await button(page, 'Back, Review your order').click()
  await expect(choice(page, '09:00 AM')).toBeChecked()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
