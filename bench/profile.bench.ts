/*
 * Opens the account five times while both API hosts answer slowly, so that the screen has to show
 * without waiting for them.
 */
import { button } from '../e2e/support/button'
import { bench } from './support/bench'

/** After this time the app has fetched the code of the screens that may come next, in quiet moments. */
const LOOKING_AROUND_MS = 5_000
const ANSWERS_TAKE_MS = 2_000

bench('opening the account', async ({ app, page, company, meter, note }) => {
  await app.open({ as: 'returning' })
  await button(page, 'Account and settings').waitFor()
  await page.waitForTimeout(LOOKING_AROUND_MS)
  for (const host of ['API_HOST', 'API_HOST_V2'] as const)
    company.faults.add({ host, harm: { kind: 'slow', ms: ANSWERS_TAKE_MS } })

  for (let round = 0; round < 5; round++) {
    const until = '[aria-label="Change your photo"]'
    // If the screen shows within 300 ms, the measurement ends after about 1300 ms, before the
    // slowed answers come at 2000 ms.
    const tap = await meter.measure(() => button(page, 'Account and settings').tap(), {
      until,
      thenMs: 1_000,
    })
    note('shows after the tap, before any answer (ms)', tap.shownAfterPressMs, { atMost: 300 })
    note('longest frame (ms)', tap.longestFrameMs)
    note('components drawn', tap.components)
    const sent = tap.requests() - tap.requests({ host: 'OUTSIDE_SERVICES_HOST' })
    note('requests to the company', sent, { atMost: 5 })
    await button(page, 'Back').tap()
    await button(page, 'Account and settings').waitFor()
    // These 4000 ms let the slowed answers of this round arrive, so that they don't disturb the
    // next measurement.
    await page.waitForTimeout(2 * ANSWERS_TAKE_MS)
  }
})
