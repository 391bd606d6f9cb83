import type { Order } from '../data/customer'
import { indianDate, indianMoment, withZone } from '../data/indianTime'
import type { Route } from '../server/exchange'
import { oneOf, readQuery } from '../server/fields'
import type { CompanyState } from '../state'
import { customerOf } from './caller'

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

function orderRecord({ id, uuid, status, memberIds, collectionDay, collectionTime }: Order, now: number) {
  const at = (time: string) => withZone(indianMoment(indianDate(now), time, collectionDay))
  return {
    id,
    uuid,
    status,
    patient_information: memberIds.map(memberId => ({ id: memberId, is_kez_report: true })),
    collection_time: [{ confirmed_collection_time: at(collectionTime) }],
    completed_on: status === 'completed' ? at('21:15') : null,
  }
}

export function orderRoutes(state: CompanyState): Route[] {
  const ownOrders = (host: Route['host']): Route => ({
    host,
    method: 'GET',
    path: '/customer/orders/',
    respond: request => ({
      data: customerOf(state, request).orders.map(order => orderRecord(order, state.now())),
    }),
  })

  return [
    ownOrders('API_HOST'),
    ownOrders('API_HOST_V2'),
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/order/reasons/',
      respond(request) {
        state.tokens.holderIfAny(request)
        const { reason_type: type } = readQuery(request, { reason_type: oneOf(1, 2) })
        return REASONS[type].map((reason, position) => ({ id: type * 100 + position + 1, reason }))
      },
    },
  ]
}
