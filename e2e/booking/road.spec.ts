/*
 * Drives the app across the borders between its steps, where going back or arriving by a link
 * could leave a slot, a price or a set of visits out of date. Each test builds its own cart,
 * changes the cart or a member midway, and then checks what the screen shows or what the company's
 * log and orders hold. openLink takes her away from the step she was on, so the tests that use it
 * return with goBack.
 */
import { newOrders, openSummary, payButton } from '../payment/summarySteps'
import { choice, confirm, ITEMS, LOCK, NOW, openSlots, test } from '../slots/slotSteps'
import { expect } from '../support/app'
import { button } from '../support/button'
import { leaveMemberDetails, memberCard, stepButton } from '../support/memberDetailsSteps'
import { openProduct, productLink } from '../support/productPageSteps'
import { signIn } from '../support/signInSteps'

const FRUCTOSAMINE = 41
const DIABETES_CHECKUP = 1008
/**
 * The same request as LOCK but for the method, so the log can tell a slot given back from a slot
 * taken.
 */
const RELEASE = { ...LOCK, method: 'PATCH' }

test('a newcomer signs in and goes from a product to a held slot, which a new age gives back', async ({
  app,
  company,
  page,
}) => {
  test.slow()
  await app.open({ now: NOW })
  await signIn(page, company, '9876543210')
  await page.getByLabel('Full Name').fill('Asha Rao')
  await button(page, 'Done').click()
  await openProduct(page, company, 'test', FRUCTOSAMINE)
  await page.getByRole('heading', { name: 'Fructosamine', exact: true }).waitFor()
  await button(page, 'Add to Cart').click()
  await button(page, 'Proceed').click()

  const age = memberCard(page).getByRole('textbox', { name: 'Age' })
  await expect(memberCard(page).getByRole('textbox', { name: 'Full name' })).toHaveValue('Asha Rao')
  await age.fill('29')
  await page.getByRole('radio', { name: 'Female' }).click()
  await leaveMemberDetails(page)
  await button(page, 'Enter Complete Address').click()
  await page.getByRole('textbox', { name: 'Address', exact: true }).fill('Third floor')
  await button(page, 'Save Address and Proceed').click()
  await confirm(page)

  // The way back skips the map and its form.
  await page.goBack()
  await expect(button(page, 'Confirm Slot')).toBeVisible()
  await page.goBack()
  await expect(stepButton(page)).toHaveText('Review Order')
  // Going back alone gives nothing up. Only the new age, 30 instead of 29, taken on with the next
  // press, leads to one release.
  expect(company.log.find(RELEASE)).toEqual([])
  await age.fill('30')
  await stepButton(page).click()
  await expect(button(page, 'Confirm Slot')).toBeVisible()
  await expect.poll(() => company.log.find(RELEASE)).toHaveLength(1)
})

test('the price at the slots follows a test that is added by way of a link', async ({
  app,
  company,
  page,
}) => {
  const price = (rupees: number) => page.getByText(`₹${rupees}`, { exact: true }).filter({ visible: true })
  await openSlots(app, [ITEMS.fasting, ITEMS.afterMeal])
  await expect(button(page, 'Select Next Slot')).toBeVisible()
  await expect(price(198)).toBeVisible()

  company.openLink(productLink('test', FRUCTOSAMINE))
  await button(page, 'Add to Cart').click()
  await expect(button(page, 'Proceed')).toBeVisible()
  await page.goBack()
  await expect(button(page, 'Select Next Slot')).toBeVisible()
  // 198 for the first two tests plus 629 for the added one: the page must show ₹827 as a whole
  // text.
  await expect(price(198 + 629)).toBeVisible()
})

test('a checkup that is added over the summary, by way of a link, gets its second visit', async ({
  app,
  company,
  page,
}) => {
  await openSummary(app)
  company.openLink(productLink('checkup', DIABETES_CHECKUP))
  await button(page, 'Add to Cart').click()
  await expect(button(page, 'Proceed')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('heading', { name: '2 Collections Required' })).toBeVisible()
  await choice(page, '09:00 AM').click()
  await button(page, 'Select Next Slot').click()
  await confirm(page)
  await payButton(page).click()
  // One order with two visits gives [2]; two orders with one visit each would give [1, 1] and
  // fail.
  await expect.poll(() => newOrders(company).map(({ visits }) => visits.length)).toEqual([2])
})

test('no slot is held for a cart that was emptied by way of a link', async ({ app, company, page }) => {
  const cart = page.getByRole('dialog', { name: 'Your cart' })
  await openSlots(app)
  await expect(button(page, 'Confirm Slot')).toBeVisible()
  company.openLink(productLink('test', ITEMS.bloodCount))
  await button(page, 'View details').click()
  await button(cart, 'Remove Complete Blood Count').click()
  await expect(cart).toContainText('Your cart is empty')
  // The first step back closes the cart sheet, and the second leaves what the link opened and
  // returns to the slots.
  await page.goBack()
  await expect(cart).toBeHidden()
  await page.goBack()
  await button(page, 'Confirm Slot').click()
  await expect(stepButton(page)).toBeVisible()
  // Read after the screen has moved on to the member step, so the press on Confirm Slot has had
  // its effect by then.
  expect(company.log.find(LOCK)).toEqual([])
})
