import { RouteNames } from '@/core/navigation/routeNames'

export type CartNews = {
  areItemsRemoved: boolean
  isPriceChanged: boolean
  isCartEmpty: boolean
  cityName: string
  /** Empty while no screen is known. */
  routeName: string
}

/** A toast passes by itself; the sheet stays until the customer has looked at the cart. */
export type FunnelAlertChoice = { shownAs: 'toast' | 'sheet'; message: string }

const { HOME_CONTAINER, HOME, CHECKUPS, TESTS, MEMBER_DETAILS, NEW_PAYMENT_SUMMARY } = RouteNames

/** Screens that show the cart, or come before the booking. */
const TOAST_ROUTES: string[] = [HOME_CONTAINER, HOME, CHECKUPS, TESTS, MEMBER_DETAILS]
const PRICE_ROUTES = [...TOAST_ROUTES, NEW_PAYMENT_SUMMARY]

export const removalMessage = ({ isCartEmpty, cityName }: Pick<CartNews, 'isCartEmpty' | 'cityName'>) =>
  `${isCartEmpty ? 'All' : 'Few'} tests/checkups are removed from cart as they are not available in ${cityName}`

/**
 * Chooses how the customer learns that a new city has changed the cart. If only prices changed, the news can wait for
 * one of the price screens.
 */
export function chooseFunnelAlert(news: CartNews): FunnelAlertChoice | undefined {
  const { areItemsRemoved, isPriceChanged, cityName, routeName } = news
  if (areItemsRemoved)
    return { shownAs: TOAST_ROUTES.includes(routeName) ? 'toast' : 'sheet', message: removalMessage(news) }
  if (isPriceChanged && PRICE_ROUTES.includes(routeName))
    return { shownAs: 'toast', message: `Prices updated for few tests/checkups as per ${cityName}` }
  return undefined
}
