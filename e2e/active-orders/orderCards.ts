import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { type App, expect } from '../support/app'

export const ORDERS = { path: '/customer/orders/' }

export const cards = (page: Page) => page.getByTestId('order-card')

/** The card in front: the only one that a screen reader finds. */
export const frontCard = (page: Page) => cards(page).filter({ has: page.getByRole('button') })

/** Home asks for the orders whenever the customer comes back to it. A very short visit to another tab doesn't count. */
export async function comeBackToHome(app: App, company: Company) {
  const asked = () => company.log.find(ORDERS).length
  const before = asked()
  await expect(async () => {
    await app.tab('Tests').click()
    await app.tab('Home').click()
    await expect.poll(asked, { timeout: 1_000 }).toBeGreaterThan(before)
  }).toPass()
}
