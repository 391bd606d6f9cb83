/*
 * Tests the field for special instructions on the member details: what it accepts, where its text
 * goes and whether it holds still. The text travels with the estimation request, is reported to
 * analytics when the field is left, and is kept with the cart over a restart. Both tests set the
 * whole configuration before opening the page.
 */
import { wholeMemberDetails } from '../../services/control/readyDocuments'
import { expect, test } from '../support/app'
import { openMemberDetails, priced, stepButton } from '../support/memberDetailsSteps'

const QUESTION = 'Any special instructions?'
const NOTES = 'Ring the bell\ntwice'

test('special instructions take words only, go with the estimation and outlast a restart', async ({
  app,
  company,
  page,
}) => {
  for (const [key, document] of Object.entries(wholeMemberDetails)) company.remoteConfig.set(key, document)
  await openMemberDetails(app)
  // Closed, the question is a button. Opened, it is a text field of the same name, so the two
  // locators stand for two states.
  const card = page.getByRole('button', { name: QUESTION })
  const field = page.getByRole('textbox', { name: QUESTION })
  await card.click()
  await expect(field).toBeFocused()
  await expect(field).toBeInViewport({ ratio: 1 })
  // The comma, the digit and the space before the line break don't stay, which leaves exactly
  // `NOTES`.
  await page.keyboard.type('Ring the bell, 2\ntwice')
  await expect(field).toHaveValue(NOTES)
  await app.expectAccessible()

  // Collects the instructions of every estimation so far, `undefined` where one had none. Form
  // data sends a line break as two characters, and as `NOTES` has a single break, removing one
  // `\r` is enough.
  const sentNotes = () =>
    company.log
      .find({ path: '/order/customer/cart-estimation/' })
      .map(({ parts }) => parts?.find(({ name }) => name === 'textual_prescription')?.text?.replace('\r', ''))
  await expect.poll(sentNotes).toContain(NOTES)
  // Leaving the field is what has the event sent.
  await field.blur()
  await expect
    .poll(
      () => company.analytics.mixpanel.findLast(({ name }) => name === 'instructions_added_nof')?.properties,
    )
    .toMatchObject({ tests_notes: NOTES })

  // The restart must wait until the text is stored, or there would be nothing to bring back.
  await expect.poll(async () => (await app.kept('newCart')).additionalNotes).toBe(NOTES)
  await app.restart()
  await page.getByRole('button', { name: 'Proceed' }).click()
  await card.click()
  await expect(field).toHaveValue(NOTES)
  await field.clear()
  await page.getByRole('button', { name: 'Close the instructions' }).click()
  await expect(field).toBeHidden()
})

test('the field keeps its place while each key has the cart above it priced again', async ({
  app,
  company,
  page,
}) => {
  for (const [key, document] of Object.entries(wholeMemberDetails)) company.remoteConfig.set(key, document)
  // One of these tests includes another, so the card also shows a duplicate.
  await openMemberDetails(app, { cart: [40, 2, 95] })
  await page.getByRole('button', { name: 'Apply HLVUXJ07' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Proceed' }).click()
  // The coupon's message has to be gone and the prices settled before measuring, so that a later
  // shift can only come from the typing.
  await expect(page.getByText('coupon applied')).toBeHidden()
  await priced(page)
  await page.getByRole('button', { name: QUESTION }).click()
  const field = page.getByRole('textbox', { name: QUESTION })
  await expect(field).toBeFocused()
  // If the page shifts, a browser scrolls to hide the shift, and phones don't. So this measures the place in the list.
  const placeInList = async () => {
    // Both places are read in one go, so scrolling cancels out: a title at 100 and a field at 700
    // give 600, and after scrolling by 50 they are at 50 and 650, which is 600 again.
    const title = await page.getByText('Who is getting tested?').elementHandle()
    return field.evaluate(
      (one, other) => one.getBoundingClientRect().top - other!.getBoundingClientRect().top,
      title,
    )
  }
  const before = await placeInList()

  // Without an answer the page stays in the state of being priced, and the place can be measured
  // during it.
  company.faults.add({ path: '/order/customer/cart-estimation/', harm: { kind: 'unanswered' } })
  await page.keyboard.type('R')
  await expect(stepButton(page)).toHaveAttribute('aria-busy', 'true')
  // Less than two pixels of difference passes, which leaves room for rounding.
  await expect.poll(async () => Math.abs((await placeInList()) - before)).toBeLessThan(2)
})
