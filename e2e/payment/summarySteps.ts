import { expect, type Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { Order } from '../../services/orders/order'
import { confirm, ITEMS, openSlots } from '../slots/slotSteps'
import type { App } from '../support/app'
import { button } from '../support/button'

const VITAMIN_B12 = 6101

export const ESTIMATION = { path: '/order/customer/estimation/' }
export const CHECKOUT = { path: '/order/customer/estimation/checkout/' }
export const DIRECT_ORDER = { path: '/order/customer/direct/' }

export const payButton = (page: Page) => page.getByRole('button', { name: /^Pay ₹\d+ & Confirm$/ })

/** Meera goes from her cart to the summary, with a slot that is held for ten minutes. */
export async function openSummary(app: App, cart = [ITEMS.bloodCount, VITAMIN_B12]) {
  await openSlots(app, cart)
  await confirm(app.page)
  await payButton(app.page).waitFor()
}

/** Goes to the summary of an order without a slot: the company calls to find one. */
export async function openSummaryByPhone(app: App) {
  await openSlots(app, [ITEMS.stone])
  await button(app.page, 'Review Order').click()
  await button(app.page, 'Confirm Order').waitFor()
}

/** The price on the page, in rupees. */
export async function toPay(page: Page) {
  const row = await page.getByText('To Pay', { exact: true }).locator('..').innerText()
  return Number(/₹(\d+)/.exec(row)?.[1])
}

/** Meera's orders since the journey began, the newest first. */
export const newOrders = ({ orders }: Company) =>
  orders.ofCustomer(KNOWN_NUMBERS.returning).filter(({ isSample }) => !isSample)

/** The company's own page about an order. */
export const trackingPage = (page: Page) => page.frameLocator('iframe:not([title=Payment])')

export const expectTracking = (page: Page, order?: Order) =>
  expect(trackingPage(page).getByText(`Order ${order?.id}`, { exact: true })).toBeVisible()
