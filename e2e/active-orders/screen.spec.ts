/*
 * Runs the page of active orders against a list that is slow, refused, out of date or unanswered.
 * The faults are put on the orders request alone, and ending one lets the next try succeed. Where
 * the first load is meant to suffer, the fault must be added before openOrders, which opens the
 * app and presses the banner in one go.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { type App, expect, test } from '../support/app'
import { homeWith } from '../support/homeWith'
import { frontCard, ORDERS } from './orderCards'

const title = (page: Page) => page.getByRole('heading', { name: /^Active Orders/ })
const none = (page: Page) => page.getByText('No Active orders')

/** Opens the page of active orders from a banner, as configuration may put it on Home. */
async function openOrders(app: App, company: Company) {
  const data = { title: 'Orders', navigation: { route: 'ActiveOrders' } }
  homeWith(company, { key: 'BrandPrimaryS', data })
  await app.open({ as: 'ordering', at: 'hyderabad' })
  await app.page.getByRole('button', { name: /^Banner/ }).click()
}

test('a slow list is awaited, and brought up to date once', async ({ app, company, page }) => {
  company.faults.add({ ...ORDERS, harm: { kind: 'slow', ms: 4_000 } })
  await openOrders(app, company)
  // The pattern is anchored at both ends, so it matches only while the heading has no order number
  // yet.
  await expect(title(page)).toHaveText(/^Active Orders\s*$/)
  await expect(frontCard(page)).toContainText('Order Placed')
  await expect(title(page)).toContainText('#HYD7290110')
  await app.expectAccessible()
  await page.getByRole('button', { name: 'Back' }).click()
  await expect(app.tab('Home')).toBeVisible()
})

test('a refused list is not taken for an empty one, and can be asked for again', async ({
  app,
  company,
  page,
}) => {
  // With no limit on its number of uses, the fault also refuses any retry that the app makes by
  // itself, until endRefusals is called.
  const endRefusals = company.faults.add({ ...ORDERS, harm: { kind: 'refused', status: 500 } })
  await openOrders(app, company)
  await expect(page.getByText('We couldn’t load your orders.')).toBeVisible()
  // This comes after the error text is seen, since a check for something hidden also passes on a
  // page that has drawn nothing.
  await expect(none(page)).toBeHidden()
  await app.expectAccessible()
  endRefusals()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(frontCard(page)).toContainText('Order Placed')
})

test('a list that can’t be brought up to date says so', async ({ app, company, page }) => {
  const data = { title: 'Orders', navigation: { route: 'ActiveOrders' } }
  // Home shows the orders as well, so a list is already loaded when the fault begins. The refusal
  // then hits an update and not a first load.
  homeWith(company, { key: 'ActiveOrderSection' }, { key: 'BrandPrimaryS', data })
  await app.open({ as: 'ordering', at: 'hyderabad' })
  await expect(frontCard(page)).toContainText('Order Placed')
  const endRefusals = company.faults.add({ ...ORDERS, harm: { kind: 'refused', status: 500 } })
  await page.getByRole('button', { name: /^Banner/ }).click()
  const note = page.getByText('We couldn’t check for newer orders.')
  await expect(note).toBeVisible()
  await expect(frontCard(page)).toContainText('Order Placed')
  await app.expectAccessible()
  endRefusals()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(note).toBeHidden()
})

test('a load that never ends holds the list up for a few seconds only', async ({ app, company, page }) => {
  const endSilence = company.faults.add({ ...ORDERS, harm: { kind: 'unanswered' } })
  await openOrders(app, company)
  await expect(title(page)).toBeVisible()
  // The title had to show while the request was still unanswered, so the silence ends only now.
  endSilence()
  await expect(frontCard(page)).toContainText('Order Placed')
})
