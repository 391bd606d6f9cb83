import type { Page } from '@playwright/test'
import { button } from '../support/button'
import { atRest } from '../support/sheets'

export const CREATE = { method: 'POST', path: '/health_profile/self_note/' }
export const FAILED = 'Value out-of-range. Please verify your entered value.'

export const title = (page: Page) => page.getByRole('textbox', { name: 'Title' })
export const body = (page: Page) => page.getByRole('textbox', { name: 'Note' })
export const photos = (page: Page) => page.getByRole('img', { name: /^Photo \d/ })

export async function startNote(page: Page) {
  await button(page, 'Quick Actions').click()
  await atRest(page.getByRole('dialog', { name: 'What would you like to do?' }))
  await button(page, 'Write a Self Note').click()
  await body(page).waitFor()
}

export async function openMenu(page: Page, item: string) {
  await page.getByRole('button', { name: 'More actions' }).filter({ visible: true }).click()
  await page.getByRole('menuitem', { name: item }).click()
}
