/*
 * Opens the slot screen at 01:30 on Saturday 5 January in India, sends the app to the background
 * for hours or days, and checks what she finds when she returns. During an absence the company's
 * clock and the page's clock move on together, so times run out on both sides. Whatever should
 * greet her return, such as a fault, a booking or a link, is set up before the app is visible
 * again. Most journeys end with a confirmed slot, and some then compare the locked time in UTC.
 */
import { stopOffering } from '../cart/repricingSteps'
import { payButton } from '../payment/summarySteps'
import { expect } from '../support/app'
import { button } from '../support/button'
import { leaveMemberDetails, stepButton } from '../support/memberDetailsSteps'
import {
  choice,
  confirm,
  DAY_PLAN,
  instantCard,
  ITEMS,
  LOCK,
  lockedTimes,
  openSlots,
  test,
} from './slotSteps'

const HOUR_MS = 60 * 60 * 1000

test('her day and time stay chosen for two nights, while the days and times that are over go', async ({
  app,
  company,
  page,
}) => {
  await openSlots(app)
  await choice(page, 'Monday 07 JAN').click()
  await choice(page, '06:00 PM').click()
  await app.leaveFor(24 * HOUR_MS, () => {
    // Ten o'clock on Monday is still to come when she returns, so it can vanish only through a
    // fresh answer. That shows the app asked again after the single broken request.
    company.slotBook.bookAway('Indiranagar', '2030-01-07', '10:00')
    // The phone hasn't found its network yet when she comes back.
    company.faults.add({ ...DAY_PLAN, harm: { kind: 'broken' }, times: 1 })
  })
  await expect(choice(page, '10:00 AM')).toHaveCount(0)
  await expect(choice(page, 'Saturday 05 JAN')).toHaveCount(0)
  await expect(choice(page, 'Saturday 12 JAN')).toHaveCount(1)
  await expect(choice(page, 'Monday 07 JAN')).toBeChecked()
  await expect(choice(page, '06:00 PM')).toBeChecked()
  await confirm(page)
  // 18:00 in India is 12:30 UTC, as India is five and a half hours ahead.
  expect(lockedTimes(company)).toEqual(['07T12:30'])

  // The slots lie below the summary now, and are opened from there.
  await app.leaveFor(24 * HOUR_MS)
  await button(page.getByRole('dialog', { name: 'Slot hold timer exceeded' }), 'Select Slot').click()
  // Two absences of 24 hours make it 01:30 on Monday: Sunday is over, but six in the evening is
  // still ahead.
  await expect(choice(page, 'Sunday 06 JAN')).toHaveCount(0)
  await expect(choice(page, '06:00 PM')).toBeChecked()
  await confirm(page)
  expect(lockedTimes(company)).toEqual(['07T12:30'])
})

test('times that can’t be renewed can’t be confirmed, and her choice comes back with the next answer', async ({
  app,
  company,
  page,
}) => {
  await openSlots(app)
  await choice(page, '06:00 PM').click()
  await expect(instantCard(page)).toBeVisible()
  // Without a number of times, the fault lasts until mend() is called.
  const mend = company.faults.add({ ...DAY_PLAN, harm: { kind: 'unanswered' } })
  company.log.clear()
  // 01:30 plus nine hours is 10:30, so 09:00 AM has passed and 06:00 PM has not.
  await app.leaveFor(9 * HOUR_MS)
  const failure = page.getByRole('heading', { name: 'Something went wrong' })
  // Minutes pass by her clock.
  await expect(async () => {
    await page.clock.runFor(20_000)
    await expect(failure).toBeVisible({ timeout: 100 })
  }).toPass()
  await expect(page.getByText('Selected slot:')).toBeHidden()
  await expect(instantCard(page)).toBeHidden()
  const asked = company.log.find(DAY_PLAN).length
  await page.clock.runFor(5 * 60_000)
  // Five more minutes bring no further request: once the failure shows, the app waits for her to
  // press.
  expect(company.log.find(DAY_PLAN)).toHaveLength(asked)

  mend()
  await button(page, 'Try Again').click()
  await expect(choice(page, '06:00 PM')).toBeChecked()
  await expect(choice(page, '09:00 AM')).toHaveCount(0)
  await expect(instantCard(page)).toBeVisible()
  await confirm(page)
  expect(lockedTimes(company)).toEqual(['05T12:30'])
})

test('the time that the app proposes, and an instant visit, are offered anew after some hours', async ({
  app,
  company,
  page,
}) => {
  await openSlots(app, [ITEMS.fasting])
  const proposed = page.getByText(/^5th Jan \| 06:\d0 AM$/)
  await expect(proposed).toBeVisible()
  await app.leaveFor(7 * HOUR_MS)
  await expect(proposed).toBeHidden()
  // It is 08:30 now, so the proposal at six is over and a later one must take its place.
  await expect(page.getByText(/^5th Jan \| (09|10):\d0 AM$/)).toBeVisible()

  await instantCard(page).click()
  await app.leaveFor(HOUR_MS / 2)
  await expect(page.getByText(/^5th Jan \| 09:\d\d AM$/)).toBeVisible()
  await expect(instantCard(page)).toBeChecked()
  company.faults.add({ ...LOCK, harm: { kind: 'refused', status: 500 }, times: 1 })
  await button(page, 'Confirm Slot').click()
  await button(page, 'Try Again').click()
  await expect(instantCard(page)).toBeChecked()
  await confirm(page)
})

test('if the city stops offering a test while she chooses slots, she is asked only for the visits that are left', async ({
  app,
  page,
}) => {
  const visits = page.getByText('2 Collections Required')
  await openSlots(app, [ITEMS.fasting, ITEMS.afterMeal])
  await expect(visits).toBeVisible()
  await stopOffering(page, ITEMS.afterMeal)
  // She returns to a cart with one visit fewer. The confirmation below works without a further
  // choice.
  await app.leaveFor(60 * 60 * 1000)
  await expect(visits).toBeHidden()
  await confirm(page)
})

test('a reminder about an order that has no time yet leads to the members, and on to the times', async ({
  app,
  company,
  page,
}) => {
  const remind = () => company.openLink({ ROUTE: 'order-summary-page', ACTION: 'navigate' })
  await openSlots(app)
  await choice(page, '06:00 PM').waitFor()
  // The link arrives while the app is hidden, so it is dealt with around her return.
  await app.leaveFor(3 * HOUR_MS, remind)
  await expect(stepButton(page)).toHaveText('Select Slot')

  await app.restart()
  // The link is sent only once Home is there, so that it reaches a running app.
  await app.tab('Home').waitFor()
  remind()
  await expect(stepButton(page)).toHaveText('Select Slot')
  await leaveMemberDetails(page)
  await confirm(page)

  // Now that a time is held, the summary has everything.
  await page.goBack()
  // The slots must be on screen again before the link comes, or the summary could be the one she
  // just left.
  await choice(page, '06:00 PM').waitFor()
  remind()
  await expect(payButton(page)).toBeVisible()
})
