import type { Page } from '@playwright/test'
import { expect, type App } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'

type Start = Parameters<App['open']>[0]

export const title = (page: Page) =>
  page.getByRole('heading', { name: 'My Account' }).filter({ visible: true })

export async function openProfile(app: App, start: Start = {}) {
  await app.open({ as: 'returning', ...start })
  await button(app.page, 'Account and settings').click()
  await expect(title(app.page)).toBeVisible()
}

/** Presses an entry of Profile, and returns its sheet as soon as the sheet takes touches. */
export async function openEntry(page: Page, entry: string, name: string | RegExp = entry) {
  await button(page, entry).click()
  const sheet = page.getByRole('dialog', { name })
  await atRest(sheet)
  return sheet
}

/** Goes from the map to the form and saves the address. The first address needs no name, since it is her home. */
export async function addFlat(page: Page, saving: string, name?: string) {
  await button(page, 'Enter Complete Address').click()
  await page.getByRole('textbox', { name: 'Address', exact: true }).fill('Flat 4B')
  if (name) await page.getByRole('textbox', { name: 'Label' }).fill(name)
  await button(page, saving).click()
}
