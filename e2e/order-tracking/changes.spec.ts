/*
 * Runs a customer's changes to a booked order from its tracker: moving the visit to another slot,
 * and cancelling with a reason. Each test opens the tracker for the same paid visit, goes through
 * the sheets, and then checks both what the page says and what the company's log or order holds.
 * Refused, lost and overtaken choices are provoked in the company before the step that meets them.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { choice, NOW, test } from '../slots/slotSteps'
import { expect, type App } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { expectTrackingPage, openTracker } from './trackerSteps'

/**
 * Serves twice: as the filter for finding requests in the company's log, and spread into a fault
 * so that just this change is harmed.
 */
const MOVE = { method: 'PATCH', path: '/order/reschedule/' }
const CANCEL = { method: 'PATCH', path: '/order/cancel/' }

/**
 * Nine in the morning in India, written in UTC: 09:00 less 5:30 is 03:30. The request carries it
 * without a zone, so a check that parses it has to add the Z, or the machine's own zone would be
 * used.
 */
const NINE = '2030-01-06T03:30:00'

/** Meera's next visit, tomorrow at half past seven. It is paid. */
const nextVisit = (company: Company) => company.orders.ofCustomer(KNOWN_NUMBERS.returning)[0]!

const follow = (app: App, company: Company) =>
  openTracker(app, company, nextVisit(company), { as: 'returning', at: 'bengaluru', now: NOW })

const picker = (page: Page, name = 'Reschedule collection slot') => page.getByRole('dialog', { name })

/**
 * Stops short of confirming, so that a test can let something happen between the choice and its
 * sending. The picker has to be hidden at first: otherwise a sheet still on the page could be
 * taken for the one that this tap opens.
 */
async function chooseNine(page: Page) {
  await expect(picker(page)).toBeHidden()
  await button(page, 'Reschedule').click()
  await atRest(picker(page))
  await choice(page, 'Tomorrow 06 JAN').click()
  await choice(page, '09:00 AM').click()
}
/**
 * Looks inside the picker, because the tracker has a button of the same name that opens it.
 */
const confirm = (page: Page) => button(picker(page), 'Reschedule').click()

// One zone shares India's time and the other lies many hours behind it. The expected labels and
// the stored instant are the same for both, so a slot worked out in the phone's zone would fail in
// New York.
for (const timezoneId of ['Asia/Kolkata', 'America/New_York'])
  test.describe(`on a phone set to ${timezoneId}`, () => {
    test.use({ timezoneId })

    test('a visit is moved to nine in India', async ({ app, company, page }) => {
      await follow(app, company)
      await button(page, 'Reschedule').click()
      await atRest(picker(page))
      await expect(choice(page, 'Today 05 JAN')).toBeChecked()
      await app.expectAccessible()
      await choice(page, 'Tomorrow 06 JAN').click()
      await expect(choice(page, '07:30 AM')).toBeChecked()
      // Half past seven tomorrow is the visit as it stands, so there is nothing to send until
      // another time is picked.
      await expect(button(picker(page), 'Reschedule')).toBeDisabled()

      await choice(page, '09:00 AM').click()
      await confirm(page)
      const updated = page.getByRole('dialog', { name: 'Slot Updated' })
      await expect(updated.getByText('6th January at 9:00 AM')).toBeVisible()
      await app.expectAccessible()
      expect(company.log.last(MOVE)?.json).toMatchObject({ requested_slot_time: NINE })
      // The list must equal this one instant, so the old time may not remain beside the new one.
      expect(nextVisit(company).visits).toEqual([Date.parse(`${NINE}Z`)])

      await button(updated, 'Track Order').click()
      await expectTrackingPage(company, nextVisit(company))
    })
  })

test('a slot that somebody else has just taken is told at once, and another can be chosen', async ({
  app,
  company,
  page,
}) => {
  await follow(app, company)
  await chooseNine(page)
  // The same slot as NINE, but given in India's local time.
  const data = { hub: 'Indiranagar', date: '2030-01-06', time: '09:00' }
  // A refusal by the control page has to fail the test here. Otherwise the slot would still be
  // free and the later steps would mislead.
  await page.request.post(`${company.controlPage}slots/book-away`, { data, failOnStatusCode: true })
  await confirm(page)
  await expect(picker(page).getByText('Slot unavailable')).toBeVisible()
  // The sheet that has just sent the choice may still be closing.
  await expect(picker(page)).toHaveCount(1)
  await button(page, 'Book another slot').click()
  await choice(page, 'Tomorrow 06 JAN').click()
  await expect(choice(page, '07:30 AM')).toBeChecked()
  // The slot taken by the other booking is no longer offered, while the visit's own half past
  // seven still is.
  await expect(choice(page, '09:00 AM')).toBeHidden()
  await choice(page, '09:30 AM').click()
  await confirm(page)
  await expect(page.getByText('6th January at 9:30 AM')).toBeVisible()
})

test('a choice for tomorrow that is left open past midnight says that it is for today', async ({
  app,
  company,
  page,
}) => {
  await follow(app, company)
  await chooseNine(page)
  // The absence carries the page over midnight: 6 January turns from tomorrow into today. The
  // choice belongs to the date and not to the label, so nine o'clock has to stay checked.
  await app.leaveFor(23 * 60 * 60 * 1000)
  await expect(choice(page, 'Today 06 JAN')).toBeChecked()
  await expect(choice(page, 'Tomorrow 07 JAN')).toBeVisible()
  await expect(choice(page, '09:00 AM')).toBeChecked()
})

const SORRY = 'Something went wrong, Please try again after sometime.'

/**
 * Goes through the offer to book another slot, which comes before the reasons, and returns the
 * sheet of reasons at rest. It can run twice in one test, so it first waits until an earlier offer
 * has gone.
 */
async function openReasons(page: Page) {
  const offer = picker(page, 'Book a different slot?')
  await expect(offer).toBeHidden()
  await button(page, 'Cancel order').click()
  await atRest(offer)
  // The tracker's button has the same name, so this one is sought within the offer.
  await button(offer, 'Cancel order').click()
  const reasons = page.getByRole('dialog', { name: 'Reason for Cancellation' })
  await atRest(reasons)
  return reasons
}

test('a paid order is cancelled for a reason of one’s own, and the refund is told', async ({
  app,
  company,
  page,
}) => {
  await follow(app, company)
  const reasons = await openReasons(page)
  await app.expectAccessible()
  await choice(page, 'Reason not listed here').click()
  // The spaces around the text are deliberate: the request must carry it trimmed, as "My mother is
  // ill".
  await reasons.getByRole('textbox').fill('  My mother is ill ')
  await button(reasons, 'Proceed').click()

  const cancelled = page.getByRole('dialog', { name: 'Order Cancelled' })
  await expect(cancelled.getByText(/^Refund process is initiated/)).toBeVisible()
  await app.expectAccessible()
  expect(company.log.last(CANCEL)?.json).toMatchObject({ cancellation_explanation: 'My mother is ill' })
  expect(nextVisit(company).status).toBe('cancelled')
  await button(cancelled, 'Place another order').click()
  await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
})

test('a refused change says why, and can be tried again', async ({ app, company, page }) => {
  // Harms a single request, so the next try gets through. A body with a detail gives the customer
  // that text; without one, the general apology is expected.
  const refuse = (status: number, body?: object) =>
    ({ harm: { kind: 'refused', status, body }, times: 1 }) as const
  company.faults.add({ ...MOVE, ...refuse(400, { detail: 'Please call us.' }) })
  company.faults.add({ ...CANCEL, ...refuse(502) })
  await follow(app, company)
  await chooseNine(page)
  await confirm(page)
  await expect(page.getByText('Please call us.')).toBeVisible()
  // A refused move may not be sent again without the customer asking.
  expect(company.log.find(MOVE)).toHaveLength(1)

  // The first round uses up the 502 and meets the apology. The second goes through the same sheets
  // again and succeeds.
  for (const outcome of [SORRY, 'Order Cancelled']) {
    const reasons = await openReasons(page)
    await choice(page, 'I booked by mistake').click()
    await button(reasons, 'Proceed').click()
    await expect(page.getByText(outcome, { exact: true })).toBeVisible()
  }
})

test.describe('a change whose answer is lost is told as made', () => {
  test.beforeEach(({ company }) => {
    // Without a limit on times, unlike the refusals above, a repeated request would lose its
    // answer too. The page has to find out in another way that the change was made.
    for (const change of [MOVE, CANCEL]) company.faults.add({ ...change, harm: { kind: 'broken' } })
  })

  test('for a visit that was moved', async ({ app, company, page }) => {
    await follow(app, company)
    await chooseNine(page)
    await confirm(page)
    await expect(page.getByText('6th January at 9:00 AM')).toBeVisible()
    // Checked after the success has shown, since the apology would also be absent before any
    // outcome.
    await expect(page.getByText(SORRY)).toBeHidden()
  })

  test('for an order that was cancelled', async ({ app, company, page }) => {
    await follow(app, company)
    const reasons = await openReasons(page)
    await choice(page, 'I booked by mistake').click()
    await button(reasons, 'Proceed').click()
    await expect(page.getByRole('dialog', { name: 'Order Cancelled' })).toBeVisible()
    await expect(page.getByText(SORRY)).toBeHidden()
  })
})
