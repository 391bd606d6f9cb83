/*
 * Measures how soon a product shows after its document has come, and how smoothly a page of twelve
 * long sections scrolls. The first bench goes from a search result to the product and back, once
 * per checkup. The second scrolls down and up again, and checks the selected tab to be sure of the
 * distance. A wrong tab fails the bench, while a missed goal is only noted.
 */
import { expect } from '../e2e/support/app'
import { LONG_DOCUMENT, openProduct, serveDocument } from '../e2e/support/productPageSteps'
import { openSearch, resultCard, searchField } from '../e2e/support/searchSteps'
import { bench } from './support/bench'
import { scrollBy } from './support/scroll'

const CHECKUPS = ['Basic Health Checkup', 'Vital Health Checkup', 'Full Body Checkup']
/** The rows of the long document are about 400 points high. */
const TEN_SECTIONS = 4_000

bench('opening a product', async ({ app, company, page, meter, note }) => {
  await app.open({ as: 'returning' })
  await openSearch(page, company, 'checkup')
  for (const name of CHECKUPS) {
    const details = resultCard(page, name).getByRole('button', { name: 'View Details' })
    await searchField(page).fill(name)
    // Scrolls beforehand, so that the tap needn't do it within the measurement.
    await details.scrollIntoViewIfNeeded()
    const opening = await meter.measure(() => details.tap(), { until: '[aria-label="Share"]' })
    note('from the document to the first fold (ms)', opening.shownAfterAnswerMs('/product_page/'), {
      atMost: 200,
    })
    note('components drawn', opening.components)
    await page.goBack()
  }
})

bench('scrolling through twelve long sections', async ({ app, company, page, meter, note }) => {
  serveDocument(company, LONG_DOCUMENT)
  await app.open({ as: 'returning' })
  await openProduct(page, company, 'test', 40)
  await expect(page.getByRole('tab', { selected: true }).last()).toHaveText('Chapter 2')
  // Ten sections on from Chapter 2 is Chapter 12, and the same way back leads to Chapter 2. One
  // chapter less is accepted, since the height of the rows is only approximate.
  for (const [points, endsAt] of [
    [TEN_SECTIONS, /^Chapter 1[12]$/],
    [-TEN_SECTIONS, /^Chapter [12]$/],
  ] as const) {
    const scroll = await meter.measure(() => scrollBy(page, points))
    await expect(page.getByRole('tab', { selected: true }).last()).toHaveText(endsAt)
    note('frames a second', scroll.framesPerSecond, { atLeast: 55 })
    note('longest frame (ms)', scroll.longestFrameMs, { atMost: 50 })
    note('components drawn', scroll.components)
    note('sections mounted', await page.getByRole('button', { name: /^Show more/ }).count(), { atMost: 6 })
    note('closed sheets with content', await page.getByText(/^The end of chapter/).count(), { atMost: 0 })
  }
})
