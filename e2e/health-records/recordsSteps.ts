/*
 * Shared steps that open the health records page through a link, as a returning or an ordering
 * customer, and choose a member there.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { type App, expect } from '../support/app'

export async function openRecords(app: App, company: Company, as: 'returning' | 'ordering' = 'returning') {
  await app.open({ as })
  company.openLink({ ROUTE: 'records-page', ACTION: 'navigate' })
  await expect(app.page.getByRole('heading', { name: 'Health Records' })).toBeVisible()
}

export async function chooseMember(page: Page, name: string) {
  await page.getByRole('button', { name: /^Select Member/ }).click()
  // The comma closes the name, so a longer name with the same beginning isn't chosen.
  await page.getByRole('menuitem', { name: new RegExp(`^${name},`) }).click()
}
