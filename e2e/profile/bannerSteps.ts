import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { App } from '../support/app'
import { button } from '../support/button'

export const MEERA = KNOWN_NUMBERS.returning

/** A banner on Home, by the name of its picture. */
export const banner = (page: Page, name: string) =>
  page.getByRole('button').filter({ has: page.locator(`img[src*="/account/${name}.svg"]`) })

/** Opens one of the account's screens from its banner on Home. */
export async function openFromBanner(app: App, company: Company, name: string) {
  company.offerAccountScreens()
  await app.open({ as: 'returning' })
  await banner(app.page, name).click()
}

export const save = (page: Page) => button(page, 'Save').click()
