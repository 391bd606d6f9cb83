import { numberField, sheet, SHEETS } from '../e2e/assisted-purchase/helpSteps'
import { button } from '../e2e/support/button'
import { homeWith } from '../e2e/support/homeWith'
import { atRest } from '../e2e/support/sheets'
import { bench } from './support/bench'

const CHANNELS = [
  ['Order on Call', 'form'],
  ['Upload Prescription', 'sources'],
] as const
/** Time for a sheet to rise. */
const RISE_MS = 500
/** After this time the app has fetched the code and the content of the sheets, in quiet moments. */
const LOOKING_AROUND_MS = 5_000

bench('asking for help', async ({ app, page, meter, note }) => {
  await app.open({ as: 'returning' })
  await button(page, 'Order on Call').waitFor()
  await page.waitForTimeout(LOOKING_AROUND_MS)

  for (let round = 0; round < 3; round++)
    for (const [channel, name] of CHANNELS) {
      const until = `[role=dialog][aria-label="${SHEETS[name]}"]`
      const tap = await meter.measure(() => button(page, channel).tap(), { until, thenMs: RISE_MS })
      note(`"${channel}" starts its sheet (ms)`, tap.shownAfterPressMs, { atMost: 100 })
      note('components drawn for a sheet', tap.components)
      await atRest(sheet(page, name))
      await page.keyboard.press('Escape')
      await sheet(page, name).waitFor({ state: 'detached' })
    }
})

bench('typing the number to be called at', async ({ app, page, company, meter, note }) => {
  // A page without banners, which turn by themselves.
  homeWith(company, { key: 'IconGridSection', data: { title: 'Checkups by kind', tagGroup: 1 } })
  await app.open({ as: 'returning' })
  await button(page, 'Order on Call').tap()
  await atRest(sheet(page, 'form'))
  await numberField(page).clear()
  const behind = page.locator('[inert]')
  for (const digit of '98765') {
    const key = await meter.measure(() => page.keyboard.press(digit), { thenMs: 100 })
    note('a keystroke redraws of the page behind', await key.redrawn(behind), { atMost: 0 })
    note('components drawn for a keystroke', key.components)
    note('longest frame of a keystroke (ms)', key.longestFrameMs, { atMost: 50 })
  }
})
