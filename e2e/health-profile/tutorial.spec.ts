/*
 * Checks when the member page's tutorial appears and when it stays away. Both tests open the page
 * for the returning customer's first member with a tutorial due, and move the page's own clock
 * forward, so long waits cost little real time. The first walks through the steps and restarts the
 * app; the second leaves the member sheet open before choosing.
 */
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { openMemberPage } from './memberPageSteps'

test('the tutorial shows once, and its actions are behind the button', async ({ app, company, page }) => {
  const [me] = company.customers.get(KNOWN_NUMBERS.returning)!.members
  await openMemberPage({ app, company, page }, me!.name, {
    hasTutorial: true,
    now: new Date().toISOString(),
  })
  const firstStep = page.getByText('Upload Any Lab Report')
  await firstStep.waitFor()
  await button(page, 'Next').click()
  await expect(page.getByText('Upload Prescription')).toBeVisible()
  await app.expectAccessible()

  await button(page, 'Quick Actions').click()
  const sheet = page.getByRole('dialog', { name: 'What would you like to do?' })
  await expect(sheet).toContainText(me!.name)
  await expect(page.getByText('Upload Prescription')).toBeHidden()
  await button(sheet, 'Upload a Lab Report').click()
  await expect(button(sheet, 'Take a Photo')).toBeVisible()
  await app.expectAccessible()

  await app.restart()
  await button(page, 'Banner').click()
  await button(page, 'Quick Actions').waitFor()
  // A tutorial that starts late would slip past an immediate check, so five seconds of page time
  // go by first.
  await page.clock.runFor(5_000)
  await expect(firstStep).toBeHidden()
})

test('the tutorial waits until the customer has chosen whose page it is', async ({ app, company, page }) => {
  const [me] = company.customers.get(KNOWN_NUMBERS.returning)!.members
  await openMemberPage({ app, company, page }, me!.name, {
    hasTutorial: true,
    now: new Date().toISOString(),
  })
  await button(page, 'Switch member').click()
  const members = page.getByRole('dialog', { name: 'Switch Member' })
  await atRest(members)
  // The first step must still be on view after these twenty seconds, so time spent with the sheet
  // open may not use it up.
  await page.clock.runFor(20_000)
  await members.getByRole('radio', { name: me!.name }).click()
  await expect(page.getByText('Upload Any Lab Report')).toBeVisible()
})
