/*
 * Tests how single cards of the records timeline look and react: notes, bookmarks and menus,
 * history tables and the question about a doubtful file. Before each test the timeline's requests
 * are widened, the returning customer signs in and the Records tab is opened. The tests then look
 * for their card, scrolling where it may not be drawn yet, and compare measured positions where
 * looks matter.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'

/** Makes the timeline ask for notes and self tests, too: its cards can show them. */
async function askForAllKinds(page: Page) {
  // Cutting the address at "?" drops the whole query, so "timeline/7?kind=a" is sent as
  // "timeline/7". The route must be in place before the app opens, or the first request would go
  // out with its filter.
  await page.route('**/health_profile/timeline/*', route =>
    route.continue({ url: route.request().url().split('?')[0]! }),
  )
}

test.beforeEach(async ({ app, page }) => {
  await askForAllKinds(page)
  await app.open({ as: 'returning' })
  await app.tab('Records').click()
  await page.getByText('Generating Digital Reports ...').waitFor()
})

/** Draws further cards until this one is there. */
async function scrollTo(page: Page, text: string) {
  const found = page.getByText(text)
  // Each try turns the wheel by 400 and gives the card half a second to come into view. Scrolling
  // in steps matters because a card further down may not exist until the list gets near it.
  await expect(async () => {
    await page.mouse.move(180, 400)
    await page.mouse.wheel(0, 400)
    await expect(found).toBeInViewport({ timeout: 500 })
  }).toPass()
  return found
}

test('a note shows its photos, unfolds and leads where its links point', async ({ app, page, context }) => {
  await scrollTo(page, 'Two Weeks Without Sugar')
  await expect(page.getByRole('button', { name: '6 photos' })).toContainText('+3')
  const link = page.getByRole('link', { name: 'this page' })
  const text = page.getByText('I feel').first()
  // The folded height is measured before the press, as the unfolded text is only required to be
  // higher than this.
  const { height: foldedHeight } = (await text.boundingBox())!
  await page.getByRole('button', { name: 'Read More' }).first().click()
  await expect(page.getByRole('button', { name: 'Read Less' })).toBeVisible()
  await expect.poll(async () => (await text.boundingBox())!.height).toBeGreaterThan(foldedHeight)
  await app.expectAccessible()

  await context.route('https://www.who.int/**', route => route.fulfill({ body: 'A page about food' }))
  const opened = context.waitForEvent('page')
  await link.click()
  await expect((await opened).getByText('A page about food')).toBeVisible()
})

test('a finger just beside a record’s bookmark or menu still hits it', async ({ page }) => {
  const bookmark = page.getByRole('checkbox', { name: /^Bookmark/ }).first()
  const menu = page.getByRole('button', { name: /^More actions/ }).first()
  const pressAt = async (x: number) => {
    // Both controls are pressed at the bookmark's middle height, so only the horizontal distance
    // differs: 20 left of the bookmark's edge, 14 right of the menu's.
    const { y, height } = (await bookmark.boundingBox())!
    await page.mouse.click(x, y + height / 2)
  }
  const { x: left } = (await bookmark.boundingBox())!
  await pressAt(left - 20)
  await expect(bookmark).toBeChecked()
  const { x, width } = (await menu.boundingBox())!
  await pressAt(x + width + 14)
  await expect(page.getByRole('menu')).toBeVisible()
})

test('the bar under a history follows it', async ({ page }) => {
  const bar = page.getByTestId('History bar').first()
  await bar.scrollIntoViewIfNeeded()
  const { x: start, width } = (await bar.boundingBox())!
  // The table has six days, each 92 wide, and 200 points of it are visible. The scroll bar shows this share.
  const share = 200 / (6 * 92)
  // 200 / 552 is about 0.362, which makes the bar about 72.5 wide. Zero digits of precision allow
  // a difference of less than half a point.
  expect(width).toBeCloseTo(200 * share, 0)

  await page
    .getByText(/^\d\d [A-Z][a-z]{2}$/)
    .first()
    .hover()
  await page.mouse.wheel(150, 0)
  // 150 points of scrolling must move the bar by 150 × 0.362, about 54. The check is repeated
  // because the scrolling takes a moment.
  await expect.poll(async () => (await bar.boundingBox())!.x - start).toBeCloseTo(150 * share, 0)
})

test('a customer who has said whether a file is a report is not asked again', async ({ app, page }) => {
  await scrollTo(page, 'This document is not a report.')
  const question = page.getByText('Is this a proper lab report?').first()
  await question.scrollIntoViewIfNeeded()
  await app.expectAccessible()
  const count = await page.getByText('Is this a proper lab report?').count()
  const no = page.getByRole('radio', { name: 'No' }).first()
  await no.click()
  await expect(no).toBeChecked()
  // Only the answered question may go; the same question on other cards has to stay.
  await expect(page.getByText('Is this a proper lab report?')).toHaveCount(count - 1)
})
