/*
 * Measures the search and the adding of a test to a full cart. In the first bench each round types
 * one key, asks for many results, scrolls through them and clears the field, so that the next
 * round begins from the same state. The second bench presses the same button again and again, and
 * notes whether cards of other products are redrawn.
 */
import { expect } from '../e2e/support/app'
import { openSearch, resultCard, resultCards, SEARCH_REQUEST, searchField } from '../e2e/support/searchSteps'
import { bench } from './support/bench'
import { FULL_CART } from './support/fullCart'
import { scrollBy } from './support/scroll'

const ROUNDS = 5
/** Finds more than 50 tests, and some 40 checkups. */
const BROAD_QUERY = 'c c'
const LATE_RESULT = '[role=group][aria-label="Complete Blood Count with ESR"]'
/** Shorter than the pause after which the search begins. */
const KEYSTROKE_MS = 100
/** Time for the toast to slide in. */
const SLIDE_MS = 600

bench('searching', async ({ app, company, page, meter, note }) => {
  await app.open({ as: 'returning' })
  await app.tab('Home').waitFor()
  const opening = await meter.measure(() => openSearch(page, company, 'test'), { thenMs: SLIDE_MS })
  note(
    'opening: requests for the comparison',
    opening.requests({ path: '/checkup-comparison/', method: 'GET' }),
    {
      atMost: 2,
    },
  )
  note('opening: components drawn', opening.components)

  for (let round = 0; round < ROUNDS; round++) {
    await searchField(page).focus()
    // The measurement goes on for only 100 ms after the key, so that it shows the cost of the key
    // alone and not that of a search.
    const key = await meter.measure(() => page.keyboard.press('c'), { thenMs: KEYSTROKE_MS })
    note('a keystroke: cards redrawn', await key.redrawn(resultCards(page)), { atMost: 0 })
    note('a keystroke: longest frame (ms)', key.longestFrameMs, { atMost: 50 })
    note('a keystroke: components drawn', key.components)

    // As on a phone's network, the loader stands before the answer comes.
    const stopDelay = company.faults.add({ ...SEARCH_REQUEST, harm: { kind: 'slow', ms: 500 } })
    // Replaces the single letter by the whole query at once, so the pause before the search begins
    // only once.
    const answer = await meter.measure(() => searchField(page).fill(BROAD_QUERY), { until: LATE_RESULT })
    // Without this, the delay would stay for later requests, and each round would add another one.
    stopDelay()
    note('50 results: first cards after the answer (ms)', answer.shownAfterAnswerMs('/search/'), {
      atMost: 100,
    })
    note('50 results: components drawn', answer.components)

    const scroll = await meter.measure(() => scrollBy(page, 6_000))
    note('scrolling: frames a second', scroll.framesPerSecond, { atLeast: 55 })
    note('scrolling: longest frame (ms)', scroll.longestFrameMs)

    await page.getByRole('button', { name: 'Clear search' }).tap()
    await expect(page.getByRole('heading', { name: 'Frequently booked tests' })).toBeVisible()
  }
})

bench('adding to a cart of 50 items for 8 patients', async ({ app, company, page, meter, note }) => {
  await app.open({ as: 'returning', ...FULL_CART })
  await openSearch(page, company, 'test')
  // A test that isn't in the cart yet.
  const name = 'Complete Blood Count'
  // The pattern also fits a name that begins with "Added", so the button is found before and after
  // a press.
  const control = resultCard(page, name).getByRole('button', { name: /^Add/ })
  // Compares the whole label, so the card of "Complete Blood Count with ESR" still counts as
  // another card.
  const otherCards = page.locator(`[role=group]:not([aria-label="${name}"])`)

  for (let round = 0; round < ROUNDS; round++) {
    const until = `[aria-label="Added ${name}"]`
    const adding = await meter.measure(() => control.tap(), { until, thenMs: SLIDE_MS })
    note('"Added" shows (ms)', adding.shownAfterPressMs, { atMost: 100 })
    note('other cards redrawn', await adding.redrawn(otherCards), { atMost: 0 })
    note('components drawn', adding.components)
    // Undoes the press outside the measurement, so that "Added" is new again in the next round.
    await control.tap()
  }
})
