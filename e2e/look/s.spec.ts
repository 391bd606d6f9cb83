/*
 * Takes screenshots of the slot screen at a small and a larger phone size, for one item, two
 * items, a manual case and a place given as Kengeri. Faults added just before a step bring out the
 * waiting and failing states, and each is limited to one time so that the next try gets through.
 */
import { button, choice, instantCard, ITEMS, LOCK, DAY_PLAN, openSlots, test } from '../slots/slotSteps'
import { expect } from '../support/app'
for (const width of [320, 430])
  test.describe('w' + width, () => {
    test.use({ viewport: { width, height: width == 320 ? 640 : 900 }, deviceScaleFactor: 1 })
    const shot = async (page: any, n: string) => {
      await page.waitForTimeout(900)
      await page.screenshot({ path: `/tmp/slots-look/${width}-${n}.png` })
    }
    test('single', async ({ app, page, company }) => {
      // The answer takes 2500 ms and the picture is taken after about 900, so "a" shows the screen
      // still waiting and "b" the loaded one.
      company.faults.add({ ...DAY_PLAN, harm: { kind: 'slow', ms: 2500 }, times: 1 })
      await openSlots(app, [ITEMS.fasting])
      await shot(page, 'a')
      await expect(button(page, 'Confirm Slot')).toBeVisible()
      await shot(page, 'b')
      // Added only once the first day is there, so the refusal meets the day chosen next. "Try
      // Again" then gets a real answer.
      company.faults.add({ ...DAY_PLAN, harm: { kind: 'refused', status: 500 }, times: 1 })
      await choice(page, 'Sunday 06 JAN').click()
      await page.waitForTimeout(500)
      await button(page, 'Support').scrollIntoViewIfNeeded()
      await shot(page, 'c')
      await button(page, 'Try Again').click()
      await choice(page, '10:00 AM').click()
      // The slot is refused when it is confirmed, after the times have loaded normally, and "d"
      // shows the outcome.
      company.faults.add({ ...LOCK, harm: { kind: 'refused', status: 404 }, times: 1 })
      await button(page, 'Confirm Slot').click()
      await shot(page, 'd')
    })
    test('multi', async ({ app, page }) => {
      await openSlots(app, [ITEMS.fasting, ITEMS.afterMeal])
      await choice(page, '09:00 AM').waitFor()
      await shot(page, 'e')
      // With two items the first choice leads to "Select Next Slot", so "f" shows the second
      // round.
      await choice(page, '09:00 AM').click()
      await button(page, 'Select Next Slot').click()
      await shot(page, 'f')
    })
    test('manual', async ({ app, page }) => {
      await openSlots(app, [ITEMS.stone])
      await shot(page, 'g')
    })
    test('none', async ({ app, page }) => {
      await openSlots(app, undefined, 'Kengeri')
      await page.waitForTimeout(800)
      await shot(page, 'h')
    })
  })
