/*
 * Uploads reports and prescriptions from the camera, from the gallery and as a PDF, and checks
 * which files the company received. The shared steps lead from the member's page to the picked or
 * photographed record. `received` then looks into the last logged request, so it may only be
 * called once the screen shows that the upload has gone through. At the end of each test
 * `expectTabsBelow` makes sure that no page of the upload was left behind.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { pdf, textRows } from '../../services/pages/pdf'
import { records } from '../health-records/timelineSteps'
import { expect, test, type App } from '../support/app'
import { button } from '../support/button'
import { takePhoto } from '../support/camera'
import { pickFiles, picture } from '../support/filePicker'
import {
  fillPrescription,
  goBackToPage,
  MEMBER,
  openPage,
  photographRecord,
  photosInStrip,
  pickRecord,
  PRESCRIPTION,
  REPORT,
} from './uploadSteps'

/**
 * A real PDF with a line of text, since the app turns away a file that merely calls itself one.
 */
const SCAN = { name: 'My scan.pdf', mimeType: 'application/pdf', buffer: pdf(textRows('Haemoglobin 13.1')) }

/** The kinds of the files in the last such request. It must have come for the member whose page was open. */
function received(company: Company, request: typeof REPORT) {
  // Without such a request there are no parts, and the check of the member's id fails, because a
  // missing text equals no string.
  const parts = company.log.last(request)?.parts ?? []
  const member = company.customers.get(KNOWN_NUMBERS.returning)?.members.find(({ name }) => name === MEMBER)
  expect(parts.find(({ name }) => name === 'customer_relation_id')?.text).toBe(String(member?.id))
  // Gives one entry for each file, in the order sent, and drops the other fields: an id and two
  // photos become ['image/jpeg', 'image/jpeg'].
  return parts.flatMap(({ name, type }) => (name === 'files' ? type : []))
}

async function expectTabsBelow(app: App, page: Page) {
  // One step back from the member's page has to reach the tabs. If the upload had left a page in
  // between, that page would show instead.
  await button(page, 'Back').click()
  await expect(app.tab('Home')).toBeVisible()
}

test.describe('a report', () => {
  test('from the camera', async ({ app, page, company }) => {
    await openPage({ app, page, company })
    await photographRecord(page, 'Lab Report')
    await button(page, 'Save').click()
    await app.expectAccessible()
    await button(page, 'Proceed').click()
    await goBackToPage(page)
    // `goBackToPage` has seen the notice of the new report by now, so the upload is in the log.
    expect(received(company, REPORT)).toEqual(['image/jpeg'])

    // This second report tries the detours. Two photos are saved first, the camera is then left
    // without a shot, and the count must still be 2.
    await photographRecord(page, 'Lab Report')
    await button(page, 'Add more').click()
    await takePhoto(page)
    await button(page, 'Save').click()
    // Neither a camera without a shot, a look at the photos so far nor the way back loses a page.
    await button(page, 'Add Another Image').click()
    await button(page, 'Photos so far').click()
    await button(page, 'Retake').waitFor()
    await page.goBack()
    await button(page, 'Cancel').click()
    await expect(page.getByRole('img', { name: 'Photo 1 of 2' })).toBeVisible()
    await button(page, 'Add Another Image').click()
    await takePhoto(page)
    await button(page, 'Save').click()
    // Going back from the saved photos leads to the preview of the last shot. Saving that shot a
    // second time must not add it again: the count is 3, not 4.
    await button(page, 'Back').click()
    await button(page, 'Retake').waitFor()
    await button(page, 'Save').click()
    await expect(page.getByRole('img', { name: 'Photo 1 of 3' })).toBeVisible()
    await button(page, 'Proceed').click()
    await goBackToPage(page)
    expect(received(company, REPORT)).toEqual(['image/jpeg', 'image/jpeg', 'image/jpeg'])
    await expectTabsBelow(app, page)
  })

  test('from the gallery', async ({ app, page, company }) => {
    await openPage({ app, page, company })
    await pickRecord(page, 'Lab Report', 'Upload Image', [picture('one.png')])
    await button(page, 'Proceed').click()
    await goBackToPage(page)
    // The picked file is called one.png but arrives as a JPEG, so the app converts pictures before
    // it sends them.
    expect(received(company, REPORT)).toEqual(['image/jpeg'])

    await pickRecord(page, 'Lab Report', 'Upload Image', [picture('one.png'), picture('two.png')])
    await expect(page.getByRole('img', { name: 'Photo 1 of 2' })).toBeVisible()
    // Adds to the photos already picked instead of replacing them: 2 and 1 make 3. Removing one
    // leaves 2, and just those are sent.
    await pickFiles(page, () => button(page, 'Add Another Image').click(), picture('three.png'))
    await expect(page.getByRole('img', { name: 'Photo 3 of 3' })).toBeVisible()
    await button(page, 'Remove photo').click()
    await expect(page.getByRole('img', { name: 'Photo 2 of 2' })).toBeVisible()
    await button(page, 'Proceed').click()
    await goBackToPage(page)
    expect(received(company, REPORT)).toEqual(['image/jpeg', 'image/jpeg'])
    await expectTabsBelow(app, page)
  })

  test('as a PDF', async ({ app, page, company }) => {
    await openPage({ app, page, company })
    // A PDF has no photos to look through, so there is no "Proceed" here, and the file arrives
    // with its own type.
    await pickRecord(page, 'Lab Report', 'Upload PDF', [SCAN])
    await goBackToPage(page)
    expect(received(company, REPORT)).toEqual(['application/pdf'])
    await expectTabsBelow(app, page)
  })
})

test.describe('a prescription', () => {
  test('from the camera, with more photos taken from the form', async ({ app, page, company }) => {
    await openPage({ app, page, company })
    await photographRecord(page, 'Prescription')
    await button(page, 'Save').click()
    // Photos from the camera lead straight to the form after "Save", while pictures from the
    // gallery need "Proceed" first.
    await fillPrescription(page)
    await button(page, 'Upload').click()
    await expect(records(page, 'Dr Sunita Kamath').first()).toBeVisible()
    expect(received(company, PRESCRIPTION)).toEqual(['image/jpeg'])

    await photographRecord(page, 'Prescription')
    await button(page, 'Save').click()
    await fillPrescription(page)
    // The note is written before the camera is opened from the form, to see that the form keeps
    // its text meanwhile.
    await page.getByRole('textbox', { name: 'Notes (optional)' }).fill('For three weeks')
    await button(page, 'Take another photo').click()
    await takePhoto(page)
    await button(page, 'Add more').click()
    await takePhoto(page)
    await button(page, 'Save').click()
    // The first photo and the two taken from the form.
    await expect(photosInStrip(page)).toHaveCount(3)
    await expect(page.getByRole('textbox', { name: 'Notes (optional)' })).toHaveValue('For three weeks')
    await button(page, 'Upload').click()
    // The first upload already put a record of this doctor in the list, so only a second one
    // proves that this upload arrived too.
    await expect(records(page, 'Dr Sunita Kamath').nth(1)).toBeVisible()
    expect(received(company, PRESCRIPTION)).toHaveLength(3)
    await expectTabsBelow(app, page)
  })

  test('from the gallery', async ({ app, page, company }) => {
    await openPage({ app, page, company })
    await pickRecord(page, 'Prescription', 'Upload Image', [picture('one.png'), picture('two.png')])
    await button(page, 'Proceed').click()
    await fillPrescription(page)
    await button(page, 'Upload').click()
    await expect(records(page, 'Dr Sunita Kamath').first()).toBeVisible()
    expect(received(company, PRESCRIPTION)).toHaveLength(2)

    await pickRecord(page, 'Prescription', 'Upload Image', [picture('one.png')])
    await button(page, 'Proceed').click()
    await button(page, 'Discard').click()
    await expect(button(page, 'Quick Actions')).toBeVisible()
    // Still the one request from the first half: "Discard" has sent nothing.
    expect(company.log.find(PRESCRIPTION)).toHaveLength(1)
    await expectTabsBelow(app, page)
  })

  test('as a PDF', async ({ app, page, company }) => {
    await openPage({ app, page, company })
    // While the doctors are still loading, the customer isn't asked to add one.
    company.faults.add({ path: '/customer/doctors/', harm: { kind: 'slow', ms: 4_000 } })
    await pickRecord(page, 'Prescription', 'Upload PDF', [SCAN])
    // Picks a doctor, so it has to wait until the slow list is there.
    await fillPrescription(page)
    await app.expectAccessible()
    await button(page, 'Upload').click()
    await expect(button(page, 'Quick Actions')).toBeVisible()
    expect(received(company, PRESCRIPTION)).toEqual(['application/pdf'])
    await expectTabsBelow(app, page)
  })
})
