import type { Page } from '@playwright/test'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { openMemberPage } from './memberPageSteps'

const ACCOUNTS = '/health_profile/account/*'
const HEALTH_TAGS = '/health_profile/account/health_tag/'
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const row = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`), expanded: false })
const born = (page: Page) => page.getByRole('button', { name: /^Date of Birth/ })
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click()
const refuse = (method: string, path: string, error: string) =>
  ({ method, path, times: 1, harm: { kind: 'refused', status: 400, body: { error } } }) as const

async function fillIn(page: Page, name: string) {
  await field(page, 'Full Name').fill(name)
  await row(page, 'Gender').click()
  await choose(page, 'Female')
  await born(page).click()
  await page.getByLabel('Date', { exact: true }).fill('2019-02-28')
  await button(page, 'Confirm').click()
  await expect(born(page)).toHaveText(/28 Feb 2019 \(\d+\)$/)
}

test('a member is created once, though refused first and the family unreadable afterwards', async ({
  app,
  company,
  page,
}) => {
  const namesakes = () =>
    company.customers.get(KNOWN_NUMBERS.returning)?.members.filter(({ name }) => name === 'Nila Nair')
  await app.open({ as: 'returning' })
  await app.tab('Profile').click()
  await app.expectAccessible()
  await button(page, 'Add Member').click()
  await button(page, 'Create Profile').click()
  await expect(page.getByText('Gender is required')).toBeVisible()
  // The message doesn't cover the button.
  await button(page, 'Create Profile').click({ trial: true })
  await fillIn(page, 'Nila Nair ')
  await row(page, 'Relationship').click()
  await choose(page, 'Child')
  await field(page, 'Contact No.').focus()
  await page.keyboard.insertText('919845011223')
  await app.expectAccessible()

  company.faults.add(refuse('POST', ACCOUNTS, 'Not today.'))
  await button(page, 'Create Profile').click()
  await expect(page.getByText('Not today.')).toBeVisible()
  expect(namesakes()).toEqual([])

  company.faults.add(refuse('GET', '/customer/', 'Nor now.'))
  await button(page, 'Create Profile').click()
  await expect(page.getByText('Profile has been created')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Health Profile' })).toBeVisible()
  await button(page, 'Nila Nair').click()
  await expect(page.getByText('Female • Child')).toBeVisible()
  expect(namesakes()).toMatchObject([
    { dob: '2019-02-28', gender: 'f', relationship: 'child', mobile_number: '9845011223' },
  ])
})

test('a new customer learns what is missing before her height can be saved', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'new', hasOnboarded: false })
  await field(page, 'Full Name').fill('Asha Rao')
  await button(page, 'Done').click()
  await app.tab('Profile').click()
  await page.evaluate(() => localStorage.setItem('slow/HAS_SHOWN_HEALTH_PROFILE_TUTORIAL', 'true'))
  await button(page, 'Asha Rao').click()
  await button(page, 'Update Profile').click()
  await row(page, 'Physical Info').click()
  await expect(page.getByRole('alert')).toBeHidden()
  await field(page, 'Feet').fill('5')
  await field(page, 'Inches').fill('4')
  await expect(page.getByRole('alert')).toHaveText('To save, please add: Date of Birth, Gender')
  await expect(button(page, 'Update Profile')).toBeHidden()

  await button(page, 'To save').click()
  await fillIn(page, 'Asha Rao')
  await field(page, 'Email').fill('asha@example.com ')
  await button(page, 'Update Profile').click()
  await expect(page.getByText(/Female • Self/)).toBeVisible()
  const { profile, health } = company.customers.get(KNOWN_NUMBERS.new)!
  expect(profile).toMatchObject({ email: 'asha@example.com', dob: '2019-02-28' })
  expect(JSON.stringify(health.accounts)).toContain('"height":"5.4"')
})

test('a member whose answer was lost is there once, as corrected for the second try', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'returning' })
  await app.tab('Profile').click()
  await button(page, 'Add Member').click()
  await fillIn(page, 'Nila Nayr')

  company.faults.add({ method: 'POST', path: ACCOUNTS, times: 1, harm: { kind: 'broken' } })
  await button(page, 'Create Profile').click()
  await page.getByText('Something went wrong. Please try again.').click()
  await field(page, 'Full Name').fill('Nila Nair')
  await button(page, 'Create Profile').click()
  await expect(button(page, 'Nila Nair')).toBeVisible()
  const family = company.customers.get(KNOWN_NUMBERS.returning)?.members
  expect(family?.filter(({ dob }) => dob === '2019-02-28')).toMatchObject([{ name: 'Nila Nair' }])
})

test('from the records a new member’s own page opens, though somebody has the same name', async ({
  app,
  page,
}) => {
  await app.open({ as: 'returning' })
  await app.tab('Records').click()
  await page.getByRole('tab', { name: 'All Members' }).click()
  await button(page, 'Add New Member').click()
  await fillIn(page, 'Arjun Nair')
  await button(page, 'Create Profile').click()
  await expect(page.getByText('7 Y • Female • Others')).toBeVisible()
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
})

test.describe('west of London', () => {
  test.use({ timezoneId: 'America/New_York' })

  test('a kind of diabetes brings its section, after each of the two requests was refused', async ({
    app,
    company,
    page,
  }) => {
    const member = () =>
      company.customers.get(KNOWN_NUMBERS.returning)!.members.find(({ name }) => name === 'Lakshmi Raghavan')!
    const { dob } = member()
    await openMemberPage({ app, company, page }, 'Lakshmi Raghavan')
    await expect(page.getByRole('heading', { name: /^DIABETES/ })).toHaveCount(0)
    await button(page, 'Update Profile').click()

    await button(page, 'Medical Conditions').click()
    await button(page, 'Add Conditions').click()
    const sheet = page.getByRole('dialog', { name: 'Select Health Condition' })
    await atRest(sheet)
    await sheet.getByRole('checkbox', { name: 'Diabetes', exact: true }).click()
    await sheet.getByRole('checkbox', { name: 'Type 2 Diabetes' }).click()
    await app.expectAccessible()
    await button(sheet, 'Save').click()
    await expect(button(page, 'Remove Type 2 Diabetes')).toBeVisible()

    for (const path of [`/health_profile/account/${member().id}/`, HEALTH_TAGS]) {
      company.faults.add(refuse('PATCH', path, `Refused: ${path}`))
      await button(page, 'Update Profile').click()
      await page.getByText(`Refused: ${path}`).click()
    }
    await button(page, 'Update Profile').click()
    await expect(page.getByText(/^TYPE 2 DIABETES/).first()).toBeVisible()
    expect(member().dob).toBe(dob)

    await page.goBack()
    await expect(app.tab('Home')).toBeVisible()
  })
})

test('of a member whose account is refused nothing can be changed until it comes', async ({
  app,
  company,
  page,
}) => {
  company.faults.add(refuse('GET', ACCOUNTS, 'Not today.'))
  await app.open({ as: 'returning' })
  await button(page, 'Account and settings').click()
  await button(page, 'Family and Friends').click()
  await button(page, 'Edit Tara Nair').click()
  await expect(page.getByText('Not today.')).toBeVisible()
  await expect(field(page, 'Full Name')).toBeHidden()
  await expect(button(page, 'Update Profile')).toBeHidden()
  await app.expectAccessible()

  await button(page, 'Try again').click()
  await field(page, 'Full Name').fill('Tara N')
  await button(page, 'Update Profile').click()
  await expect(page.getByRole('heading', { name: 'My Account' })).toBeVisible()
  await button(page, 'Family and Friends').click()
  await expect(button(page, 'Edit Tara N')).toBeVisible()
})
