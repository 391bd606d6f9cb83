/*
 * Drives uploads of lab reports, prescriptions and blood pressure readings through slow, lost and
 * refused answers, and checks what the customer sees and which records appear. The tests start on
 * a member's page, pick or photograph a record, and put a fault on the request before the press
 * that sends it, because the request starts with that press. The method and path of an upload,
 * such as `REPORT`, are spread into a fault, matched against the browser's responses or looked up
 * in the company's log.
 */
import type { Page } from '@playwright/test'
import { openMemberPage } from '../health-profile/memberPageSteps'
import { records } from '../health-records/timelineSteps'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { expectAbove } from '../support/expectAbove'
import { picture } from '../support/filePicker'
import { loseNext } from '../support/loseNext'
import { logPressure } from './selfTestSteps'
import {
  fillPrescription,
  goBackToPage,
  MEMBER,
  openPage,
  photographRecord,
  pickRecord,
  PRESCRIPTION,
  REPORT,
} from './uploadSteps'

/**
 * The star stands for a part of the path that varies. This fits a fault, but not `answerTo`, which
 * compares the end of the URL letter by letter.
 */
const READING = { method: 'POST', path: '/health_profile/vitals/*' }
/**
 * Three seconds leave a test time to see the loading state or to leave the page before the answer
 * is there. `as const` keeps `kind` the literal 'slow' instead of a plain string.
 */
const SLOW = { kind: 'slow', ms: 3_000 } as const
const FAILED = 'Something went wrong, please try again'

/**
 * Tests that go back wait for this bar first, so that they leave while the upload is running and
 * not before it has begun.
 */
const waiting = (page: Page) => page.getByRole('progressbar', { name: 'Loading the report' })
/**
 * Call it before the press that sends the upload, and await it later: `waitForResponse` only
 * notices responses that come after the call. A later request for one report, such as
 * /report/external_report/17/, doesn't match, since its URL ends in the number.
 */
const answerTo = (page: Page, { path }: typeof REPORT) =>
  page.waitForResponse(answer => answer.url().endsWith(path) && answer.request().method() === 'POST')

test('a report that can’t be sent leads back to where it came from, and can be sent again', async ({
  app,
  page,
  company,
}) => {
  await openPage({ app, page, company })
  // The name and the type both say PDF, but the bytes are plain text, so only the content can give
  // the file away.
  const letter = { name: 'letter.pdf', mimeType: 'application/pdf', buffer: Buffer.from('Dear customer') }
  await pickRecord(page, 'Lab Report', 'Upload PDF', [letter])
  await expectAbove(page.getByText('We can read pictures and PDFs only.'), button(page, 'Quick Actions'))

  await pickRecord(page, 'Lab Report', 'Upload Image', [picture('one.png')])
  const lost = loseNext(page, REPORT.method, `**${REPORT.path}`)
  await button(page, 'Proceed').click()
  await lost
  await expectAbove(page.getByText(FAILED), button(page, 'Add Another Image'))
  await expect(page.getByRole('img', { name: 'Photo 1 of 1' })).toBeVisible()

  // The second attempt succeeds, only slowly, which holds the waiting page long enough for the
  // accessibility check.
  company.faults.add({ ...REPORT, harm: SLOW, times: 1 })
  await button(page, 'Proceed').click()
  await expect(waiting(page)).toBeVisible()
  await app.expectAccessible()
  await goBackToPage(page)
})

test('a report that arrives after the customer left changes no screen', async ({ app, page, company }) => {
  await openPage({ app, page, company })
  company.faults.add({ ...REPORT, harm: SLOW })
  await pickRecord(page, 'Lab Report', 'Upload Image', [picture('one.png')])
  const answered = answerTo(page, REPORT)
  // Matches the address of a single report, with its number, and so not the upload itself. Both
  // waits are set up before "Proceed", or a quick response could be missed.
  const fetched = page.waitForResponse(/\/report\/external_report\/\d+\/$/)
  await button(page, 'Proceed').click()
  await expect(waiting(page)).toBeVisible()
  await page.goBack()
  await expect(button(page, 'Quick Actions')).toBeVisible()
  await answered
  // `finished()` waits for the whole body, not just the headers. Only then has the app received
  // all it could wrongly react to, and the sheet is opened to show that the member's page still
  // works.
  await (await fetched).finished()
  await button(page, 'Quick Actions').click()
  await expect(button(page, 'Upload a Lab Report')).toBeVisible()
})

test('photos that were not sent are offered beside the buttons of the next ones', async ({
  app,
  page,
  company,
}) => {
  await openPage({ app, page, company })
  await pickRecord(page, 'Lab Report', 'Upload Image', [picture('one.png')])
  let lose = () => {}
  // The promise runs its callback at once, so `lose` is already the real `resolve` when the route
  // below is set up. The upload then hangs until the test calls `lose()`, which makes it fail as
  // if the connection had dropped.
  const isLost = new Promise<void>(resolve => (lose = resolve))
  await page.route(`**${REPORT.path}`, route => isLost.then(() => route.abort('internetdisconnected')))
  await button(page, 'Proceed').click()
  await waiting(page).waitFor()
  await page.goBack()
  await photographRecord(page, 'Lab Report')
  await button(page, 'Retake').click()
  const shutter = button(page, 'Take photo')
  await shutter.waitFor()

  // The upload fails only now, with the camera open, so the offer has to appear on a page that is
  // already showing.
  lose()
  const offer = button(page, 'Show photos')
  await expectAbove(offer, shutter)
  await shutter.click()
  await expectAbove(offer, button(page, 'Add more'))
  await offer.click()
  await expect(button(page, 'Proceed')).toBeVisible()
})

for (const answer of ['comes late', 'is lost'])
  test(`an upload that arrives after the customer left is among the records, also when the answer ${answer}`, async ({
    app,
    page,
    company,
  }) => {
    await openMemberPage({ app, page, company }, MEMBER, { recordView: true })
    await records(page).first().waitFor()
    // In the second round each upload gets a further fault, which costs the customer the answer
    // though the upload itself has arrived.
    for (const upload of [READING, REPORT, PRESCRIPTION]) {
      company.faults.add({ ...upload, harm: SLOW })
      if (answer === 'is lost') company.faults.add({ ...upload, harm: { kind: 'broken' } })
    }
    await logPressure(page, '147', '93')
    await button(page, 'Back').click()
    await expect(records(page, '147/93')).toBeVisible()

    await pickRecord(page, 'Lab Report', 'Upload Image', [picture('one.png')])
    await button(page, 'Proceed').click()
    await expect(waiting(page)).toBeVisible()
    await page.goBack()
    await expect(records(page, 'Generating Digital Reports')).toBeVisible()

    await pickRecord(page, 'Prescription', 'Upload Image', [picture('one.png')])
    await button(page, 'Proceed').click()
    await fillPrescription(page)
    // The note is what tells this prescription from others in the list.
    await page.getByLabel('Notes (optional)').fill('Two with each meal')
    await button(page, 'Upload').click()
    await button(page, 'Back').click()
    await button(page, 'Back').click()
    await expect(records(page, 'Two with each meal')).toBeVisible()
  })

test('a prescription that can’t be sent keeps its form, also without a connection', async ({
  app,
  page,
  company,
  context,
}) => {
  await openPage({ app, page, company })
  await pickRecord(page, 'Prescription', 'Upload Image', [picture('one.png')])
  await button(page, 'Proceed').click()
  await fillPrescription(page)
  company.faults.add({ ...PRESCRIPTION, harm: { kind: 'refused', status: 500 }, times: 1 })
  await button(page, 'Upload').click()
  await expectAbove(page.getByText(FAILED), button(page, 'Upload'))

  await context.setOffline(true)
  // Waits until the app has noticed the lost connection. Restored any earlier, it might come back
  // without the page ever showing "Try again".
  await page.getByText('No internet connection').waitFor()
  await context.setOffline(false)
  await button(page, 'Try again').click()

  company.faults.add({ ...PRESCRIPTION, harm: SLOW, times: 1 })
  await button(page, 'Upload').click()
  await expect(button(page, 'Upload')).toBeDisabled()
  await expect(records(page, 'Dr Sunita Kamath').first()).toBeVisible()
  // One refused and one accepted request. A third would mean that going offline or "Try again" had
  // sent the form by itself.
  expect(company.log.find(PRESCRIPTION)).toHaveLength(2)
})

test('a prescription that arrives after "Discard" changes no screen', async ({ app, page, company }) => {
  await openPage({ app, page, company })
  await pickRecord(page, 'Prescription', 'Upload Image', [picture('one.png')])
  await button(page, 'Proceed').click()
  await fillPrescription(page)
  company.faults.add({ ...PRESCRIPTION, harm: SLOW })
  const answered = answerTo(page, PRESCRIPTION)
  await button(page, 'Upload').click()
  await button(page, 'Discard').click()
  // The sheet is opened before the answer arrives and must still be open after it.
  await button(page, 'Quick Actions').click()
  await (await answered).finished()
  await expect(button(page, 'Upload a Prescription')).toBeVisible()
})
