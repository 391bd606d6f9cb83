/*
 * Tests the records page from adding a file to deleting it, along with the switch between members
 * and the reports that come from orders. In the first test the steps build on each other: the
 * record added is moved to Tara Nair and then deleted from her list, so they can't be run singly
 * or in another order. Each write is refused once and then repeated by the customer. The other
 * tests watch that one person's records don't show under another's name.
 */
import type { Page } from '@playwright/test'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { drag } from '../support/drag'
import { pickFiles } from '../support/filePicker'
import { chooseMember, openRecords } from './recordsSteps'

const RECORD = { path: '/health_record/' }
const DETAILS = { path: '/health_record/details/' }
/**
 * This is spread into a fault together with a path and, for writes, a method. One refusal is
 * enough, as the repeated press should succeed.
 */
const REFUSED = { harm: { kind: 'refused', status: 500 }, times: 1 } as const
/**
 * The zero byte and the character of several bytes make the later comparison strict: a copy cut
 * off at the zero, or one that keeps a single byte per character, would differ.
 */
const LETTER = {
  name: 'letter.pdf',
  mimeType: 'application/pdf',
  buffer: Buffer.from('%PDF-1.4 Dear \u0000\uFFFD Meera'),
}

async function answer(page: Page, question: string, choice: string) {
  // Only the start of the name is compared, so the button is also found when more text follows the
  // question.
  await page.getByRole('button', { name: new RegExp(`^${question}`) }).click()
  await page.getByRole('radio', { name: choice, exact: true }).click()
}

/** Opens the first card of the list to edit it. */
async function editNewest(page: Page) {
  await button(page, 'PDF').first().click()
  await button(page, 'Edit record').click()
  await expect(page.getByRole('heading', { name: 'Edit record' })).toBeVisible()
}

test('a record is added, moved to another member and deleted, each refused at first', async ({
  app,
  company,
  page,
}) => {
  await openRecords(app, company)
  await app.expectAccessible()

  await test.step('add', async () => {
    await button(page, 'Add a health record').click()
    await button(page, 'Upload').click()
    await app.expectAccessible()
    await pickFiles(page, () => button(page, 'File').click(), LETTER)
    await expect(page.getByText(LETTER.name)).toBeVisible()
    await answer(page, 'Type of record', 'Report')
    await app.expectAccessible()

    company.faults.add({ ...RECORD, ...REFUSED, method: 'POST' })
    await button(page, 'Save').click()
    await expect(page.getByText("Couldn't save, Please try again")).toBeVisible()
    // The list's answer is caught while "Save" is pressed, because the address of the stored file
    // is read from it below.
    const [listed] = await Promise.all([
      page.waitForResponse(`**${DETAILS.path}?`),
      button(page, 'Save').click(),
    ])
    await expect(page.getByText(LETTER.name)).toBeVisible()
    // The reports come in groups, each with a list. The new record is taken from the first place
    // of the first group.
    const [[newest]] = Object.values((await listed.json()).result.reports) as [[{ report_url: string }]]
    const kept = await fetch(newest.report_url)
    // Comparing the bytes shows that the file arrived whole, which its name on the card can't
    // tell.
    expect(Buffer.from(await kept.arrayBuffer())).toEqual(LETTER.buffer)
  })

  await test.step('move', async () => {
    await editNewest(page)
    await answer(page, 'Who is the record for', 'Tara Nair')
    await app.expectAccessible()
    company.faults.add({ ...RECORD, ...REFUSED, method: 'PATCH' })
    await button(page, 'Save').click()
    await expect(page.getByText("Couldn't save, Please try again")).toBeVisible()
    // The member isn't chosen again before the second press, so the form has to keep the choice
    // through the refusal.
    await button(page, 'Save').click()
    await expect(app.tab('Records')).toHaveAttribute('aria-selected', 'true')
  })

  await test.step('delete', async () => {
    company.openLink({ ROUTE: 'records-page', ACTION: 'navigate' })
    await chooseMember(page, 'Tara Nair')
    // Exactly one record means that the moved one is all Tara has, so the first card edited next
    // is the right one.
    await expect(button(page, 'PDF')).toHaveCount(1)
    await editNewest(page)
    company.faults.add({ ...RECORD, ...REFUSED, method: 'DELETE' })
    await button(page, 'Delete').click()
    await app.expectAccessible()
    await button(page, 'DELETE').click()
    await expect(page.getByText("Couldn't delete, Please try again")).toBeVisible()
    // After a refusal the customer has to begin again with "Delete" and confirm once more.
    await button(page, 'Delete').click()
    await button(page, 'DELETE').click()
    await expect(app.tab('Records')).toHaveAttribute('aria-selected', 'true')
    company.openLink({ ROUTE: 'records-page', ACTION: 'navigate' })
    await chooseMember(page, 'Tara Nair')
    // The page is opened anew before this check, so the empty list doesn't just come from a card
    // hidden on the old page.
    await expect(page.getByRole('heading', { name: 'No health records found' })).toBeVisible()
    await app.expectAccessible()
  })

  await button(page, 'Back').click()
  await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
})

test('nothing of one person shows while the next one’s answer is slow, or when it is refused', async ({
  app,
  company,
  page,
}) => {
  await openRecords(app, company)
  await chooseMember(page, 'Arjun Nair')
  const arjuns = page.getByText('Company health check.pdf')
  await expect(arjuns).toBeVisible()
  // Dragging the card 260 to the left switches to the neighbouring tab, as the selected tab
  // confirms below.
  await drag(arjuns, { x: -260 })
  await expect(page.getByLabel('Day')).toHaveValue('02')
  await expect(app.tab('HEALTH PROFILE')).toHaveAttribute('aria-selected', 'true')

  // Six seconds leave time to see both tabs while Lakshmi's answer is still on its way; neither
  // may show Arjun's data.
  const hurry = company.faults.add({ ...DETAILS, harm: { kind: 'slow', ms: 6_000 } })
  await chooseMember(page, 'Lakshmi Raghavan')
  await expect(page.getByLabel('Day')).toBeHidden()
  await app.tab('REPORTS').click()
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible()
  await expect(arjuns).toHaveCount(0)
  hurry()

  // No method is named, so the next request for details is the one refused, and "Try again" gets a
  // proper answer.
  company.faults.add({ ...DETAILS, ...REFUSED })
  await chooseMember(page, 'Tara Nair')
  await expect(button(page, 'Try again')).toBeVisible()
  await app.expectAccessible()
  await button(page, 'Try again').click()
  await expect(page.getByRole('heading', { name: 'No health records found' })).toBeVisible()

  // On a small phone the page is longer than its window. Its end must not lie under the system's bar.
  await page.setViewportSize({ width: 320, height: 568 })
  await button(page, '+ Add a health record').click()
  await expect(page.getByRole('heading', { name: 'Add a medical record' })).toBeVisible()
})

test('when an order completes, each patient finds their own report in the records', async ({
  app,
  company,
  page,
}) => {
  // An unfinished order with more than one patient is needed: its completion must happen within
  // the test, and reports can only be mixed up between several people.
  const order = company.orders
    .ofCustomer(KNOWN_NUMBERS.ordering)
    .find(({ status, patients }) => status !== 'completed' && patients.length > 1)!
  company.orderDesk.setPaid(order, true)
  company.orderDesk.setStatus(order, 'completed')
  await openRecords(app, company, 'ordering')
  for (const { name, items } of order.patients) {
    await chooseMember(page, name)
    // The title lists single tests before packages, whatever their order in the items. Items
    // "Package A, Test B" give "Test B, Package A".
    const covered = [false, true].flatMap(isPackage =>
      items.filter(item => item.is_package === isPackage).map(item => item.name),
    )
    await expect(page.getByText(`${name} - ${covered.join(', ')}`, { exact: true })).toBeVisible()
    // The other patients' reports must be absent too, as finding one's own doesn't rule out seeing
    // everybody's.
    for (const other of order.patients.filter(patient => patient.name !== name))
      await expect(page.getByText(`${other.name} - `)).toHaveCount(0)
  }
})
