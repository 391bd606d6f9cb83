import { verificationAddress, visitAddress } from '../orders/links'
import { isWaitingForMoney, nextStep } from '../orders/nextStep'
import { type Order, ORDER_STATUSES } from '../orders/order'
import type { OutsideServices } from '../outside/outsideServices'
import { empty, Refusal, Reply, type Route } from '../server/exchange'
import { flag, mobileNumber, nullable, oneOf, optional, readBody } from '../server/fields'
import type { CompanyState } from '../state'
import { homeWithOrders, orderBanner } from './orderBanners'

export const REPORT_TIMES = '/appData/patient/showReportTat'

function rowOf(state: CompanyState, order: Order) {
  const { id, mobileNumber: number, status, isPaid, totalRupees, isMoving } = order
  const { first_name = '', last_name = '' } = state.books.customers[number]?.profile ?? {}
  return {
    id,
    number,
    name: `${first_name} ${last_name}`.trim(),
    status,
    next: nextStep(order)?.status,
    isPaid,
    totalRupees,
    isMoving: isMoving ?? false,
    expiresAt: isWaitingForMoney(order) ? order.expiresAt : undefined,
    visits: order.visits,
    cancelledBecause: order.cancelledBecause,
    feedback: order.feedback,
    visitPage: visitAddress(state, order),
  }
}

/** The orders, and the mail about them, for the control page. */
export const ordersNow = (state: CompanyState, { realtime }: OutsideServices) => ({
  orders: state.orderBook.all().map(order => rowOf(state, order)),
  orderStatuses: ORDER_STATUSES,
  reportTimes: realtime.read(REPORT_TIMES).value,
  mails: newestMails(state),
})

export const newestMails = (state: CompanyState) =>
  state.mails.sent
    .slice(0, 5)
    .map(({ email, key, at }) => ({ email, at, link: verificationAddress(state, key) }))

const host = 'CONTROL'

/** The desk at which orders are moved on by hand. */
export function orderDeskRoutes(state: CompanyState, outside: OutsideServices): Route[] {
  const { orderBook, orderDesk } = state

  function find(id: string | undefined): Order {
    const order = orderBook.all().find(each => each.id === id)
    if (!order) throw new Refusal(404, { detail: 'There is no such order.' })
    return order
  }

  return [
    {
      host,
      method: 'GET',
      path: '/orders/:.svg',
      respond: (_request, id) =>
        new Reply({ status: 200, type: 'image/svg+xml', body: orderBanner(find(id)) }),
    },
    {
      host,
      method: 'POST',
      path: '/orders/:/step',
      respond(_request, id) {
        orderDesk.step(find(id))
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/orders/:',
      respond(request, id) {
        const order = find(id)
        const { status, isPaid, isMoving } = readBody(request, {
          status: optional(oneOf(...ORDER_STATUSES)),
          isPaid: optional(flag),
          isMoving: optional(flag),
        })
        if (status) orderDesk.setStatus(order, status)
        if (isPaid !== undefined) orderDesk.setPaid(order, isPaid)
        if (isMoving !== undefined) orderBook.change(order, { isMoving })
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/order-banners',
      respond(request) {
        const { number } = readBody(request, { number: mobileNumber })
        outside.remoteConfig.set('HOMEPAGE_CONFIG', homeWithOrders(state, number))
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/report-times',
      respond(request) {
        const { isShown } = readBody(request, { isShown: nullable(flag) })
        outside.realtime.set(REPORT_TIMES, isShown ?? undefined)
        return empty
      },
    },
  ]
}
