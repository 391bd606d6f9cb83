import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { App } from '../support/app'
import { bannerTo } from '../support/homeWith'

type Visit = Parameters<App['open']>[0] & {
  recordView?: boolean
  /** It shows itself a moment after the first visit, over all else. */
  hasTutorial?: boolean
}

/** Opens the page of one of the returning customer's family from a banner on Home. */
export async function openMemberPage(
  { app, company, page }: { app: App; company: Company; page: Page },
  name: string,
  { recordView, hasTutorial, ...start }: Visit = {},
) {
  const customer = company.customers
    .get(KNOWN_NUMBERS.returning)
    ?.members.find(member => member.name === name)
  bannerTo(company, 'HealthProfilePage', { customer, recordView })
  await app.open({ as: 'returning', ...start })
  if (!hasTutorial)
    await page.evaluate(() => localStorage.setItem('slow/HAS_SHOWN_HEALTH_PROFILE_TUTORIAL', 'true'))
  await page.getByRole('button', { name: 'Banner' }).click()
}
