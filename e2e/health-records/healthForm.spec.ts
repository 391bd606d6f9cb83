import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { bannerTo } from '../support/homeWith'

const NOT_SAVED = "Couldn't save, Please try again"

const pick = async (page: Page, field: string, value: string) => {
  await button(page, field).click()
  await page.getByRole('radio', { name: value, exact: true }).click()
}

test('somebody of whom nothing is known begins in the form, and finds in the summary what she filled in', async ({
  app,
  page,
  company,
}) => {
  bannerTo(company, 'HealthProfile')
  await app.open({ as: 'unserved' })
  await button(page, 'Banner').click()
  await expect(page.getByLabel('Day')).toBeVisible()
  await app.expectAccessible()

  const harm = { kind: 'refused', status: 500 } as const
  company.faults.add({ path: '/customer/', method: 'PATCH', harm, times: 1 })
  await pick(page, 'Select Weight', '72 Kgs')
  await expect(page.getByText(NOT_SAVED)).toBeVisible()
  await page.getByLabel('Other allergies').fill('Dust')
  // The field saves itself as it is left for the button, which hears the press all the same.
  await button(page, 'Save').click()
  await expect(page.getByText('Saved!')).toBeVisible()

  await button(page, 'Back').click()
  await expect(page.getByText('72.00 Kgs')).toBeVisible()
  await expect(page.getByText('Dust')).toBeVisible()
  await app.expectAccessible()
  // Over the form, which lies below.
  await button(page, 'Back').click()
  await expect(button(page, 'Banner')).toBeVisible()
})
