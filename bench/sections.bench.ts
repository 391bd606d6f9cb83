import { expectAt, frontCard, pagerOf, swipeOn } from '../e2e/product-sections/carousel'
import { expect } from '../e2e/support/app'
import { scrollDownTo, sectionTitled } from '../e2e/support/pages'
import { bench } from './support/bench'

/** Time for the pager to come to rest. */
const MOVE_MS = 1_000
/** Time for the button to change its face, and for the toast and the cart's bar to come in. */
const SLIDE_MS = 600

bench('swiping product cards, and pressing them into the cart', async ({ app, page, meter, note }) => {
  await app.open({ as: 'returning' })
  const section = sectionTitled(page, 'Most Booked Tests')
  await scrollDownTo(page, section)
  await expect(pagerOf(section)).toBeVisible()
  await scrollDownTo(page, pagerOf(section))
  const cards = page.getByTestId('product-card')

  for (let slide = 2; slide <= 6; slide++) {
    // Marks the cards that are there already. Other cards are drawn for the first time during the swipe, and don't
    // count.
    await cards.evaluateAll(all => all.forEach(card => card.setAttribute('data-was-there', '')))
    const swipe = await meter.measure(() => swipeOn(section), { thenMs: MOVE_MS })
    note('swipe: frames a second', swipe.framesPerSecond, { atLeast: 55 })
    note('swipe: longest frame (ms)', swipe.longestFrameMs, { atMost: 50 })
    note('swipe: cards redrawn', await swipe.redrawn(page.locator('[data-was-there]')), { atMost: 0 })
    note('swipe: components drawn', swipe.components)
    await expectAt(section, slide)

    const name = await frontCard(section).locator('[dir]').first().innerText()
    const others = cards.filter({ hasNot: page.getByText(name, { exact: true }) })
    const toggle = frontCard(section).getByRole('button', { name: 'Add to Cart' })
    // In a browser the last pressed button keeps the focus. When it loses the focus, it is drawn again.
    await toggle.focus()
    const press = await meter.measure(() => toggle.tap(), { thenMs: SLIDE_MS })
    note('cart press: cards of other products redrawn', await press.redrawn(others), { atMost: 0 })
    note('cart press: cards of the product redrawn', await press.redrawn(cards))
    note('cart press: longest frame (ms)', press.longestFrameMs)
    note('cart press: components drawn', press.components)
  }
})
