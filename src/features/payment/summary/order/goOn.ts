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

// The ways on from a placed order.

const keyOf = ({ oms_request_id: id, token }: PlacedOrder): OrderKey => ({ id, token })

/** One that is merely covered isn't. */
export function isClosed({ screen }: SummaryPage) {
  const { key } = screen.current().route
  return !navigationRef.getRootState()?.routes.some(route => route.key === key)
}

/** The page has done its work. Whoever comes back to it is led to the order. */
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

/** What the tabs show when the customer comes back to them. `navigate` would close all that lies above them. */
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

/** The SDK also tells of other orders, and of more than a payment's end. */
export function onPaymentSdkEvent({ state }: SummaryPage, event: string) {
  const progress = state.current()
  if (progress.step !== 'placed' || !progress.isPaying || !endsPayment(event)) return
  state.set({ ...progress, isPaying: false })
  showPaymentStatus('loading', progress.order)
}
