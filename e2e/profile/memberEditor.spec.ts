/*
 * Takes the form of a family member through adding, changing and removing, starting from a banner
 * each time. The form's own checks come first, then refusals from the company, then lost answers.
 * After a failure the test presses the same button again without refilling the form, and the
 * company's record shows what really happened.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { loseNext } from '../support/loseNext'
import { banner, MEERA, openFromBanner, save } from './bannerSteps'

/**
 * The star covers whatever follows, so the pattern serves for adding as well as for a member with
 * an id.
 */
const MEMBERS = '/customer/relation/*'
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click()
/**
 * Builds a single refusal whose body lists the words under the name of a field, which is how the
 * form knows where to show them. The const assertion keeps values such as POST and refused as
 * literal types.
 */
const refuse = (field: string, words: string) =>
  ({
    method: 'POST',
    path: MEMBERS,
    times: 1,
    harm: { kind: 'refused', status: 400, body: { [field]: [words] } },
  }) as const

test('a member is added once everything is right', async ({ app, company, page }) => {
  await openFromBanner(app, company, 'member')
  await save(page)
  // A list must match in number and order, so an empty date and an empty mobile number raise no
  // alert here.
  await expect(page.getByRole('alert')).toHaveText([
    'Please select a relationship',
    'Please enter a valid name',
    'Select gender',
  ])
  await app.expectAccessible()
  const relationship = page.getByRole('button', { name: /^Relationship/ })
  await relationship.click()
  await choose(page, 'Sibling')
  // Once a choice is made, the focus must return to the button that opened the list.
  await expect(relationship).toBeFocused()
  // The hyphen becomes a space and the last space is dropped: the record below has Nila Devi
  // Raghavan.
  await field(page, 'Name').fill('Nila-Devi Raghavan ')
  await field(page, 'Year').fill('1992')
  await field(page, 'Mobile number').click()
  await page.keyboard.type('+91 98450 11225')
  await expect(field(page, 'Mobile number')).toHaveValue('9845011225')
  // The caret now stands before the final 5 of 9845011225. The first 3 is ignored, Backspace takes
  // the 2 on the left and gives 984501125, and the second 3 fills the gap: 9845011235.
  await page.keyboard.press('ArrowLeft')
  // There is no room for this 3, and the caret stays where it was.
  for (const key of ['3', 'Backspace', '3']) await page.keyboard.press(key)
  await expect(field(page, 'Mobile number')).toHaveValue('9845011235')
  await choose(page, 'Female')
  await save(page)
  // An empty date was accepted, but a year on its own is not. Day 29 and month 02 then complete
  // it, which is valid because 1992 is a leap year.
  await expect(page.getByRole('alert')).toHaveText('Please enter a valid date in DD-MM-YYYY format')
  await field(page, 'Day').fill('29')
  await field(page, 'Month').fill('02')

  company.faults.add(refuse('mobile_number', 'This number is another member’s.'))
  await save(page)
  await expect(page.getByRole('alert')).toHaveText('This number is another member’s.')
  // The company adds the member, but its answer is lost.
  company.faults.add({ method: 'POST', path: MEMBERS, times: 1, harm: { kind: 'broken' } })
  await save(page)
  await expect(page.getByText('We can’t reach our servers.')).toBeVisible()
  await save(page)
  await expect(app.tab('Home')).toBeVisible()
  // All members of this name are collected, and the list must hold one. Saving again after the
  // lost answer must therefore not add her twice.
  const added = company.customers.get(MEERA)?.members.filter(({ name }) => name === 'Nila Devi Raghavan')
  expect(added).toMatchObject([
    { relationship: 'sibling', gender: 'f', dob: '1992-02-29', mobile_number: '9845011235' },
  ])
})

test('a member is changed and removed, and neither counts when it is refused', async ({
  app,
  company,
  page,
}) => {
  // The record is searched anew at each call, so the result follows every change.
  const member = () => company.customers.get(MEERA)?.members.find(({ id }) => id === 2003)
  // Removing a member is a PATCH like changing one, so the same fault serves for both.
  const fail = () =>
    company.faults.add({ method: 'PATCH', path: MEMBERS, times: 1, harm: { kind: 'refused', status: 500 } })
  await openFromBanner(app, company, 'child')
  await field(page, 'Name').fill('Tara Devi Nair')
  fail()
  await save(page)
  await expect(page.getByText('Something went wrong on our side.')).toBeVisible()
  await expect(field(page, 'Name')).toHaveValue('Tara Devi Nair')
  await save(page)
  await expect(app.tab('Home')).toBeVisible()
  expect(member()?.name).toBe('Tara Devi Nair')

  await banner(page, 'child').click()
  const remove = async () => {
    await button(page, 'Delete').click()
    await app.expectAccessible()
    await button(page, 'DELETE').click()
  }
  fail()
  await remove()
  await expect(page.getByText('Something went wrong', { exact: true })).toBeVisible()
  const isLost = loseNext(page, 'PATCH', '**/customer/relation/2003/')
  await remove()
  await isLost
  await expect(page.getByText('Something went wrong', { exact: true })).toBeVisible()
  // Neither the refused removal nor the lost one may have reached the record.
  expect(member()).toBeDefined()
  await remove()
  await expect(app.tab('Home')).toBeVisible()
  expect(member()).toBeUndefined()
})

test('on a small phone, the first field that is wrong comes into view', async ({ app, company, page }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  await openFromBanner(app, company, 'child')
  await field(page, 'Name').fill('')
  await save(page)
  // An element that is scrolled out of sight still counts as visible, so the check asks for the
  // viewport.
  await expect(page.getByText('Please enter a valid name')).toBeInViewport()
  await field(page, 'Name').fill('Tara')
  // The form finds nothing wrong with Tara, so this alert can only come from the answer, and it
  // must be scrolled to as well.
  company.faults.add({
    method: 'PATCH',
    path: MEMBERS,
    harm: { kind: 'refused', status: 400, body: { name: ['Two members can’t share a name.'] } },
  })
  await save(page)
  await expect(page.getByText('Two members can’t share a name.')).toBeInViewport()
})
