/*
 * Edits the customer's own details and follows them into the company's record. It covers the
 * form's own checks, a refusal from the service, a lost request and a lost connection, and in each
 * case the text that was typed must survive. Two tests come from a banner and two from the family
 * sheet, where the customer's own entry leads to the same form.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { loseNext } from '../support/loseNext'
import { MEERA, openFromBanner, save } from './bannerSteps'
import { openFamily } from './familySteps'

const CUSTOMER = { method: 'PATCH', path: '/customer/' } as const
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

test('her details are changed in the form, and the service’s words stand under their fields', async ({
  app,
  company,
  page,
}) => {
  await openFromBanner(app, company, 'details')
  await expect(page.getByText('meera.raghavan@example.com')).toBeVisible()
  await app.expectAccessible()
  await button(page, 'Edit').click()
  await expect(page.getByText('Email verified')).toBeVisible()
  await app.expectAccessible()

  await field(page, 'Your full name').fill('')
  await field(page, 'Your email').fill('anjali')
  // Each number is possible by itself, but February has no 31st, so the date is refused as a
  // whole.
  await field(page, 'Day').fill('31')
  await field(page, 'Month').fill('02')
  await save(page)
  // The list fixes the order of the alerts and allows no others.
  await expect(page.getByRole('alert')).toHaveText([
    'Please enter a valid first name',
    'Please enter a valid email',
    'Please enter a valid date',
  ])
  await field(page, 'Your full name').fill('Meera Devi Raghavan')
  await field(page, 'Your email').fill('anjali.reddy@example.com')
  await field(page, 'Day').fill('18')
  await field(page, 'Month').fill('05')
  await save(page)
  await expect(page.getByRole('alert')).toHaveText('This address belongs to another customer.')
  // The birth date was saved before she pressed the button.
  await expect.poll(() => company.customers.get(MEERA)?.profile.dob).toBe('1988-05-18')
  // The refused address holds the name back too, although the birth date has already gone through.
  expect(company.customers.get(MEERA)?.profile.first_name).toBe('Meera')

  await field(page, 'Your email').fill('meera@example.com')
  const isLost = loseNext(page, 'PATCH', '**/customer/')
  // After the lost request the next press sends the same details, with nothing typed again.
  await save(page)
  await isLost
  await expect(page.getByText('We can’t reach our servers.')).toBeVisible()
  await save(page)
  await expect(page.getByText('A verification mail has been sent')).toBeVisible()
  // Without exact this would also match the full name on the same page, and a check on two
  // elements fails.
  await expect(page.getByText('Meera Devi', { exact: true })).toBeVisible()
  await expect(page.getByText('Meera Devi Raghavan')).toBeVisible()
  await expect(page.getByText('meera@example.com')).toBeVisible()
})

test('an e-mail address in other letters doesn’t count as new', async ({ app, company, page }) => {
  // This banner leads straight to the form, while the one for details shows the page with the Edit
  // button first.
  await openFromBanner(app, company, 'edit')
  // Only the capitals differ from the address she has, so no mail is sent and the request leaves
  // the address out.
  await field(page, 'Your email').fill('Meera.Raghavan@example.com')
  await save(page)
  await expect(button(page, 'Edit')).toBeVisible()
  await expect(page.getByText('A verification mail')).toBeHidden()
  const sent = company.log.last(CUSTOMER)
  expect(sent?.json).toMatchObject({ return_self_relation: true, last_name: 'Raghavan', dob: '1988-04-17' })
  // The comparison above ignores additional keys, so the missing address needs its own check.
  expect(sent?.json).not.toHaveProperty('email')
})

test('the typed text stays when the connection is lost', async ({ app, context, page }) => {
  const family = await openFamily(app, { as: 'doubled' })
  await button(family, 'Edit Farhan Qureshi').click()
  await field(page, 'Your full name').fill('Farhan Ali')
  await context.setOffline(true)
  // The connection returns only after the screen has noticed the loss. Otherwise the test could
  // pass without any interruption.
  await button(page, 'Try again').waitFor()
  await context.setOffline(false)
  await button(page, 'Try again').click()
  await expect(button(page, 'Try again')).toBeHidden()
  await expect(field(page, 'Your full name')).toHaveValue('Farhan Ali')
})

test('a customer who completes the name has the surname once', async ({ app, page }) => {
  const family = await openFamily(app, { as: 'doubled' })
  await button(family, 'Edit Farhan Qureshi').click()
  // The surname is typed again, with a space after it. It must not be added a second time, as in
  // Farhan Ali Qureshi Qureshi.
  await field(page, 'Your full name').fill('Farhan Ali Qureshi ')
  await save(page)
  await button(page, 'Family and Friends').click()
  await expect(button(page, 'Edit Farhan Ali Qureshi')).toBeVisible()
})
