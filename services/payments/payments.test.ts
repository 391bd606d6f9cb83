/** @jest-environment node */
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import type { Order } from '../orders/order'
import { ask, bearer } from '../testing/ask'

let company: Company

// Each test starts its own company, so orders and city settings changed in one don't reach the
// next.
beforeEach(async () => {
  company = await startCompany()
})
afterEach(() => company.close())

/**
 * Puts a known order back into the state before payment, whatever its stage was. The id must exist
 * in the starting data, since the exclamation mark only silences the type checker.
 */
function dueOrder(id: string): Order {
  const order = company.orders.all().find(each => each.id === id)!
  company.orders.change(order, { status: 'queued', isPaid: false })
  return order
}

const keyOf = ({ id, uuid }: Order) => ({ oms_request_id: id, token: uuid })

const askForPayment = async (order: Order) =>
  (await ask(`${company.settings.API_HOST_V2}/order/customer/direct/payment/`, { json: keyOf(order) })).json

/**
 * This route is called with a signed-in customer's access token as well as the order's key.
 */
async function paymentStatus(order: Order) {
  const { access } = company.signIn(KNOWN_NUMBERS.returning)
  const query = new URLSearchParams(keyOf(order))
  const address = `${company.settings.API_HOST}/order/customer/direct/payment/status/?${query}`
  return (await ask(address, { headers: bearer(access) })).json.payment_status
}

test('Bengaluru pays in the app, Noida by link, and a switch changes that', async () => {
  const [bengaluru, noida] = [dueOrder('BLR7204118'), dueOrder('NOA5500312')]
  // Matched with toMatchObject, because the answer also holds a payment_link that is not listed
  // here.
  const inApp = {
    is_new_payment_flow_enabled: true,
    sdk_payload: { processor_sdk_payload: expect.any(Object) },
  }
  // Matched with toEqual, so an sdk_payload in the answer would fail the test.
  const byLink = { is_new_payment_flow_enabled: false, payment_link: expect.stringContaining('//localhost:') }
  expect(await askForPayment(bengaluru)).toMatchObject(inApp)
  expect(await askForPayment(noida)).toEqual(byLink)
  // Swaps the two cities on the running company. The same orders must then get the opposite
  // answers, which shows that the setting is read on each request.
  company.linkCities.add('BLR')
  company.linkCities.delete('NOA')
  expect(await askForPayment(bengaluru)).toEqual(byLink)
  expect(await askForPayment(noida)).toMatchObject(inApp)
})

test('an order is paid once, even if the customer presses the buttons again', async () => {
  const order = dueOrder('BLR7204118')
  const { payment_link: page } = await askForPayment(order)
  const payments: unknown[] = []
  // Bound before the spy is installed, so the mock can still call the real method. Looking it up
  // inside the mock would make it call itself.
  const markPaid = company.orders.markPaid.bind(company.orders)
  jest.spyOn(company.orders, 'markPaid').mockImplementation(paid => {
    payments.push(paid.id)
    markPaid(paid)
  })
  const press = async (isGranted: boolean) => (await ask(page, { json: { isGranted } })).json.status

  expect(await press(false)).toBe('authorization_failed')
  expect(await paymentStatus(order)).toBe('pending')
  // Both presses are sent without waiting for each other, and both must report success, although
  // only one of them marks the order.
  expect(await Promise.all([press(true), press(true)])).toEqual(['charged', 'charged'])
  // A refusal that arrives after the payment doesn't undo it.
  expect(await press(false)).toBe('charged')
  expect(await paymentStatus(order)).toBe('paid')
  // Counts calls of markPaid instead of looking at the final state, which would be the same after
  // a double payment.
  expect(payments).toEqual([order.id])
  expect(await askForPayment(order)).toEqual({ is_new_payment_flow_enabled: true })
})

test('a cancelled order takes no money', async () => {
  const order = dueOrder('BLR7204118')
  const { payment_link: page } = await askForPayment(order)
  // The page's address was fetched while payment was still due, as with a page left open during
  // the cancellation.
  company.orders.change(order, { status: 'cancelled' })
  expect((await ask(page, { json: { isGranted: true } })).status).toBe(409)
  expect(await paymentStatus(order)).toBe('pending')
})
