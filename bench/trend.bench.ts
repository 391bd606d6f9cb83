import type { Page } from '@playwright/test'
import { openMemberPage, raiseSheet } from '../e2e/health-profile/memberPageSteps'
import { bench } from './support/bench'

const VALUES = 50
/** Time for the card to unfold. */
const UNFOLDING_MS = 500
const MONTH_MS = 30 * 24 * 60 * 60 * 1000

type Entry = { investigation_data_points: { id: number; reported_at: string }[] }

/** Gives every parameter a long history: it repeats the values, a month apart. */
const fillTrends = (page: Page) =>
  page.route('**/health_profile/important_investigations/*', async route => {
    const response = await route.fetch()
    const answer: { investigations: Entry[] } = await response.json()
    for (const entry of answer.investigations) {
      const points = entry.investigation_data_points
      entry.investigation_data_points = Array.from({ length: VALUES }, (_, at) => ({
        ...points[at % points.length]!,
        id: points[0]!.id + at,
        reported_at: new Date(Date.parse(points[0]!.reported_at) - at * MONTH_MS).toISOString(),
      }))
    }
    await route.fulfill({ response, json: answer })
  })

bench(`a trend of ${VALUES} values`, async ({ app, company, page, meter, note }) => {
  await fillTrends(page)
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  // An unfolded card is taller than the part of the sheet that shows at rest.
  await raiseSheet(page)
  const trends = page.getByRole('button', { name: 'Trend of' })
  // The newest value, at the far end.
  const until = '[role=radio][aria-checked=true]'

  for (let round = 0; round < 4; round++) {
    const opening = await meter.measure(() => trends.first().tap(), { until, thenMs: UNFOLDING_MS })
    note(round ? 'opens after (ms)' : 'the first one opens after (ms)', opening.shownAfterPressMs, {
      atMost: 300,
    })
    note('components drawn', opening.components)
    await trends.first().tap()
    await page.locator(until).waitFor({ state: 'detached' })
  }
})
