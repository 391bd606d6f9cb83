import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { bannerTo } from '../support/homeWith'

const NOT_SAVED = "Couldn't save, Please try again"

const choose = (page: Page, value: string) => page.getByRole('radio', { name: value, exact: true }).click()

async function pick(page: Page, field: string, value: string) {
  await button(page, field).click()
  await choose(page, value)
}

/** The next write to a path fails, and the form says so. */
async function refusedOnce(page: Page, company: Company, path: string, save: () => Promise<unknown>) {
  const harm = { kind: 'refused', status: 500 } as const
  const heal = company.faults.add({ path, harm, times: 1, method: path === '/customer/' ? 'PATCH' : 'POST' })
  await save()
  await expect(page.getByText(NOT_SAVED)).toBeVisible()
  await expect(page.getByText(NOT_SAVED)).toBeHidden()
  heal()
}

test('whoever told nothing yet begins in the form; what was refused goes out with "Save", and all stands in the summary', async ({
  app,
  page,
  company,
}) => {
  bannerTo(company, 'HealthProfile')
  await app.open({ as: 'unserved' })
  await button(page, 'Banner').click()
  await expect(page.getByLabel('Day')).toBeVisible()
  await app.expectAccessible()

  await refusedOnce(page, company, '/customer/', () => pick(page, 'Select Weight', '72 Kgs'))
  await button(page, '_ feet  _ inches').click()
  await choose(page, '5 feet')
  await choose(page, '7 inches')
  await page.getByText('DONE').click()
  await page.getByLabel('Day').pressSequentially('05031990')
  await pick(page, 'Select Activity level', 'Daily')
  await pick(page, 'Select Smoking', 'Past smoker')
  await refusedOnce(page, company, '/customer/disease/', async () => {
    await button(page, 'Select disease').click()
    await page.getByRole('checkbox', { name: 'Asthma' }).click()
    await page.getByText('DONE').click()
  })
  const note = page.getByLabel('Other chronic diseases / notes')
  await refusedOnce(page, company, '/customer/disease/', async () => {
    await note.fill('Broke an arm in 2019')
    await note.blur()
  })
  await page.getByLabel('Other allergies').fill('Dust')
  // The field saves itself as it is left for the button, which hears the press all the same.
  await button(page, 'Save').click()
  await expect(page.getByText('Saved!')).toBeVisible()

  await button(page, 'Back').click()
  for (const text of ['5 feet 7 inches', '72.00 Kgs', '24.9', 'Daily', 'Past smoker', 'Asthma', 'Dust'])
    await expect(page.getByText(text, { exact: true })).toBeVisible()
  await expect(page.getByText('Broke an arm in 2019')).toBeVisible()
  await app.expectAccessible()
  // Over the form, which lies below.
  await button(page, 'Back').click()
  await expect(button(page, 'Banner')).toBeVisible()
})
