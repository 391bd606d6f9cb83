import { expect, test } from '../support/app'
import { button } from '../support/button'
import { drag } from '../support/drag'
import { atRest } from '../support/sheets'
import { expectAtTop, openMemberPage, raiseSheet } from './memberPageSteps'

test('a daughter without values is invited to a test, and the sample shows what her page could hold', async ({
  app,
  page,
  company,
}) => {
  const banner = button(page, 'Order now')
  const sample = page.getByRole('switch', { name: 'Sample Snapshot' })
  const section = (title: string) => page.getByRole('heading', { name: title })
  await openMemberPage({ app, company, page }, 'Tara Nair')
  await expect(banner).toBeVisible()
  await app.expectAccessible()

  await sample.tap()
  await expect(section('BOOKMARKS (3 Parameters)')).toBeVisible()
  await expect(banner).toBeHidden()
  await app.expectAccessible()

  await test.step('the tabs lead to their sections and follow the list', async () => {
    await raiseSheet(page)
    const liver = page.getByRole('tab', { name: 'LIVER PROFILE' })
    await liver.tap()
    await expect(section('LIVER PROFILE (7 Parameters)')).toBeInViewport()
    await expect(liver).toHaveAttribute('aria-selected', 'true')
    await expectAtTop(page, 'LIVER PROFILE')

    // This section is too short to reach the top, but its tab stays chosen.
    const vitamins = page.getByRole('tab', { name: 'VITAMIN PROFILE' })
    await vitamins.tap()
    await expect(section('VITAMIN PROFILE (2 Parameters)')).toBeInViewport()
    await button(page, 'PROFILES').tap()
    await atRest(page.getByRole('dialog', { name: 'All Profiles' }))
    await expect(
      page.locator('[role=tab][aria-selected=true]', { hasText: 'VITAMIN PROFILE' }),
    ).toBeAttached()

    await button(page, 'Blood Counts Includes 11 Parameters').tap()
    await expectAtTop(page, 'BLOOD COUNTS')
    await expect(page.getByRole('tab', { name: 'BLOOD COUNTS' })).toHaveAttribute('aria-selected', 'true')
  })

  await sample.tap()
  await expect(section('BLOOD COUNTS')).toBeHidden()
  // The list that was scrolled has gone, so a finger moves the sheet again.
  await expect(async () => {
    await drag(page.locator('body'), { y: 400 })
    await expect(button(page, 'Show more')).toBeVisible({ timeout: 500 })
  }).toPass()
  await banner.tap()
  await expect(page.getByPlaceholder('Search')).toBeVisible()
})

test('the values share the finger with their sheet: it rises first, then they scroll, and a button leads back', async ({
  app,
  page,
  company,
}) => {
  const cards = page.getByTestId('parameter')
  const top = button(page, 'Scroll to top')
  const tab = page.getByRole('tab', { name: 'BOOKMARKS' })
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  await expect(cards.first()).toBeInViewport()
  // Only some of the ninety cards are drawn.
  expect(await cards.count()).toBeLessThan(40)
  await expect(tab).not.toBeInViewport()

  const list = page.getByRole('heading', { name: 'BOOKMARKS' })
  await drag(list, { y: -200 })
  await expect(tab).toBeInViewport()
  await expect(list).toBeInViewport()

  // A finger can't scroll before the sheet has come to rest.
  await expect(async () => {
    await drag(cards.first(), { y: -300 })
    await expect(list).not.toBeInViewport({ timeout: 500 })
  }).toPass()
  await expect(async () => {
    await page.mouse.wheel(0, 900)
    await page.mouse.wheel(0, -100)
    await expect(top).toBeVisible({ timeout: 1_000 })
  }).toPass()
  await top.tap()
  await expect(list).toBeInViewport()
  await expect(tab).not.toBeInViewport()
})
