/*
 * Measures the kit's bars, date fields, messages and buttons on three widths, each with its own
 * text size. A test sets the window first and then opens the kit, and its steps run on that one
 * page in turn. The measuring is done by edgesOf, whose numbers are compared with each other, with
 * the width or with the system's bars.
 */
import type { Locator } from '@playwright/test'
import { expect, test } from '../support/app'
import { expectAbove } from '../support/expectAbove'

const HEIGHT = 700
const SYSTEM_BARS = { top: 47, bottom: 48 }

/**
 * A DOMRect doesn't cross from the browser to the test as it is, so it is turned into a plain
 * object first.
 */
const edgesOf = (element: Locator) =>
  element.evaluate((node): Omit<DOMRect, 'toJSON'> => node.getBoundingClientRect().toJSON())

for (const [width, textSize] of [
  [320, '1.3'],
  [360, '2'],
  [430, '1'],
] as const)
  test(`at ${width} points and text size ${textSize} bars, date and button have their room`, async ({
    app,
    page,
  }) => {
    await page.setViewportSize({ width, height: HEIGHT })
    await app.openKit({ BROWSER_FONT_SCALE: textSize })

    await test.step('a long title hides neither the arrow nor the view beside it', async () => {
      const backs = await page.getByRole('button', { name: 'Comprehensive Full Body' }).all()
      // all() takes what is there without waiting, and a loop over an empty list would pass
      // unseen. The count rules that out.
      expect(backs).toHaveLength(3)
      for (const back of backs) {
        const arrow = await edgesOf(back.locator('[data-sign]'))
        const title = await edgesOf(back.getByText('Comprehensive'))
        // The element that directly follows the button, that is, the view beside the title.
        const beside = await edgesOf(back.locator('+ *'))
        expect(arrow.left).toBeGreaterThan(0)
        // The arrow grows with the text, and is never made narrower.
        expect(arrow.width).toBeGreaterThanOrEqual(18)
        expect(title.left).toBeGreaterThan(arrow.right)
        expect(title.right).toBeLessThan(beside.left)
        expect(beside.right).toBeLessThan(width)
      }
    })

    await test.step('a date is seen whole', async () => {
      await page.getByLabel('Day').click()
      // The eight digits are typed in one go, so the focus has to move on by itself: 28, 08, then
      // 2000 in the last field.
      await page.keyboard.type('28082000')
      await expect(page.getByLabel('Year', { exact: true })).toHaveValue('2000')
      for (const name of ['Day', 'Month', 'Year']) {
        const field = page.getByLabel(name, { exact: true })
        // A field whose content is wider than its box would hide part of a digit.
        expect(await field.evaluate(input => input.scrollWidth - input.clientWidth), name).toBe(0)
        expect((await edgesOf(field)).right).toBeLessThan(width - 20)
      }
    })

    await test.step('a message holds its button, and another leaves it free', async () => {
      await page.getByRole('button', { name: 'Snackbar with action' }).click()
      const dismiss = page.getByRole('button', { name: 'Dismiss' })
      expect((await edgesOf(dismiss)).right).toBeLessThanOrEqual(width - 16)
      await page.getByRole('button', { name: 'Toast: info' }).click()
      // The first message must still be there when the second comes, and its button must stay free
      // to be pressed.
      await expectAbove(page.getByText('Prices have changed in Mumbai'), dismiss)
      await dismiss.click()
    })

    await test.step('the bars keep clear of the system’s, once, and the button fills its panel', async () => {
      const places = []
      for (const name of ['Page to the edges', 'Page in the safe area']) {
        await page.getByRole('button', { name }).click()
        const button = (name: string) => page.getByRole('dialog').getByRole('button', { name })
        const [back, save] = [await edgesOf(button('Back')), await edgesOf(button('Save Address'))]
        expect(back.top).toBeGreaterThanOrEqual(SYSTEM_BARS.top)
        // At a width of 360 the button runs from 16 to 344 and ends at 700 - 48 - 16 = 636.
        expect(save).toMatchObject({ left: 16, right: width - 16, bottom: HEIGHT - SYSTEM_BARS.bottom - 16 })
        places.push(back)
        await button('Save Address').click()
      }
      // If one of the two pages left room for the bar twice, its Back button would lie lower than
      // the other's.
      expect(places[0]).toEqual(places[1])
    })
  })
