import { CONTROL_PATH, pathOf } from '../hosts'
import type { Order } from '../orders/order'
import { place } from '../pictures/motifs'
import { draw } from '../pictures/poster'
import type { CompanyState } from '../state'
import { homeOf } from './homeOf'

/** A home page with a banner for each order of a customer. It leads to the order's tracker. */
export const homeWithOrders = ({ origin, orderBook }: CompanyState, mobileNumber: string) =>
  homeOf(
    origin + pathOf('MEDIA_HOST'),
    orderBook.recentOf(mobileNumber).map(({ id, uuid }) => ({
      key: 'BrandPrimaryS',
      data: {
        title: id,
        assetUrl: `${origin}${CONTROL_PATH}/orders/${id}.svg`,
        navigation: { route: 'OrderTracker', params: { id, token: uuid } },
      },
    })),
  )

export const orderBanner = ({ id, status }: Order) =>
  draw({
    size: [300, 105],
    ground: 'mint',
    words: { title: [id], note: status.replaceAll('_', ' '), room: 210 },
    scene: [place('report', 212, 18, 70)],
  })
