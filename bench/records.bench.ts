/*
 * Measures a long timeline of records: how it opens, what a bookmark redraws and how it scrolls.
 * The answer of the company is caught on its way to the page and repeated until it has 500
 * entries. Each round then opens the tab, presses a bookmark, scrolls and goes back.
 */
import type { Page } from '@playwright/test'
import { expect } from '../e2e/support/app'
import { bench } from './support/bench'
import { scrollBy } from './support/scroll'

const ROWS = 500
const TIMELINE = '/health_profile/timeline/'
/** Time for the toast to slide in. */
const SLIDE_MS = 600
/** No frame may be missed. If one frame is late, it takes 33.3 ms, which is noted as 33. */
const FRAME = { atMost: 32 }

type Entry = { id: number; type: string; timestamp: string }
type Records = { timeline: Entry[] } & Record<string, { id: number }[]>

/** Repeats the family's records of all kinds many times. */
const repeated = (records: Records): object => {
  // A timeline of 12 entries gives 42 rounds, which makes 504 entries, later cut to 500. The id 7
  // becomes 7, 100007, 200007 and so on. Ids stay unique as long as they are below 100,000, and
  // the timeline needs at least one entry.
  const rounds = Array.from(
    { length: Math.ceil(ROWS / records.timeline.length) },
    (_, round) => round * 100_000,
  )
  // Every list gets the same shifts, so an id that the timeline shares with another list still
  // matches in each round.
  const again = ([list, entries]: [string, { id: number }[]]) => [
    list,
    rounds.flatMap(shift => entries.map(entry => ({ ...entry, id: entry.id + shift }))),
  ]
  const { timeline, ...lists } = Object.fromEntries(Object.entries(records).map(again))
  return { ...lists, timeline: timeline.slice(0, ROWS) }
}

const fillTimeline = (page: Page) =>
  page.route(`**${TIMELINE}*`, async route => {
    // Fetches without the query, so that nothing the app asks for there changes the answer.
    const response = await route.fetch({ url: route.request().url().split('?')[0]! })
    await route.fulfill({ response, json: repeated(await response.json()) })
  })

bench(`a timeline of ${ROWS} records`, async ({ app, company, page, meter, note }) => {
  await fillTimeline(page)
  await app.open({ as: 'returning' })
  await app.tab('Records').waitFor()
  // As on a phone's network, the placeholders stand before the answer comes.
  company.faults.add({ path: TIMELINE, harm: { kind: 'slow', ms: 500 } })
  const records = page.getByTestId('record')

  for (let round = 0; round < 3; round++) {
    const opening = await meter.measure(() => app.tab('Records').tap(), { until: '[data-testid=record]' })
    note('first cards after the answer (ms)', opening.shownAfterAnswerMs(TIMELINE), { atMost: 400 })
    note('opening: components drawn', opening.components)

    const press = await meter.measure(() => page.getByRole('checkbox', { name: 'Bookmark' }).first().tap(), {
      thenMs: SLIDE_MS,
    })
    note('a bookmark: cards redrawn', await press.redrawn(records), { atMost: 1 })

    const scroll = await meter.measure(() => scrollBy(page, 6_000))
    note('scrolling: 95% of the frames take at most (ms)', scroll.usualFrameMs, FRAME)
    note('scrolling: longest frame (ms)', scroll.longestFrameMs)
    await page.getByRole('button', { name: 'Back' }).tap()
    // The old cards must be gone, or the next round could take one of them for its first card.
    await expect(records).toHaveCount(0)
  }
})
