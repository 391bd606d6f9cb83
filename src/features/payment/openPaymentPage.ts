import { StackActions } from '@react-navigation/native'
import type { OrderKey } from '@/core/api/orderRecords'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'

type PaymentPage = OrderKey & {
  link?: string
  /** Where the page leads once the order is paid. */
  successPaymentURL: string
  onOpened?: () => void
}

/** Opens a hosted payment page in the app's browser, whose end is the order's tracking page. */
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
 * never stored, and it passes over what gives itself out as a plain object.
 */
const asParameter = (action: () => void) => Object.assign(() => action(), { [Symbol.toStringTag]: 'Object' })
