/*
 * Opens the kit's sheets and dialogs and checks how they rise, take the focus, scroll, and close.
 * The helper open presses a button and hands back the sheet once it is at rest, so that measuring
 * and typing don't meet a moving target. Some tests restart the app after changing its clock or
 * its motion setting, so that it starts under the new conditions. The last group turns touch off
 * and works with wheel and mouse.
 */
import type { Locator, Page } from '@playwright/test'
import { expectAccessible } from '../support/accessibility'
import { expect, test } from '../support/app'
import { atRest, expectBetweenSystemBars } from '../support/sheets'
import { middleOf, tap } from '../support/tap'

/** Exactly so: the kit's own labels go on after a comma. */
const button = (within: Page | Locator, name: string) => within.getByRole('button', { name, exact: true })

const sheetCalled = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })

/**
 * The opener's label doubles as the sheet's name unless another is given. The returned locator is
 * looked up at each use, so it can also tell later that the sheet has gone.
 */
async function open(page: Page, opener: string, name = opener) {
  await button(page, opener).click()
  await atRest(sheetCalled(page, name))
  return sheetCalled(page, name)
}

test.beforeEach(({ app }) => app.openKit())

test('a form whose owner holds the texts keeps its caret and quick digits, also in a sheet in a sheet', async ({
  page,
}) => {
  const form = await open(page, 'Call-back form', 'Request a Call Back')
  // Five steps from the start put the caret behind "Asha " or "Ring ", both five characters long.
  // If the caret jumped to the end after a letter, the rest would land behind the last word.
  const typeInTheMiddle = async (field: Locator, text: string) => {
    await field.press('Home')
    for (let step = 0; step < 5; step += 1) await field.press('ArrowRight')
    await page.keyboard.type(text)
  }
  await typeInTheMiddle(form.getByLabel('Who'), 'Devi ')
  await expect(form.getByLabel('Who')).toHaveValue('Asha Devi Rao')
  await expect(form.getByText('We will call Asha Devi Rao.')).toBeVisible()
  // The keys come one by one without a pause. The dash and the x are dropped, and the ten digits
  // must all arrive in order.
  await form.getByLabel('Digits only').pressSequentially('98765-43x210')
  await expect(form.getByLabel('Digits only')).toHaveValue('9876543210')

  const note = await open(page, 'Add a note', 'A sheet in a sheet')
  // A field may take the focus while the sheet is still rising. The sheet must not leave the lower edge then.
  await expect(note.getByLabel('Note')).toBeFocused()
  // The sum is 644, and a precision of -1 allows just under 5 either way, so the field's middle
  // must lie between 639 and 649.
  await expect
    .poll(async () => (await middleOf(note.getByLabel('Note'))).y)
    .toBeCloseTo(740 - 48 - 24 - 24, -1)
  await typeInTheMiddle(note.getByLabel('Note'), 'the bell ')
  await expect(note.getByLabel('Note')).toHaveValue('Ring the bell twice')
  await page.keyboard.press('Escape')
  await expect(note).toBeHidden()
  await expect(button(form, 'Add a note')).toBeFocused()

  await button(form, 'Place Request').click()
  // A trial click does all the checks of a click but doesn't press. It fails if something, such as
  // the sheet, still covers the message.
  await page.getByText('Request placed').click({ trial: true })
})

test('every kind of sheet appears, has a name, keeps clear of the system’s bars and closes on Escape', async ({
  page,
}) => {
  // Where the second entry is missing, name is undefined and open falls back on the opener's
  // label.
  const kinds = [
    ['Plain content'],
    ['Plain content, presented'],
    ['Growing list'],
    ['Sheet in place', 'Saved Addresses'],
    ['Presented shell', 'Who sent you?'],
    ['Mounted shell', 'Your cart'],
  ] as const
  for (const [opener, name] of kinds) {
    const sheet = await open(page, opener, name)
    await expectBetweenSystemBars(sheet)
    await expect(page.getByRole('slider')).toHaveCount(0)
    await page.keyboard.press('Escape')
    await expect(sheet).toBeHidden()
    await expect(button(page, opener)).toBeFocused()
  }
})

test('the keyboard stays in a sheet that is written in place, and finds its way back through the next', async ({
  page,
}) => {
  const sheet = await open(page, 'Sheet in place', 'Saved Addresses')
  await expectAccessible(page)
  // The body doesn't count as behind, since it has the focus when no element does.
  const isBehind = () =>
    document.activeElement !== document.body && !document.activeElement?.closest('[role=dialog]')
  // Eight steps forwards and eight backwards try both ends of the sheet's round.
  for (const key of [...Array(8).fill('Tab'), ...Array(8).fill('Shift+Tab')]) {
    await page.keyboard.press(key)
    expect(await page.evaluate(isBehind)).toBe(false)
  }
  await button(sheet, 'On to the next sheet').press('Enter')
  await atRest(sheetCalled(page, 'Who sent you?'))
  await page.goBack()
  // The focus must reach the button that opened the first sheet, not the one pressed inside that
  // sheet.
  await expect(button(page, 'Sheet in place')).toBeFocused()
})

test('a sheet that only its buttons close stays on Escape', async ({ page }) => {
  const sheet = await open(page, 'Error sheet with support', 'Slot unavailable')
  await expectAccessible(page)
  await expectBetweenSystemBars(sheet)
  await page.keyboard.press('Escape')
  // This click also proves that Escape did nothing, since the button is there to be pressed just
  // while the sheet is.
  await button(sheet, 'Choose slot').click()
  await expect(sheet).toBeHidden()
})

test('dialogs have a name and keep clear of the system’s bars, on a low screen too', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 480 })
  const question = await open(
    page,
    'Dialog with two answers',
    'Are you sure you want to delete this address?',
  )
  await expectAccessible(page)
  await page.keyboard.press('Escape')
  await expect(question).toBeHidden()
  await expect(button(page, 'Dialog with two answers')).toBeFocused()

  const notice = await open(page, 'Not served', 'Where we are available')
  await expectAccessible(page)
  // On the low screen the dialog has little room, yet its button must not rise above 47.
  expect((await button(notice, 'Close').boundingBox())!.y).toBeGreaterThanOrEqual(47)
})

test('the second tap of a double tap doesn’t close the sheet that the first one opened', async ({
  app,
  page,
}) => {
  // The clock is installed before the restart, so the app runs by it from its first moment.
  await page.clock.install({ time: '2026-03-09T08:00' })
  await app.restart()
  const backdrop = { x: 180, y: 60 }
  // Each row has a later hour because pauseAt can move the clock forward but not back.
  for (const [opener, closer, at] of [
    ['Sheet in place', 'Close', '09:00'],
    ['Presented shell', 'Close', '10:00'],
    ['Mounted shell', 'Book', '11:00'],
    ['Dialog with two answers', 'DELETE', '12:00'],
  ] as const) {
    const dialog = page.getByRole('dialog')
    // Where the closer is "Close" the tap goes to a fixed point on the backdrop, otherwise to the
    // middle of the named button, measured at the moment of the tap.
    const tapCloser = async () =>
      tap(page, closer === 'Close' ? backdrop : await middleOf(button(dialog, closer)))

    // For the app, 300 ms pass between the taps, even if this machine takes longer to draw.
    await button(page, opener).tap({ trial: true })
    await page.clock.pauseAt(`2026-03-09T${at}`)
    await tap(page, await middleOf(button(page, opener)))
    // Fifteen steps of 20 ms make the 300. The sheet must be in view at every step, not just at
    // the end.
    for (let passed = 0; passed < 300; passed += 20) {
      await expect(page.locator('[aria-modal=true]')).toBeInViewport()
      await page.clock.runFor(20)
    }
    // Unless the closer is already in view, the second tap would miss it and the test would prove
    // nothing.
    await expect(button(dialog, closer)).toBeInViewport({ ratio: 0.9 })
    await tapCloser()
    await page.clock.resume()

    await atRest(dialog)
    // The same tap that had to be ignored before must now close the sheet, as it is at rest.
    await tapCloser()
    await expect(dialog).toBeHidden()
  }
})

test('a sheet follows its orders on a phone that is set to show no movement', async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await app.restart()
  const sheet = await open(page, 'Mounted shell, not closable', 'Your number')
  const level = async () => Math.round((await middleOf(sheet.getByText('Your number'))).y)
  const low = await level()
  await button(sheet, 'Higher').click()
  // A smaller y is higher on the screen, so the heading must have risen by 40.
  await expect.poll(level).toBe(low - 40)
})

test('if a sheet is told to open and to close, the last call counts', async ({ page }) => {
  const sheet = await open(page, 'Sheet in place', 'Saved Addresses')
  // Both buttons give orders that end in opening, so the sheet must be back with its content in
  // view.
  for (const orders of ['Close, then open', 'Open while it leaves']) {
    await button(sheet, orders).click()
    await atRest(sheet)
    await expect(sheet.getByText('Office')).toBeInViewport()
  }
  await page.keyboard.press('Escape')
  await button(page, 'Open, then close').click()
  // Opening another sheet gives the first one time to appear. A check straight after the click
  // could pass before a late opening showed.
  await open(page, 'Plain content')
  await expect(sheet).toBeHidden()
})

test.describe('on a laptop', () => {
  test.use({ hasTouch: false, isMobile: false })

  async function expectWheelReachesLastRow(page: Page, sheet: Locator, footer?: Locator) {
    // The wheel acts on what lies under the pointer, so the pointer is put on the list first.
    await sheet.getByText('Invoice 2', { exact: true }).hover()
    const last = button(sheet, 'Invoice 30')
    // One turn of the wheel may not reach the end, so it is repeated until the last row is in
    // view.
    await expect(async () => {
      await page.mouse.wheel(0, 2_000)
      await expect(last).toBeInViewport({ ratio: 0.95, timeout: 500 })
    }).toPass({ timeout: 15_000 })
    const { y, height } = (await last.boundingBox())!
    // With a footer the last row must end above it; without one the limit is 740 - 47 = 693.
    expect(y + height).toBeLessThanOrEqual(footer ? (await footer.boundingBox())!.y : 740 - 47)
    await expect(sheet.getByText('Invoices')).toBeInViewport()
  }

  async function drag(page: Page, element: Locator, toY: number) {
    const { x, y } = await middleOf(element)
    await page.mouse.move(x, y)
    await page.mouse.down()
    // The way is split into twelve moves, so the sheet gets a drag to follow and not one jump.
    await page.mouse.move(x, toY, { steps: 12 })
    await page.mouse.up()
  }

  test('a list scrolls in a sheet of fixed height, and the footer covers none of it', async ({ page }) => {
    const sheet = await open(page, 'Fixed height')
    await expectAccessible(page)
    await expectWheelReachesLastRow(page, sheet, button(sheet, 'Done'))
    await button(sheet, 'Done').click()
    await expect(sheet).toBeHidden()
  })

  test('a sheet grows with its list up to a limit, from where the list scrolls, and shrinks again', async ({
    page,
  }) => {
    const sheet = await open(page, 'Growing list')
    const upperEdge = async () => Math.round((await sheet.getByText('Invoices').boundingBox())!.y)
    const low = await upperEdge()
    await button(sheet, 'Many').click()
    await expect.poll(upperEdge).toBeLessThan(250)
    await atRest(sheet)
    await expectWheelReachesLastRow(page, sheet, button(sheet, 'Few'))
    await button(sheet, 'Few').click()
    // Compared with the exact place from before, so a sheet that shrinks just part of the way
    // fails.
    await expect.poll(upperEdge).toBe(low)
  })

  test('the mouse drags a sheet up, and away, even past the window’s edge', async ({ page }) => {
    const sheet = await open(page, 'Two heights')
    const heading = sheet.getByText('Invoices')
    await drag(page, heading, 80)
    await atRest(sheet)
    // The heading is dropped at 80 but must settle near 71, so the sheet finds its upper stop by
    // itself.
    expect((await heading.boundingBox())!.y).toBeCloseTo(47 + 24, -1)
    await expectWheelReachesLastRow(page, sheet)
    await page.keyboard.press('Escape')

    // The first drag ends just inside the window's lower edge at 740, the second well beyond it.
    for (const toY of [735, 900]) {
      const question = await open(page, 'Plain content')
      await drag(page, question.getByText('Are you sure?'), toY)
      await expect(question).toBeHidden()
    }
  })
})
