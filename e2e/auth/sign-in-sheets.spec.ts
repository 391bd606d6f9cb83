/*
 * Plays the sign-in with the onboarding set to v1, where consent, number, code and name come as
 * dialogs above the welcome. Remote config has to be in place before app.open, since the consent
 * is expected right at the start: the hook sets v1, and tests about consent add their permissions.
 * From there a test walks through the steps, takes its codes from the company, and uses
 * company.faults where the customer's record should come late, incomplete or not at all.
 */
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expectAccessible } from '../support/accessibility'
import { expect, test } from '../support/app'
import { atRest, expectBetweenSystemBars } from '../support/sheets'
import { askForCode, codeField, press, signIn } from '../support/signInSteps'

const NEW_NUMBER = '9876543210'
const RECORD = { path: '/customer/' }
const CAMERA = { icon: 'CAMERA', title: 'Camera', subtext: 'Required for uploading your prescription.' }

test.beforeEach(({ company }) => company.remoteConfig.set('APP_UPDATE_CONFIG', { onBoarderingVersion: 'v1' }))

test('a new customer agrees, takes all three steps as sheets, and finds the tabs', async ({
  app,
  company,
  page,
}) => {
  company.remoteConfig.set('PERMISSION_CONFIG', { enable: true, permissions: [CAMERA] })
  await app.open()
  await expect(page.getByText(CAMERA.subtext)).toBeVisible()
  await press(page, 'Continue')
  await expect(page.getByText(CAMERA.subtext)).toBeHidden()

  await askForCode(page, KNOWN_NUMBERS.returning)
  await press(page, 'Back')
  // Going back from the code has to bring an empty number field. The code read below belongs to
  // NEW_NUMBER, so the first number must leave no trace in this sign-in.
  await expect(page.getByLabel('Mobile number')).toHaveValue('')
  await page.getByLabel('Mobile number').fill(NEW_NUMBER)
  await press(page, 'Continue')
  await codeField(page).fill(company.otpFor(NEW_NUMBER))

  await page.getByLabel('Full Name').fill('Asha Rao')
  await press(page, 'Done')
  await expect(app.tab('Home')).toBeVisible()
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('Patient Onboarded Successfully')
  // The poll above waits for the last step's event, so the consent lies well behind when the list
  // is read. Keeping the names that begin with "Permissions" leaves shown, shown, agreed, in that
  // order; a third showing or a second agreement would fail the comparison.
  const asked = app.eventsAt('mixpanel').filter(name => name.startsWith('Permissions'))
  expect(asked).toEqual(['Permissions Modal Shown', 'Permissions Modal Shown', 'Permissions Agreed'])
})

test('on a small phone every step keeps clear of the system’s bars, and Escape goes a step back', async ({
  app,
  company,
  page,
}) => {
  async function expectSheet(name: string) {
    const sheet = page.getByRole('dialog', { name })
    await atRest(sheet)
    await expectBetweenSystemBars(sheet)
    await expectAccessible(page)
  }
  company.remoteConfig.set('PERMISSION_CONFIG', { enable: true, permissions: [CAMERA] })
  await page.setViewportSize({ width: 320, height: 568 })
  await app.open()
  await expectSheet('Permissions')
  await press(page, 'Continue')
  await askForCode(page, KNOWN_NUMBERS.returning)
  await expectSheet('Verification')
  await page.keyboard.press('Escape')
  await expectSheet('Sign in')
  await page.getByLabel('Mobile number').fill(NEW_NUMBER)
  await press(page, 'Continue')
  // JavaScript works out otpFor before fill begins to wait for its field. Waiting for the field
  // first means the code is read once its step is on the screen.
  await codeField(page).waitFor()
  await codeField(page).fill(company.otpFor(NEW_NUMBER))
  await expectSheet('About you')
})

test('an iPhone’s customer is asked for no consent', async ({ app, company, page }) => {
  company.remoteConfig.set('PERMISSION_CONFIG', { enable: true, permissions: [CAMERA] })
  await app.open({ settings: { BROWSER_PLAYS: 'ios' } })
  await signIn(page, company, KNOWN_NUMBERS.returning)
  await expect(app.tab('Home')).toBeVisible()
  // The absence checked next is read just once, without waiting. Polling for "Submit OTP" first
  // shows that events do arrive; an empty log would pass as well.
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('Submit OTP')
  expect(app.eventsAt('mixpanel')).not.toContain('Permissions Modal Shown')
})

test('the company’s terms open from a sheet, and lead back to the welcome', async ({ app, page }) => {
  await app.open()
  await press(page, 'Login/Signup')
  await page.getByRole('dialog').getByRole('link', { name: 'Privacy Policy' }).click()
  await expect(page.locator('iframe[src$="/privacy-policy"]')).toBeVisible()
  await press(page, 'Back')
  await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
  await expect(page.getByLabel('Mobile number')).toBeHidden()
})

test('while the record can’t be had, a customer is asked for no name', async ({ app, company, page }) => {
  await app.open({ now: '2026-03-09T08:00' })
  await askForCode(page, KNOWN_NUMBERS.returning)
  // Without times, the fault holds until mend() is called. It has to be there before the code is
  // filled in, because that sets off the request for the record.
  const mend = company.faults.add({ path: '/customer/', harm: { kind: 'refused', status: 500 } })
  await codeField(page).fill(company.otpFor(KNOWN_NUMBERS.returning))
  await expect(page.getByText('This is taking longer than usual')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Log Out' })).toBeVisible()
  mend()
  await page.clock.fastForward('01:00')
  await expect(app.tab('Home')).toBeVisible()
})

test('a customer who goes back after the code’s check isn’t signed in', async ({ app, company, page }) => {
  await app.open()
  await askForCode(page, KNOWN_NUMBERS.returning)
  company.faults.add({ path: '/customer/', harm: { kind: 'slow', ms: 3_000 } })
  // Both waits are set up before the code is filled in, as Playwright sees only what happens after
  // the call. The awaited request shows that the record is on its way when Back is pressed, and
  // finished() lets the late answer arrive in full. If it still signed the customer in, the number
  // field used next would be gone.
  const record = page.waitForResponse('**/customer/')
  const request = page.waitForRequest('**/customer/')
  await codeField(page).fill(company.otpFor(KNOWN_NUMBERS.returning))
  await request
  await press(page, 'Back')
  await (await record).finished()
  await page.getByLabel('Mobile number').fill(NEW_NUMBER)
  await press(page, 'Continue')
  await expect(codeField(page)).toBeVisible()
})

test('a customer who closed the app before giving a name signs in again', async ({ app, page }) => {
  await app.open({ as: 'new', hasOnboarded: false })
  await press(page, 'Login/Signup')
  await expect(page.getByLabel('Mobile number')).toBeVisible()
})

test('a record without a name leads back to the welcome, and from there to the name', async ({
  app,
  company,
  page,
}) => {
  await app.open()
  await signIn(page, company, KNOWN_NUMBERS.nameless)
  await expect(codeField(page)).toBeHidden()
  await press(page, 'Login/Signup')
  await page.getByLabel('Full Name').fill('Asha Rao')
  await press(page, 'Done')
  await expect(app.tab('Home')).toBeVisible()
})

test('a name that was not taken stays in its sheet, with the reason', async ({ app, company, page }) => {
  // The status is 200, so the sending itself succeeds, but the body says has_onboarded: false.
  // With times: 1 the first Done meets this answer and the second goes through.
  const harm = { kind: 'refused', status: 200, body: { result: { has_onboarded: false } } } as const
  company.faults.add({ ...RECORD, method: 'POST', times: 1, harm })
  await app.open()
  await signIn(page, company, NEW_NUMBER)
  await page.getByLabel('Full Name').fill('Asha Rao')
  await press(page, 'Done')
  await expect(page.getByRole('alert')).toContainText('Your account isn’t ready yet.')
  await press(page, 'Done')
  await expect(app.tab('Home')).toBeVisible()
})
