/*
 * Leaves the app for hours or days and checks what it renews on return and what it leaves as it
 * was. Order states change through company.orderDesk, and prices through raisePrices, which
 * rewrites answers on their way to the browser. Faults lose, refuse or slow down single answers,
 * to show that the app asks again or keeps what it has. Where a test waits for a logged request,
 * it clears the log or compares counts, so that an older entry can't pass for the new one.
 */
import type { Locator, Page } from '@playwright/test'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { cards, frontCard, ORDERS } from '../active-orders/orderCards'
import { openMemberPage, switchMember, VALUES } from '../health-profile/memberPageSteps'
import { openTimeline, records, TIMELINE } from '../health-records/timelineSteps'
import { orderThatIs } from '../order-tracking/trackerSteps'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { scrollDownTo } from '../support/pages'
import { DOCUMENT_REQUEST } from '../support/productPageSteps'

const HOUR_MS = 60 * 60 * 1000
const NOW = new Date().toISOString()
const LOST = { kind: 'broken' } as const
const PRICES = { path: '/customer/tests/' }

/** From now on, the products at this path cost so many rupees more. */
const raisePrices = (page: Page, rupees: number, path: string | RegExp = /\/customer\/tests\/$/) =>
  page.route(
    ({ pathname }) => pathname.search(path) >= 0,
    async route => {
      // A fault can break this request too. Then the app's own request is aborted, so it sees a
      // lost answer and the test doesn't stop with an error.
      const response = await route.fetch().catch(() => undefined)
      if (!response) return route.abort()
      // Only whole numbers right after consumerPrice change: with 50 rupees more, 400 becomes 450.
      // Number() is needed, or the two would be joined as text when one of them is a string.
      const body = (await response.text()).replace(
        /("consumerPrice":)(\d+)/g,
        (_text, name, price) => name + (Number(price) + rupees),
      )
      await route.fulfill({ response, body })
    },
  )

test('back from another app, Home shows how the orders are by now, even if the first answer is lost', async ({
  app,
  company,
  page,
}) => {
  const [order] = company.orders.ofCustomer(KNOWN_NUMBERS.delhi)
  // The state is set before the app opens, so the card has a known start from which to change.
  company.orderDesk.setStatus(order!, 'confirmed')
  await app.open({ as: 'delhi', at: 'noida', now: NOW })
  await scrollDownTo(page, frontCard(page))
  await expect(frontCard(page)).toContainText('Slot confirmed')
  await app.leaveFor(9 * HOUR_MS, () => company.orderDesk.setStatus(order!, 'completed'))
  await expect(frontCard(page)).toContainText('Reports ready')

  // Only one answer gets lost. The card can't vanish unless the app asks once more.
  company.faults.add({ ...ORDERS, harm: LOST, times: 1 })
  await app.leaveFor(9 * HOUR_MS, () => company.orderDesk.setStatus(order!, 'cancelled'))
  await expect(cards(page)).toHaveCount(0)
})

test('a report that came meanwhile stands at the top of the records, and then they scroll as before', async ({
  app,
  company,
  page,
}) => {
  const order = company.orders.all().find(({ id }) => id === 'BLR7204118')!
  await openTimeline(app, { now: NOW })
  const awaited = records(page, 'Generating Digital Reports')
  await expect(awaited).toBeInViewport()
  // The wheel acts where the mouse is, so it has to be over the list first. Scrolling away and
  // back shows that the list moves and is at its top before the app is left.
  await page.mouse.move(180, 500)
  await page.mouse.wheel(0, 600)
  await expect(awaited).not.toBeInViewport()
  await page.mouse.wheel(0, -600)
  await expect(awaited).toBeInViewport()

  company.faults.add({ ...TIMELINE, harm: LOST, times: 1 })
  await app.leaveFor(9 * HOUR_MS, () => company.orderDesk.setStatus(order, 'completed'))
  const report = records(page, 'Source: Velzin Labs').first()
  await expect(report).toBeInViewport()
  // Whole pixels, so that fractions don't upset the exact comparison below.
  const top = () => report.evaluate(card => Math.round(card.getBoundingClientRect().top))
  const start = await top()
  // Each turn of 60 px must lift the card by as much: it stands 60, 120 and then 180 px above its
  // start. A list that held on to its top, or jumped, would fail.
  for (const offset of [60, 120, 180]) {
    await page.mouse.wheel(0, 60)
    await expect.poll(top).toBe(start - offset)
  }
})

test('a member’s page asks for the values again without a trace: her search stays, and so do the buttons', async ({
  app,
  company,
  page,
}) => {
  const asked = () => company.log.find(VALUES).length
  async function comeBack() {
    // Counted before leaving, so that the poll ends only with a request made after the return.
    const before = asked()
    await app.leaveFor(9 * HOUR_MS)
    await expect.poll(asked).toBeGreaterThan(before)
  }
  await openMemberPage({ app, company, page }, 'Tara Nair', { now: NOW })
  const sample = page.getByRole('switch', { name: 'Sample Snapshot' })
  await expect(sample).toBeVisible()
  // The slow answer leaves time to look at the page while the values are still on their way.
  const endDelay = company.faults.add({ ...VALUES, harm: { kind: 'slow', ms: 5_000 } })
  await comeBack()
  // isVisible() looks once and doesn't wait. An expectation that retries would also pass if the
  // switch went away and came back.
  expect(await sample.isVisible()).toBe(true)
  endDelay()

  await switchMember(page, 'Meera Raghavan')
  const search = page.getByPlaceholder('Search for Parameters')
  await search.fill('vitamin')
  await comeBack()
  await expect(search).toHaveValue('vitamin')
})

test('after an hour away the cart is priced again, even if the first answer is lost', async ({
  app,
  company,
  page,
}) => {
  const BLOOD_COUNT = 40
  await app.open({ as: 'returning', cart: [BLOOD_COUNT], now: NOW })
  // The first pricing must be over before the old price is read and the prices rise.
  await expect.poll(() => company.log.last(PRICES)?.status).toBe(200)
  const { discountedPrice: old } = (await app.kept('cartTests')).entities[BLOOD_COUNT]
  await raisePrices(page, 50)

  company.log.clear()
  await app.leaveFor(HOUR_MS / 2)
  // The answer about orders shows that the app has noticed the return, so the lack of a price
  // request below isn't just a matter of looking too early.
  await expect.poll(() => company.log.last(ORDERS)?.status).toBe(200)
  expect(company.log.find(PRICES)).toEqual([])
  // Added after the half hour, in which no prices are asked for, so it hits the first price
  // request after the full hour.
  company.faults.add({ ...PRICES, harm: LOST, times: 1 })
  await app.leaveFor(HOUR_MS)
  await expect(page.getByText('Prices updated for few tests/checkups')).toBeVisible()
  await button(page, 'View details').click()
  await expect(page.getByRole('dialog', { name: 'Your cart' })).toContainText(`₹${old + 50}`)
})

test('tests from a list that was left open for two nights come into the cart at today’s prices', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'returning', now: NOW })
  await app.tab('Tests').click()
  const add = page.getByRole('button', { name: /^Add/ }).filter({ visible: true })
  await add.first().waitFor()
  // Raised once the list is loaded, so the list still holds the old prices and only later answers
  // bring the new ones.
  await raisePrices(page, 100)
  await app.leaveFor(48 * HOUR_MS)
  // The 2 seconds leave time to read the old prices from the cart before the new ones replace
  // them.
  company.faults.add({ ...PRICES, harm: { kind: 'slow', ms: 2_000 } })
  await add.first().click()
  await add.first().click()
  const pricesInCart = async () =>
    Object.values<{ discountedPrice: number }>((await app.kept('cartTests')).entities).map(
      ({ discountedPrice }) => discountedPrice,
    )
  // Two entries show that the second click added another product, not the same one again.
  await expect.poll(async () => (await pricesInCart()).length).toBe(2)
  const old = await pricesInCart()
  // Every product must have risen by the full 100: prices of 300 and 450 become 400 and 550.
  await expect.poll(pricesInCart).toEqual(old.map(price => price + 100))
  await expect(page.getByText('Prices updated for few tests/checkups')).toBeVisible()
})

test('products that were left open for two nights show today’s prices, and stay if these don’t come', async ({
  app,
  company,
  page,
}) => {
  const FREQUENT = { path: '/customer/tests/frequent/' }
  const mostBooked = page.getByTestId('section-carousel').filter({ visible: true, hasText: 'Most Booked' })
  const card = mostBooked.getByTestId('product-card').first()
  const price = page
    .getByText(/^₹\d+$/)
    .filter({ visible: true })
    .first()
  // Goes away twice for two nights. After the first return the new price is refused and the old
  // one has to stay, after the second it arrives. The part must already show a price in rupees,
  // which serves as the start.
  async function expectRenewal(part: Locator, request: { path: string }) {
    const old = Number((await part.innerText()).match(/₹(\d+)/)?.[1])
    // The path is searched for as a pattern within the address, so a star meant as a wildcard in
    // the log has to go.
    await raisePrices(page, 100, request.path.replace('*', ''))
    company.log.clear()
    company.faults.add({ ...request, harm: { kind: 'refused', status: 500 }, times: 1 })
    await app.leaveFor(48 * HOUR_MS)
    // Only after the refusal does the old price prove anything; before it, the answer could still
    // be on its way.
    await expect.poll(() => company.log.last(request)?.status).toBe(500)
    await expect(part).toContainText(`₹${old}`)
    await app.leaveFor(48 * HOUR_MS)
    await expect(part).toContainText(`₹${old + 100}`)
  }
  await app.open({ as: 'returning', now: NOW })
  await app.tab('Tests').click()
  await expectRenewal(card, FREQUENT)
  await card.getByText('View Details').click()
  await expectRenewal(price, DOCUMENT_REQUEST)
  await expect(button(page, 'Share')).toBeVisible()
})

test('if a message opens an order’s page while the tokens are renewed, the page gets the new ones', async ({
  app,
  company,
  page,
}) => {
  const CONTENT = { path: '/web-order/tracking/content' }
  const { id, uuid } = orderThatIs(company, 'completed')
  await app.open({ as: 'ordering', at: 'hyderabad', now: NOW })
  await expect.poll(() => company.log.last(ORDERS)?.status).toBe(200)
  const title = page.frameLocator('iframe[title="Web page"]').getByText(`Order ${id}`)
  // Holds back the renewal of the tokens, so that the order's page opens while it is still under
  // way.
  const endDelay = company.faults.add({ path: '/user/refresh/token/', harm: { kind: 'slow', ms: 5_000 } })
  await app.leaveFor(25 * HOUR_MS)
  company.openLink({ ROUTE: 'tracking-page', ACTION: 'navigate', id, token: uuid })
  await expect(title).toBeVisible()
  endDelay()
  const { accessToken: old } = await app.kept('auth')
  await expect.poll(async () => (await app.kept('auth')).accessToken).not.toBe(old)
  const { accessToken } = await app.kept('auth')
  // The cookie of the page's last request must carry the new token, so the page has to load again
  // after the renewal.
  await expect.poll(() => company.log.last(CONTENT)?.headers.cookie).toContain(accessToken)
  await expect(title).toBeVisible()
})
