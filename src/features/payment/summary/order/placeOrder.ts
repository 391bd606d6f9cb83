import type { CheckoutResponse } from '@/core/api/ordersApi'
import { getOrderSummaryCheckout, orderTest } from '@/core/api/ordersApi'
import { isRefusal } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { currentSession } from '@/core/store/session'
import { REORDER_NUDGED_KEY } from '@/core/store/storageKeys'
import { buildDirectOrderPayload } from '@/features/cart/forms/directOrderForm'
import { buildDirectOrderSummaryPayload } from '@/features/cart/forms/estimationForms'
import {
  removeFoundOrder,
  removeOrderedItems,
  takeBackRefusedOrder,
} from '@/features/cart/order/sentOrderOperations'
import { ordersInCart, orderSent, orderSettled, type SentOrder } from '@/features/cart/order/sentOrderSlice'
import { createUpdateMembersToBackend } from '@/features/cart/patients/createUpdateMembersToBackend'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { keepSlotsForOrder } from '@/features/cart/slots/leftSlots'
import { formatTimeLeft } from '@/features/payment/summary/hold-countdown/formatTimeLeft'
import { goOnToPayment, goOnToTrackingPage, isClosed } from '@/features/payment/summary/order/goOn'
import { awaitOrder, contentsOf, findOrder, isPlaced } from '@/features/payment/summary/order/ordersSince'
import {
  sendConfirmation,
  sendPurchaseEvents,
  type ConfirmedOrder,
} from '@/features/payment/summary/order/purchaseEvents'
import { estimationErrorOf, ORDER_IN_DOUBT, refusalType } from '@/features/payment/summary/orderErrors'
import { orderInputs } from '@/features/payment/summary/state/orderInputs'
import type { SummaryPage } from '@/features/payment/summary/state/summaryPage'
import { LOCK_SLOT_ERRORS } from '@/features/slots/lockErrors'
import { network } from '@/platform/device/network'
import { slowStore } from '@/platform/storage/slowStore'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'

let lastOrder = { session: currentSession(), end: Promise.resolve() }

/**
 * Await this before a cart is priced. The cart may have been sent as an order already, and must not be sent twice. Such
 * an order may still be under way after its page or even the app was closed.
 */
export function lastOrderIsSettled(page: SummaryPage, signal: AbortSignal) {
  const session = currentSession()
  // Nobody waits for the order of a customer who has signed out.
  const before = lastOrder.session === session ? lastOrder.end : undefined
  const end = Promise.allSettled([before]).then(async () => {
    // If there is a newer pricing, it looks for lost orders itself. Each look can take half a minute.
    if (!signal.aborted) await settleLostOrder(page)
  })
  lastOrder = { session, end }
  return end
}

/**
 * If the answer to an order was lost, the order may still have been placed. This looks for such orders, and leads the
 * customer to the one it finds. Returns whether the cart may be sent. With `isDue` the customer has just ordered: if
 * the cart may not be sent, they are told why.
 */
async function settleLostOrder(page: SummaryPage, isDue = false): Promise<boolean> {
  const { store, screen } = page
  const session = currentSession()
  for (const order of ordersInCart(store.getState())) {
    const finding = await findOrder(order)
    if (session !== currentSession() || !screen.current().navigation.isFocused()) return false
    if (isPlaced(finding)) {
      goOnToTrackingPage(page, finding, removeFoundOrder(order))
      store.dispatch(orderSettled({ sentAt: order.sentAt, id: finding.oms_request_id }))
      toastAlertMessage(FOUND, 'long')
      return false
    }
    if (!isDue || finding === 'none' || (finding === 'unclear' && order.isDoubtTold)) continue
    // After an unclear finding, the customer may order again once they have been told. If the company can't be asked,
    // they may not, since the order might be placed twice.
    if (finding === 'unclear') store.dispatch(orderSent({ ...order, isDoubtTold: true }))
    refuse(page, ORDER_IN_DOUBT)
    return false
  }
  return true
}

const FOUND = 'Your earlier order went through, so we didn’t place it again.'

/**
 * Called by the bar's button. If an order can't be scheduled yet, it is placed all the same, and the company calls
 * about it.
 */
export function confirmOrder(page: SummaryPage) {
  const { step, estimation } = page.state.current()
  const secondsLeft = page.hold.secondsLeft.current()
  if (step !== 'ready' || !estimation || secondsLeft === 0) return
  // Without a connection the order isn't even sent, so that nobody has to doubt later whether it was placed.
  if (network.isConnected() === false) return toastAlertMessage('No internet connection')
  const { currentLocation: city, appVersion } = page.screen.current()
  const timer = secondsLeft === undefined ? undefined : formatTimeLeft(secondsLeft)
  const order = { state: page.store.getState(), estimation, city, appVersion, timer }
  lastOrder = { session: currentSession(), end: placeOrder(page, order) }
}

async function placeOrder(page: SummaryPage, order: ConfirmedOrder) {
  const { state } = page
  state.set({ ...state.current(), step: 'ordering' })
  // The last order may have been placed while the customer looked at the page.
  if (await settleLostOrder(page, true))
    await (order.estimation.is_request_can_be_scheduled ? checkoutOrder : placeDirectOrder)(page, order)
  else if (state.current().step === 'ordering') state.set({ ...state.current(), step: 'ready' })
}

async function checkoutOrder(page: SummaryPage, order: ConfirmedOrder) {
  const { newCart } = order.state
  const { estimationToken: estimation_token } = newCart
  const form = buildDirectOrderSummaryPayload({ ...formInputs(page, order), estimation_token })
  const placed = await answerTo(form.then(getOrderSummaryCheckout), page, order, failure => {
    if (refusalType(failure) !== 'slot') return refuse(page, estimationErrorOf(failure))
    page.state.set({ ...page.state.current(), step: 'ready' })
    page.hold.start(0)
  })
  if (!placed) return
  page.store.dispatch(sendPurchaseEvents(order, placed))
  sendConfirmation('payNowClicked', order)
  page.store.dispatch(createUpdateMembersToBackend())
  const clearCart = removeOrderedItems(newCart)
  if (placed.wasLost) goOnToTrackingPage(page, placed, clearCart)
  else goOnToPayment(page, placed, clearCart)
}

async function placeDirectOrder(page: SummaryPage, order: ConfirmedOrder) {
  sendConfirmation('appConfirmOrderCtaClicked', order)
  const form = buildDirectOrderPayload(formInputs(page, order))
  const placed = await answerTo(form.then(orderTest), page, order, () =>
    refuse(page, LOCK_SLOT_ERRORS.UNKNOWN),
  )
  if (!placed) return
  page.store.dispatch(sendPurchaseEvents(order, placed))
  page.store.dispatch(createUpdateMembersToBackend())
  goOnToTrackingPage(page, placed, removeOrderedItems(order.state.newCart))
}

const formInputs = ({ screen }: SummaryPage, { state, city }: ConfirmedOrder) => ({
  ...orderInputs(state, city),
  validVoucher: screen.current().route.params?.voucher || state.newCart.voucherCode,
  patients: selectPatientsAddedToCart(state),
})

function refuse({ state, screen }: SummaryPage, message: ErrorSheetMessage) {
  state.set({ ...state.current(), step: 'refused', message })
  const { navigation, showError } = screen.current()
  // If the customer is on another screen, they are told when they come back.
  if (navigation.isFocused()) showError(message)
}

/** An order whose answer `wasLost` is paid on its tracking page. */
type Placed = CheckoutResponse & { wasLost?: true }

/**
 * Waits for the answer to the order request. Returns undefined if the company doesn't have the order, if nobody can
 * tell, or if the customer has signed out.
 */
async function answerTo(
  request: Promise<CheckoutResponse>,
  page: SummaryPage,
  { state, estimation }: ConfirmedOrder,
  explain: (failure: unknown) => void,
): Promise<Placed | undefined> {
  const { store, ordersBefore } = page
  const sent: SentOrder = {
    sentAt: Date.now(),
    testIds: state.newCart.testIds,
    checkupIds: state.newCart.checkupIds,
    patients: selectPatientsAddedToCart(state).map(({ id, memberId, name, age, testIds, checkupIds }) => ({
      ...{ id, memberId, name, age },
      ...{ testIds, checkupIds },
    })),
    slots: state.newCart.slotDetails,
    contents: contentsOf(estimation.order_details),
    ordersBefore: ordersBefore.current(),
  }
  store.dispatch(orderSent(sent))
  keepSlotsForOrder()

  const session = currentSession()
  const isOurs = () => session === currentSession()
  async function findOut(failure: unknown): Promise<Placed | undefined> {
    if (!isOurs()) return undefined
    if (isRefusal(failure)) {
      store.dispatch(takeBackRefusedOrder(sent))
      return void explain(failure)
    }
    const finding = await awaitOrder(sent, isOurs)
    if (isPlaced(finding)) return { ...finding, wasLost: true }
    if (!isOurs()) return undefined
    store.dispatch(orderSent({ ...sent, isDoubtTold: finding === 'unclear' && !isClosed(page) }))
    if (finding === 'none') explain(failure)
    else refuse(page, ORDER_IN_DOUBT)
    return undefined
  }

  const placed = await request.catch(findOut)
  if (!isOurs()) return undefined
  if (placed) store.dispatch(orderSettled({ sentAt: sent.sentAt, id: placed.oms_request_id }))
  slowStore.remove(REORDER_NUDGED_KEY).catch(() => undefined)
  return placed
}
