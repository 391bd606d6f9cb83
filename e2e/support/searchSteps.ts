import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'

export const SEARCH_REQUEST = { host: 'DRAVIK_HOST' } as const

export const searchField = (page: Page) => page.getByPlaceholder('Search tests, health checkups...')

/** The cards of the tab in front. */
export const resultCards = (page: Page) => page.getByRole('group')

export const resultCard = (page: Page, name: string) => page.getByRole('group', { name, exact: true })

/** Opens the search by a link from outside, once the app shows its tabs. */
export async function openSearch(page: Page, company: Company, activeTab: string) {
  await page.getByRole('tab', { name: 'Home' }).waitFor()
  company.openLink({ ROUTE: 'search', ACTION: 'navigate', activeTab })
  await page.getByRole('heading', { name: /^Frequently booked (tests|checkups)$/ }).waitFor()
}
