import { expectAt, pagerOf, swipeOn } from '../e2e/product-sections/carousel'
import { expect } from '../e2e/support/app'
import { pageList, scrollDownTo, sectionTitled } from '../e2e/support/pages'
import { bench } from './support/bench'
import { scrollBy } from './support/scroll'

/** Time for the pager to come to rest, and for the title to follow. */
const MOVE_MS = 1_000

bench('swiping ten active orders, whose pictures move', async ({ app, page, meter, note }) => {
  await app.open({ as: 'ordering', at: 'hyderabad' })
  const section = sectionTitled(page, /^My Active Orders/)
  await scrollDownTo(page, pagerOf(section))
  await expectAt(section, 1)
  const cards = page.getByTestId('order-card')

  for (let order = 2; order <= 10; order++) {
    // Marks the cards that are there already. Other cards are drawn for the first time during the swipe, and don't
    // count.
    await cards.evaluateAll(all => all.forEach(card => card.setAttribute('data-was-there', '')))
    const swipe = await meter.measure(() => swipeOn(section), { thenMs: MOVE_MS })
    note('swipe: frames a second', swipe.framesPerSecond, { atLeast: 55 })
    note('swipe: longest frame (ms)', swipe.longestFrameMs, { atMost: 50 })
    note('swipe: cards redrawn', await swipe.redrawn(page.locator('[data-was-there]')), { atMost: 0 })
    note('swipe: components drawn', swipe.components)
    await expectAt(section, order)
  }
})

bench('scrolling down Home with ten active orders', async ({ app, page, meter, note }) => {
  await app.open({ as: 'ordering', at: 'hyderabad' })
  await expect(page.getByRole('heading', { name: 'WHY VELZIN?' })).toBeAttached()
  await expect(page.getByTestId('order-card').first()).toBeAttached()
  const length = () => pageList(page).evaluate(list => list.scrollHeight - list.clientHeight)

  for (const when of ['first time', 'again', 'again']) {
    const way = await length()
    const down = await meter.measure(() => scrollBy(page, way))
    const isOutOfReach = when === 'first time'
    note(`${when}: frames a second`, down.framesPerSecond, { atLeast: 55, isOutOfReach })
    note(`${when}: longest frame (ms)`, down.longestFrameMs, { atMost: 50, isOutOfReach })
    // Scrolls back, since after a jump the list would draw all its rows for the first time again.
    await scrollBy(page, -(await length()))
  }
})
