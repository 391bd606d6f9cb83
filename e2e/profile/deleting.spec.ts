/*
 * Deletes two family members at once, after two failed tries, and then looks at what a stored
 * order still shows of them. The stored patients and the cart are prepared before the app opens.
 * After a restart, the member with a test in the order stays there, while the one without is no
 * longer offered.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { memberCard, priced } from '../support/memberDetailsSteps'
import { asTable } from '../support/storedCart'
import { aPerson } from '../support/storedPeople'
import { failTwice, familyEvents, familySheet, openFamily, openFromMenu } from './familySteps'

const DELETION = { path: '/customer/relation/', method: 'DELETE' }

test('deleted members can’t be booked for any more', async ({ app, company, page }) => {
  // Both flags follow from the tests: a person with an empty list is neither in the cart nor open.
  const patient = (id: number, name: string, testIds: string[]) =>
    aPerson(0, {
      id: String(id),
      memberId: String(id),
      name,
      testIds,
      isMemberAddedToCart: testIds.length > 0,
      isOpen: testIds.length > 0,
    })
  const patients = asTable([
    patient(2001, 'Meera Raghavan', ['40']),
    patient(2002, 'Arjun Nair', []),
    patient(2003, 'Tara Nair', ['40']),
  ])
  await openFamily(app, { as: 'returning', cart: [40], kept: { patients } })
  const sheet = await openFromMenu(page, 'Delete Members', 'Select profiles to delete')
  // The account's owner isn't offered for deletion.
  await expect(sheet.getByRole('checkbox', { name: /^Meera/ })).toHaveCount(0)
  await app.expectAccessible()
  // Begins by expecting a disabled button, so each new try must start with nobody ticked. A choice
  // kept from a failed try would fail here.
  const deleteBoth = async () => {
    await expect(button(sheet, 'Delete')).toBeDisabled()
    for (const name of [/^Arjun/, /^Tara/]) await sheet.getByRole('checkbox', { name }).click()
    await button(sheet, 'Delete').click()
  }
  await failTwice({ company, page }, DELETION, 'Something went wrong', deleteBoth)
  await deleteBoth()
  await expect(button(page, '2 Members deleted successfully')).toBeVisible()
  await expect(sheet).toBeHidden()
  await expect(button(familySheet(page), 'Edit Arjun Nair')).toHaveCount(0)
  // Both members go in one request, not in one request each.
  expect(company.log.last(DELETION)?.query).toBe('members=2002&members=2003')
  // Three clicks on Delete, two failed and one that worked, but a single event for success.
  await expect
    .poll(() => familyEvents(app))
    .toEqual([
      'delete_member_option_clicked',
      'select_profiles_to_delete',
      ...Array<string>(3).fill('delete_n_member_clicked'),
      'member_deleted_successfully',
    ])

  await app.restart()
  await button(page, 'Proceed').click()
  await priced(page)
  // The deleted member has a test in the order. So she stays there, like a person whose name was typed in.
  await expect(memberCard(page, 'Member 1')).toBeVisible()
  await expect(page.getByRole('checkbox', { name: 'Arjun Nair' })).toHaveCount(0)
})
