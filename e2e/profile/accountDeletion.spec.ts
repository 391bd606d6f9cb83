/*
 * Follows the deletion of an account from its banner on Home to the result, with a right and a
 * wrong code, with failures at each stage, and with a link that comes in between. Asking for a
 * code opens a dialog, and a full code typed there sends the deletion without a further button.
 * The code is read from the company object, which also shows whether the customer still exists.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { loseNext } from '../support/loseNext'
import { searchField } from '../support/searchSteps'
import { atRest } from '../support/sheets'
import { signIn } from '../support/signInSteps'
import { MEERA, openFromBanner } from './bannerSteps'

const SORRY = 'Unable to delete the account at the moment'
const dialog = (page: Page) => page.getByRole('dialog', { name: 'OTP Verification' })
const askForCode = (page: Page) => button(page, 'DELETE MY ACCOUNT').click()
const typeCode = (page: Page, code: string) =>
  dialog(page)
    .getByRole('textbox', { name: /^One-time password/ })
    .fill(code)

/**
 * The code is read only after the dialog has come to rest, because it must be the one from this
 * latest request. Filling it in is the last step needed to confirm.
 */
async function confirm(page: Page, company: Company) {
  await askForCode(page)
  await atRest(dialog(page))
  await typeCode(page, company.otpFor(MEERA)!)
}

test('the account is deleted with the right code, and its number signs in as new', async ({
  app,
  company,
  page,
}) => {
  await openFromBanner(app, company, 'deletion')
  await expect(page.getByText('Please download your records before proceeding')).toBeVisible()
  await app.expectAccessible()
  await askForCode(page)
  await atRest(dialog(page))
  await expect(dialog(page)).toContainText(MEERA)
  await app.expectAccessible()
  // Makes sure that the code is wrong: if the right one happens to be 0000, 1111 is typed instead.
  await typeCode(page, company.otpFor(MEERA) === '0000' ? '1111' : '0000')
  await expect(dialog(page).getByRole('alert')).toHaveText('Incorrect OTP ! Please try again')
  await typeCode(page, company.otpFor(MEERA)!)

  await expect(page.getByText('Account Deleted')).toBeVisible()
  await expect(button(page, 'Login/Signup')).toBeVisible()
  expect(company.customers.get(MEERA)).toBeUndefined()
  // Looks for these three among all events, in any order and with others between them.
  await expect
    .poll(() => app.eventsAt('mixpanel'))
    .toEqual(expect.arrayContaining(['Mobile No. Entered', 'Delete User', 'Submit OTP']))

  await signIn(page, company, MEERA)
  // The question for a full name shows that the number is treated as a new customer's.
  await expect(page.getByLabel('Full Name')).toBeVisible()
})

test('a deletion that fails leaves everything as it was, and says so', async ({ app, company, page }) => {
  const sorry = page.getByText(SORRY)
  const user = '/user/*'
  await openFromBanner(app, company, 'deletion')
  // The first failure comes before there is a code, so the dialog must not open at all.
  company.faults.add({ path: '/user/otp/generate/', times: 1, harm: { kind: 'refused', status: 500 } })
  await askForCode(page)
  await expect(sorry).toBeVisible()
  await expect(dialog(page)).toBeHidden()
  // Each message has to be gone before the next failure. A leftover one would satisfy the next
  // check by itself.
  await expect(sorry).toBeHidden()

  // Bound to DELETE, so that other requests under the same path don't use up the single refusal.
  company.faults.add({ method: 'DELETE', path: user, times: 1, harm: { kind: 'refused', status: 500 } })
  await confirm(page, company)
  await expect(sorry).toBeVisible()
  await expect(dialog(page)).toBeHidden()
  await expect(sorry).toBeHidden()

  // Has to be set up before the code is typed, since typing it sends the request. It is awaited
  // afterwards, so the message is checked only once the loss has happened.
  const isLost = loseNext(page, 'DELETE', '**/user/*/')
  await confirm(page, company)
  await isLost
  await expect(sorry).toBeVisible()
  expect(company.customers.get(MEERA)).toBeDefined()

  // This always leads back to the form, even if she came here another way.
  await button(page, 'Back').click()
  await expect(button(page, 'Save')).toBeVisible()
  await button(page, 'Back').click()
  await expect(button(page, 'Edit')).toBeVisible()
})

test('a link that comes while a code is asked for opens its screen, and the question waits below', async ({
  app,
  company,
  page,
}) => {
  await openFromBanner(app, company, 'deletion')
  await askForCode(page)
  await atRest(dialog(page))
  company.openLink({ ROUTE: 'search', ACTION: 'navigate', activeTab: 'test' })
  // The click goes through only if nothing covers the field, so the dialog can't be lying over the
  // new screen.
  await searchField(page).click()
  await expect(dialog(page)).toHaveCount(0)
  await page.goBack()
  await atRest(dialog(page))
  await button(dialog(page), 'Close').click()
  await expect(dialog(page)).toBeHidden()
})
