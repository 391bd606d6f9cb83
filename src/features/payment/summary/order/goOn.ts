import { TabActions } from '@react-navigation/native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import type { OrderKey } from '@/core/api/orderRecords'
import type { CheckoutResponse, PlacedOrder } from '@/core/api/ordersApi'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { settings } from '@/core/settings'
import type { AppThunk } from '@/core/store/state'
import { openPaymentPage } from '@/features/payment/openPaymentPage'
import { payInApp } from '@/features/payment/payInApp'
import type { PaymentStatusParams } from '@/features/payment/paymentRouteParams'
import { sendFreeOrder } from '@/features/payment/summary/order/purchaseEvents'
import type { SummaryPage } from '@/features/payment/summary/state/summaryPage'
import { endsPayment } from '@/platform/outside/endsPayment'

// The next steps after an order was placed.

const keyOf = ({ oms_request_id: id, token }: PlacedOrder): OrderKey => ({ id, token })

/** A summary that lies behind another screen isn't closed. */
export function isClosed({ screen }: SummaryPage) {
  const { key } = screen.current().route
  return !navigationRef.getRootState()?.routes.some(route => route.key === key)
}

/** The page has done its work. If the customer comes back to it, it leads to the order. */
function finish({ state, hold, store }: SummaryPage, order: OrderKey, clearCart: AppThunk, isPaying = false) {
  hold.start(undefined)
  state.set({ ...state.current(), step: 'placed', order, isPaying })
  store.dispatch(clearCart)
}

export function goOnToPayment(page: SummaryPage, placed: CheckoutResponse, clearCart: AppThunk) {
  // With the summary closed, the customer pays on the tracking page.
  if (isClosed(page)) return goOnToTrackingPage(page, placed, clearCart)
  const order = keyOf(placed)
  if (page.state.current().estimation?.is_new_payment_flow_enabled && payInApp(placed, order)) {
    finish(page, order, clearCart, true)
    showHomeTab()
    showPaymentStatus('stabeLoading', order)
  } else if (placed.payment_link) {
    finish(page, order, clearCart)
    openPaymentLink(placed.payment_link, order)
  } else {
    sendFreeOrder()
    goOnToTrackingPage(page, placed, clearCart)
  }
}

export function goOnToTrackingPage(page: SummaryPage, placed: PlacedOrder, clearCart: AppThunk) {
  const order = keyOf(placed)
  finish(page, order, clearCart)
  showHomeTab()
  const { navigation } = page.screen.current()
  if (navigation.isFocused()) navigation.replace(RouteNames.TRACKING_PAGE_WEBVIEW, order)
  else navigationRef.navigate(RouteNames.TRACKING_PAGE_WEBVIEW, order)
}

/**
 * Chooses Home for the time when the customer comes back to the tabs. `navigate` would close all screens above them.
 */
function showHomeTab() {
  for (const { name, state } of navigationRef.getRootState()?.routes ?? [])
    if (name === RouteNames.HOME_CONTAINER && state?.key)
      navigationRef.dispatch({ ...TabActions.jumpTo(RouteNames.HOME), target: state.key })
}

function showPaymentStatus(status: PaymentStatusParams['status'], { id, token }: OrderKey) {
  navigationRef.navigate(RouteNames.PAYMENT_STATUS_SCREEN, { status, oms_request_id: String(id), token })
}

function openPaymentLink(link: string, { id, token }: OrderKey) {
  sendToAllButFirebase(EventNames.appProceedToPayCtaClicked)
  const successPaymentURL = `${settings.WEB}/public/order-details?id=${id}&token=${token}`
  openPaymentPage({ id, token, link, successPaymentURL })
}

/** The SDK also sends events about other orders, and events that don't end a payment. */
export function onPaymentSdkEvent({ state }: SummaryPage, event: string) {
  const progress = state.current()
  if (progress.step !== 'placed' || !progress.isPaying || !endsPayment(event)) return
  state.set({ ...progress, isPaying: false })
  showPaymentStatus('loading', progress.order)
}
