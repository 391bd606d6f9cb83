/*
 * Opens an order's details from its tracker and follows them to an invoice and back, then does the
 * same when the details can't be loaded. Expected amounts and counts come from the company's
 * order, not from fixed numbers.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { scrollDownTo } from '../support/pages'
import { expectTrackingPage, openTracker, orderThatIs } from './trackerSteps'

test('from its tracker an order’s details open, and an invoice', async ({ app, company, page }) => {
  const order = orderThatIs(company, 'sample_received_in_lab')
  await openTracker(app, company, order)
  await page.getByRole('link', { name: 'Order Details' }).click()
  await expect(page.getByText(`₹${order.totalRupees}`)).toBeVisible()
  const invoices = button(page, 'View / Download Invoice')
  // Each patient has an invoice, and the buttons stand in the patients' order, so the last button
  // must open the last patient's.
  await expect(invoices).toHaveCount(order.patients.length)
  await app.expectAccessible()

  await scrollDownTo(page, invoices.last())
  await invoices.last().click()
  await expect(page.getByRole('heading', { name: `Invoice ${order.patients.at(-1)!.id}` })).toBeVisible()
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('Order Details - View Invoice For 2')

  // The details handle the back button, even while the invoice lies above them.
  await page.goBack()
  await expectTrackingPage(company, order)
})

test('details that can’t be loaded say so and lead back', async ({ app, company, page }) => {
  await openTracker(app, company, orderThatIs(company, 'completed'))
  // The tracker loads its order from the same path. The fault may come only once the link shows,
  // or it would hit the tracker instead of the details.
  await page.getByRole('link', { name: 'Order Details' }).waitFor()
  company.faults.add({ path: '/order/details/', harm: { kind: 'refused', status: 500 } })
  await page.getByRole('link', { name: 'Order Details' }).click()
  await expect(page.getByText('Failed to load order details')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Patients & Invoices' })).toBeVisible()
  await button(page, 'Back').click()
  await expect(page.getByText('Track Order')).toBeVisible()
})
