/*
 * Measures the summary for a full cart: how soon the price shows after its answer, and what is
 * redrawn while nobody touches the screen. The way there leads once through the member details,
 * and each round then goes from the slots to the summary and back.
 */
import { ESTIMATION } from '../e2e/payment/summarySteps'
import { cartWithAddress } from '../e2e/slots/slotSteps'
import { button } from '../e2e/support/button'
import { leaveMemberDetails, openMemberDetails, stepButton } from '../e2e/support/memberDetailsSteps'
import { storedCart } from '../e2e/support/storedCart'
import { bench } from './support/bench'
import { FULL_CART } from './support/fullCart'

const ROUNDS = 3
const PRICED = '[aria-label^="Pay ₹"]'

bench('the summary of 8 patients with 50 items', async ({ app, page, meter, note }) => {
  // Only the address is taken from this empty cart. It joins the full one, which would otherwise
  // be used without it.
  const { selectedAddress } = cartWithAddress([]).kept.newCart
  const newCart = { ...storedCart(FULL_CART.cart, FULL_CART.checkups).newCart, selectedAddress }
  await openMemberDetails(app, { ...FULL_CART, kept: { ...FULL_CART.kept, newCart } })
  // The first press brings the question about the doctor into view.
  await stepButton(page).tap()
  await page.getByText('Please select an option from below').waitFor()
  await leaveMemberDetails(page)
  const confirm = button(page, 'Confirm Slot')

  for (let round = 0; round < ROUNDS; round++) {
    await confirm.waitFor()
    // The extra second leaves time for a second estimation, which the limit of one would then
    // reveal.
    const opening = await meter.measure(() => confirm.tap(), { until: PRICED, thenMs: 1_000 })
    note('opening: estimations sent', opening.requests(ESTIMATION), { atMost: 1 })
    note('the price after its answer (ms)', opening.shownAfterAnswerMs(ESTIMATION.path), { atMost: 100 })
    note('opening: components drawn', opening.components)

    // Nothing is pressed here, so whatever is redrawn comes from the screen itself.
    const ticking = await meter.measure(() => page.waitForTimeout(3_000))
    const others = page.getByRole('button').or(page.getByRole('heading'))
    note('3 seconds: buttons and titles redrawn', await ticking.redrawn(others), { atMost: 0 })
    note('3 seconds: components drawn', ticking.components)
    await button(page, 'Back, Review your order').tap()
  }
})
