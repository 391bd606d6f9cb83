/*
 * Works the kit's controls by key and by mouse and reads the outcome as a screen reader would get
 * it, from roles, names and checked states. The kit is opened anew before each test, so choices
 * made in one don't reach the next.
 */
import { expect, test } from '../support/app'

test.beforeEach(({ app }) => app.openKit())

test('nothing on the kit’s page is in a screen reader’s way', async ({ app, page }) => {
  // The check judges only the colours that are in view.
  const heights = await page.locator('div').evaluateAll(all => all.map(({ scrollHeight }) => scrollHeight))
  // The highest content of any div, plus 100, makes the window taller than the page, so nothing is
  // left out of view.
  await page.setViewportSize({ width: 360, height: Math.max(...heights) + 100 })
  await app.expectAccessible()
})

test('chips and check boxes say whether they are chosen, and follow Space and Enter', async ({ page }) => {
  const chip = (name: string) => page.getByRole('radio', { name, exact: true }).first()
  await expect(chip('Female')).toBeChecked()
  await chip('Male').press('Space')
  await expect(chip('Male')).toBeChecked()
  await expect(chip('Female')).not.toBeChecked()

  const box = page.getByRole('checkbox', { name: 'Testing for myself' })
  await expect(box).toBeChecked()
  await box.press('Space')
  await expect(box).not.toBeChecked()
  await box.press('Enter')
  await expect(box).toBeChecked()
  await expect(page.getByRole('checkbox', { name: 'Not to be had' })).toBeDisabled()
})

// Each row names the field to open, the role of its list's rows, the row that must be checked and
// one that must not.
for (const [field, role, chosen, other] of [
  ['72 kg', 'radio', '72 kg', '73 kg'],
  ['5 feet 7 inches', 'radio', '5', '6'],
  ['Asthma', 'checkbox', 'Asthma', 'Diabetes'],
  ['City picker', 'radio', 'Bengaluru', 'Mumbai'],
] as const)
  test(`the list behind "${field}" says what is chosen`, async ({ app, page }) => {
    await page.getByRole('button', { name: field }).press('Enter')
    const row = (name: string) => page.getByRole('dialog').getByRole(role, { name, exact: true }).first()
    await expect(row(chosen)).toBeChecked()
    await expect(row(other)).not.toBeChecked()
    await app.expectAccessible()
  })

test('the button for sheets follows Enter and Space too', async ({ page }) => {
  for (const [name, key] of [
    ['Upload a report', 'Enter'],
    ['Delete', 'Space'],
  ] as const) {
    await page.getByRole('button', { name, exact: true }).last().press(key)
    await expect(page.getByRole('alert').getByText(name)).toBeVisible()
  }
})

test('a press just beside an icon counts, unless it hits the icon’s neighbour', async ({ page }) => {
  const pin = page.getByRole('button', { name: 'the pin' })
  await pin.scrollIntoViewIfNeeded()
  // Measured after the scrolling, because the mouse takes its coordinates from the window.
  const { x, y, width, height } = (await pin.boundingBox())!
  const middle = y + height / 2
  // For a pin from x = 100 to 124 the clicks land at 96, 92, 122 and 126, then 4 above its upper
  // edge. Four points outside still count for the pin, eight don't, and on the right the bookmark
  // wins at two. Neighbouring rows expect different names, so a click without effect can't pass on
  // the text left by the one before.
  for (const [atX, atY, pressed] of [
    [x - 4, middle, 'the pin'],
    [x - 8, middle, 'the card'],
    [x + width - 2, middle, 'the pin'],
    [x + width + 2, middle, 'the bookmark'],
    [x + width - 2, y - 4, 'the pin'],
  ] as const) {
    await page.mouse.click(atX, atY)
    await expect(page.getByText(/^Pressed: /)).toHaveText(`Pressed: ${pressed}`)
  }
})
