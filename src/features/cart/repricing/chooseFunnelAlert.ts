import { RouteNames } from '@/core/navigation/routeNames'

export type CartNews = {
  areItemsRemoved: boolean
  /** The city has stopped offering them. */
  isSameCity?: boolean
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
 * Chooses how the customer learns that a re-pricing has changed the cart. If only prices changed, or if the city is the
 * same, the news can wait for one of the price screens: the sheet would close a form that she is filling in.
 */
export function chooseFunnelAlert(news: CartNews): FunnelAlertChoice | undefined {
  const { areItemsRemoved, isSameCity, isPriceChanged, cityName, routeName } = news
  const showsPrices = PRICE_ROUTES.includes(routeName)
  if (areItemsRemoved && (showsPrices || !isSameCity))
    return { shownAs: TOAST_ROUTES.includes(routeName) ? 'toast' : 'sheet', message: removalMessage(news) }
  if (isPriceChanged && showsPrices)
    return { shownAs: 'toast', message: `Prices updated for few tests/checkups as per ${cityName}` }
  return undefined
}
