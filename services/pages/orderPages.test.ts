/** @jest-environment node */
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { invoiceAddress, reportAddress } from '../orders/links'
import type { OrderStatus } from '../orders/order'
import { ask } from '../testing/ask'

/**
 * Each test gets a company of its own, so that tokens expired in one test don't affect the next.
 */
let company: Company

beforeEach(async () => {
  company = await startCompany()
})
afterEach(() => company.close())

/**
 * The starting data must hold an order in this status for the ordering customer. The assertion
 * hides a missing one from the type checker, and the test then fails where the order is first
 * used.
 */
const orderThatIs = (status: OrderStatus) =>
  company.orders.ofCustomer(KNOWN_NUMBERS.ordering).find(each => each.status === status)!

/**
 * Without a cookie the request counts as signed out.
 */
const visit = (path: string, cookie = '') => ask(company.settings.WEB + path, { headers: { cookie } })

const signIn = (customer: keyof typeof KNOWN_NUMBERS) => {
  const { access, refresh } = company.signIn(KNOWN_NUMBERS[customer])
  return `access_token=${access}; refresh_token=${refresh}`
}

test('any signed-in customer can open an order’s page, also with a token that has run out', async () => {
  const { id, uuid } = orderThatIs('completed')
  const path = `/web-order/tracking/content?id=${id}&token=${uuid}`
  expect(await visit(path)).toMatchObject({ status: 401, json: expect.stringContaining('Please sign in') })
  const session = signIn('ordering')
  // The cookies stay as they are. The next request shows that an expired session still opens the
  // page.
  company.tokens.expire()
  expect(await visit(path, session)).toMatchObject({ status: 200, json: expect.stringContaining(id) })
  // Puts an x before both token values, so that neither the access nor the refresh token is valid.
  expect((await visit(path, session.replaceAll('=', '=x'))).status).toBe(401)
  // The token comes last in the path, so the added x spoils the order's uuid while the session
  // stays good.
  expect((await visit(`${path}x`, session)).status).toBe(404)
})

test('results are shown to their own customer, once they are ready and paid', async () => {
  const resultsOf = (status: OrderStatus) => `/report/content?order=${orderThatIs(status).patients[0]!.id}`
  const session = signIn('ordering')
  expect((await visit(resultsOf('completed'), session)).json).toContain('Haemoglobin')
  expect((await visit(resultsOf('confirmed'), session)).json).toContain('No results yet')
  // Results exist here, but the page holds them back until payment.
  const unpaid = await visit(resultsOf('reports_ready_payment_not_completed'), session)
  expect(unpaid.json).toContain('Once the order is paid')
  // A different customer gets 404, the same answer as for an order that doesn't exist.
  expect((await visit(resultsOf('completed'), signIn('returning'))).status).toBe(404)
})

test('a report’s file opens with its own key alone', async () => {
  const order = orderThatIs('completed')
  const site = { siteOrigin: company.settings.WEB }
  const [patient, other] = order.patients
  const address = reportAddress(site, order, patient!)
  // The pattern [^]* also runs across line breaks. The parameter's name can be found because the
  // page contents are written uncompressed.
  expect((await ask(address)).json).toMatch(/^%PDF-[^]*Haemoglobin[^]*%%EOF\n$/)
  // Tries the key of another patient's report, then that of the same patient's invoice. Neither
  // may open this report, so the order needs at least two patients.
  for (const elsewhere of [reportAddress(site, order, other!), invoiceAddress(site, order, patient!)]) {
    const [key] = /token=.*/.exec(elsewhere)!
    expect((await ask(address.replace(/token=.*/, key))).status).toBe(403)
  }
})
