/*
 * Answers the requests that take an order from "to pay" to "paid". The app can start a payment
 * through the SDK's routes or open the payment link, and both ways lead to the same page under
 * /pay. That page posts the bank's decision back, which is the one place here where an order is
 * marked as paid. The status route and the final page then only read the result. All of them find
 * the order by its id together with its token, and share the order book.
 */
import type { EventStream } from '../outside/eventStream'
import { page } from '../pages/shell'
import { empty, Refusal, type Route } from '../server/exchange'
import { flag, jsonText, readBody, readFields, readQuery, record, text } from '../server/fields'
import type { CompanyState } from '../state'
import { isDue, paymentAddress, paymentFor } from './paymentFor'
import { paymentPage, receivedPage } from './paymentPages'

/**
 * The names under which the app sends an order's id and uuid, used for a body as well as for a
 * query.
 */
const ORDER_KEY = { oms_request_id: text, token: text }

/** The events about payments that the payment SDK sends to the app. */
export type PaymentEvent = { event: string; error?: boolean; payload?: { action?: string; status?: string } }

/**
 * Events travel as JSON text on the stream's "payment" channel.
 */
export const sendPaymentEvent = (stream: EventStream, event: PaymentEvent) =>
  stream.send('payment', JSON.stringify(event))

export function paymentRoutes(state: CompanyState, stream: EventStream): Route[] {
  const { orderBook, tokens } = state
  return [
    {
      host: 'OUTSIDE_SERVICES_HOST',
      method: 'POST',
      path: '/payments/initiate/',
      // The body is read only to check its form. The outcome reaches the app as an event on the
      // stream, and the response itself stays empty.
      respond(request) {
        readBody(request, { request: jsonText })
        const payload = { action: 'initiate', status: 'success' }
        sendPaymentEvent(stream, { event: 'initiate_result', error: false, payload })
        return empty
      },
    },
    {
      host: 'OUTSIDE_SERVICES_HOST',
      method: 'POST',
      path: '/payments/process/',
      // The body holds a field request with JSON text, and that text holds a payload. Its orderId
      // and clientAuthToken are the id and uuid that paymentFor put into the SDK's payload.
      respond(request) {
        const { payload } = readFields(readBody(request, { request: jsonText }).request, { payload: record })
        const { orderId, clientAuthToken } = readFields(payload, { orderId: text, clientAuthToken: text })
        // The GET route of /pay compares the whole query with "over-app", so a further parameter
        // here would make the page act as if it were in a browser.
        return { page: `${paymentAddress(state, orderBook.find(orderId, clientAuthToken))}?over-app` }
      },
    },
    {
      host: 'API_HOST_V2',
      method: 'POST',
      path: '/order/customer/direct/payment/',
      respond(request) {
        const { oms_request_id: id, token } = readBody(request, ORDER_KEY)
        return paymentFor(state, orderBook.find(id, token))
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/order/customer/direct/payment/status/',
      respond(request) {
        tokens.holder(request)
        const { oms_request_id: id, token } = readQuery(request, ORDER_KEY)
        // Anything not paid is "pending", including a cancelled order.
        return { payment_status: orderBook.find(id, token).isPaid ? 'paid' : 'pending' }
      },
    },
    {
      host: 'WEB',
      method: 'GET',
      path: '/pay/:/:',
      respond: ({ query }, id = '', token = '') =>
        page(paymentPage(state, orderBook.find(id, token), query === 'over-app')),
    },
    {
      host: 'WEB',
      method: 'POST',
      path: '/pay/:/:',
      respond(request, id = '', token = '') {
        const order = orderBook.find(id, token)
        const { isGranted } = readBody(request, { isGranted: flag })
        // Needs both an amount due and the bank's consent. The next check reads isPaid from the
        // same object, so markPaid has to change that order in place.
        if (isDue(order) && isGranted) orderBook.markPaid(order)
        // Two pages may be open, or an answer may have been lost. A paid order stays paid, and is never paid twice.
        if (order.isPaid) return { status: 'charged' }
        // An unpaid order with nothing due is cancelled or has a total of zero. What gets past
        // this line is due but was refused by the bank, and can be tried again.
        if (!isDue(order)) throw new Refusal(409, { detail: 'Nothing is due for this order.' })
        return { status: 'authorization_failed' }
      },
    },
    {
      host: 'WEB',
      method: 'GET',
      path: '/public/order-details',
      respond(request) {
        const { id, token } = readQuery(request, { id: text, token: text })
        return page(receivedPage(orderBook.find(id, token)))
      },
    },
  ]
}
