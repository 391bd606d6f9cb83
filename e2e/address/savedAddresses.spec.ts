/*
 * Follows a customer who picks one of her saved addresses, and what the choice of city does to her
 * cart. A city may be refused, may have other prices or may lack a test she has chosen. The kept
 * cart is read next to the screen, since prices and the selected address are stored there.
 */
import { expect, test } from '../support/app'
import { stepButton } from '../support/memberDetailsSteps'
import { addressSheet, button, openAddressSheet, slotStep } from './addressSteps'

const BLOOD_COUNT = 40
/** A test that isn't offered in Hyderabad. */
const ECG_AT_HOME = 1010816

test('Jaipur is refused; Hyderabad leads to the slots, at its own prices', async ({ app, page }) => {
  // Reads the store anew at each call, so it can be polled until the new price has arrived.
  const price = async () => (await app.kept('cartTests')).entities[BLOOD_COUNT].discountedPrice
  await openAddressSheet(app, { at: 'refused' })
  await expect(addressSheet(page)).toContainText('Location Permission is Off')
  // Taken before an address is picked; later the price only has to differ from it.
  const inBengaluru = await price()
  await button(page, /^In-laws/).click()
  await expect(addressSheet(page)).toContainText('Location unserviceable')
  await app.expectAccessible()

  await button(page, /^Hyderabad flat/).click()
  await expect(slotStep(page)).toBeVisible()
  await expect.poll(price).not.toBe(inBengaluru)
  await page.goBack()
  await expect(page.getByText('Prices updated for few tests/checkups as per Hyderabad')).toBeVisible()
  await expect(button(page, /^Hyderabad flat- 502, Lakeview Residency/)).toBeVisible()
})

test('if Hyderabad’s prices can’t be loaded, the customer goes on, and the order’s summary asks again', async ({
  app,
  company,
  page,
}) => {
  await openAddressSheet(app, { cart: [BLOOD_COUNT, ECG_AT_HOME] })
  // Added once the sheet is open, so the loading of tests at the start isn't hit, only the one for
  // Hyderabad.
  const mend = company.faults.add({ path: '/customer/tests/', harm: { kind: 'refused', status: 503 } })
  await button(page, /^Hyderabad flat/).click()
  await expect(slotStep(page)).toBeVisible()
  // The fault ends before the slot is confirmed, so the summary's request succeeds and reveals
  // that a test is missing.
  mend()
  await button(page, 'Confirm Slot').click()
  await expect(page.getByRole('dialog')).toContainText(
    'Few tests/checkups are removed from cart as they are not available in Hyderabad',
  )
  await button(page, 'View Cart').click()
  // The cart has changed, so she has to go through its review again before she can pay.
  await button(page, 'Review Order').click()
  await expect(button(page, /^Pay ₹\d+ & Confirm$/)).toBeVisible()
})

test('when Hyderabad lacks a test of her cart she is told and stays, and the strip leads on', async ({
  app,
  page,
}) => {
  await openAddressSheet(app, { cart: [BLOOD_COUNT, ECG_AT_HOME] })
  await button(page, /^Hyderabad flat/).click()
  const told = page.getByText(
    'Few tests/checkups are removed from cart as they are not available in Hyderabad',
  )
  await expect(told).toBeVisible()
  await expect(addressSheet(page)).toBeHidden()
  await expect(stepButton(page)).toHaveAccessibleName('Select Slot')
  await expect(page.getByText('ECG at Home').filter({ visible: true })).toBeHidden()

  // Nothing in the test closes the message; it must go away by itself.
  await expect(told).toBeHidden()
  // The strip's name has a hyphen right after the label. The row of the same address is looked up
  // inside the sheet, so the two aren't mixed up.
  await button(page, /^Hyderabad flat-/).click()
  await button(addressSheet(page), /^Hyderabad flat/).click()
  await expect(slotStep(page)).toBeVisible()

  await button(page, /^Hyderabad flat-/).click()
  await button(addressSheet(page), /^Amma/).click()
  await expect(button(page, /^Amma-/)).toBeVisible()
  await expect(addressSheet(page)).toBeHidden()
  // The address was changed on the slot step, and the choice must hold after going back from
  // there.
  await page.goBack()
  await expect(stepButton(page)).toBeVisible()
  await expect
    .poll(async () => (await app.kept('newCart')).selectedAddress)
    .toMatchObject({ cityCode: 'BLR' })
})
