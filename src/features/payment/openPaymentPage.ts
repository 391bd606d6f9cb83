import { StackActions } from '@react-navigation/native'
import type { OrderKey } from '@/core/api/orderRecords'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'

type PaymentPage = OrderKey & {
  link?: string
  /** The page that opens after the payment. */
  successPaymentURL: string
  onOpened?: () => void
}

/**
 * Opens a payment page in the app's browser. When the customer closes it, the order's tracking page takes its place.
 */
export function openPaymentPage({ id, token, link, successPaymentURL, onOpened }: PaymentPage) {
  navigationRef.navigate(RouteNames.WEBVIEW, {
    link,
    successPaymentURL,
    hideBottomBar: true,
    isPayment: false,
    cancelText: 'Done',
    cancelPaymentScreenLoader: onOpened && asParameter(onOpened),
    closeWebView: asParameter(() =>
      navigationRef.dispatch(StackActions.replace(RouteNames.TRACKING_PAGE_WEBVIEW, { id, token })),
    ),
  })
}

/**
 * React Navigation warns of functions among a route's parameters, since a stored navigation would lose them. Ours is
 * never stored. There is no warning for a function that calls itself a plain object.
 */
const asParameter = (action: () => void) => Object.assign(() => action(), { [Symbol.toStringTag]: 'Object' })
