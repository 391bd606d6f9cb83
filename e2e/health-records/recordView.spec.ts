/*
 * Tests viewing and saving files: reports, invoices, prescriptions and letters. Most tests reach a
 * file through the tracker of a completed order, look into the frame that draws it, and then
 * download it to compare name and text. Others refuse, break or hold back the file to see what the
 * customer is offered instead. Faults and routes are set at the point where only the intended
 * request can meet them.
 */
import type { Page } from '@playwright/test'
import { readFile } from 'node:fs/promises'
import type { Company } from '../../services/company'
import type { Harm } from '../../services/server/faults'
import { openTracker, orderThatIs } from '../order-tracking/trackerSteps'
import { type App, expect, test } from '../support/app'
import { button } from '../support/button'
import { expectAbove } from '../support/expectAbove'
import { readPdf } from '../support/readPdf'

/** From the tracker of a completed order to the report of its first patient. */
async function openReport(app: App, company: Company) {
  const order = orderThatIs(company, 'completed')
  const [patient] = order.patients
  await openTracker(app, company, order)
  await button(app.page, `${patient!.name} Your report is ready`).click()
  await button(app.page, 'PDF').click()
  await expect(app.page.getByRole('heading', { name: patient!.name })).toBeVisible()
  return order
}

/**
 * Several frames can be in the document at once, so the last visible one is taken as the page in
 * front.
 */
const webPage = (page: Page) => page.frameLocator('iframe:visible').last()
/**
 * The word boundary keeps "Page 10" from being taken for "Page 1".
 */
const shownPage = (page: Page) => webPage(page).getByRole('img', { name: /^Page 1\b/ })

async function pressDownload(page: Page) {
  await button(page, 'More options').click()
  await button(page, 'Download').click()
}

async function download(page: Page) {
  // Waiting starts together with the press, since a quick download could otherwise begin before
  // anyone listens for it.
  const [saved] = await Promise.all([page.waitForEvent('download'), pressDownload(page)])
  return { name: saved.suggestedFilename(), text: await readPdf(await readFile(await saved.path())) }
}

test('a patient’s own report is drawn, and saved with the name and the values', async ({
  app,
  company,
  page,
}) => {
  // The order needs at least two patients, as the second one's name is used to show that the file
  // holds nobody else's report.
  const [patient, other] = (await openReport(app, company)).patients
  // The pattern asks for the name, then "Haemoglobin", then a digit after other characters. A
  // report with the label but no value would not match.
  const ownValues = new RegExp(`${patient!.name}.*Haemoglobin\\D*\\d`)
  await expect(shownPage(page)).toHaveAccessibleName(ownValues)
  await expect(button(page, 'Edit record')).toHaveCount(0)
  await app.expectAccessible()

  const { name, text } = await download(page)
  expect(name).toBe(`${patient!.name}_${patient!.id}_${patient!.memberId}_report.pdf`)
  expect(text).toMatch(ownValues)
  expect(text).not.toContain(other!.name)
})

test('two invoices of one name are saved as two files', async ({ app, company, page }) => {
  // The real answer is kept except for the invoice numbers, so "Invoice 12" and "Invoice 13" both
  // become "Invoice" and their file names clash.
  await page.route('**/order/details/*', async route => {
    const answer = await route.fetch()
    await route.fulfill({ response: answer, body: (await answer.text()).replace(/Invoice \d+/g, 'Invoice') })
  })
  const order = orderThatIs(company, 'completed')
  await openTracker(app, company, order)
  await page.getByRole('link', { name: 'Order Details' }).click()
  const invoices = button(page, 'View / Download Invoice')

  // The first invoice is opened again at the end, to show that it keeps its plain name and doesn't
  // become a third file.
  for (const [index, name] of [
    [0, 'Invoice.pdf'],
    [1, 'Invoice (2).pdf'],
    [0, 'Invoice.pdf'],
  ] as const) {
    await invoices.nth(index).click()
    const { name: patient } = order.patients[index]!
    await expect(shownPage(page)).toHaveAccessibleName(new RegExp(`Invoice.*${patient}`))
    expect(await download(page)).toEqual({ name, text: expect.stringContaining(patient) })
    await button(page, 'Back').click()
  }
  // Each return asks for the order again, and the last answer may come after the journey's end.
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

test.describe('a file that doesn’t come whole is not saved', () => {
  const harms: Harm[] = [{ kind: 'refused', status: 403 }, { kind: 'broken' }]
  for (const harm of harms)
    test(harm.kind, async ({ app, company, page }) => {
      const saved: unknown[] = []
      page.on('download', file => saved.push(file))
      await openReport(app, company)
      await shownPage(page).waitFor()
      // The fault comes only after the report is drawn, so that it hits the download and not the
      // viewing.
      company.faults.add({ path: '/files/*', harm })
      await pressDownload(page)
      await expectAbove(page.getByText("Couldn't download the file"), button(page, 'More options'))
      expect(saved).toEqual([])
    })
})

test('a file that its page can’t show is offered as a download, also while that takes long', async ({
  app,
  company,
  context,
  page,
}) => {
  // Here the page that draws the file is refused, while the file itself under "/files/" can still
  // be fetched.
  const repair = company.faults.add({ path: '/file', harm: { kind: 'refused', status: 500 } })
  await openReport(app, company)
  const offer = button(page, 'Download File')
  await expect(offer).toBeVisible()
  await app.expectAccessible()

  let letGo = () => {}
  // A promise runs its function at once, so letGo already holds the real resolver when the next
  // line is reached. Until it is called, requests for files stay held back.
  const untilLetGo = new Promise<void>(resolve => (letGo = resolve))
  await page.route('**/files/**', route => untilLetGo.then(() => route.continue()))
  const coming = page.waitForEvent('download')
  await offer.click()
  const dialog = page.getByRole('dialog', { name: 'Downloading file...' })
  await expect(dialog).toBeVisible()
  await app.expectAccessible()
  // Escape closes the dialog only; the download goes on behind it.
  await page.keyboard.press('Escape')
  await expect(dialog).toBeHidden()
  // A second press waits for the same download.
  await offer.click()
  await expect(dialog).toBeVisible()
  letGo()
  await coming
  await expect(dialog).toBeHidden()
  // Two presses but one request: the second press joined the download under way.
  expect(company.log.find({ path: '/files/*' })).toHaveLength(1)

  repair()
  // Nothing is pressed after the repair. Losing and regaining the connection must be enough to get
  // the file drawn.
  await context.setOffline(true)
  await context.setOffline(false)
  await expect(shownPage(page)).toBeVisible()
})

test('a photographed prescription is drawn, and a letter is offered as a download', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'returning' })
  company.openLink({ ROUTE: 'records-page', ACTION: 'navigate' })
  await page.getByRole('tab', { name: 'PRESCRIPTIONS' }).click()
  await page.getByRole('button', { name: /Dr Sunita Kamath/ }).click()
  await expect(webPage(page).getByRole('img', { name: /^Prescription/ })).toBeVisible()
  await button(page, 'Back').click()

  await page.getByRole('button', { name: /Dr Anil Menon/ }).click()
  // A .doc file isn't drawn, so the customer gets it by a download under its own name.
  const [letter] = await Promise.all([page.waitForEvent('download'), button(page, 'Download File').click()])
  expect(letter.suggestedFilename()).toBe('Discharge letter.doc')
})

test('the order’s page in the app opens a report; an iPhone saves it and opens its address', async ({
  app,
  company,
  page,
}) => {
  // The order's uuid is passed on as the link's token.
  const { id, uuid: token, patients } = orderThatIs(company, 'completed')
  await app.open({ as: 'ordering', settings: { BROWSER_PLAYS: 'ios' } })
  company.openLink({ ROUTE: 'tracking-page', ACTION: 'navigate', id, token })
  await webPage(page).getByRole('button', { name: 'View report' }).first().click()
  await expect(shownPage(page)).toHaveAccessibleName(new RegExp(patients[0]!.name))
  // When the browser plays an iPhone, the press opens a new window, so a popup is awaited here in
  // place of a download.
  await Promise.all([page.waitForEvent('popup'), pressDownload(page)])
  // The request may reach the log a little after the window opens, so the log is asked repeatedly.
  // The address has to carry the token, the tests and a file name without spaces that ends in
  // .pdf.
  await expect
    .poll(() => company.log.last({ path: '/files/*' })?.query)
    .toMatch(/^token=\w+&tests=\d+&filename=\S+\.pdf$/)
})
