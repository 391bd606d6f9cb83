import { expect } from '../e2e/support/app'
import { atRest } from '../e2e/support/sheets'
import { bench } from './support/bench'
import { FULL_CART } from './support/fullCart'

/** The first opening takes twice as long as the others: a browser compiles what it runs first, on phones all is compiled. */
const ROUNDS = 5
/** Time for the sheet or a toast to slide. */
const SLIDE_MS = 600

bench('a cart of 50 items for 8 patients', async ({ app, page, meter, note }) => {
  await app.open({ as: 'returning', ...FULL_CART })
  await expect(page.getByText('45 Tests & 5 Checkups')).toBeVisible()
  const sheet = page.getByRole('dialog')
  const removers = sheet.getByRole('button', { name: /^Remove / })

  for (let round = 0; round < ROUNDS; round++) {
    const opening = await meter.measure(
      () => page.getByRole('button', { name: 'View details', exact: true }).tap(),
      {
        until: '[role=dialog] [role=heading]',
        thenMs: SLIDE_MS,
      },
    )
    note('the sheet starts to open (ms)', opening.shownAfterPressMs, { atMost: 100, isOutOfReach: true })
    note('opening: frames a second', opening.framesPerSecond)
    note('opening: components drawn', opening.components)
    await atRest(sheet)

    const removal = await meter.measure(() => removers.nth(1).tap(), { thenMs: SLIDE_MS })
    note('removing: other rows redrawn', await removal.redrawn(removers.locator('../..')), { atMost: 0 })
    note('removing: longest frame (ms)', removal.longestFrameMs, { atMost: 50, isOutOfReach: true })
    note('removing: components drawn', removal.components)
    note('removing: leads sent', removal.requests({ path: '/customer/lead/', method: 'POST' }), { atMost: 1 })

    await sheet.getByRole('button', { name: 'Hide details' }).tap()
    await expect(sheet).toBeHidden()
  }
})
