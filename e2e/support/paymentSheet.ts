/*
 * Waits until the payment frame's heading shows the order's total, then returns the dialog and the
 * ways to answer it.
 */
import { expect, type Page } from '@playwright/test'
import type { Order } from '../../services/orders/order'

/** The payment company's page over the app, open for this order. */
export async function paymentSheet(page: Page, { totalRupees }: Order) {
  const sheet = page.getByRole('dialog', { name: 'Payment' })
  const content = page.frameLocator('iframe[title="Payment"]')
  const press = (name: RegExp) => content.getByRole('button', { name }).click()
  // The total is grouped the Indian way: 123456 must read ₹1,23,456.
  await expect(content.getByRole('heading')).toHaveText(`To pay ₹${totalRupees.toLocaleString('en-IN')}`)
  return {
    sheet,
    pay: () => press(/^Pay /),
    refuse: () => press(/refuse/),
    cancel: () => press(/^Cancel payment/),
  }
}
