import { readFileSync } from 'node:fs'
import path from 'node:path'
import type { Order } from '../orders/order'
import { BRIDGE, pageShell } from '../pages/shell'
import type { CompanyState } from '../state'
import { isDue } from './paymentFor'

const orderQuery = ({ id, uuid }: Order) => new URLSearchParams({ id, token: uuid }).toString()

/**
 * The page where the payer chooses how the bank answers. It opens over the app, or in a browser that then goes on to
 * the order.
 */
export function paymentPage({ siteOrigin }: CompanyState, order: Order, isOverApp: boolean): string {
  const payment = {
    order: order.id,
    rupees: order.totalRupees,
    state: isDue(order) ? 'due' : order.isPaid ? 'paid' : 'closed',
    isOverApp,
    successAddress: `${siteOrigin}/public/order-details?${orderQuery(order)}`,
  }
  const page = readFileSync(path.join(__dirname, 'payment.html'), 'utf8')
  return page
    .replace('<!-- bridge -->', () => BRIDGE)
    .replace('/* payment */ {}', () => JSON.stringify(payment).replaceAll('<', '\\u003c'))
}

/** The payment of a new order ends here. That of an older order ends at the tracking page, which follows. */
export const receivedPage = (order: Order) =>
  pageShell(
    order.isPaid ? 'Payment received' : 'Your order',
    `<h1>${order.isPaid ? 'Payment received' : 'Your order'}</h1>
    <p class="lead">We are taking you to order ${order.id}.</p>
    <script>
      setTimeout(() => location.replace('/web-order/tracking/?${orderQuery(order)}'), 1000)
    </script>`,
  )
