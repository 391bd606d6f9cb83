/*
 * Merges profiles that belong to the same person, first from the suggestions in the family sheet
 * and then by hand from its menu. Both ways lead through the step where the primary profile is
 * chosen, and the last request shows which profile was kept. Failures come before the success each
 * time, so the tests also show what must be done again. The order of the analytics events is
 * compared at the end, so an added or removed press changes the expected lists.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { asTable } from '../support/storedCart'
import { aPerson } from '../support/storedPeople'
import { failTwice, familyEvents, familySheet, openFamily, openFromMenu, primaryStep } from './familySteps'
import { title } from './profileSteps'

/**
 * Merging and dismissing share one path, so the method tells them apart in the faults and in the
 * log.
 */
const MERGE = { path: '/customer/relation/merge/', method: 'POST' }
const DISMISSAL = { path: '/customer/relation/merge/', method: 'DELETE' }
const UNABLE = 'Unable to merge profiles. Please make sure they belong to the same person.'

test('one suggestion is followed, and another one dismissed', async ({ app, company, page }) => {
  // The second entry for the same person is in the booking. After the merge it must go.
  const twin = aPerson(0, { id: '2041', memberId: '2041', testIds: [] })
  const kept = { patients: asTable([twin, aPerson(1)]) }
  const family = await openFamily(app, { as: 'doubled', kept })
  await app.expectAccessible()

  const message = family.getByText('Farhan Q has 1 profiles. Do you want to merge them?')
  // Each suggestion has a button of this name, and the first belongs to Farhan.
  const merge = button(family, 'Merge Profiles').first()
  await family.getByRole('checkbox', { name: 'Farhan Q (Others)' }).click()
  // The box is ticked from the start. With it cleared there is nothing left to merge, so it is
  // ticked again before going on.
  await expect(merge).toBeDisabled()
  await family.getByRole('checkbox', { name: 'Farhan Q (Others)' }).click()
  const step = primaryStep(page)
  // The step closes even when the merge fails, so every attempt has to open it and choose the
  // primary profile again.
  await failTwice({ company, page }, MERGE, UNABLE, async () => {
    await merge.click()
    await atRest(step)
    await step.getByRole('radio', { name: 'Farhan Qureshi' }).click()
    await button(step, 'Confirm').click()
    await expect(step).toBeHidden()
  })
  await merge.click()
  await atRest(step)
  // The space after the Q keeps Farhan Qureshi out of the match.
  await expect(step.getByRole('radio', { name: /^Farhan Q / })).toBeDisabled()
  await step.getByRole('radio', { name: 'Farhan Qureshi' }).click()
  await button(step, 'Confirm').click()
  await expect(message).toBeHidden()
  // The customer's own record is kept, hence master_customer. A merge that follows a suggestion
  // names the version of the matching and isn't manual.
  expect(company.log.last(MERGE)?.json).toEqual({
    master_customer: 1007,
    merge_members: [2041],
    match_algo_version: 'v2',
    is_manual: false,
  })
  await expect(family.getByText('Farhan Qureshi’s profile was merged')).toBeVisible()
  await expect(button(family, 'Edit Farhan Q')).toBeHidden()
  // The booking began with 2041 and person-1. It is polled because storage may be written after
  // the screen has changed.
  await expect.poll(async () => (await app.kept('patients')).ids).toEqual(['person-1'])

  await button(family, 'Dismiss').click()
  await app.expectAccessible()
  // Several buttons may be called Close, and the last one is taken. Closing the question leaves
  // the suggestion in place.
  await button(family, 'Close').last().click()
  await expect(family.getByText('Zainab Qureshi has 2 profiles. Do you want to merge them?')).toBeVisible()
  await button(family, 'Dismiss').click()
  const confirm = button(family, 'Confirm')
  // Here the question stays open after a failure, so an attempt is one more press of the same
  // button.
  await failTwice({ company, page }, DISMISSAL, 'Something went wrong', () => confirm.click())
  await confirm.click()
  await expect(button(page, 'sucessfully dismissed')).toBeVisible()
  await expect(button(family, 'Dismiss')).toBeHidden()
  // The members are sent in the query, with the key repeated for each of them.
  expect(company.log.last(DISMISSAL)?.query).toBe('members=2042&members=2043')

  const attempt = ['merge_profiles_clicked', 'primary_profile_selected', 'confirm_merge_clicked']
  const question = ['dismiss_merge_clicked', 'dismiss_merge_popup_shown']
  await expect
    .poll(() => familyEvents(app))
    .toEqual([
      ...[...attempt, 'error_in_merging_profiles'],
      ...[...attempt, 'error_in_merging_profiles'],
      ...[...attempt, 'profile_merged_successfully'],
      ...[...question, 'close_dismiss_popup_clicked'],
      ...[...question, 'yes_dismiss_clicked', 'yes_dismiss_clicked', 'yes_dismiss_clicked'],
    ])
})

const TITLE = 'Select profiles to merge'

test('profiles are merged by hand, into a member and into the customer', async ({ app, company, page }) => {
  await openFamily(app, { as: 'doubled' })
  const step = primaryStep(page)
  const chooseBoth = async (names: RegExp[], primary: RegExp) => {
    const sheet = await openFromMenu(page, 'Merge Profiles', TITLE)
    // By hand nothing is ticked beforehand, not even after a failed attempt with the same names.
    await expect(sheet.getByRole('checkbox', { checked: true })).toHaveCount(0)
    for (const name of names) await sheet.getByRole('checkbox', { name }).click()
    await button(sheet, 'Merge Profiles').click()
    await atRest(step)
    await step.getByRole('radio', { name: primary }).click()
    await app.expectAccessible()
    await button(step, 'Confirm').click()
  }
  const [zainab, begum, farhan] = [/^Zainab Qureshi/, /^Zainab Begum/, /^Farhan Qureshi/]
  await failTwice({ company, page }, MERGE, UNABLE, () => chooseBoth([zainab, begum], begum))
  await chooseBoth([zainab, begum], begum)
  await expect(step).toBeHidden()
  // The primary profile is a member this time, so the key is master_member. In the next merge it
  // is the customer, and the key changes to master_customer.
  expect(company.log.last(MERGE)?.json).toEqual({
    master_member: 2043,
    merge_members: [2042],
    is_manual: true,
  })

  await chooseBoth([/^Farhan Q 4/, farhan], farhan)
  await expect(step).toBeHidden()
  expect(company.log.last(MERGE)?.json).toEqual({
    master_customer: 1007,
    merge_members: [2041],
    is_manual: true,
  })

  const sheet = await openFromMenu(page, 'Merge Profiles', TITLE)
  await app.expectAccessible()
  // The second press clears the box again, so the sheet is left with nothing chosen.
  await sheet.getByRole('checkbox', { name: /^Imran/ }).click()
  await sheet.getByRole('checkbox', { name: /^Imran/ }).click()
  // The second press comes while the first sheet is still closing. It closes the next one.
  await page.goBack()
  await page.goBack()
  await expect(familySheet(page)).toBeHidden()
  await expect(title(page)).toBeVisible()

  // The first four events finish the merge into the customer. The other four come after it, from
  // opening the sheet once more and leaving it.
  await expect
    .poll(() => familyEvents(app).slice(-8))
    .toEqual([
      'merge_n_profiles_clicked',
      'primary_profile_selected',
      'confirm_merge_clicked',
      'profile_merged_successfully',
      'select_profiles_to_merge',
      'merge_option_clicked',
      'add_new_member_clicked',
      'cancel_option_clicked',
    ])
})
