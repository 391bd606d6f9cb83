/*
 * Lets customers list, open, move and cancel their orders, and fetch the reasons, feedback link
 * and invoices that go with them. The list belongs to the customer whom `customerOf` finds in the
 * request, while details, rescheduling and cancelling look an order up by its id and token.
 * Reading goes through `orderBook` and changes through `orderDesk`; the routes hold no state of
 * their own.
 */
import { withZone } from '../data/indianTime'
import { feedbackAddress, invoiceAddress, keyToFile } from '../orders/links'
import type { Order } from '../orders/order'
import { collectionTimes, orderRecord } from '../orders/orderRecord'
import { Refusal, type Route } from '../server/exchange'
import { matching, oneOf, readBody, readQuery, text } from '../server/fields'
import type { CompanyState } from '../state'
import { customerOf } from './caller'

/**
 * The outer keys are the values of `reason_type`. The place in a list decides a reason's id, so a
 * reason put in the middle shifts the ids of those after it.
 */
const REASONS = {
  1: ['I am not at home then', 'I could not fast', 'I want an earlier slot', 'I am feeling unwell', 'Other'],
  2: [
    'I booked by mistake',
    'I want other tests',
    'The time no longer suits me',
    'I got tested elsewhere',
    'Other',
  ],
}

/**
 * The closing Z is optional, and the reschedule route evens that out before parsing.
 */
const slotTime = matching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\dZ?$/, 'Datetime has wrong format.')

/** An order as the customer's list shows it. */
const activeOrderRecord = (order: Order) => ({
  id: order.id,
  uuid: order.uuid,
  status: order.status,
  patient_information: order.patients.map(({ id, hasKezReport }) => ({ id, is_kez_report: hasKezReport })),
  collection_time: collectionTimes(order),
  completed_on: order.reached.completed === undefined ? null : withZone(order.reached.completed),
})

export function orderRoutes(state: CompanyState): Route[] {
  const { orderBook, orderDesk, tokens } = state

  // The same list is served on two hosts, so the route is built once for each.
  const ownOrders = (host: Route['host']): Route => ({
    host,
    method: 'GET',
    path: '/customer/orders/',
    respond: request => ({
      data: orderBook
        .recentOf(customerOf(state, request).mobileNumber)
        .filter(({ status }) => status !== 'cancelled')
        .map(activeOrderRecord),
    }),
  })

  return [
    ownOrders('API_HOST'),
    ownOrders('API_HOST_V2'),
    {
      host: 'API_HOST_V4',
      method: 'GET',
      path: '/order/details/',
      respond(request) {
        tokens.holder(request)
        const { oms_request_id: id, token } = readQuery(request, { oms_request_id: text, token: text })
        return { data: orderRecord(state, orderBook.find(id, token)) }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/order/reasons/',
      respond(request) {
        tokens.holderIfAny(request)
        const { reason_type: type } = readQuery(request, { reason_type: oneOf(1, 2) })
        // Ids carry their type in the hundreds: the first reason of type 2 gets 2 * 100 + 0 + 1 =
        // 201, and the last of type 1 gets 105.
        return REASONS[type].map((reason, position) => ({ id: type * 100 + position + 1, reason }))
      },
    },
    {
      host: 'API_HOST',
      method: 'PATCH',
      path: '/order/reschedule/',
      respond(request) {
        const sent = readBody(request, {
          request_id: text,
          token: text,
          requested_slot_time: slotTime,
          reschedule_reason: text,
        })
        // Ends the time in exactly one Z, whether or not it came with one. Without it `Date.parse`
        // would read the time in the server's own zone, and the slot would depend on the machine.
        const startsAt = Date.parse(sent.requested_slot_time.replace(/Z?$/, 'Z'))
        orderDesk.reschedule(orderBook.find(sent.request_id, sent.token), startsAt)
        return { message: 'The visit has moved.' }
      },
    },
    {
      host: 'API_HOST',
      method: 'PATCH',
      path: '/order/cancel/',
      respond(request) {
        const sent = readBody(request, {
          request_id: text,
          token: text,
          cancellation_explanation: text,
          cancellation_reason: text,
        })
        orderDesk.cancel(orderBook.find(sent.request_id, sent.token), sent.cancellation_explanation)
        return { message: 'The order is cancelled.' }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/order/tervo/feebacklink/',
      respond(request) {
        const { oms_request_id: id } = readQuery(request, { oms_request_id: text })
        const order = orderBook.all().find(each => each.id === id)
        // An unknown order and one whose sample has not yet set off for the laboratory get the
        // same answer.
        if (!order?.reached.delivering_sample_to_lab)
          throw new Refusal(404, { detail: 'There was no visit yet.' })
        return { result: feedbackAddress(state, order) }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/invoice/:/',
      respond(request, number) {
        const { token } = readQuery(request, { token: text })
        // The number in the path is a patient's id, not an order's, so all the orders are
        // searched. The token must equal the key that `keyToFile` derives for this patient's
        // invoice. A wrong token and an unknown number end in the same 404, and a text that is no
        // number becomes NaN, which equals no id.
        for (const order of orderBook.all())
          for (const patient of order.patients)
            if (patient.id === Number(number) && keyToFile(order, 'invoice', patient) === token)
              return { invoice_url: invoiceAddress(state, order, patient) }
        throw new Refusal(404, { detail: 'There is no such invoice.' })
      },
    },
  ]
}
