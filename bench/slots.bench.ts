/*
 * Measures how soon the slots show after their answer, and what a tap on one of them costs. The
 * bench runs against a company of its own, whose clock starts at midnight in India. The first loop
 * goes back and opens the slots again, and the second taps the chips of the morning one after the
 * other.
 */
import { cartWithAddress, DAY_PLAN, ITEMS } from '../e2e/slots/slotSteps'
import { expect } from '../e2e/support/app'
import { button } from '../e2e/support/button'
import { leaveMemberDetails, openMemberDetails, priced, stepButton } from '../e2e/support/memberDetailsSteps'
import { startCompany } from '../services/company'
import { indianDate, indianMoment } from '../services/data/indianTime'
import { bench as base } from './support/bench'

const ROUNDS = 5
const CHIP = '[aria-label=Morning] [role=radio]'

const bench = base.extend({
  // The scheduler's day has just begun, so all its 32 slots are free.
  company: async ({}, use) => {
    // At 15:30 in India this is 15.5 hours, or 55,800,000 ms. The company's clock stays that far
    // behind, so it starts at 00:00 of the same day and runs on normally.
    const behindMs = Date.now() - indianMoment(indianDate(Date.now()), '00:00')
    const company = await startCompany({ now: () => Date.now() - behindMs })
    await use(company)
    await company.close()
  },
})

// So tall that the first chips are in view.
bench.use({ viewport: { width: 412, height: 915 } })

bench('three collections with 32 slots a day', async ({ app, company, page, meter, note }) => {
  await openMemberDetails(app, cartWithAddress([ITEMS.fasting, ITEMS.afterMeal, ITEMS.urine24]))
  // As on a phone's network, the placeholders stand before the answer comes.
  company.faults.add({ ...DAY_PLAN, harm: { kind: 'slow', ms: 800 } })
  await leaveMemberDetails(page)
  await expect(page.getByText('3 Collections Required')).toBeVisible()

  for (let round = 0; round < ROUNDS; round++) {
    await button(page, 'Back').tap()
    // Waits for the price, so that its drawing doesn't fall into the measurement.
    await priced(page)
    const load = await meter.measure(() => stepButton(page).tap(), { until: CHIP })
    note('the chips after the answer (ms)', load.shownAfterAnswerMs(DAY_PLAN.path), { atMost: 200 })
    note('opening: components drawn', load.components)
  }

  const chips = page.locator(CHIP)
  for (let round = 0; round < ROUNDS; round++) {
    // The locator counts from 0 and the selector from 1: round 2 taps the third chip and waits
    // until :nth-child(3) is checked.
    const tap = await meter.measure(() => chips.nth(round).tap(), {
      until: `${CHIP}:nth-child(${round + 1})[aria-checked=true]`,
      thenMs: 300,
    })
    note('a tap on a chip shows (ms)', tap.shownAfterPressMs, { atMost: 50 })
    note('a tap: requests for slots', tap.requests({ path: '/task/*' }), { atMost: 0 })
    // Two may change: the chip that was chosen before and the one that is chosen now.
    note('a tap: chips and days redrawn', await tap.redrawn(page.getByRole('radio')), { atMost: 2 })
    note('a tap: components drawn', tap.components)
  }
})
