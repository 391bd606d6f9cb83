/*
 * Follows a lab report from the notice shown while it is being read to the values that the
 * customer corrects or deletes. Most tests open the report by a link with the ids of report and
 * member, and some end the reading themselves through `company.endReading`. Loading a report and
 * saving a review share one path, so `REVIEW` is used as it stands for the PATCH and with `method:
 * 'GET'` for the loading. What a review sent is read back from the company's log.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { openMemberPage } from '../health-profile/memberPageSteps'
import { type App, expect, test } from '../support/app'
import { button } from '../support/button'
import { expectAbove } from '../support/expectAbove'
import { picture } from '../support/filePicker'
import { pickRecord } from './uploadSteps'

const REVIEW = { method: 'PATCH', path: '/report/external_report/*' }
const MEERA = 2001

/** A report of Meera's that is still being read. */
const IRON_REPORT = 8103

/**
 * The link carries both ids as text, whereas the body of a review has the member's id as a number.
 */
const openByLink = (company: Company, reportId: number) =>
  company.openLink({
    ROUTE: 'external-report',
    ACTION: 'navigate',
    report_id: String(reportId),
    customer_id: String(MEERA),
  })

/** Opens a report of five pages with eight values on each. */
async function openLongReport(app: App, company: Company) {
  // The report has to exist before the link is opened, and the tabs have to be there so that the
  // link reaches a running app.
  const reportId = company.addLongReport(KNOWN_NUMBERS.returning, MEERA, 5)
  await app.open({ as: 'returning' })
  await app.tab('Home').waitFor()
  openByLink(company, reportId)
}

/**
 * Leaves out values that are in the document but not on show.
 */
const value = (page: Page, name: string) => page.getByTestId('value').filter({ hasText: name, visible: true })

/** Deletes a value from its review, for this reason. */
async function flag(page: Page, reason: string) {
  // Expects the review of a value to be open already. The reason must be one of the radio buttons'
  // names.
  await button(page, 'Delete').click()
  await page.getByRole('radio', { name: reason }).click()
  await button(page, 'Yes, Delete').click()
}

test('a report is read, a value corrected and one flagged, and the history follows', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  await page.getByTestId('parameter').first().waitFor()
  openByLink(company, IRON_REPORT)
  await expect(page.getByText(/^We're processing your report/)).toBeVisible()
  await expect(page.getByRole('group', { name: 'Page 1 of 1' })).toContainText('Ferritin')
  await app.expectAccessible()
  await button(page, 'Back').click()

  // Until here the link led to the notice. With the reading ended, the same link leads to the
  // values.
  company.endReading(KNOWN_NUMBERS.returning, 'complete')
  openByLink(company, IRON_REPORT)
  await page.getByRole('tab', { name: 'Digital', exact: true }).click()
  await expect(page.getByText(/^We have extracted 3 parameters .* synced 3 of them/)).toBeVisible()
  await app.expectAccessible()

  await button(page, 'Review Iron').click()
  await app.expectAccessible()
  const field = page.getByRole('textbox', { name: 'Value' })
  await expect(field).toHaveValue('58')
  // The app sends this text just as typed, which is why '5 8' comes first in the log at the end of
  // the test.
  await field.fill('5 8')
  await button(page, 'Update').click()
  await expectAbove(page.getByText('Please enter a number, such as 12.5.'), button(page, 'Update'))
  await field.fill('85')
  // Refuses one loading of the report, not the update, as the method is GET here. The corrected
  // value has to show even if the report can't be fetched again right after the save.
  company.faults.add({ ...REVIEW, method: 'GET', harm: { kind: 'refused', status: 500 }, times: 1 })
  await button(page, 'Update').click()
  await expect(value(page, 'Iron')).toContainText('85')

  await button(page, 'Review Ferritin').click()
  // Refuses the first deletion, so the same one is made twice and two equal requests reach the
  // log. Only the second counts: the synced values go from 3 to 2.
  company.faults.add({ ...REVIEW, harm: { kind: 'refused', status: 500 }, times: 1 })
  await flag(page, 'Value is incorrect')
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible()
  await flag(page, 'Value is incorrect')
  await expect(page.getByText(/synced 2 of them/)).toBeVisible()
  await expect(value(page, 'Ferritin')).not.toContainText('Synced')
  await button(page, 'Back').click()

  await page.getByRole('textbox', { name: 'Search for Parameters' }).fill('Iron')
  await page.getByTestId('parameter').getByText('Iron', { exact: true }).click()
  const corrected = page.getByTestId('measured value').filter({ hasText: '85 µg/dL' })
  await expect(corrected).toContainText('Normal')
  await app.expectAccessible()

  await button(corrected, 'Review this value').click()
  await flag(page, 'Unit is incorrect')
  // The corrected 85 was the only value in the history of Iron, so deleting it leaves the list
  // empty.
  await expect(page.getByText('There are no values any more.')).toBeVisible()
  // The bodies stand in the order they were sent: the refused '5 8', the corrected '85',
  // Ferritin's deletion twice, and Iron's deletion from its history. `REVIEW` has the method
  // PATCH, so the loadings aren't among them. Apart from the first, each body must match in full,
  // and a field too many would fail the test.
  expect(company.log.find(REVIEW).map(({ json }) => json)).toEqual([
    expect.objectContaining({ investigation_value: '5 8', cusotmer_relation_id: MEERA }),
    { is_user_verified: true, investigation_value: '85', cusotmer_relation_id: MEERA },
    ...Array<object>(2).fill({
      is_user_verified: false,
      investigation_value: '21',
      cusotmer_relation_id: MEERA,
      user_flag_reason: 'Value is incorrect',
    }),
    // The page with a value's history doesn't know the member, so it sends none.
    { is_user_verified: false, investigation_value: '85', user_flag_reason: 'Unit is incorrect' },
  ])
})

test('the message about a finished report opens it in place of the page that asked her to wait', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  await pickRecord(page, 'Lab Report', 'Upload Image', [picture('one.png')])
  await button(page, 'Proceed').click()
  const notice = page.getByText(/^We're processing your report/)
  await expect(notice).toBeVisible()
  // The upload gave the report a number that the test doesn't know, so it is taken from the app's
  // own last request for it. The notice has to be visible first, or there might be no such request
  // yet.
  const asked = company.log.last({ ...REVIEW, method: 'GET' })
  company.endReading(KNOWN_NUMBERS.returning, 'complete')
  // `match` gives an array with one text, which `Number` turns into the number: a path with /8200/
  // gives ['8200'] and then 8200. Without a request the result would be NaN, and the link would
  // open no report.
  openByLink(company, Number(asked?.path.match(/\d+/)))
  await page.getByRole('tab', { name: 'Digital', exact: true }).click()
  await expect(page.getByText(/^We have extracted 8 parameters/)).toBeVisible()
  // A single step back must reach the member's page. Had the report been opened on top of the
  // notice, that step would lead to the notice.
  await page.goBack()
  await expect(button(page, 'Quick Actions')).toBeVisible()
  await expect(notice).toHaveCount(0)
})

test('back from another app, she finds the finished report in place of the notice, and the notice until then', async ({
  app,
  company,
  page,
}) => {
  // Means the loading of a report here, not the upload that has the same name in the upload steps.
  const REPORT = { ...REVIEW, method: 'GET' }
  await openMemberPage({ app, company, page }, 'Meera Raghavan', { now: new Date().toISOString() })
  openByLink(company, IRON_REPORT)
  const notice = page.getByText(/^We're processing your report/)
  await expect(notice).toBeVisible()
  // Empties the log, so that the poll below can only be satisfied by a request made after the
  // customer came back.
  company.log.clear()
  await app.leaveFor(2 * 60 * 60 * 1000)
  await expect.poll(() => company.log.last(REPORT)?.status).toBe(200)
  await expect(notice).toBeVisible()

  // One request fails after the return, so the finished report appears only if the app gets past
  // that failure.
  company.faults.add({ ...REPORT, harm: { kind: 'broken' }, times: 1 })
  await app.leaveFor(2 * 60 * 60 * 1000, () => company.endReading(KNOWN_NUMBERS.returning, 'complete'))
  await page.getByRole('tab', { name: 'Digital', exact: true }).click()
  await expect(page.getByText(/^We have extracted 3 parameters/)).toBeVisible()
  await button(page, 'Back').click()
  await expect(button(page, 'Quick Actions')).toBeVisible()
  await expect(notice).toHaveCount(0)
})

test('a review that is saved after the customer has left it shows in the report, and changes no screen', async ({
  app,
  company,
  page,
}) => {
  await openLongReport(app, company)
  await page.getByRole('tab', { name: 'Digital', exact: true }).click()
  // Four seconds are enough to press "Cancel" while the review is still being saved.
  company.faults.add({ ...REVIEW, harm: { kind: 'slow', ms: 4_000 }, times: 1 })
  await page
    .getByRole('button', { name: /^Review / })
    .first()
    .click()
  await page.getByRole('textbox', { name: 'Value' }).fill('12.5')
  await button(page, 'Update').click()
  await button(page, 'Cancel').click()
  await expect.poll(() => company.log.last(REVIEW)?.status).toBe(200)
  // The log tells that the company has answered, the event that the app has dealt with the answer.
  // Checking the screen before that could pass too early.
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('parameter_value_updated')
  await expect(page.getByText(/^We have extracted/)).toBeVisible()
  await expect(page.getByTestId('value').first()).toContainText('12.5')
})

test('a link opens a member’s uploaded report, at the page of a value', async ({ app, company, page }) => {
  await openLongReport(app, company)
  await expect(page.getByRole('group', { name: 'Page 1 of 5' })).toBeInViewport()
  await page.getByRole('tab', { name: 'Digital', exact: true }).click()
  // A locator is looked up again at each use, so this is the last button at the time of the click,
  // after the scrolling, and not the last one now.
  const last = page.getByRole('button', { name: /^Review / }).last()
  // Scrolls again and again until the end of the report is in view. The wheel acts on what lies
  // under the mouse, so the mouse is moved there first, and the short timeout keeps each try
  // quick.
  await expect(async () => {
    await page.mouse.move(180, 500)
    await page.mouse.wheel(0, 2_000)
    await expect(page.getByText('Disclaimer')).toBeInViewport({ timeout: 200 })
  }).toPass()
  await last.click()
  const name = await page.getByTestId('reviewed value').innerText()
  const shown = page.getByRole('group', { name: 'Page 5 of 5' }).filter({ visible: true })
  await expect(shown).toContainText(name)
  // At least half of page 5 has to be in view, so the review has moved to the page of its value by
  // itself. The last of the values belongs to the last of the five pages.
  await expect(shown).toBeInViewport({ ratio: 0.5 })
  await button(page, 'Delete').click()
  await button(page, 'Yes, Delete').click()
  await expect.poll(() => company.log.last(REVIEW)?.json).toMatchObject({ cusotmer_relation_id: MEERA })
})
