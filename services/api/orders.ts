import type { Order } from '../data/customer'
import { type Route } from '../server/exchange'
import { oneOf, readQuery } from '../server/fields'
import type { CompanyState } from '../state'
import { customerOf } from './caller'

const DAY_MS = 24 * 60 * 60 * 1000
const INDIA_MS = 5.5 * 60 * 60 * 1000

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

/** A moment so many days from today, at an Indian time of day, as the services write moments. */
export function indianMoment(now: number, days: number, time: string): string {
  const today = new Date(now + INDIA_MS).toISOString().slice(0, 10)
  const atUtc = Date.parse(`${today}T${time}:00Z`) - INDIA_MS + days * DAY_MS
  return new Date(atUtc).toISOString().replace('.000Z', 'Z')
}

function orderRecord({ id, uuid, status, memberIds, collectionDay, collectionTime }: Order, now: number) {
  const collected = indianMoment(now, collectionDay, collectionTime)
  return {
    id,
    uuid,
    status,
    patient_information: memberIds.map(memberId => ({ id: memberId, is_kez_report: true })),
    collection_time: [{ confirmed_collection_time: collected }],
    completed_on: status === 'completed' ? indianMoment(now, collectionDay, '21:15') : null,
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
