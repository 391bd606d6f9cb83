/*
 * Plays one customer's whole stay in a single browser, then a second customer's start in the same
 * one. The helpers build on each other and must run in the order of the test: the cart feeds the
 * booking, the booking yields the order that orderOf reads, and moving the visit ends on the order
 * page where the reports are awaited. Before the log-out, secretsOf gathers the first customer's
 * values into one pattern, which is then held against the browser's storage and against the
 * screens that the second customer opens.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { resultsOf } from '../../services/laboratory/report'
import { pdf, textRows } from '../../services/pages/pdf'
import { mapDrawn } from '../address/addressSteps'
import { raiseSheet, switchMember } from '../health-profile/memberPageSteps'
import { goBackToPage, pickRecord } from '../health-uploads/uploadSteps'
import { openEntry, title } from '../profile/profileSteps'
import { choice, confirm, NOW, test } from '../slots/slotSteps'
import { type App, expect } from '../support/app'
import { button } from '../support/button'
import { drag } from '../support/drag'
import { leaveMemberDetails, memberCard } from '../support/memberDetailsSteps'
import { paymentSheet } from '../support/paymentSheet'
import { resultCard, searchField } from '../support/searchSteps'
import { atRest } from '../support/sheets'
import { signIn } from '../support/signInSteps'

const [FIRST, NEXT] = ['9876543210', '9876500000']
const [ASHA, LEELA] = ['Asha Rao', 'Leela Rao']
const DOOR = 'Flat 4B, Lotus Towers'
const OLDER = {
  name: 'Older report.pdf',
  mimeType: 'application/pdf',
  buffer: pdf(textRows('City Hospital')),
}

/**
 * Gives undefined until the order exists, in spite of the assertion, so it may be used only after
 * payWithCoupon has seen one order.
 */
const orderOf = ({ orders }: Company) => orders.ofCustomer(FIRST)[0]!

const patientNamed = (company: Company, name: string) =>
  orderOf(company).patients.find(patient => patient.name === name)!

const haemoglobinOf = (company: Company, name: string) =>
  resultsOf(orderOf(company), patientNamed(company, name))
    .flatMap(({ results }) => results)
    .find(({ parameter }) => parameter.name === 'Haemoglobin')!.written

test('a newcomer books for two, follows the order to both reports and leaves nothing for the next', async ({
  app,
  company,
  page,
}) => {
  test.setTimeout(300_000)
  await watchAddresses(page)
  await app.open({ now: NOW })
  await signUp(page, company, FIRST, ASHA)
  await fillCart(page)
  await bookForTwo(app)
  await payWithCoupon(page, company)
  await moveVisit(app, company)
  await readBothReports(page, company)
  // After this, Home has no banner.
  await app.restart()
  await compareWithOlderReport(app, company)

  // Has to run while she is signed in: the tokens are read from the app's stored data, and the
  // values are checked against a browser that still holds them.
  const secrets = await secretsOf(app, company)
  await button(page, 'Account and settings').click()
  await button(await openEntry(page, 'Log Out'), 'Log Out').click()
  await expect(button(page, 'Login/Signup')).toBeVisible()
  // Polled because data may be cleared a little after the button shows. The pattern matches if a
  // single one of the values is left.
  await expect.poll(() => keptByBrowser(page), 'what the browser still keeps').not.toMatch(secrets)
  // Data about the phone stay, since they don't belong to the customer.
  expect(await app.kept('location')).toMatchObject({ hubDetails: { city_code: 'BLR' } })
  expect(await app.kept('appRating')).toMatchObject({ appRated: true })

  await signUp(page, company, NEXT, 'Binod Das')
  await lookAround(app, secrets)
})

async function signUp(page: Page, company: Company, number: string, name: string) {
  await signIn(page, company, number)
  await page.getByLabel('Full Name').fill(name)
  await button(page, 'Done').click()
}

async function fillCart(page: Page) {
  await button(page, 'Search for tests or checkups').click()
  for (const [tab, name] of [
    [/^TESTS/, 'Homocysteine'],
    [/^CHECKUPS/, 'Basic Health Checkup'],
  ] as const) {
    await searchField(page).fill(name)
    await page.getByRole('tab', { name: tab }).click()
    await button(resultCard(page, name), `Add ${name}`).click()
  }
  await expect(page.getByText('1 Test & 1 Checkup').filter({ visible: true })).toBeVisible()
  await button(page, 'Proceed').click()
}

async function bookForTwo({ page }: App) {
  const self = memberCard(page)
  await self.getByRole('textbox', { name: 'Age' }).fill('29')
  await self.getByRole('radio', { name: 'Female' }).click()
  await button(page, 'Add another member').click()
  const mother = memberCard(page, 'Member 1')
  await mother.getByRole('textbox', { name: 'Full name' }).fill(LEELA)
  await mother.getByRole('textbox', { name: 'Age' }).fill('61')
  await mother.getByRole('radio', { name: 'Female' }).click()
  await leaveMemberDetails(page)

  // The place is checked on both sides of the drag: Magnolia Court before, something else after.
  // That shows that the map took the drag and the address followed.
  const place = page.getByText(/, India$/).filter({ visible: true })
  await expect(place).toContainText('Magnolia Court')
  await mapDrawn(page)
  await drag(page.getByRole('application', { name: 'Map' }), { x: 140, y: 120, restsMs: 200 })
  await expect(place).not.toContainText('Magnolia Court')
  await button(page, 'Enter Complete Address').click()
  await page.getByRole('textbox', { name: 'Address', exact: true }).fill(DOOR)
  await button(page, 'Save Address and Proceed').click()
  await choice(page, 'Sunday 06 JAN').click()
  await choice(page, '09:00 AM').click()
  await confirm(page)
}

async function payWithCoupon(page: Page, company: Company) {
  await button(page, 'Apply VELZIN20').click()
  await button(page.getByRole('dialog', { name: 'Coupon' }), 'Proceed').click()
  await expect(page.getByText('VELZIN20 applied')).toBeVisible()
  const pay = page.getByRole('button', { name: /^Pay ₹\d+ & Confirm$/ })
  // Read before the press, to compare the price on the button with the order's total. Pay ₹750 &
  // Confirm would give 750, and a text without digits NaN.
  const price = Number(/\d+/.exec(await pay.innerText())?.[0])
  await pay.click()
  await expect.poll(() => company.orders.ofCustomer(FIRST)).toHaveLength(1)
  expect(orderOf(company)).toMatchObject({ totalRupees: price, couponCode: 'VELZIN20' })
  await (await paymentSheet(page, orderOf(company))).pay()
  await expect(webPage(page).getByText('Your visit is confirmed')).toBeVisible()
}

/** Moves the visit. The way there is the banner that the control page puts on Home. */
async function moveVisit(app: App, company: Company) {
  const { page } = app
  const controlPage = await page.context().newPage()
  await controlPage.goto(company.controlPage)
  await controlPage.getByLabel('Whose orders').selectOption({ label: `${ASHA} ${FIRST}` })
  await button(controlPage, 'Put their banners on Home').click()
  await button(controlPage, 'Remove').waitFor()
  await page.bringToFront()
  await app.restart()
  await button(page, `Banner: follow order ${orderOf(company).id}`).click()

  await button(page, 'Reschedule').click()
  const picker = page.getByRole('dialog', { name: 'Reschedule collection slot' })
  await atRest(picker)
  await choice(page, 'Monday 07 JAN').click()
  await choice(page, '10:00 AM').click()
  await button(picker, 'Reschedule').click()
  await expect(page.getByText('7th January at 10:00 AM')).toBeVisible()
  // 10:00 AM in India is 04:30 UTC, five and a half hours earlier. The array must hold this visit
  // alone, so the old time has been replaced and not kept beside it.
  expect(orderOf(company).visits).toEqual([Date.parse('2030-01-07T04:30:00Z')])
  await button(page, 'Track Order').click()

  await button(controlPage, 'Remove').click()
  // Waiting for this keeps the control page open until the removal has gone through.
  await expect(button(controlPage, 'Remove')).toBeHidden()
  await controlPage.close()
}

/**
 * The :visible part passes over web views that are hidden; the frame locator is strict and needs
 * exactly one match.
 */
const webPage = (page: Page) => page.frameLocator('iframe[title="Web page"]:visible')

async function readBothReports(page: Page, company: Company) {
  await expect(webPage(page).getByText('Your visit is confirmed')).toBeVisible()
  // orderOf is called anew on each round, so the loop sees the status that the last step left.
  while (orderOf(company).status !== 'completed') company.orderDesk.step(orderOf(company))
  const reports = webPage(page).getByRole('button', { name: 'View report' })
  await expect(reports).toHaveCount(2)
  // The buttons are taken in the order in which the patients were entered: Asha first, then Leela.
  for (const [index, name] of [ASHA, LEELA].entries()) {
    await reports.nth(index).click()
    await expect(page.getByRole('heading', { name: `Report of ${name}.pdf` })).toBeVisible()
    const file = { path: `/files/report/${patientNamed(company, name).id}.pdf` }
    // The heading shows only that the viewer opened; the log shows that this patient's own file
    // was served.
    await expect.poll(() => company.log.last(file)?.status).toBe(200)
    await button(page, 'Back').click()
  }
  await webPage(page).locator('nav').getByRole('button', { name: 'Home' }).click()
}

async function compareWithOlderReport(app: App, company: Company) {
  const { page } = app
  const heading = page.getByRole('button', { name: /^Haemoglobin/ })
  const card = page.getByTestId('parameter').filter({ has: heading }).first()
  await app.tab('Profile').click()
  await button(page, LEELA).click()
  await page.getByText('Upload Any Lab Report').waitFor()
  await button(page, 'Close').last().click()
  await expect(card).toContainText(`${haemoglobinOf(company, LEELA)} g/dL`)
  // The same card locator serves both members, so a card that kept Leela's value after the switch
  // would fail, as long as the two values differ.
  await switchMember(page, ASHA)
  await expect(card).toContainText(`${haemoglobinOf(company, ASHA)} g/dL`)

  await pickRecord(page, 'Lab Report', 'Upload PDF', [OLDER])
  await expect(page.getByText(/^We're processing your report/)).toBeVisible()
  company.endReading(FIRST, 'complete')
  await goBackToPage(page)
  await raiseSheet(page)
  await button(card, 'Trend of Haemoglobin').click()
  // One for the order's report and one for the uploaded report, so a trend with a single reading
  // fails.
  await expect(card.getByRole('radio')).toHaveCount(2)
  await button(page, 'Show the profile').click()
  await button(page, 'Back').click()
  await button(page, 'Back').click()
}

/** Notes the files for which the page makes an address of its own. Call this before the app opens. */
const watchAddresses = (page: Page) =>
  page.addInitScript(() => {
    // The script runs in each new document, frames included, so the list starts empty after a
    // reload and each frame keeps its own.
    const given: string[] = []
    const give = URL.createObjectURL.bind(URL)
    URL.createObjectURL = file => {
      const address = give(file)
      given.push(address)
      return address
    }
    Reflect.set(window, 'givenAddresses', given)
  })

/** All data in the browser's storage: the app's, and that of the company's pages in its web views. */
async function keptByBrowser(page: Page): Promise<string> {
  // Covers cookies, localStorage and IndexedDB. sessionStorage, window.name, the history state and
  // the cache names aren't part of it and are read frame by frame below.
  const stored = await page.context().storageState({ indexedDB: true })
  const frames = page.frames().map(frame =>
    frame.evaluate(async () => {
      const given = (Reflect.get(window, 'givenAddresses') as string[]) ?? []
      // A blob address can be fetched until it is revoked or its document goes. Revoked ones turn
      // into undefined, which JSON writes as null, so only addresses that still give out a file
      // can match blob: here.
      const readable = given.map(address =>
        fetch(address).then(
          () => address,
          () => undefined,
        ),
      )
      const caches = await window.caches?.keys()
      return [{ ...sessionStorage }, window.name, history.state, caches, await Promise.all(readable)]
    }),
  )
  return JSON.stringify([stored, await Promise.all(frames)])
}

/** The data that the next customer must not find anywhere. */
async function secretsOf(app: App, company: Company): Promise<RegExp> {
  const { accessToken, refreshToken } = await app.kept('auth')
  const { id, uuid } = orderOf(company)
  const secrets = [ASHA, LEELA, DOOR, OLDER.name, FIRST, accessToken, refreshToken, id, uuid, 'blob:']
  const kept = await keptByBrowser(app.page)
  // Makes sure that the search works at all: if storage were read wrongly, the later check for no
  // match would pass for nothing. Only these three must be found now; the other values may or may
  // not be stored.
  expect(secrets.filter(secret => kept.includes(secret))).toEqual(
    expect.arrayContaining([FIRST, accessToken, 'blob:']),
  )
  return new RegExp(secrets.join('|'))
}

async function lookAround(app: App, secrets: RegExp) {
  const { page } = app
  // A negated check passes at once on a page that hasn't loaded, so Records and Profile first wait
  // for something of their own to show.
  const seesNothing = () => expect(page.locator('body')).not.toContainText(secrets)
  await expect(app.tab('Home')).toBeVisible()
  // fillCart found this button once the cart had something in it, so its absence stands for an
  // empty cart.
  await expect(button(page, 'Proceed')).toBeHidden()
  await button(page, 'Account and settings').click()
  await expect(title(page)).toBeVisible()
  for (const entry of ['Family and Friends', 'Saved Addresses', 'Doctors', 'Invoices']) {
    await openEntry(page, entry, entry === 'Doctors' ? /Doctor$/ : entry)
    await seesNothing()
    await page.keyboard.press('Escape')
  }
  await button(page, 'Back').click()
  await app.tab('Records').click()
  await expect(page.getByRole('heading', { name: /^health records$/i })).toBeVisible()
  await seesNothing()
  await button(page, 'Back').click()
  await app.tab('Profile').click()
  await expect(button(page, 'Binod Das')).toBeVisible()
  await seesNothing()
}
