/*
 * Prices a cart: the form in the request becomes an order, which priceOrder then works out with
 * the company's books.
 */
import { readOrderForm } from '../pricing/orderForm'
import { priceOrder } from '../pricing/priceOrder'
import type { Route } from '../server/exchange'
import type { CompanyState } from '../state'

export const estimationRoutes = ({ books }: CompanyState): Route[] => [
  {
    host: 'API_HOST',
    method: 'POST',
    path: '/order/customer/cart-estimation/',
    respond: request => priceOrder(readOrderForm(request), books),
  },
]
