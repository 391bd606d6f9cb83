import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { OrderStatus } from '../../services/orders/order'
import { type App, expect } from '../support/app'
import { button } from '../support/button'
import { scrollDownTo } from '../support/pages'

export const ORDER = { path: '/order/details/' }

/** An order with this status, of the customer "ordering", who has one at each point of the way. */
export function orderThatIs(company: Company, status: OrderStatus) {
  const order = company.orders.ofCustomer(KNOWN_NUMBERS.ordering).find(each => each.status === status)
  if (!order) throw new Error(`No order is ${status}.`)
  return order
}

type Order = ReturnType<typeof orderThatIs>

/** Opens the tracker from a banner that configuration has put on Home. */
export async function openTracker(
  app: App,
  company: Company,
  { id, mobileNumber }: Order,
  start?: Parameters<App['open']>[0],
) {
  company.offerTrackers(mobileNumber)
  await app.open({ as: 'ordering', at: 'hyderabad', ...start })
  const banner = button(app.page, `Banner: follow order ${id}`)
  await scrollDownTo(app.page, banner)
  await banner.click()
}

export const emailField = (page: Page) => page.getByRole('textbox', { name: 'Email id' })

/** The company's own page about the order shows, in a web view. */
export const expectTrackingPage = (company: Company, { id, uuid }: Order) =>
  expect
    .poll(() => company.log.last({ path: '/web-order/tracking' })?.query, 'the tracking page that was opened')
    .toContain(`id=${id}&token=${uuid}`)
