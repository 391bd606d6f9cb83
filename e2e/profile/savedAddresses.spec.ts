/*
 * Deletes a saved address and adds a new one, starting from the sheet in Profile. A deletion
 * counts once the company agrees, and the stored cart must follow it, so the first test reads both
 * the screen and the storage. The other two add an address and check which Profile is on top
 * afterwards and where Back leads, with and without Profile among the tabs.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { loseNext } from '../support/loseNext'
import { storedCart } from '../support/storedCart'
import { addFlat, openEntry, openProfile, title } from './profileSteps'

/**
 * An address is deleted with a PATCH to its own path, not with a DELETE.
 */
const CHANGE = { method: 'PATCH', path: '/customer/address/*' }
const ENTRY = 'Saved Addresses'

/** A cart from an earlier day, with her home as its address. */
const cart = [40]
const selectedAddress = { id: 3001, label: 'home', cityCode: 'BLR' }
/**
 * The address is written after the spread, so it replaces the one that the stored cart may bring
 * along.
 */
const kept = { newCart: { ...storedCart(cart).newCart, selectedAddress } }

const sheet = (page: Page) => page.getByRole('dialog', { name: ENTRY })

async function addNew(page: Page) {
  await button(sheet(page), 'Add New Address').click()
  await addFlat(page, 'Save Address and Proceed', 'Studio')
  // Saving must end on Profile with the sheet closed, so a caller has to open the sheet again to
  // see the address.
  await expect(title(page)).toBeVisible()
  await expect(sheet(page)).toBeHidden()
}

test('an address is deleted once the company agrees, and no order goes there any more', async ({
  app,
  company,
  page,
}) => {
  await openProfile(app, { cart, kept })
  await openEntry(page, ENTRY)
  await app.expectAccessible()
  const home = button(sheet(page), 'Delete home')
  const question = page.getByRole('dialog', { name: /^Are you sure you want to delete/ })
  // Stops once the question has closed. Whether the address is gone is left to the caller, because
  // the first two attempts have to fail.
  async function deleteHome() {
    await home.click()
    await button(question, 'DELETE').click()
    await expect(question).toBeHidden()
  }

  await home.click()
  await app.expectAccessible()
  await button(question, 'CANCEL').click()
  await expect(question).toBeHidden()
  // Cancelling must send nothing at all.
  expect(company.log.find(CHANGE)).toEqual([])

  company.faults.add({ ...CHANGE, times: 1, harm: { kind: 'refused', status: 500 } })
  await deleteHome()
  await expect(page.getByText('Failed to delete address')).toBeVisible()
  await expect(home).toBeVisible()
  // After the refusal the cart still has its address, just as the list does.
  expect((await app.kept('newCart')).selectedAddress).toMatchObject(selectedAddress)

  // The message has to go by itself first, or the check after the lost request could pass on the
  // old one.
  await expect(page.getByText('Failed to delete address')).toBeHidden()

  const isLost = loseNext(page, 'PATCH', '**/customer/address/*/')
  await deleteHome()
  await isLost
  await expect(page.getByText('Failed to delete address')).toBeVisible()

  // After a double tap only one request is sent.
  company.log.clear()
  // The slow answer keeps the first request open while the second tap arrives.
  company.faults.add({ ...CHANGE, times: 1, harm: { kind: 'slow', ms: 500 } })
  await home.dblclick()
  await button(question, 'DELETE').dblclick()
  await expect(home).toBeHidden()
  // The log was cleared after the failed attempts, so they aren't counted here.
  expect(company.log.find(CHANGE)).toHaveLength(1)
  // An empty object, not a missing key, stands for no address in the stored cart.
  await expect.poll(async () => (await app.kept('newCart')).selectedAddress).toEqual({})
})

test('a new address comes back with a new Profile, in place of the old one', async ({ app, page }) => {
  await openProfile(app)
  await openEntry(page, ENTRY)
  await addNew(page)
  await openEntry(page, ENTRY)
  await expect(sheet(page)).toContainText('Studio')
  await page.keyboard.press('Escape')
  await expect(sheet(page)).toBeHidden()
  // One step back must reach Home. If the old Profile were still underneath, it would appear here
  // instead.
  await button(page, 'Back').click()
  await expect(app.tab('Home')).toBeVisible()
})

test('from the tab, the new Profile opens above the tabs', async ({ app, company, page }) => {
  company.remoteConfig.set('NAVIGATION_CONFIG', { bottomTabs: ['PROFILE', 'HOME'] })
  await app.open({ as: 'returning' })
  await openEntry(page, ENTRY)
  await addNew(page)
  await expect(page.getByRole('tablist')).toBeHidden()
  // Here Back does lead to a Profile, the one that belongs to the tab, and its sheet must be
  // closed.
  await button(page, 'Back').click()
  await expect(page.getByRole('tablist')).toBeVisible()
  await expect(title(page)).toBeVisible()
  await expect(sheet(page)).toBeHidden()
})
