/*
 * Checks the address list down to its last entry, then empty, then with a new address. Deleting
 * asks a question first, and the address goes only after the company has agreed. The stored
 * customer is changed before the app opens, so that the list starts with one address or none. A
 * small screen with large letters then tests the layout.
 */
import type { Page } from '@playwright/test'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { expectAbove } from '../support/expectAbove'
import { homeWith } from '../support/homeWith'
import { loseNext } from '../support/loseNext'
import { addFlat } from './profileSteps'

/**
 * An address is deleted by a change to it, so the log and the faults have to look for PATCH, not
 * DELETE.
 */
const CHANGE = { method: 'PATCH', path: '/customer/address/*' }

const bin = (page: Page) => button(page, 'Delete home')
const question = (page: Page) => page.getByRole('dialog', { name: /^Are you sure you want to delete/ })

test('the last address goes when the company agrees, and a new one takes its place', async ({
  app,
  company,
  page,
}) => {
  const { addresses } = company.customers.get(KNOWN_NUMBERS.returning)!
  // Leaves one address, so that a single deletion leads to the empty list.
  company.customers.change(KNOWN_NUMBERS.returning, { addresses: addresses.slice(0, 1) })
  homeWith(company, {
    key: 'BrandPrimaryS',
    data: { navigation: { route: 'Addresses' } },
  })
  await app.open({ as: 'returning' })
  await button(page, 'Banner').click()
  await expect(page.getByText('14, Second Floor, Magnolia Court')).toBeVisible()
  await app.expectAccessible()

  await bin(page).click()
  await button(question(page), 'CANCEL').click()
  await expect(question(page)).toBeHidden()
  // Cancelling must not have sent anything to the company.
  expect(company.log.find(CHANGE)).toEqual([])

  await bin(page).click()
  await app.expectAccessible()
  const remove = button(question(page), 'DELETE')
  // The same button is pressed three times: the first request is refused, the second is lost, the
  // third succeeds.
  company.faults.add({ ...CHANGE, times: 1, harm: { kind: 'refused', status: 500 } })
  await remove.click()
  await expect.poll(() => company.log.last(CHANGE)?.status).toBe(500)
  const isLost = loseNext(page, 'PATCH', '**/customer/address/*/')
  await remove.click()
  await isLost
  // After both failures the question is still open, so the customer can try again without starting
  // over.
  await expect(question(page)).toBeVisible()
  await remove.click()
  await expect(question(page)).toBeHidden()
  await expect(page.getByRole('heading', { name: 'No Address Added Yet' })).toBeVisible()
  await app.expectAccessible()

  await button(page, 'Add new address').click()
  await addFlat(page, 'Save Address')
  await expect(page.getByText('Flat 4B')).toBeVisible()
  await button(page, 'Back').click()
  await expect(app.tab('Home')).toBeVisible()
})

test.describe('on a small phone, in large letters', () => {
  test.use({ viewport: { width: 320, height: 568 } })

  test('no button covers the text of the empty list, and an e-mail address stays on one line', async ({
    app,
    company,
    page,
  }) => {
    company.customers.change(KNOWN_NUMBERS.returning, { addresses: [] })
    homeWith(company, { key: 'BrandPrimaryS', data: { navigation: { route: 'Addresses' } } })
    await app.open({ as: 'returning', settings: { BROWSER_FONT_SCALE: '1.5' } })
    await button(page, 'Banner').click()
    await expectAbove(page.getByText(/^Tap ‘Add new address’/), button(page, 'Add new address'))

    await button(page, 'Back').click()
    await button(page, 'Account and settings').click()
    // A text range gives one rectangle for each line that its text takes up. An address broken
    // into two lines would give 2.
    const lines = page.getByText('meera.raghavan@example.com').evaluate(text => {
      const range = document.createRange()
      range.selectNodeContents(text)
      return range.getClientRects().length
    })
    expect(await lines).toBe(1)
  })
})
