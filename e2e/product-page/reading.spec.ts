/*
 * Reads product pages as a customer would: by tabs, by scrolling and in the sheets that show a
 * section in full. The first test follows one checkup from the search to the cart and through a
 * restart. The others look at the tabs, which must lead to a section when pressed and follow the
 * view when it is scrolled. Since much of this moves, the tests wait for sheets and headings to
 * come to rest before they measure or go on.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { drag } from '../support/drag'
import { LONG_DOCUMENT, openProduct, scrollPageTo, serveDocument } from '../support/productPageSteps'
import { openSearch, resultCard, searchField } from '../support/searchSteps'
import { atRest } from '../support/sheets'

/**
 * The tabs can be in the page and also stuck above it, so more than one may be selected; the last
 * one is taken.
 */
const activeTab = (page: Page) => page.getByRole('tab', { selected: true }).last()

async function showMore(page: Page, section: string) {
  await button(page, `Show more: ${section}`).click()
  const sheet = page.getByRole('dialog', { name: section })
  await atRest(sheet)
  return sheet
}

test('a checkup is read, shared, compared and booked, and is in the cart after a restart', async ({
  app,
  company,
  context,
  page,
}) => {
  // Needed for reading the clipboard after Share, where the browser would otherwise deny access.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open({ as: 'returning' })
  await openSearch(page, company, 'checkup')
  await resultCard(page, 'Vital Health Checkup').getByRole('button', { name: 'View Details' }).click()
  await expect(activeTab(page)).toHaveText('Tests included')
  await app.expectAccessible()

  await app.tab('Results').click()
  await expect(activeTab(page)).toHaveText('Results')
  const sheet = await showMore(page, 'Results')
  await app.expectAccessible()
  // The wait for the new page begins together with the click. Begun afterwards, it could miss a
  // page that had already opened.
  const [terms] = await Promise.all([
    context.waitForEvent('page'),
    sheet.getByRole('link', { name: 'terms of use' }).click(),
  ])
  await expect(terms).toHaveURL(/\/terms$/)
  await terms.close()
  await sheet.getByRole('button', { name: 'Close' }).click()
  await expect(sheet).toBeHidden()

  await scrollPageTo(button(page, 'Play the video'))
  // The player's frame may appear only after the press, so that a visitor who doesn't play the
  // video doesn't load it.
  await expect(page.locator('iframe')).toHaveCount(0)
  await button(page, 'Play the video').click()
  await expect(page.frameLocator('iframe').getByRole('img')).toBeVisible()

  await button(page, 'Share').click()
  await expect(page.getByText('Link copied')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^http.*\/checkups\/1002$/)

  await scrollPageTo(button(page, 'Compare'))
  await button(page, 'Compare').click()
  const picker = page.getByRole('dialog', { name: 'Full Body Checkup Plans' })
  await atRest(picker)
  await expect(picker.getByRole('tab').first()).toContainText('Vital Health Checkup')
  await page.goBack()
  await expect(picker).toBeHidden()

  await button(page, 'Cart, 0').waitFor()
  await button(page, 'Add to Cart').last().click()
  await expect(button(page, 'Cart, 1')).toBeVisible()
  // The restart has to wait until the cart is stored, or the checkup could be lost with the
  // running app.
  await expect.poll(() => app.kept('cartCheckups')).toMatchObject({ ids: [expect.any(String)] })
  await app.restart()
  await button(page, 'View details').click()
  await expect(page.getByRole('dialog', { name: 'Your cart' })).toContainText('Vital Health Checkup')
})

test('the tab of the shown section is always in sight, in the page and stuck above it', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'returning' })
  await openProduct(page, company, 'checkup', 1002)
  await expect(activeTab(page)).toHaveText('Tests included')
  const [overview, faqs] = [/^About Vital/, 'Questions people ask']
  // Overview comes twice, so the row of tabs has to move to the far section and also back again.
  const steps = [
    ['Overview', overview],
    ['FAQs', faqs],
    ['Overview', overview],
  ] as const
  for (const [section, heading] of steps) {
    await app.tab(section).click()
    await expect(activeTab(page)).toHaveText(section)
    await atRest(page.getByRole('heading', { name: heading }))
    // A ratio of 1 demands the whole tab; one that is cut off at the edge fails.
    await expect(activeTab(page)).toBeInViewport({ ratio: 1 })
  }
})

test('a long page draws the rows near the view; its tabs stick, follow and lead; a sheet shows a section to its end', async ({
  app,
  company,
  page,
}) => {
  const chapter = (number: number) =>
    page.getByRole('heading', { name: `All about chapter ${number}`, exact: true })
  serveDocument(company, LONG_DOCUMENT)
  await app.open({ as: 'returning' })
  await openProduct(page, company, 'test', 40)
  await expect(activeTab(page)).toHaveText('Chapter 2')
  // The document has at least twelve chapters. Fewer than seven buttons means that rows far from
  // the view aren't drawn.
  expect(await page.getByRole('button', { name: /^Show more/ }).count()).toBeLessThan(7)

  // True if the heading lies below the tabs but close to them. With a tab at 60 that is 40 high,
  // the heading must be between 100 and 180; higher up it would be hidden behind the tabs.
  const isUnderTabs = async (number: number) => {
    const [tabs, heading] = [await activeTab(page).boundingBox(), await chapter(number).boundingBox()]
    return heading!.y > tabs!.y + tabs!.height && heading!.y < tabs!.y + 120
  }
  // Chapter 12 and then 9, so that the page is led both down and up.
  for (const number of [12, 9]) {
    await app.tab(`Chapter ${number}`).click()
    await expect.poll(() => isUnderTabs(number)).toBe(true)
    await expect(activeTab(page)).toHaveText(`Chapter ${number}`)
    await atRest(chapter(number))
  }

  // The wheel acts where the mouse is, so it is first put over the page. From chapter 9 the scroll
  // goes up to chapter 5, and the tab has to follow without a press.
  await page.mouse.move(180, 400)
  await page.mouse.wheel(0, -1_700)
  await expect(activeTab(page)).toHaveText('Chapter 5')
  await expect(activeTab(page)).toBeInViewport({ ratio: 1 })

  // Scrolls by wheel, and then by finger. The finger first moves the sheet to the top.
  for (const goOn of [() => page.mouse.wheel(0, 600), () => drag(page.getByRole('dialog'), { y: -240 })]) {
    const sheet = await showMore(page, 'Chapter 5')
    await page.mouse.click(180, 120)
    await page.mouse.move(180, 500)
    // Scrolls again until the end is in view, so the section's length needn't be known. The short
    // timeout keeps the pause between two scrolls small.
    await expect(async () => {
      await goOn()
      await expect(sheet.getByText('The end of chapter 5.')).toBeInViewport({ timeout: 500 })
    }).toPass()
    // Close must stay within reach even at the end of a long section.
    await expect(sheet.getByRole('button', { name: 'Close' })).toBeInViewport()
    await page.goBack()
    await expect(sheet).toBeHidden()
  }

  // Opens the search above the product. After Back, the page must be at the same chapter, not at
  // its top.
  company.openLink({ ROUTE: 'search', ACTION: 'navigate', activeTab: 'test' })
  await expect(searchField(page)).toBeVisible()
  await page.goBack()
  await expect(chapter(5)).toBeInViewport()
  await expect(activeTab(page)).toHaveText('Chapter 5')
})
