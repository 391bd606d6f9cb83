import { choice, confirm, test } from '../slots/slotSteps'
import { expect } from '../support/app'
import { button } from '../support/button'
import {
  CHECKOUT,
  DIRECT_ORDER,
  ESTIMATION,
  newOrders,
  openSummary,
  openSummaryByPhone,
  payButton,
  returnToApp,
} from './summarySteps'

const REFUSED = { kind: 'refused', status: 400, body: { type: 'customer' } } as const
const BROKEN = { kind: 'broken' } as const

test('slots whose time runs out are chosen again', async ({ app, company, page }) => {
  await openSummary(app)
  await page.clock.fastForward('09:58')
  await expect(page.getByText(/^00m : 0/)).toBeVisible()
  const notice = page.getByRole('dialog', { name: 'Slot hold timer exceeded' })
  await expect(notice).toBeVisible()
  await app.expectAccessible()
  await page.goBack()
  await button(notice, 'Select Slot').click()
  await choice(page, '10:00 AM').click()
  await confirm(page)
  await expect(page.getByText('| 10:00 AM').last()).toBeVisible()

  // The company knows first that a hold is over.
  company.slotBook.lapseHolds()
  await payButton(page).click()
  await expect(notice).toBeVisible()
  expect(newOrders(company)).toEqual([])
})

const FAILURES = [
  ['a price that is refused', ESTIMATION, REFUSED, 'Invalid customer details', 0],
  ['a price that gets lost', ESTIMATION, BROKEN, 'Something went wrong', 0],
  ['an order that is refused', CHECKOUT, REFUSED, 'Invalid customer details', 0],
  // It took effect all the same, and must not do so twice.
  ['an order whose answer gets lost', CHECKOUT, BROKEN, 'Something went wrong', 1],
  ['a direct order that is refused', DIRECT_ORDER, REFUSED, 'Something went wrong', 0],
  ['a direct order whose answer gets lost', DIRECT_ORDER, BROKEN, 'Something went wrong', 1],
] as const

for (const [what, request, harm, title, ordersPlaced] of FAILURES)
  test(`${what} is explained, and the cart is kept`, async ({ app, company, page }) => {
    const isDirect = request === DIRECT_ORDER
    await (isDirect ? openSummaryByPhone(app) : openSummary(app))
    company.faults.add({ ...request, harm })
    if (request === ESTIMATION) await returnToApp(page)
    else await (isDirect ? button(page, 'Confirm Order') : payButton(page)).click()
    const notice = page.getByRole('dialog', { name: title })
    await expect(notice).toBeVisible()
    await app.expectAccessible()
    await button(notice, 'Try Again').click()
    await expect(button(page, 'Proceed')).toBeVisible()
    expect(newOrders(company)).toHaveLength(ordersPlaced)
  })
