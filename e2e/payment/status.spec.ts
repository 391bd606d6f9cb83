import type { Company } from '../../services/company'
import { orderThatIs, openTracker } from '../order-tracking/trackerSteps'
import { type App, expect, test } from '../support/app'
import { button } from '../support/button'
import { homeWith } from '../support/homeWith'
import { scrollDownTo } from '../support/pages'

const STATUS = { path: '/order/customer/direct/payment/status/' }

/** The order whose page is the last that the company was asked for. */
const shownOrder = (company: Company) =>
  new URLSearchParams(company.log.last({ path: '/web-order/tracking' })?.query).get('id')

/** Opens the screen as at the end of a payment that has brought nothing. */
async function endPayment(app: App, company: Company) {
  const { id, uuid } = orderThatIs(company, 'queued')
  const params = { status: 'loading', oms_request_id: id, token: uuid }
  const navigation = { route: 'PaymentStatusScreen', params }
  homeWith(company, { key: 'BrandPrimaryS', data: { title: 'End', assetUrl: 'banner.svg', navigation } })
  await app.open({ as: 'ordering', at: 'hyderabad' })
  const banner = button(app.page, 'Banner')
  await scrollDownTo(app.page, banner)
  await banner.click()
  return id
}

const WAITING = 'Confirming payment with your bank'

for (const harm of [{ kind: 'refused', status: 500 }, { kind: 'broken' }] as const)
  test(`when the answer about her payment is ${harm.kind}, the customer sees at the order how it stands`, async ({
    app,
    company,
    page,
  }) => {
    company.faults.add({ ...STATUS, harm })
    const id = await endPayment(app, company)
    await expect(page.getByText(WAITING)).toBeVisible()
    await expect.poll(() => shownOrder(company)).toBe(id)
    expect(company.log.find(STATUS)).toHaveLength(1)
  })

test('a bank that takes its time is waited for', async ({ app, company, page }) => {
  company.faults.add({ ...STATUS, harm: { kind: 'slow', ms: 6_000 } })
  const id = await endPayment(app, company)
  await expect(page.getByText(WAITING)).toBeVisible()
  await app.expectAccessible()
  await expect(page.getByText('Payment Failed')).toBeVisible()
  await app.expectAccessible()
  await expect.poll(() => shownOrder(company)).toBe(id)
})

test('an older order is paid behind its link, which leads back to it', async ({ app, company, page }) => {
  const order = orderThatIs(company, 'queued')
  company.linkCities.add(order.id.slice(0, 3))
  await openTracker(app, company, order)
  await button(page, `Pay ₹${order.totalRupees}`).click()
  const browser = page.frameLocator('iframe')
  await browser.getByRole('button', { name: /refuse/ }).click()
  await expect(browser.getByRole('alert')).toContainText('refused')
  await browser.getByRole('button', { name: /^Pay/ }).click()
  await expect(browser.getByText('Payment received')).toBeVisible()
  await expect(button(page, 'Done')).toHaveCount(0)
  expect(order.isPaid).toBe(true)
  await expect.poll(() => shownOrder(company)).toBe(order.id)
})
