import type { Locator, Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { fillPrescription, pickRecord } from '../health-uploads/uploadSteps'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { picture } from '../support/filePicker'
import { atRest } from '../support/sheets'
import { openMemberPage } from './memberPageSteps'

type Press = (target: Locator) => Promise<void>

const TROUBLES: Record<string, (company: Company) => Press> = {
  'though each press finds a token that has run out': company => async target => {
    company.tokens.expire()
    await target.click()
  },
  'though each button is pressed twice in one go': () => async target => {
    await target.click({ trial: true })
    await target.evaluate((element: HTMLElement) => {
      element.click()
      element.click()
    })
  },
}

async function openAction(page: Page, press: Press, name: string) {
  await press(button(page, 'Quick Actions'))
  const sheet = page.getByRole('dialog', { name: 'What would you like to do?' })
  await atRest(sheet)
  await press(button(sheet, name))
}

for (const [trouble, pressUnder] of Object.entries(TROUBLES))
  test(`what is added to a member is there once, ${trouble}`, async ({ app, company, page }) => {
    const press = pressUnder(company)
    await openMemberPage({ app, company, page }, 'Tara Nair')

    await openAction(page, press, 'Log a Self Test Value')
    await page.getByLabel('Value', { exact: true }).fill('117')
    await page.getByRole('button', { name: /^Blood Sugar Type/ }).click()
    await page.getByRole('radio', { name: /^FBS/ }).click()
    await press(button(page, 'Save'))
    await expect(page.getByTestId('record').filter({ hasText: '117' })).toBeVisible()

    await openAction(page, press, 'Write a Self Note')
    await page.getByRole('textbox', { name: 'Title' }).fill('Rash')
    await page.getByRole('textbox', { name: 'Note' }).fill('On both arms')
    await press(button(page, 'Save'))
    await expect(page.getByTestId('record').filter({ hasText: 'On both arms' })).toBeVisible()

    await pickRecord(page, 'Prescription', 'Upload Image', [picture('one.png')])
    await press(button(page, 'Proceed'))
    await fillPrescription(page)
    await press(button(page, 'Upload'))
    await expect(page.getByTestId('record').filter({ hasText: 'Dr Sunita Kamath' })).toBeVisible()

    const { members, health } = company.customers.get(KNOWN_NUMBERS.returning)!
    const tara = members.find(({ name }) => name === 'Tara Nair')!
    const kinds = health.records.filter(({ personId }) => personId === tara.id).map(({ kind }) => kind)
    expect(kinds).toEqual(['blood-sugar', 'note', 'prescription'])
    expect(app.audit()).toEqual([])
  })
