/*
 * Tests what the price estimation does to the member details: duplicates struck out, a coupon
 * accepted and refused, and answers that arrive in the wrong order. The amounts on the page come
 * from the estimation request, so the tests steer that request, by a fault or by holding it back,
 * and then read the totals. The page's configuration is set before each test, ahead of the app's
 * opening.
 */
import { wholeMemberDetails } from '../../services/control/readyDocuments'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { memberCard, openMemberDetails, priced } from '../support/memberDetailsSteps'
import { BLOOD_COUNT, ESTIMATION, tickOf, VITAL_CHECKUP, VITAMIN_B12 } from './memberSteps'

test.beforeEach(({ company }) =>
  company.remoteConfig.set('MEMBER_DETAILS_PAGE_CONFIG', wholeMemberDetails.MEMBER_DETAILS_PAGE_CONFIG),
)

// The second run refuses the estimation that follows the removal. The blood count has to come back
// all the same, only without a total.
for (const isFailing of [false, true])
  test(`a test inside her checkup is struck out, and returns when the checkup goes${isFailing ? ' unpriced' : ''}`, async ({
    app,
    company,
    page,
  }) => {
    await openMemberDetails(app, { cart: [BLOOD_COUNT], checkups: [VITAL_CHECKUP] })
    const card = memberCard(page)
    await expect(card.getByText('Included in Vital Health Checkup')).toBeVisible()
    await expect(card.getByText('You saved ₹349 from removing duplicate tests.')).toBeVisible()
    await expect(button(card, 'Remove Complete Blood Count')).toBeHidden()
    // Added after the duplicate has been shown, so the first estimation succeeds and the next one
    // fails.
    if (isFailing) company.faults.add({ ...ESTIMATION, harm: { kind: 'refused', status: 500 } })
    else await app.expectAccessible()

    await button(card, 'Remove Vital Health Checkup').click()
    await expect(button(card, 'Remove Complete Blood Count')).toBeVisible()
    await expect(card.getByText('Duplicate Items')).toBeHidden()
    await expect(page.getByText('To Pay')).toBeVisible({ visible: !isFailing })
  })

test('the best coupon is accepted and removed, and refused once the cart is too small', async ({
  app,
  page,
}) => {
  await openMemberDetails(app, { cart: [BLOOD_COUNT, VITAMIN_B12] })
  const modal = page.getByRole('dialog', { name: 'Coupon' })
  const applied = page.getByText('HLVUXJ07 applied')
  // Applies the coupon through its dialog and waits for the new total: ₹988 less ₹148 is ₹840.
  async function apply() {
    await button(page, 'Apply HLVUXJ07').click()
    await expect(modal).toContainText('₹148 savings with this coupon')
    await button(modal, 'Proceed').click()
    // The price stands in the summary and in the bar.
    await expect(page.getByText('₹840', { exact: true })).toHaveCount(2)
  }

  await apply()
  await button(page, 'Remove').click()
  await expect(page.getByText('₹988', { exact: true })).toHaveCount(2)
  await expect(applied).toBeHidden()

  await apply()
  await expect(applied).toBeVisible()
  // The blood count alone costs ₹349, and at that amount the coupon no longer holds.
  await button(page, 'Remove Vitamin B12').click()
  await expect(page.getByText('Apply coupon')).toBeVisible()
  await expect(applied).toBeHidden()
  await expect(modal).toContainText('This Coupon is not valid')
})

test('a slow estimation is overtaken by a newer one', async ({ app, page }) => {
  await openMemberDetails(app, { cart: [VITAMIN_B12] })
  const asked = '**/cart-estimation/*'
  // Stops the next estimation and resolves with a function that lets it go. With `times: 1` the
  // requests after it pass freely, so the newer one can overtake.
  const held = new Promise<() => Promise<void>>(resolve => {
    void page.route(asked, route => resolve(() => route.continue()), { times: 1 })
  })
  await tickOf(page, 'Arjun Nair').click()
  // The third person is ticked only when the request for two is really held.
  const letThrough = await held
  await tickOf(page, 'Tara Nair').click()
  // Three times ₹639 for the vitamin test.
  const forThree = page.getByText('₹1917', { exact: true })
  await expect(forThree).toHaveCount(2)
  await priced(page)

  // Listens before the request is let go, so its end can't be missed.
  const lateAnswer = page.waitForEvent('requestfinished', request => request.url().includes(ESTIMATION.path))
  await letThrough()
  await lateAnswer
  // One more action after the late answer gives the page a chance to show it. The ₹1278 for two
  // must not replace the total for three.
  await page.getByRole('radio', { name: 'No prescribing doctor' }).click()
  await expect(forThree).toHaveCount(2)
})
