import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { OrderStatus } from '../../services/orders/order'
import { expectTrackingPage, orderThatIs } from '../order-tracking/trackerSteps'
import { newOrders, openSummaryByPhone } from '../payment/summarySteps'
import { expectAt, pagerOf, swipeOn } from '../product-sections/carousel'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { drag } from '../support/drag'
import { homeWith } from '../support/homeWith'
import { pageList, scrollDownTo, sectionTitled } from '../support/pages'
import { signIn } from '../support/signInSteps'
import { cards, comeBackToHome, frontCard, ORDERS } from './orderCards'

const MY_ORDERS = /^My Active Orders/

test('a new order comes to Home, and its card follows it', async ({ app, company, page }) => {
  await openSummaryByPhone(app)
  await button(page, 'Confirm Order').click()
  await expect.poll(() => newOrders(company)).toHaveLength(1)
  const order = newOrders(company)[0]!
  await expectTrackingPage(company, order)
  await page.goBack()
  await app.tab('Home').click()
  await scrollDownTo(page, frontCard(page))
  await expect(page.getByRole('heading', { name: `My Active Orders #${order.id}` })).toBeVisible()
  await expect(frontCard(page)).toContainText('Order Placed')

  const course: [OrderStatus, string][] = [
    ['queued', 'Payment Pending'],
    ['confirmed', 'Slot confirmed'],
    ['collection_in_process', 'Tervo on the way'],
    ['delivering_sample_to_lab', 'Delivering sample to lab'],
    ['partial_reports_ready', 'Some of your reports are available.'],
    ['completed', 'Reports ready'],
  ]
  for (const [status, words] of course) {
    company.orderDesk.setStatus(order, status)
    await comeBackToHome(app, company)
    await expect(frontCard(page)).toContainText(words)
  }
})

test('the orders are swiped through, and the one in view opens its own page', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'ordering', at: 'hyderabad' })
  const section = sectionTitled(page, MY_ORDERS)
  await scrollDownTo(page, pagerOf(section))
  await app.expectAccessible()
  await swipeOn(section)
  await expectAt(section, 2)
  await swipeOn(section)
  await expectAt(section, 3)
  const order = orderThatIs(company, 'confirmed')
  await expect(section.getByRole('heading')).toHaveText(`My Active Orders #${order.id}`)

  const scrolled = () => pageList(page).evaluate(list => list.scrollTop)
  const before = await scrolled()
  await drag(frontCard(page), { x: -8, y: -80 })
  await expect.poll(scrolled).toBeGreaterThan(before + 30)
  await expectAt(section, 3)

  // If a refresh brings the same orders, the moving pictures aren't drawn again.
  const picture = await frontCard(page).locator('canvas').first().elementHandle()
  await comeBackToHome(app, company)
  await expect.poll(() => company.log.last(ORDERS)?.status).toBe(200)
  await expectAt(section, 3)
  expect(await picture!.evaluate(canvas => canvas.isConnected)).toBe(true)

  await frontCard(page).getByRole('button', { name: 'Order Details' }).click()
  await expectTrackingPage(company, order)
})

test('when orders go, the last one left comes into view, and its number into the title', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'returning' })
  const [first, second, third] = company.orders.ofCustomer(KNOWN_NUMBERS.returning)
  const section = sectionTitled(page, MY_ORDERS)
  await scrollDownTo(page, pagerOf(section))
  for (const order of [2, 3]) {
    await swipeOn(section)
    await expectAt(section, order)
  }
  await expect(section.getByRole('heading')).toContainText(third!.id)
  company.orderDesk.setStatus(third!, 'cancelled')
  await comeBackToHome(app, company)
  await expect(section.getByRole('heading')).toContainText(second!.id)
  await expectAt(section, 2)
  company.orderDesk.setStatus(second!, 'cancelled')
  await comeBackToHome(app, company)
  await expect(section.getByRole('heading')).toContainText(first!.id)
  await expect(pagerOf(section)).toHaveCount(0)
})

test('a finished order leads to its interactive report, and to its page', async ({ app, company, page }) => {
  await app.open({ as: 'delhi', at: 'noida' })
  await scrollDownTo(page, frontCard(page))
  await app.expectAccessible()
  await button(page, 'View Kez Report').click()
  await expect.poll(() => company.log.last({ path: '/report' })?.query).toContain('order=55003121&city=NOA')
  await page.goBack()
  await button(frontCard(page), 'View Details').click()
  await expect
    .poll(() => company.log.last({ path: '/web-order/tracking' })?.query)
    .toContain('CTAName=View%20Details&requestId=NOA5500312&orderId=55003121')
})

test('the next customer sees none of the last one’s orders, and loads no pictures without one', async ({
  app,
  company,
  page,
}) => {
  homeWith(company, { key: 'ActiveOrderSection' }, { key: 'BrandPrimaryL', data: { title: 'Below' } })
  const loaded: string[] = []
  page.on('request', request => loaded.push(request.url()))
  const pictures = () => loaded.filter(url => url.includes('/OrderCards-'))
  await app.open({ as: 'delhi' })
  await expect(cards(page)).toHaveCount(1)
  expect(pictures()).toHaveLength(1)

  company.tokens.revoke(KNOWN_NUMBERS.delhi)
  // Any request ends her session now, and the app may send one before the tap.
  void app
    .tab('Tests')
    .click()
    .catch(() => undefined)
  await signIn(page, company, KNOWN_NUMBERS.unserved)
  await expect(button(page, 'Banner')).toBeVisible()
  await expect(cards(page)).toHaveCount(0)

  await app.restart()
  loaded.length = 0
  await expect(button(page, 'Banner')).toBeVisible()
  await expect.poll(() => company.log.last(ORDERS)?.status).toBe(200)
  expect(pictures()).toEqual([])
})
