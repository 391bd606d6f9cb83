/*
 * Takes a returning customer through adding a doctor, first from the contacts and then by typing.
 * Both tests start with openForm, which walks from the account to the list and on to the form, and
 * checks the list on the way. The company object plays the server: a test changes its address book
 * or gives it a fault ahead of the step that meets it, and the typed doctor is looked up in its
 * records at the end. The locators are functions of the page, so the same dialog can be found
 * again after it was closed and reopened.
 */
import type { Page } from '@playwright/test'
import { expect, test, type App } from '../support/app'
import { button } from '../support/button'
import { loseNext } from '../support/loseNext'
import { atRest, expectBetweenSystemBars } from '../support/sheets'

const list = (page: Page) => page.getByRole('dialog', { name: 'Select Doctor' })
const form = (page: Page) => page.getByRole('dialog', { name: 'Add Your Doctor' })
const picker = (page: Page) => page.getByRole('dialog', { name: 'Select Contact' })
const nameField = (page: Page) => form(page).getByRole('textbox', { name: 'Doctor name' })
/**
 * Only the start of the label is matched, so the accessible name may go on after these words.
 */
const numberField = (page: Page) => form(page).getByRole('textbox', { name: /^Doctor Contact Number/ })
const addDoctor = (page: Page) => button(form(page), 'Add Doctor').click()

async function openForm(app: App) {
  const { page } = app
  await app.open({ as: 'returning' })
  await button(page, 'Account and settings').click()
  await button(page, 'Doctors').click()
  await atRest(list(page))
  // The name and the number stand in the text with no space between them, and N/A takes the place
  // of the digits.
  await expect(list(page)).toContainText('Dr Farah Siddiqui+91 - N/A')
  await expectBetweenSystemBars(list(page))
  await app.expectAccessible()
  await button(list(page), 'Add New Doctor').click()
  await atRest(form(page))
}

test('a doctor comes from the contacts, and is added once the company takes her', async ({
  app,
  company,
  page,
}) => {
  company.addressBook.more.push({
    ...{ id: '99', givenName: 'Dr. S.', middleName: '', familyName: 'D’Mello', thumbnail: '' },
    numbers: ['0091 98450 11223'],
  })
  await openForm(app)
  await app.expectAccessible()
  await button(form(page), 'Choose from your contacts').click()
  await atRest(picker(page))
  await expect(page.locator('html'), 'the clock on white').toHaveAttribute('data-status-bar', 'dark')
  // The lower-case word has to find D’Mello, so case and the letters before it don't count. The
  // search must leave one contact, because the click on the checkbox fails when several match.
  await picker(page).getByPlaceholder('Search Contacts').fill('mello')
  await picker(page).getByRole('checkbox').click()
  await button(picker(page), 'Select').click()
  // The title, the full stop and the curly apostrophe are dropped: Dr. S. D’Mello becomes S
  // DMello. From 0091 98450 11223 the country code and the spaces go, which leaves ten digits.
  await expect(nameField(page)).toHaveValue('S DMello')
  await expect(numberField(page)).toHaveValue('9845011223')

  const refused = page.getByText('Something went wrong, please try again')
  company.faults.add({
    path: '/customer/create/doctors/',
    harm: { kind: 'refused', status: 500 },
    times: 1,
  })
  await addDoctor(page)
  await expect(refused).toBeVisible()
  // The message is closed and seen to go, or the next check could pass on the old one.
  await refused.click()
  await expect(refused).toBeHidden()
  // This starts before the press and is awaited after it, because the press is what sends the
  // request that gets lost.
  const isLost = loseNext(page, 'POST', '**/customer/create/doctors/')
  await addDoctor(page)
  await isLost
  await expect(refused).toBeVisible()
  await expect(nameField(page)).toHaveValue('S DMello')

  await addDoctor(page)
  await expect(form(page)).toBeHidden()
  await button(page, 'Doctors').click()
  await expect(list(page)).toContainText('S DMello+91 - 9845011223')
})

test('a customer who keeps the contacts private types the doctor in, and the form keeps the texts', async ({
  app,
  company,
  page,
}) => {
  // With reading forbidden, the picker still opens but has no checkbox to offer.
  company.addressBook.mayBeRead = false
  await openForm(app)
  await button(form(page), 'Choose from your contacts').click()
  await atRest(picker(page))
  await expect(picker(page).getByRole('checkbox')).toHaveCount(0)
  await app.expectAccessible()
  await button(picker(page), 'Back').click()

  await expect(button(form(page), 'Add Doctor')).toBeDisabled()
  await nameField(page).fill('Dr. Rao 2')
  await numberField(page).focus()
  // The whole text arrives as one input, not key by key. Ten digits counted from the start would
  // give 9198111111, so the prefix has to go before the length is limited.
  await page.keyboard.insertText('+91 98111 11111')
  await expect(numberField(page)).toHaveValue('9811111111')
  // The digit in the name doesn't keep the button disabled. The name is judged when the button is
  // pressed.
  await addDoctor(page)
  await expect(page.getByText('Name should not contain special characters or numbers')).toBeVisible()
  await page.goBack()
  await expect(form(page)).toBeHidden()

  await button(page, 'Doctors').click()
  await button(list(page), 'Add New Doctor').click()
  // Leaving with Back keeps what was typed. The number isn't filled in again below, so the second
  // attempt also depends on its being kept.
  await expect(nameField(page)).toHaveValue('Dr. Rao 2')
  await nameField(page).fill('Dr. S. Rao')
  await addDoctor(page)
  await expect(form(page)).toBeHidden()
  // The newest doctor is the last in the list, and Dr. S. Rao is stored without title and full
  // stop.
  expect(company.customers.get('9000000002')?.doctors.at(-1)).toMatchObject({ name: 'S Rao' })
})
