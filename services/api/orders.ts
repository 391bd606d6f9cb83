/*
 * Gives customers read access to their orders: the list, the details of one, and the reasons they
 * can choose from. The list is found by the mobile number of the customer that `customerOf`
 * returns, the details by order id and token. Nothing here changes an order.
 */
import { withZone } from '../data/indianTime'
import type { Order } from '../orders/order'
import { orderRecord } from '../orders/orderRecord'
import type { Route } from '../server/exchange'
import { oneOf, readQuery, text } from '../server/fields'
import type { CompanyState } from '../state'
import { customerOf } from './caller'

/**
 * Keyed by `reason_type`. Ids are counted from the position in the list, so new reasons leave the
 * old ids alone only when added at the end.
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

/** An order as the customer's list has it. */
const activeOrderRecord = ({ id, uuid, status, patients, visits, reached }: Order) => ({
  id,
  uuid,
  status,
  patient_information: patients.map(patient => ({ id: patient.id, is_kez_report: patient.hasKezReport })),
  collection_time: visits.map(visit => ({ confirmed_collection_time: withZone(visit) })),
  completed_on: reached.completed === undefined ? null : withZone(reached.completed),
})

export function orderRoutes(state: CompanyState): Route[] {
  // Builds the list route for a given host, since two hosts serve the same list.
  const ownOrders = (host: Route['host']): Route => ({
    host,
    method: 'GET',
    path: '/customer/orders/',
    respond: request => ({
      data: state.orderBook.ofCustomer(customerOf(state, request).mobileNumber).map(activeOrderRecord),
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
        // Runs before the query is read, so a refusal from it comes ahead of complaints about
        // missing fields.
        state.tokens.holder(request)
        const { oms_request_id: id, token } = readQuery(request, { oms_request_id: text, token: text })
        return { data: orderRecord(state, state.orderBook.find(id, token)) }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/order/reasons/',
      respond(request) {
        state.tokens.holderIfAny(request)
        const { reason_type: type } = readQuery(request, { reason_type: oneOf(1, 2) })
        // 'Other' is fifth in both lists and gets 105 for type 1 and 205 for type 2.
        return REASONS[type].map((reason, position) => ({ id: type * 100 + position + 1, reason }))
      },
    },
  ]
}
