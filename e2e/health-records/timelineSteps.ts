import type { Page } from '@playwright/test'
import type { App } from '../support/app'
import { atRest } from '../support/sheets'

export const TIMELINE = { path: '/health_profile/timeline/', method: 'GET' }

export async function openTimeline(app: App, start?: Parameters<App['open']>[0]) {
  await app.open({ as: 'returning', ...start })
  await app.tab('Records').click()
}

/** The cards of the records, or those with these words. */
export const records = (page: Page, words?: string | RegExp) =>
  page.getByTestId('record').filter({ hasText: words, visible: true })

/** The first tab has the name of the chosen member. */
export async function chooseMember(page: Page, name: string) {
  await page.getByRole('tab').first().click()
  await atRest(page.getByRole('dialog', { name: 'Family and Friends' }))
  await page.getByRole('radio', { name }).click()
}
