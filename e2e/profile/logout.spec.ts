/*
 * Logs one customer out and signs another one in on the same device. The first half fills the app
 * with the first customer's data and checks that the storage is emptied and the analytics reset.
 * The second half goes through the sheets of the account as the new customer and looks for names
 * left behind.
 */
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { signIn } from '../support/signInSteps'
import { openEntry, openProfile, title } from './profileSteps'

test('after a logout the next customer sees nothing of the last', async ({ app, company, page }) => {
  await openProfile(app, { cart: [40] })
  await openEntry(page, 'Saved Addresses')
  // The name is seen here first, so its absence after the logout means something.
  await expect(page.getByText('Amma')).toBeVisible()
  await page.keyboard.press('Escape')
  // This key is written by hand, so the check for leftover slow/ keys has at least this one to
  // find missing.
  await page.evaluate(() => localStorage.setItem('slow/hasVisitedHealthProfileIntro', 'true'))

  let sheet = await openEntry(page, 'Log Out')
  await app.expectAccessible()
  await button(sheet, 'Cancel').click()
  await expect(sheet).toBeHidden()
  sheet = await openEntry(page, 'Log Out')
  // The double press must count once, which the exact list of Logout and reset below proves.
  await button(sheet, 'Log Out').dblclick()
  await expect(button(page, 'Login/Signup')).toBeVisible()
  await expect(sheet).toBeHidden()
  expect(await page.evaluate(() => Object.keys(localStorage).filter(key => key.startsWith('slow/')))).toEqual(
    [],
  )
  // An entry without a name is listed under its call, so events and calls stand in one order.
  const calls = () => company.analytics.mixpanel.map(({ call, name }) => name ?? call)
  // Waiting for reset first keeps the exact comparison from running too early.
  await expect.poll(calls).toContain('reset')
  expect(calls().filter(name => name === 'Logout' || name === 'reset')).toEqual(['Logout', 'reset'])

  await signIn(page, company, KNOWN_NUMBERS.delhi)
  await expect(button(page, 'Account and settings')).toBeVisible()
  await expect(button(page, 'Proceed')).toBeHidden()
  await button(page, 'Account and settings').click()
  await expect(title(page)).toBeVisible()
  await expect(page.getByText('Kabir', { exact: true })).toBeVisible()
  for (const entry of ['Family and Friends', 'Saved Addresses', 'Doctors', 'Invoices']) {
    // This sheet may be called Select Doctor or Add Your Doctor, and both end in the same word.
    await openEntry(page, entry, entry === 'Doctors' ? /Doctor$/ : entry)
    await expect(page.getByText(/Meera|Arjun|Amma|Kamath/)).toBeHidden()
    await page.keyboard.press('Escape')
  }
})
