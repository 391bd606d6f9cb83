/*
 * Checks Home's sections against layouts and prices that the simulated company delivers. The first
 * tests change the city and compare cards with that city's catalogue. The grid tests replace the
 * layout through deliverGrid, let goToTheEnd scroll until the tiles are asked for, and then
 * measure the grid's row. The last two build a small Home with homeWith and check where texts and
 * pictures lie. Faults are added to the company before the step that is to meet them, and its logs
 * tell when that step has happened.
 */
import type { Locator, Page } from '@playwright/test'
import { catalogueOf } from '../../services/catalogue/cityCatalogue'
import type { Company } from '../../services/company'
import { expect, test } from '../support/app'
import { drag } from '../support/drag'
import { homeWith } from '../support/homeWith'
import { pageList, pageRows, pickCity, scrollDownTo, sectionTitled, switchOffHelp } from '../support/pages'

const TAG_GROUP = { path: '/tests_checkups_tagging/tag_group/' }

/**
 * Has one entry per request, so its length counts how often tiles were asked for.
 */
const groupsAskedFor = (company: Company) =>
  company.log.find(TAG_GROUP).map(({ query }) => new URLSearchParams(query).get('tag_group_id'))

const lastViewed = (company: Company) =>
  company.analytics.mixpanel.findLast(({ name }) => name === 'section_view')?.properties

async function expectPricesOf(city: string, section: Locator) {
  const card = section.getByTestId('product-card').first()
  // The whole reading is repeated, since the card may still show the former city. A name that the
  // catalogue lacks gives "₹undefined", which matches no line, so that try fails too.
  await expect(async () => {
    // The short limit lets a missing card use up one try and not the whole 15 seconds.
    const words = (await card.innerText({ timeout: 1_000 })).split('\n')
    const record = [...catalogueOf(city).tests.values()].find(({ testName }) => words.includes(testName))
    // The card's "₹1,299" becomes "₹1299" and so equals a consumerPrice of 1299. The replacement
    // takes out just the first comma.
    expect(words.map(word => word.replace(',', ''))).toContain(`₹${record?.consumerPrice}`)
  }).toPass({ timeout: 15_000 })
}

for (const isRefused of [false, true])
  test(`another city brings its layout and prices, also to a page left scrolled${isRefused ? ', with re-pricing and lead refused' : ''}`, async ({
    app,
    company,
    page,
  }) => {
    const mostBooked = sectionTitled(page, 'Most Booked Tests')
    const comparison = page.getByText(/^Compare/)
    await app.open({ as: 'returning', cart: isRefused ? [40] : [] })
    // Reaching the comparison here proves that Bengaluru's layout has it. Without that, its
    // absence at the end would say nothing about Mumbai's.
    await scrollDownTo(page, comparison)
    await scrollDownTo(page, mostBooked)
    await expectPricesOf('BLR', mostBooked)

    // The faults come after the first prices were read, so the start is served normally and the
    // change of city meets the refusals.
    if (isRefused)
      for (const path of ['/customer/tests/', '/customer/lead/'])
        company.faults.add({ path, harm: { kind: 'refused', status: 500 } })
    await app.tab('Tests').click()
    await pickCity(page, 'Bengaluru', 'Mumbai')
    // A locator is looked up anew at each use, so this one finds the section on the Tests tab here
    // and on Home further down.
    await expectPricesOf('MUM', mostBooked)

    // Doesn't press Home's tab, since that would scroll to the top.
    await page.goBack()
    await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
    await expect.poll(() => pageList(page).evaluate(list => list.scrollTop)).toBeGreaterThan(500)
    await expectPricesOf('MUM', mostBooked)
    await expect(comparison).toHaveCount(0)
    await expect.poll(() => app.eventsAt('firebase')).toContain('city_selector_clicked')
  })

/** A grid of tiles between two banners. It lies so far down that it isn't near at first. */
function deliverGrid(company: Company, tagGroup: number) {
  // Eight tall banners take the indexes 0 to 7, the grid gets 8 and the last banner 9. The index
  // serves as both id and order.
  const tall = { key: 'BrandPrimaryXL', data: { title: 'Tall' } }
  const sections = [
    ...Array<object>(8).fill(tall),
    { key: 'IconGridSection', data: { title: 'Organs', tagGroup } },
    { key: 'BrandPrimaryS', data: { title: 'Last', navigation: { route: 'WhatsApp' } } },
  ].map((section, id) => ({ id, order: id, enable: true, ...section }))
  company.remoteConfig.set('HOMEPAGE_CONFIG', { oldUser: { default: { sections } } })
  switchOffHelp(company)
}

/**
 * Counting starts at zero, so 8 is the row after the eight tall banners. It must change along with
 * their number in deliverGrid.
 */
const gridHeight = (page: Page) =>
  pageRows(page)
    .nth(8)
    .evaluate(row => row.clientHeight)

async function goToTheEnd(page: Page, company: Company) {
  const last = page.getByRole('button', { name: 'Banner: chat with us' })
  await last.waitFor()
  await expect.poll(() => lastViewed(company)).toMatchObject({ section_title: 'Tall' })
  // Nothing can be awaited for a request that must not come. The check therefore follows the first
  // section_view, when the page is already up and reporting.
  expect(groupsAskedFor(company)).toEqual([])
  await scrollDownTo(page, last)
  await expect.poll(() => lastViewed(company)).toMatchObject({ page_name: 'Home', section_title: 'Last' })
  await expect.poll(() => groupsAskedFor(company)).toHaveLength(1)
}

test('tiles are asked for only when near; a slow answer leaves no gap and no dead tile meanwhile', async ({
  app,
  company,
  page,
}) => {
  deliverGrid(company, 6)
  // With no answer at all the grid stays in its waiting state, so the height of 0 measured below
  // belongs to that state.
  const answerAgain = company.faults.add({ ...TAG_GROUP, harm: { kind: 'unanswered' } })
  await app.open({ as: 'returning' })
  await goToTheEnd(page, company)
  expect(await gridHeight(page)).toBe(0)

  // The first fault is ended before the slow one takes its place, and the restart makes the app
  // ask again.
  answerAgain()
  company.faults.add({ ...TAG_GROUP, harm: { kind: 'slow', ms: 1_000 } })
  await app.restart()
  const organs = sectionTitled(page, 'Organs')
  await scrollDownTo(page, page.getByRole('button', { name: 'Banner: chat with us' }))
  await expect(organs.getByRole('button')).toHaveCount(6)
})

// Two ways to have no tiles: group 6 is refused with a 500, while group 999 is answered with a 200
// but brings nothing.
for (const [answer, tagGroup] of [
  ['refused', 6],
  ['empty', 999],
] as const)
  test(`a tag group that is ${answer} takes no room`, async ({ app, company, page }) => {
    deliverGrid(company, tagGroup)
    if (answer === 'refused') company.faults.add({ ...TAG_GROUP, harm: { kind: 'refused', status: 500 } })
    await app.open({ as: 'returning' })
    await goToTheEnd(page, company)
    // A grid that still waits has no height either, so the answer must be in the log before the
    // height can prove anything.
    await expect.poll(() => company.log.last(TAG_GROUP)?.status).toBe(answer === 'refused' ? 500 : 200)
    await app.expectAccessible()
    expect(await gridHeight(page)).toBe(0)
  })

test('with large text the update card, the tiles and the lab card keep their words whole and clear', async ({
  app,
  company,
  page,
}) => {
  const boxOf = async (target: Locator) => (await target.boundingBox())!
  const endOf = async (target: Locator) => boxOf(target).then(({ y, height }) => y + height)
  const words = (text: string | RegExp) => page.getByText(text, { exact: true })
  // Repeating the 17 characters eight times gives a text of 136, long enough to press on the dots
  // below it.
  const claim = {
    ...{ titleTop: 'Hygienic & Professional', titleBottom: 'people', iconTitle: '100+ hours' },
    ...{ iconSubText: 'of training', bottomText: 'Trained for you. '.repeat(8) },
  }
  homeWith(
    company,
    { key: 'AppUpdateSection', data: { title: 'Update' } },
    { key: 'IconGridSection', data: { title: 'Kinds', tagGroup: 2 } },
    { key: 'LabSection', data: { title: 'Why us', bannerData: [claim, {}] } },
  )
  company.update.offer()
  await app.open({ as: 'returning', settings: { BROWSER_FONT_SCALE: '1.5' } })

  const pictures = page.getByRole('slider', { name: 'Why us' })
  await words('Diabetes').waitFor()
  await pictures.waitFor()
  for (const line of ['App update available', 'Hygienic & Professional']) {
    // What an element holds minus what it shows: [0, 0] means that nothing is cut off, neither in
    // width nor in height.
    const cutOff = (text: HTMLElement) => [
      text.scrollWidth - text.clientWidth,
      text.scrollHeight - text.clientHeight,
    ]
    expect(await words(line).evaluate(cutOff), line).toEqual([0, 0])
  }
  // A word broken over two lines would make its label higher than that of the short "Blood".
  expect((await boxOf(words('Diabetes'))).height).toBe((await boxOf(words('Blood'))).height)
  // y grows downwards, so a text's lower end must be a smaller number than the upper edge of what
  // follows it.
  expect(await endOf(words('of training'))).toBeLessThan((await boxOf(pictures)).y)
  expect(await endOf(words(/^Trained for you/))).toBeLessThan((await boxOf(page.getByTestId('lab-dots'))).y)
})

test('the lab card’s texts stay with their pictures, also where its width has a fraction', async ({
  app,
  company,
  page,
}) => {
  const claims = ['Trained', 'On time', 'Certified']
  // Gives the opacities in the order of claims, as the strings that the browser computes. After
  // the first drag they must become '0', '1', '0'; polling waits until any fading is over.
  const shown = () =>
    Promise.all(
      claims.map(claim =>
        page
          .getByText(claim, { exact: true })
          .evaluate(text => getComputedStyle(text.parentElement!).opacity),
      ),
    )
  const bannerData = claims.map(bottomText => ({ bottomText }))
  homeWith(company, { key: 'LabSection', data: { title: 'Why us', bannerData } })
  await page.setViewportSize({ width: 393, height: 852 })
  await app.open({ as: 'returning' })
  const pictures = page.getByRole('slider', { name: 'Why us' })
  await scrollDownTo(page, pictures)

  // The third drag goes on from the last picture to the first, so the round is covered as well.
  for (const next of ['On time', 'Certified', 'Trained']) {
    await drag(pictures, { x: -240, restsMs: 400 })
    await expect.poll(shown).toEqual(claims.map(claim => (claim === next ? '1' : '0')))
  }
})
