/*
 * Looks for controls that a screen reader would announce with the same words. The main test opens
 * each screen of ROWS directly, with parameters from everyScreen, and expects repeatedNames to
 * find nothing there. It ends with the order of the first buttons on one more screen.
 */
import type { Page } from '@playwright/test'
import { everyScreen } from '../../bench/support/everyScreen'
import { screenInFront } from '../../wander/openScreens'
import { cartWithAddress } from '../slots/slotSteps'
import { expect, test } from '../support/app'
import { button } from '../support/button'

/** Screens whose rows have the same buttons, and one of these. */
const ROWS = [
  ['HealthProfileRecordView', 'View PDF'],
  ['HealthRecords', 'PDF'],
  ['Search', 'View Details'],
  ['FilterPage', 'Add to Cart'],
  ['CheckupComparison', 'Add to Cart'],
  ['ApplyCouponScreen', 'More Details'],
  ['OrderDetails', 'View / Download Invoice'],
  ['Addresses', 'Delete'],
] as const

/** The names that a screen reader would say more than once. */
async function repeatedNames(page: Page) {
  // The snapshot has lines such as - button "Delete". The match keeps the role and the quoted
  // name, so a button and a checkbox may share a name. Without any match the result is null, hence
  // the empty list.
  const outline = await page.locator('body').ariaSnapshot()
  const names: string[] = outline.match(/(?<=- )(button|checkbox|radio|textbox) ".*?"/g) ?? []
  // Keeps each occurrence after the first: of A, B, A, the last A remains.
  return names.filter((name, index) => names.indexOf(name) < index)
}

test('each button says what it is about, where others look the same', async ({ app, company, page }) => {
  await app.open({ as: 'returning', ...cartWithAddress([40]) })
  await app.tab('Home').waitFor()
  const screens = await everyScreen(company)
  for (const [name, label] of ROWS) {
    await screenInFront(page, { name, params: screens[name] })
    // Names can only clash once a second row is there. The label matches as a part of the name, so
    // longer names are found too.
    await page.getByRole('button', { name: label }).nth(1).waitFor()
    await expect.poll(() => repeatedNames(page), name).toEqual([])
    await screenInFront(page, { name: 'HomeContainer', params: { screen: 'Home' } })
  }
  await screenInFront(page, { name: 'HealthProfileIntroScreen' })
  await button(page, 'Add Member').waitFor()
  const inOrder = await page
    .getByRole('button')
    .filter({ visible: true })
    .evaluateAll(buttons => buttons.map(({ ariaLabel }) => ariaLabel))
  expect(inOrder.slice(0, 2)).toEqual(['Back', 'Settings'])
})
