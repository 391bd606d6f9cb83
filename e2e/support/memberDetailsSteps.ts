import { expect, type Page } from '@playwright/test'
import type { App } from './app'

type Start = NonNullable<Parameters<App['open']>[0]>

/** The one button of member details' bar. */
export const stepButton = (page: Page) =>
  page.getByRole('button', { name: /^(Select Address|Add Address|Select Slot|Review Order)$/ })

/** An open card: "Testing for myself", "Member 1" and so on. */
export const memberCard = (page: Page, title = 'Testing for myself') =>
  page.getByRole('group', { name: title, exact: true })

/** Waits until no estimation is under way. */
export const priced = (page: Page) => expect(stepButton(page)).toHaveAttribute('aria-busy', 'false')

/**
 * Opens member details through the bar of a cart from an earlier day. She has already answered the question about her
 * existing order.
 */
export async function openMemberDetails(app: App, start: Start = {}) {
  const askedAt = start.now ? new Date(start.now).getTime() : Date.now()
  await app.page.addInitScript(
    at => location.origin !== 'null' && localStorage.setItem('slow/ORDER_FUNNEL_REORDER_NUDGED', at),
    `${askedAt}`,
  )
  await app.open({ as: 'returning', cart: [40], ...start })
  await app.page.getByRole('button', { name: 'Proceed' }).click()
  await priced(app.page)
}

/** Answers the question about the doctor and presses the bar's button. */
export async function leaveMemberDetails(page: Page) {
  await page.getByRole('radio', { name: 'No prescribing doctor' }).click()
  await stepButton(page).click()
}
