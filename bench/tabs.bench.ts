import { bench } from './support/bench'

const ROUND = ['Tests', 'Checkups', 'Home']
/** Time for the mark to slide to the new tab. */
const SLIDE_MS = 400

bench('switching tabs', async ({ app, page, meter, note }) => {
  await app.open({ as: 'returning' })
  // Draws each page once before the measuring begins.
  for (const name of ROUND) await app.tab(name).tap()

  for (const name of [...ROUND, ...ROUND]) {
    const until = `[role=tab][aria-label=${name}][aria-selected=true]`
    const tap = await meter.measure(() => app.tab(name).tap(), { until, thenMs: SLIDE_MS })
    note('the tab shows as chosen (ms)', tap.shownAfterPressMs, { atMost: 100 })
    note('frames a second', tap.framesPerSecond, { atLeast: 55, isOutOfReach: true })
    note('longest frame (ms)', tap.longestFrameMs, { atMost: 50, isOutOfReach: true })
    note('commits', tap.commits)
    note('components drawn', tap.components)
    note('tab buttons redrawn', await tap.redrawn(page.getByRole('tab')))
    note('requests to the company', tap.requests() - tap.requests({ host: 'OUTSIDE_SERVICES_HOST' }))
  }

  const before = await meter.memoryMb()
  for (let round = 0; round < 10; round++) for (const name of ROUND) await app.tab(name).tap()
  note('memory (MB)', before)
  note('memory after ten more rounds (times as much)', (await meter.memoryMb()) / before, { atMost: 1.1 })
})
