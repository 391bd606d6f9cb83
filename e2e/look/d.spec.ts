/*
 * Prints how the page scrolls between adding a second member and pressing the step button. The
 * page's console is passed on to the terminal, and the result is there to be read, as the test
 * states no expectation itself.
 */
import { test } from '../support/app'
import { openMemberDetails, stepButton, priced } from '../support/funnel'
test('d', async ({ app, page }) => {
  await page.setViewportSize({ width: 360, height: 860 })
  page.on('console', m => console.log(m.text()))
  await openMemberDetails(app, { cart: [40, 139, 6101], checkups: [12] })
  await page.getByRole('button', { name: 'Add another member' }).click()
  await page.waitForTimeout(1500)
  // The wrappers log before they call the original, so `scrollTop` is the position the scroll
  // starts from.
  await page.evaluate(() => {
    for (const k of ['scroll', 'scrollTo'] as const) {
      const o = Element.prototype[k] as any
      Element.prototype[k] = function (this: Element, ...a: any[]) {
        console.log(performance.now(), k, JSON.stringify(a), this.scrollTop, this.scrollHeight)
        o.apply(this, a)
      }
    }
    // Scroll events of elements don't bubble, so the listener has to catch them in the capture
    // phase.
    addEventListener('scroll', e => console.log(performance.now(), 'at', (e.target as any).scrollTop), true)
  })
  await priced(page)
  await stepButton(page).click()
  await page.waitForTimeout(1500)
})
