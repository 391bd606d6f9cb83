/*
 * Exercises the search page: its two tabs, the result cards, and what appears when a search finds
 * nothing, fails or is slow. Tests reach the page either from Home's search button or through a
 * link that names a tab. Faults are added after the page has opened, so that they meet the search
 * under test. Analytics events serve as checks of their own and as signs that the app has got to a
 * certain point.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { drag } from '../support/drag'
import { openSearch, resultCard, resultCards, SEARCH_REQUEST, searchField } from '../support/searchSteps'
import { atRest } from '../support/sheets'

/**
 * The tab's name goes on with a count after its label, so the pattern is tied to the beginning
 * only.
 */
const searchTab = (page: Page, label: string) => page.getByRole('tab', { name: new RegExp(`^${label}`) })
/**
 * The accessible name begins with "Add" in both states, so one locator finds the button whether it
 * reads "+ Add" or "Added".
 */
const addControl = (page: Page, name: string) => resultCard(page, name).getByRole('button', { name: /^Add/ })

/**
 * Returns once the TESTS tab shows a digit, which means that the results have been counted.
 * Callers can then press cards at once.
 */
async function searchFromHome(page: Page, word: string) {
  await page
    .getByRole('button', { name: /^Search/ })
    .first()
    .click()
  await expect(searchField(page)).toBeFocused()
  await searchField(page).fill(word)
  await expect(searchTab(page, 'TESTS')).toHaveText(/\d/)
}

for (const isLeadRefused of [false, true])
  test(`a test and a checkup whose ids differ are added, kept and removed${isLeadRefused ? ', with the lead refused' : ''}`, async ({
    app,
    company,
    page,
  }) => {
    const lead = { path: '/customer/lead/', method: 'POST' }
    if (isLeadRefused) company.faults.add({ ...lead, harm: { kind: 'refused', status: 500 } })
    // Checks the text before and after each press, so swapping the arguments turns adding into
    // removing. In the second call the "Added" before the press also proves that the items
    // outlived the restart.
    async function pressBoth(before: string, after: string) {
      for (const [label, name] of [
        ['TESTS', 'Vitamin B12'],
        ['CHECKUPS', 'Full Body Checkup'],
      ] as const) {
        await searchTab(page, label).click()
        await expect(addControl(page, name)).toHaveText(before)
        await addControl(page, name).click()
        await expect(addControl(page, name)).toHaveText(after)
      }
    }

    await app.open({ as: 'returning' })
    await searchFromHome(page, 'b12')
    await pressBoth('+ Add', 'Added')
    const bar = page.getByText('1 Test & 1 Checkup').filter({ visible: true })
    await expect(bar).toBeVisible()
    await expect.poll(() => app.kept('newCart')).toMatchObject({ testIds: ['6101'], checkupIds: ['6201'] })
    // The last lead gets 200 here, where the cart tests see 201 for a first one. The refused case
    // must still end with both items in the cart.
    await expect.poll(() => company.log.last(lead)?.status).toBe(isLeadRefused ? 500 : 200)
    if (!isLeadRefused) await app.expectAccessible()

    await app.restart()
    await searchFromHome(page, 'b12')
    await pressBoth('Added', '+ Add')
    await expect(bar).toBeHidden()
  })

test('a link with an unknown tab opens on the checkups, which stay when a slow search is cleared', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'returning' })
  await openSearch(page, company, 'panel')
  await expect(searchTab(page, 'CHECKUPS')).toHaveAttribute('aria-selected', 'true')

  // Three seconds are enough for the field to be cleared while the answer is still on its way.
  company.faults.add({ ...SEARCH_REQUEST, harm: { kind: 'slow', ms: 3_000 } })
  await searchField(page).fill('coombs')
  await expect(page.getByRole('progressbar')).toBeVisible()
  await page.getByRole('button', { name: 'Clear search' }).click()
  const heading = page.getByRole('heading', { name: 'Frequently booked checkups' })
  await expect(heading).toBeVisible()

  await expect.poll(() => app.eventsAt('mixpanel')).toContain('Unified Search Query')
  // Looks again after the query has been reported, to catch a late answer that covers the checkups
  // or leaves the progress bar running.
  await expect(heading).toBeInViewport()
  await expect(page.getByRole('progressbar')).toBeHidden()
})

test('the tabs jump to the results; no results bring help, a failure another try; the field keeps the focus', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'returning' })
  await openSearch(page, company, 'checkup')
  await searchField(page).fill('coombs')
  await expect(resultCard(page, 'Direct Coombs Test')).toBeInViewport({ ratio: 0.9 })
  // The page was opened on the checkups, and the word matches none of them. Showing the Coombs
  // test therefore takes a jump to the other tab.
  await expect(searchTab(page, 'CHECKUPS')).toHaveText(/\s0$/)

  const nothing = page.getByRole('heading', { name: 'No results found!' })
  await searchField(page).fill('xylophone')
  await expect(nothing).toBeInViewport()
  await expect(page.getByRole('button', { name: /WhatsApp/ })).toBeVisible()
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('assisted_purchase_impression_sr')
  await app.expectAccessible()

  await searchField(page).fill('senior')
  await expect(resultCard(page, 'Senior Care Checkup')).toBeInViewport({ ratio: 0.9 })
  // Added after "senior" has found its results, so the failure meets the next word.
  company.faults.add({ ...SEARCH_REQUEST, harm: { kind: 'refused', status: 500 } })
  await searchField(page).fill('vitamin')
  await expect(page.getByRole('heading', { name: 'Something went wrong' })).toBeInViewport()
  await expect(searchField(page)).toBeFocused()
})

test('without assisted purchase, support is asked about the word and the city', async ({
  app,
  company,
  context,
  page,
}) => {
  company.remoteConfig.set('ASSISTED_PURCHASE_CONFIG', { isAssistedPurchaseEnabled: false })
  await app.open({ as: 'returning' })
  await openSearch(page, company, 'test')
  // The ampersand is the point of this word. Put into the chat link unencoded, it would end the
  // text parameter after "x ".
  await searchField(page).fill('x & y')
  await expect(page.getByRole('heading', { name: 'Oops! No result found' })).toBeVisible()
  await app.expectAccessible()

  const opening = context.waitForEvent('page')
  await page.getByRole('button').filter({ hasText: 'Contact support' }).click()
  const chat = await opening
  // A new page may not have reached its address yet when the event comes, so the test waits for
  // the text parameter before it reads the link.
  await chat.waitForURL(/text=/)
  expect(new URL(chat.url()).searchParams.get('text')).toBe(
    'Hi, help me finding tests/checkups for this search query "x & y" in Bengaluru ( BLR ).',
  )
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('No search results - Contact support')
})

test('the cards show the tags of the control page and all members; a swipe leads to the checkups and their comparison', async ({
  app,
  company,
  page,
}) => {
  await page.goto(company.controlPage)
  await page.getByRole('button', { name: 'Search with tags' }).click()
  // Waits for the name of the configuration to show up before the test leaves the control page for
  // the app.
  await page.getByText('SEARCH_PAGE_CONFIG', { exact: true }).waitFor()

  await app.open({ as: 'returning' })
  await openSearch(page, company, 'test')
  const bloodCount = resultCard(page, 'Complete Blood Count')
  await expect(bloodCount).toContainText(/Doctors recommend.*Popular! Get reports in/)
  await app.expectAccessible()

  await bloodCount.getByRole('button', { name: /^\d+ tests:/ }).click()
  const sheet = page.getByRole('dialog')
  await atRest(sheet)
  await app.expectAccessible()
  await sheet.getByRole('listitem').last().scrollIntoViewIfNeeded()
  await expect(sheet.getByRole('listitem').last()).toBeInViewport({ ratio: 1 })
  // Going back must close the sheet and nothing more: the same card is dragged right afterwards.
  await page.goBack()
  await expect(sheet).toBeHidden()

  await drag(bloodCount, { x: -260 })
  await expect(searchTab(page, 'CHECKUPS')).toHaveAttribute('aria-selected', 'true')
  await resultCard(page, 'Vital Health Checkup').getByRole('button', { name: 'Compare' }).click()
  // The locator means whichever dialog is open, so it now finds the comparison instead of the list
  // of tests.
  await expect(sheet.getByText('Vital Health Checkup').first()).toBeVisible()
})

test('a long list is drawn in part, ends above the cart bar, and keeps its place behind a product page', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'returning', cart: [40] })
  await openSearch(page, company, 'checkup')
  // Fewer than eight cards may exist at first, although the list goes on: the rest are drawn as it
  // scrolls.
  expect(await resultCards(page).count()).toBeLessThan(8)

  const last = resultCard(page, 'Tiredness Checkup').getByRole('button', { name: 'View Details' })
  await page.mouse.move(180, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 2_000)
    await expect(last).toBeInViewport({ timeout: 500 })
    const bar = await page.getByRole('button', { name: 'Proceed' }).boundingBox()
    // The button's top must lie more than 40 pixels above the bar's: with the bar at 700, it has
    // to be under 660. This leaves room for the button itself, which would otherwise be covered.
    expect((await last.boundingBox())!.y).toBeLessThan(bar!.y - 40)
  }).toPass()

  await last.click()
  await expect(searchField(page)).toBeHidden()
  await page.goBack()
  await expect(last).toBeInViewport()
  await page.getByRole('button', { name: 'Back', exact: true }).click()
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('Checkup search - go back')
  await expect(app.tab('Home')).toBeVisible()
  // The page is seen twice, before and after the product page, but must be reported once.
  // Searching the whole call as text finds the name at any depth.
  expect(
    company.analytics.mixpanel.filter(call => JSON.stringify(call).includes('"pageName":"Select Tests"')),
  ).toHaveLength(1)
})
