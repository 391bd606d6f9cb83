/*
 * Checks what opens from the family sheet and where Back leads from there. Nothing is saved: the
 * tests watch the title of Profile, the tabs and the sheet itself, which must be closed after the
 * return.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { openFamily } from './familySteps'
import { openEntry, title } from './profileSteps'

const ENTRY = 'Family and Friends'

test('the form of a member takes Profile’s place, but opens above the tabs', async ({
  app,
  company,
  page,
}) => {
  // PROFILE comes first, so the app starts there and the entry can be pressed without going
  // through the account button.
  company.remoteConfig.set('NAVIGATION_CONFIG', { bottomTabs: ['PROFILE', 'HOME'] })
  await app.open({ as: 'returning' })
  for (const form of ['Edit Tara Nair', 'Add New Member']) {
    // Going back leaves the sheet closed, so each round opens it again.
    const family = await openEntry(page, ENTRY)
    await button(family, form).click()
    await expect(page.getByRole('tablist')).toBeHidden()
    await page.goBack()
    await expect(title(page)).toBeVisible()
    await expect(page.getByRole('tablist')).toBeVisible()
    await expect(family).toBeHidden()
  }
})

test('the customer’s own record is edited in the general profile', async ({ app, page }) => {
  const family = await openFamily(app, { as: 'doubled' })
  await button(family, 'Edit Farhan Qureshi').click()
  await expect(title(page)).toBeHidden()
  await page.goBack()
  await expect(title(page)).toBeVisible()
  await expect(family).toBeHidden()
})
