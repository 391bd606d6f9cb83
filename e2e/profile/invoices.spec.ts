/*
 * Opens the same invoice by two routes: from the sheet in the account, and from a page behind a
 * banner on the home screen. On the second route the first request fails, and coming back to the
 * page must load the invoices after all.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { homeWith } from '../support/homeWith'
import { atRest } from '../support/sheets'

const DETAILS = { path: '/health_record/details/' }

test('an invoice goes to the viewer from the account and from the page of invoices', async ({
  app,
  company,
  page,
}) => {
  // No button leads to this page, but the configuration may add a banner for it.
  homeWith(company, {
    key: 'BrandPrimaryS',
    data: { title: 'Invoices', navigation: { route: 'InvoiceScreen' } },
  })
  await app.open({ as: 'returning' })
  await button(page, 'Account and settings').click()
  await button(page, 'Invoices').click()
  const sheet = page.getByRole('dialog', { name: 'Invoices' })
  await atRest(sheet)
  await app.expectAccessible()
  await sheet.getByRole('button', { name: /^Invoice 71018341/ }).click()
  await expect(page.getByRole('heading', { name: 'Invoice 71018341.pdf' })).toBeVisible()
  // Back from the viewer leads to the sheet, which is still open.
  await page.goBack()
  await atRest(sheet)

  // One step closes the sheet and the other leaves the account, so that the banner can be pressed.
  await page.goBack()
  await page.goBack()
  // The fault is added after the sheet has loaded, so it is left for the page, which makes a
  // request of its own.
  company.faults.add({ ...DETAILS, harm: { kind: 'refused', status: 500 }, times: 1 })
  await page.getByRole('button', { name: /^Banner/ }).click()
  await expect(page.getByText('Failed to fetch invoices')).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: /^Banner/ }).click()
  // Unlike in the sheet, the name isn't tied to its start here, so other text may come before it.
  const invoice = page.getByRole('button', { name: /Invoice 71018341/ })
  await invoice.waitFor()
  await app.expectAccessible()
  await invoice.click()
  await expect(page.getByRole('heading', { name: 'Invoice 71018341.pdf' })).toBeVisible()
})
