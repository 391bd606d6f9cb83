import { expect, test } from '../support/app'
import { button } from '../support/button'

test('a menu hangs from its anchor and closes on a choice, beside it and with the back button', async ({
  app,
  page,
}) => {
  await app.openKit()
  const opener = button(page, 'Menu')
  const menu = page.getByRole('menu')
  await opener.click()
  const { x, y, height } = (await opener.boundingBox())!
  await expect.poll(async () => (await menu.boundingBox())?.y).toBeCloseTo(y + height + 4, 0)
  expect((await menu.boundingBox())!.x).toBeLessThanOrEqual(x)
  await page.getByRole('menuitem', { name: 'Edit' }).click()
  await expect(menu).toBeHidden()

  await opener.click()
  await page.keyboard.press('Escape')
  await expect(menu).toBeHidden()

  await opener.click()
  await expect(menu).toBeVisible()
  // An open menu ignores the second tap of a double tap, so this click is repeated until it counts.
  await expect(async () => {
    await page.mouse.click(330, 600)
    await expect(menu).toBeHidden({ timeout: 100 })
  }).toPass()
})
