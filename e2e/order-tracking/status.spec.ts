/*
 * Checks what the tracker shows for an order's status, from its placing to the reading of a
 * report. The company's desk moves the order while the page stays open, and the headings have to
 * follow without a reload.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { openTracker, orderThatIs } from './trackerSteps'

const SHOW_REPORT_TAT = '/appData/patient/showReportTat'

test('an order is followed through all its statuses to its reports without a touch', async ({
  app,
  page,
  company,
}) => {
  const order = orderThatIs(company, 'initiated')
  await openTracker(app, company, order)
  const heading = (name: string) => page.getByRole('heading', { name, exact: true })

  for (const title of [
    'Order Placed',
    'Processing ...',
    'Collection Scheduled',
    'Tervo on the way',
    'Delivering sample to lab',
    'Processing your sample',
  ]) {
    // The title must show before the order moves on, so no status can be passed over unseen.
    await expect(heading(title)).toBeVisible()
    await app.expectAccessible()
    company.orderDesk.step(order)
  }
  // Several steps may be needed here, and the page isn't checked between them. The loop ends only
  // if this status still lies ahead of the order.
  while (order.status !== 'reports_ready_payment_not_completed') company.orderDesk.step(order)
  await expect(heading('Reports are ready')).toBeVisible()
  await expect(page.getByText('Your report is ready')).toBeVisible()
  await expect(page.getByText(/^Sample delivered to lab/)).toBeVisible()
  await app.expectAccessible()
})

test('if the times of the reports aren’t shown, a text says how the customer gets them', async ({
  app,
  page,
  company,
}) => {
  // Set before the tracker opens, so the order shows without times from the start.
  company.realtime.set(SHOW_REPORT_TAT, false)
  const order = orderThatIs(company, 'partial_reports_ready')
  await openTracker(app, company, order)
  await expect(page.getByText('We will notify you once remaining reports are available')).toBeVisible()
  await app.expectAccessible()

  await button(page, 'Hide Details').click()
  // Goes straight to the status, where a step would only move to the next one.
  company.orderDesk.setStatus(order, 'completed')
  await expect(page.getByRole('heading', { name: 'Reports ready!' })).toBeVisible()
  await button(page, 'Go to my Health Records').click()
  await expect(page.getByRole('heading', { name: /^health records$/i })).toBeVisible()
})

test('from a paid order, the tests of a checkup are looked at and its report is read', async ({
  app,
  page,
  company,
}) => {
  await openTracker(app, company, orderThatIs(company, 'completed'))
  await button(page, 'Anjali Reddy Your report is ready').click()
  await page.getByRole('button', { name: /^View all tests/ }).click()
  // More than one test may be ready; the first is enough.
  await expect(page.getByRole('dialog').getByLabel('Ready').first()).toBeVisible()
  await app.expectAccessible()
  await button(page, 'Close').click()
  await button(page, 'View KeZ Report').click()
  // The report must have taken the tracker's place, not just been requested.
  await expect(page.getByText('Track Order')).toBeHidden()
})
