import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, type App } from '../support/app'
import { button } from '../support/button'
import { bannerTo } from '../support/homeWith'
import { atRest } from '../support/sheets'

export const VALUES = { path: '/health_profile/important_investigations/', method: 'GET' }

type Visit = Parameters<App['open']>[0] & {
  recordView?: boolean
  /** Whether the tutorial opens a moment after the first visit. It covers everything else. */
  hasTutorial?: boolean
}

/** Opens the page of one of the returning customer's family from a banner on Home. */
export async function openMemberPage(
  { app, company, page }: { app: App; company: Company; page: Page },
  name: string,
  { recordView, hasTutorial, ...start }: Visit = {},
) {
  const family = company.customers.get(KNOWN_NUMBERS.returning)?.members
  const customer = family?.find(member => member.name === name)
  bannerTo(company, 'HealthProfilePage', { customer, recordView })
  await app.open({ as: 'returning', ...start })
  if (!hasTutorial)
    await page.evaluate(() => localStorage.setItem('slow/HAS_SHOWN_HEALTH_PROFILE_TUTORIAL', 'true'))
  // On a phone, nothing corrects a list's place when something above it grows or folds up. A browser would.
  await page.addStyleTag({ content: '* { overflow-anchor: none !important }' })
  await button(page, 'Banner').click()
}

/** The section's header lies exactly under its pinned copy. */
export const expectAtTop = (page: Page, title: string) =>
  expect
    .poll(() =>
      page
        .getByText(new RegExp(`^${title} \\(`))
        .evaluateAll(copies => copies.map(copy => Math.round(copy.getBoundingClientRect().top)))
        .then(tops => tops.length === 2 && tops[0] === tops[1]),
    )
    .toBe(true)

export async function switchMember(page: Page, name: string) {
  await button(page, 'Switch member').click()
  await atRest(page.getByRole('dialog', { name: 'Switch Member' }))
  await page.getByRole('radio', { name }).click()
}

/** Raises the sheet over the header, so that the bar at its lower edge shows. */
export async function raiseSheet(page: Page) {
  await button(page, 'Show more').click()
  await button(page, 'Show the profile').waitFor()
}
