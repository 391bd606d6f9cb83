/*
 * Follows the sign-in from the welcome to the tabs, and compares what the customer reads with what
 * reached the company. The page is driven through the shared step helpers, while company.log shows
 * the requests and company.analytics the events. Faults are added just before the step that should
 * meet them, and mend() or times ends them. Tests that depend on waiting open the app with a fixed
 * time and then move the page's clock by hand.
 */
import type { Page } from '@playwright/test'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { AnalyticsService } from '../../services/outside/analyticsLog'
import { expect, test } from '../support/app'
import { isToldByPages } from '../support/pages'
import { askForCode, codeField, press, signIn } from '../support/signInSteps'

const NEW_NUMBER = '9876543210'
const RECORD = { path: '/customer/' }
const CODE_REQUEST = { path: '/user/otp/generate/' }

/**
 * Matches the whole name of a call, so calls of other kinds drop out before the order is compared.
 */
const TOLD_BY_SIGN_IN = /^(event|logEvent|track|identify|profileLogin)$/
const TOLD_BY_THE_TABS = ['user_data_loaded', 'Home Icon Clicked']

const nameField = (page: Page) => page.getByLabel('Full Name')

test('a new customer pastes a number, types the code and a name, and finds the tabs', async ({
  app,
  company,
  page,
}) => {
  await app.open()
  // Prefix, space and hyphen have to go: "+91 98765-43210" is sent as "9876543210" and shown as
  // "+91-9876543210".
  await askForCode(page, '+91 98765-43210')
  expect(company.log.last(CODE_REQUEST)?.json).toEqual({
    mobile_number: NEW_NUMBER,
    customer_auto_fetch_message: true,
  })
  await expect(page.getByText(`+91-${NEW_NUMBER}`)).toBeVisible()
  await app.expectAccessible()
  await codeField(page).fill(company.otpFor(NEW_NUMBER))

  await nameField(page).fill('  A2  ')
  await press(page, 'Done')
  await expect(page.getByText('Please use letters only.')).toBeVisible()
  await app.expectAccessible()
  // A refused name stays exactly as typed, outer spaces included. Trimming shows only in what is
  // sent: " Asha Rao " goes out as "Asha Rao", with the inner space kept.
  await expect(nameField(page)).toHaveValue('  A2  ')
  await nameField(page).fill(' Asha Rao ')
  await press(page, 'Done')
  await expect(app.tab('Home')).toBeVisible()
  expect(company.log.last({ ...RECORD, method: 'POST' })?.json).toEqual({ first_name: 'Asha Rao' })
})

test('every service hears of a new customer’s steps in their order', async ({ app, company, page }) => {
  await app.open()
  await signIn(page, company, NEW_NUMBER)
  await nameField(page).fill('Asha Rao')
  await press(page, 'Done')
  await app.tab('Home').waitFor()

  // Page visits wait for the recorded session. So only the order of the page visits themselves is certain.
  const heardBy = (service: AnalyticsService) => {
    const calls = company.analytics[service].filter(({ call }) => TOLD_BY_SIGN_IN.test(call))
    // Returning [] from flatMap drops a call, so visits holds one entry for each call whose name
    // begins with "Page". A page call without a pageName would stay as undefined and fail the
    // comparison, not vanish.
    const visits = calls.flatMap(({ name, properties }) =>
      name?.startsWith('Page') ? properties?.pageName : [],
    )
    // A call without a name is listed under its kind. That is how a bare "identify" or
    // "profileLogin" finds its place among the named events.
    const steps = calls
      .filter(({ properties }) => !properties?.pageName)
      .map(({ call, name }) => name ?? call)
    return { visits, steps: steps.filter(step => !TOLD_BY_THE_TABS.includes(step) && !isToldByPages(step)) }
  }
  const visits = ['Login', 'Signup', 'OTP', 'Otp', 'OnBoarding', 'Home']
  const expected = {
    appsFlyer: ['af_login', 'af_complete_registration'],
    firebase: ['af_login', 'af_complete_registration'],
    cleverTap: ['profileLogin', 'ct_login', 'profileLogin', 'ct_complete_registration'],
    mixpanel: [
      'Signup_Login_Clicked',
      'identify',
      'identify',
      'Mobile No. Entered',
      'Submit OTP',
      'Patient Onboarded Successfully',
    ],
  }
  // Visits and steps are polled together, because the services may hear of them late. The second
  // argument of poll names the service in a failure.
  for (const [service, steps] of Object.entries(expected))
    await expect.poll(() => heardBy(service as AnalyticsService), service).toEqual({ visits, steps })
})

test('a returning customer goes from the code straight to the tabs', async ({ app, company, page }) => {
  await app.open()
  await askForCode(page, KNOWN_NUMBERS.returning)
  // Holds the record back for half a second after the code's check. Should the name step show up
  // in that gap, its "OnBoarding" visit would stand in the analytics searched below.
  company.faults.add({ ...RECORD, harm: { kind: 'slow', ms: 500 } })
  await codeField(page).fill(company.otpFor(KNOWN_NUMBERS.returning))
  await expect(app.tab('Home')).toBeVisible()
  await expect.poll(() => app.eventsAt('cleverTap')).toContain('ct_login')
  expect(JSON.stringify(company.analytics)).not.toContain('OnBoarding')
  expect(company.log.find({ path: '/user/otp/validate/' })).toHaveLength(1)
})

test('a wrong code is told, stays to be mended, and the right one is taken at once', async ({
  app,
  company,
  page,
}) => {
  await app.open()
  await askForCode(page, KNOWN_NUMBERS.returning)
  await press(page, 'Proceed')
  await expect(page.getByRole('alert')).toHaveText('Please enter OTP!')

  const code = company.otpFor(KNOWN_NUMBERS.returning)
  // The real code could happen to be 1111, and then 2222 is the wrong one.
  const wrongCode = code === '1111' ? '2222' : '1111'
  await codeField(page).fill(wrongCode)
  await expect(page.getByRole('alert')).toHaveText('Incorrect OTP ! Please try again')
  await expect(codeField(page)).toHaveValue(wrongCode)
  // Any change to the refused code has to take the message away. Two digits then earn a different
  // message than the empty field did above.
  await codeField(page).fill(code.slice(0, 2))
  await expect(page.getByRole('alert')).toBeHidden()
  await press(page, 'Proceed')
  await expect(page.getByRole('alert')).toHaveText('Please enter complete OTP!')
  // A whole pasted message has to give up its digits, and a complete code is sent without a press
  // on Proceed.
  await codeField(page).fill(`${code} is your one-time password.`)
  await expect(app.tab('Home')).toBeVisible()
})

for (const version of ['v1', 'v2'])
  test(`after a refused code, the next digit begins a new one (${version})`, async ({
    app,
    company,
    page,
  }) => {
    company.remoteConfig.set('APP_UPDATE_CONFIG', { onBoarderingVersion: version })
    await app.open()
    await askForCode(page, KNOWN_NUMBERS.returning)
    const code = company.otpFor(KNOWN_NUMBERS.returning)
    await codeField(page).fill(code === '1111' ? '2222' : '1111')
    await expect(page.getByRole('alert')).toHaveText('Incorrect OTP ! Please try again')
    // A tap on the first box sets the caret among the old digits.
    await codeField(page).click({ position: { x: 14, y: 20 } })
    // Types digit by digit at the caret. fill would replace the whole value and so pass even if
    // the old digits stayed.
    await page.keyboard.type(code)
    await expect(app.tab('Home')).toBeVisible()
  })

test('another code can be had after half a minute', async ({ app, company, page }) => {
  await app.open({ now: '2026-03-09T08:00' })
  await askForCode(page, KNOWN_NUMBERS.returning)
  // Jumps an hour ahead, past the wait for another code, and stops the clock there. From now on
  // the countdown moves only when the test moves it.
  await page.clock.pauseAt('2026-03-09T09:00')
  await codeField(page).fill('12')
  await page.getByRole('link', { name: 'Resend OTP' }).press('Enter')
  await expect(codeField(page)).toHaveValue('')
  await expect(page.getByText('Resend in 0:30')).toBeVisible()
  // runFor fires each timer as often as it is due, which a countdown in ticks needs. 30 seconds
  // less 21 leaves 9, shown as "0:9" without a leading zero.
  await page.clock.runFor(21_000)
  await expect(page.getByText('Resend in 0:9', { exact: false })).toBeVisible()
  expect(company.log.last(CODE_REQUEST)?.json).toEqual({
    mobile_number: KNOWN_NUMBERS.returning,
    resend: true,
    auto_fetch_hash: [],
  })
})

test('the terms open by the keyboard too', async ({ app, page }) => {
  await app.open()
  await page.getByRole('link', { name: 'T&C' }).press('Enter')
  await expect(page.locator('iframe[src$="/terms"]')).toBeVisible()
  await app.expectAccessible()
})

test('too many requests: the customer hears how long to wait', async ({ app, company, page }) => {
  await app.open()
  // The 600 of the body has to turn up in the message as the number of seconds.
  company.faults.add({ ...CODE_REQUEST, harm: { kind: 'refused', status: 429, body: { ttl: 600 } } })
  await press(page, 'Login/Signup')
  await page.getByLabel('Mobile number').fill(NEW_NUMBER)
  await press(page, 'Continue')
  await expect(page.getByRole('alert')).toHaveText(
    'Made maximum requests, please try again after 600 seconds',
  )
  await expect(page.getByLabel('Mobile number')).toBeFocused()
  await app.expectAccessible()
  await expect(page.getByLabel('Mobile number')).toHaveValue(NEW_NUMBER)
})

test('no code goes to a number that the customer doesn’t see', async ({ app, company, page }) => {
  await app.open()
  await press(page, 'Login/Signup')
  const field = page.getByLabel('Mobile number')
  await field.fill(NEW_NUMBER)
  // With the caret behind the tenth digit, one more digit must be dropped and must not push
  // another out.
  await field.press('End')
  await field.press('1')
  await expect(field).toHaveValue(NEW_NUMBER)
  await field.fill('98765x3210')
  await expect(page.getByRole('alert')).toHaveText('Phone number may only contain digits (0-9)')
  await press(page, 'Continue')
  await expect(page.getByRole('alert')).toHaveText('Please enter a valid Mobile Number')
  expect(company.log.find(CODE_REQUEST)).toEqual([])
})

test('the typed number stays when the connection is lost', async ({ app, context, page }) => {
  // The app fetches the sheets' code in a quiet moment. A phone usually loses its connection much later.
  const sheets = page.waitForResponse(/LiveSheet/)
  await app.open()
  await sheets
  await press(page, 'Login/Signup')
  await page.getByLabel('Mobile number').fill(NEW_NUMBER)
  // "Try again" is pressed while the phone is still offline, and the notice has to go even so.
  // Coming online at the end makes the next call a fresh loss.
  const loseConnection = async () => {
    await context.setOffline(true)
    await press(page, 'Try again')
    await expect(page.getByText('No internet connection')).toBeHidden()
    await context.setOffline(false)
  }
  await loseConnection()
  await loseConnection()
  await expect(page.getByLabel('Mobile number')).toHaveValue(NEW_NUMBER)
})

/**
 * The last case arrives with status 200 and an empty body, so a check of the status alone would
 * take it for a record.
 */
const WITHOUT_RECORD = {
  'the record is refused': { kind: 'refused', status: 500 },
  'the record’s answer breaks off': { kind: 'broken' },
  'the answer holds no record': { kind: 'refused', status: 200, body: {} },
} as const

for (const [what, harm] of Object.entries(WITHOUT_RECORD))
  test(`while ${what}, a customer is asked for no name and can log out`, async ({ app, company, page }) => {
    await app.open({ now: '2026-03-09T08:00' })
    await askForCode(page, KNOWN_NUMBERS.returning)
    // With neither method nor times, the fault outlasts the log-out and meets the second sign-in
    // too, until mend() ends it.
    const mend = company.faults.add({ ...RECORD, harm })
    await codeField(page).fill(company.otpFor(KNOWN_NUMBERS.returning))
    await expect(page.getByText('This is taking longer than usual')).toBeVisible()
    await press(page, 'Log Out')

    await signIn(page, company, KNOWN_NUMBERS.returning)
    await expect(page.getByText('This is taking longer than usual')).toBeVisible()
    mend()
    await page.clock.fastForward('01:00')
    await expect(app.tab('Home')).toBeVisible()
    expect(company.log.find({ ...RECORD, method: 'POST' })).toEqual([])
  })

test('if the app was closed during the sign-in, a customer with a name is not asked for one', async ({
  app,
  company,
  page,
}) => {
  // The app's own store says that the onboarding isn't done, while the company's record has a
  // name. The record has to win.
  await app.open({ as: 'returning', hasOnboarded: false })
  await expect(app.tab('Home')).toBeVisible()
  expect(JSON.stringify(company.analytics)).not.toContain('OnBoarding')
})

test('a new customer who closed the app goes on with the name, or logs out', async ({ app, page }) => {
  await app.open({ as: 'new', hasOnboarded: false })
  await nameField(page).fill('Asha')
  await press(page, 'Log Out')
  await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
  // The restart shows that the log-out was kept: the unfinished sign-in must not come back with
  // its name field.
  await app.restart()
  await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
})

test('a saved name that the record doesn’t show yet can be sent again', async ({ app, company, page }) => {
  await app.open({ as: 'new', hasOnboarded: false })
  const harm = { kind: 'refused', status: 200, body: { result: { has_onboarded: false } } } as const
  company.faults.add({ ...RECORD, method: 'POST', times: 1, harm })
  await nameField(page).fill('Asha Rao')
  await press(page, 'Done')
  await expect(page.getByRole('alert')).toContainText('Your account isn’t ready yet.')
  await press(page, 'Done')
  await expect(app.tab('Home')).toBeVisible()
})
