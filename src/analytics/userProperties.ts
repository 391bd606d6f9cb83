/**
 * Turns the customer's orders and location into values for analytics, and keeps "not known yet"
 * apart from "none" while the data is still loading.
 */
export const NEW_USER = 'New user'
export const OLD_USER = 'Old user'

type OrderCount = { app_order_count?: number | null }
type City = { city_code?: string | null; parent_city?: string | null }
type ActiveOrder = { id: unknown; status: unknown }

/** undefined until the app knows how often the customer has ordered in it. */
export function getUserType(orders: OrderCount | null | undefined) {
  const count = orders?.app_order_count
  if (count === 0) return NEW_USER
  // Zero is handled above because it is falsy here. A count of 3 gives `OLD_USER`; null, undefined
  // or a negative count gives undefined.
  return count && count > 0 ? OLD_USER : undefined
}

export const getCityData = <Location extends City>(location: Location | null | undefined) =>
  location?.city_code && location.parent_city ? { locationData: location } : undefined

/**
 * Until the server has answered, even a filled list is ignored. After that an empty list gives
 * false.
 */
export function getActiveOrderData(orders: readonly ActiveOrder[], areFromServer = false) {
  if (!areFromServer) return { isActiveOrder: 'Fetching..' as const }
  if (orders.length === 0) return { isActiveOrder: false }
  const activeOrders = orders.map(({ id, status }) => ({ order_id: id, order_status: status }))
  return { isActiveOrder: true, activeOrders }
}
