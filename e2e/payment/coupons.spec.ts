/*
 * Tries coupons from the two places that offer them, member details and the order summary: chosen
 * from the list or typed, refused, applied and removed. A coupon counts only through the price
 * request that carries its code, so the tests read the codes from the company's log beside the
 * text on the page. Faults on the list and on the price are added separately, as one has to work
 * without the other.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { wholeMemberDetails } from '../../services/control/readyDocuments'
import { choice, confirm, openSlots, test } from '../slots/slotSteps'
import { type App, expect } from '../support/app'
import { button } from '../support/button'
import { openMemberDetails, priced } from '../support/memberDetailsSteps'

const [BLOOD_COUNT, VITAMIN_B12] = [40, 6101]
const COUPONS = { path: '/order/all-vouchers/' }
const CART_PRICE = { path: '/order/customer/cart-estimation/' }

// Has to be in place before the app opens, so it is set ahead of each test.
test.beforeEach(({ company }) =>
  company.remoteConfig.set('MEMBER_DETAILS_PAGE_CONFIG', wholeMemberDetails.MEMBER_DETAILS_PAGE_CONFIG),
)

/** Opens the coupons from Meera's summary: two tests, with a slot held at nine in the morning. */
async function openFromSummary(app: App) {
  const { page } = app
  await openSlots(app, [BLOOD_COUNT, VITAMIN_B12])
  await choice(page, '09:00 AM').click()
  await confirm(page)
  await button(page, 'View all coupons').click()
}

const codeBox = (page: Page) => page.getByLabel('Enter coupon code')
const modal = (page: Page) => page.getByRole('dialog', { name: 'Coupon' })
/**
 * Gives one entry for each price request, in order, and undefined where no code was sent. A price
 * without a coupon followed by a refused code gives [undefined, 'FAMILY750'].
 */
const codesSent = (company: Company) =>
  company.log.find(CART_PRICE).map(({ parts }) => {
    const part = parts?.find(({ name }) => name === 'voucher_code')
    return part && 'text' in part ? part.text : undefined
  })

test('on member details a coupon is applied from the list, shown there as applied, and removed', async ({
  app,
  company,
  page,
}) => {
  await openMemberDetails(app, { cart: [BLOOD_COUNT, VITAMIN_B12] })
  await button(page, 'View all coupons').click()
  await expect(page.getByText('Unlock more coupons')).toBeVisible()
  await app.expectAccessible()
  await button(page, 'Apply HLVUXJ07').click()
  await expect(modal(page)).toContainText('₹148 savings with this coupon')
  await button(modal(page), 'Proceed').click()
  await expect(page.getByText('HLVUXJ07 applied')).toBeVisible()

  await button(page, 'View all coupons').click()
  await expect(page.getByText('Applied', { exact: true })).toBeVisible()
  // Leaving the list without a choice must keep the coupon, and once the price has settled, the
  // message about its savings may not come up again.
  await page.goBack()
  await expect(page.getByText('HLVUXJ07 applied')).toBeVisible()
  await priced(page)
  await expect(modal(page)).toBeHidden()
  await button(page, 'Remove').click()
  await expect(page.getByText('HLVUXJ07 applied')).toBeHidden()
  // Removing the coupon asks for the price anew, this time without a code.
  expect(codesSent(company).at(-1)).toBeUndefined()
})

test('a typed code is refused, corrected and accepted while the list is still on its way', async ({
  app,
  company,
  page,
}) => {
  // The list never arrives, so a typed code must not depend on it.
  company.faults.add({ ...COUPONS, harm: { kind: 'unanswered' } })
  await openMemberDetails(app, { cart: [BLOOD_COUNT, VITAMIN_B12] })
  await button(page, 'View all coupons').click()
  await codeBox(page).fill('FAMILY750')
  await button(page, 'Apply').click()
  await expect(page.getByText('Discount coupon not valid')).toBeVisible()
  await app.expectAccessible()

  await button(page, 'Clear').click()
  // In small letters the code is accepted too, and it is sent and shown as typed.
  await codeBox(page).fill('hlvuxj07')
  await codeBox(page).press('Enter')
  await expect(modal(page)).toContainText('hlvuxj07 coupon applied')
  // Sets leave out order and repeats: the price may be asked for more than once with the same
  // code, but no other code may be sent.
  expect(new Set(codesSent(company))).toEqual(new Set([undefined, 'FAMILY750', 'hlvuxj07']))
})

test('without the list, and back from a slow attempt, the order stays as it was', async ({
  app,
  company,
  page,
}) => {
  company.faults.add({ ...COUPONS, harm: { kind: 'refused', status: 500 } })
  await openMemberDetails(app, { cart: [BLOOD_COUNT, VITAMIN_B12] })
  await button(page, 'View all coupons').click()
  const before = codesSent(company).length
  // Added after member details were priced, so the one slow answer falls to the coupon's request.
  company.faults.add({ ...CART_PRICE, harm: { kind: 'slow', ms: 3_000 }, times: 1 })
  await codeBox(page).fill('HLVUXJ07')
  // Starts listening before the tap and picks out the request by its code, since other price
  // requests may end meanwhile.
  const lateAnswer = page.waitForEvent('requestfinished', request =>
    Boolean(request.postData()?.includes('HLVUXJ07')),
  )
  await button(page, 'Apply').click()
  // Going back makes sense only once the attempt has reached the company; a request never sent
  // couldn't answer late.
  await expect.poll(() => codesSent(company).length).toBe(before + 1)
  await button(page, 'Back').click()
  // The accepted coupon comes in after the customer has left, and must change neither the price
  // nor the page.
  await lateAnswer
  await priced(page)
  await expect(page.getByText('Apply coupon').or(page.getByText('View all coupons'))).toBeVisible()
  await expect(modal(page)).toBeHidden()
  expect(codesSent(company).at(-1)).toBeUndefined()
})

test('on the order summary a coupon of the list is applied, kept on the way back, and removed', async ({
  app,
  page,
}) => {
  // The amount stands beside its label, so the check needs the element around both.
  const toPay = page.getByText(/^To Pay/).locator('..')
  await openFromSummary(app)
  await button(page, 'Apply HLVUXJ07').click()
  await expect(page.getByText('HLVUXJ07 applied')).toBeVisible()
  // The coupon takes ₹148 off ₹988, which leaves ₹840. Removing it must bring back ₹988.
  await expect(toPay).toContainText('₹840')

  await button(page, 'View all coupons').click()
  await expect(page.getByText('Applied', { exact: true })).toBeVisible()
  await button(page, 'Back').click()
  await expect(page.getByText('HLVUXJ07 applied')).toBeVisible()
  await button(page, 'Remove').click()
  await expect(toPay).toContainText('₹988')
  await expect(page.getByText('HLVUXJ07 applied')).toBeHidden()
})

test('slots that lapse over the list are told of on the summary', async ({ app, company, page }) => {
  await openFromSummary(app)
  await expect(button(page, 'Apply HLVUXJ07')).toBeVisible()
  // The slots are lost while the list is open, so the customer learns of it only by applying a
  // coupon, and is asked to select a slot again.
  company.slotBook.lapseHolds()
  await button(page, 'Apply HLVUXJ07').click()
  await expect(page.getByRole('dialog')).toContainText('Select Slot')
})
