import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'

export const press = (page: Page, name: string) => page.getByRole('button', { name }).click()
export const codeField = (page: Page) => page.getByLabel('One-time password')

/** Goes from the welcome screen to the field for the code. */
export async function askForCode(page: Page, number: string) {
  await press(page, 'Login/Signup')
  await page.getByLabel('Mobile number').fill(number)
  await press(page, 'Continue')
  await codeField(page).waitFor()
}

export async function signIn(page: Page, company: Company, number: string) {
  await askForCode(page, number)
  await codeField(page).fill(company.otpFor(number))
}
