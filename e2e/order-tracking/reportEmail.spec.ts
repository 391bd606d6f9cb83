/*
 * Takes the email form on a finished order's tracker through its outcomes in one run: invalid,
 * already in use, failed, saved and verified. Each message must show before the next attempt.
 */
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { emailField, openTracker, orderThatIs } from './trackerSteps'

const NEW = 'anjali.reports@example.org'
const SAVE = { path: '/customer/', method: 'PATCH' }

test('an address for the reports is entered, refused, saved and verified', async ({ app, company, page }) => {
  const { profile } = company.customers.get(KNOWN_NUMBERS.ordering)!
  // The profile is replaced as a whole, so its other fields are copied and only the address is
  // emptied.
  company.customers.change(KNOWN_NUMBERS.ordering, { profile: { ...profile, email: '' } })
  const order = orderThatIs(company, 'completed')
  await openTracker(app, company, order)

  const submit = button(page, 'Submit')
  await submit.click()
  await expect(page.getByText('Please use a valid email address')).toBeVisible()
  await app.expectAccessible()

  // Another customer's address, which the company must refuse as a duplicate.
  const others = company.customers.get(KNOWN_NUMBERS.returning)!.profile.email
  await emailField(page).fill(others)
  await submit.click()
  await expect(page.getByText('This email already exists. Please use other email address')).toBeVisible()

  for (const harm of [{ kind: 'refused', status: 500 }, { kind: 'broken' }] as const) {
    const failure = page.getByText('Something went wrong, Please try again after sometime.')
    // Emptying the field first makes the same address a fresh edit, which clears the old message.
    // The failure seen afterwards then belongs to this round.
    await emailField(page).fill('')
    await emailField(page).fill(NEW)
    await expect(failure).toBeHidden()
    company.faults.add({ ...SAVE, harm, times: 1 })
    await submit.click()
    await expect(failure).toBeVisible()
    await expect(emailField(page)).toHaveValue(NEW)
  }
  company.log.clear()
  // A double tap may save only once.
  await submit.dblclick()
  await expect(page.getByText('Click on the link in email to verify your email ID.')).toBeVisible()
  expect(company.log.find(SAVE)).toHaveLength(1)

  // Opened outside the app's page, so the tracker has to learn of the verification by itself.
  await page.request.get(company.verificationLinkFor(NEW)!)
  await expect(page.getByText('Need to update your email id?')).toBeVisible()
})
