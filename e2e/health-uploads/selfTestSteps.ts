import type { Page } from '@playwright/test'
import { button } from '../support/button'

/** From the member's page: measures a blood pressure, up to "Save". */
export async function logPressure(page: Page, systolic: string, diastolic: string) {
  await button(page, 'Quick Actions').click()
  await button(page, 'Log a Self Test Value').click()
  await page.getByRole('tab', { name: 'Blood Pressure' }).click()
  await page.getByLabel('Systolic Value').fill(systolic)
  await page.getByLabel('Diastolic Value').fill(diastolic)
  await button(page, 'Save').click()
}
