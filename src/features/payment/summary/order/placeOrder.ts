import type { PlacedOrder } from '@/core/api/patientApi'
import { getOrderSummaryCheckout, orderTest } from '@/core/api/patientApi'
import { currentSession } from '@/core/store/session'
import { REORDER_NUDGED_KEY } from '@/core/store/storageKeys'
import { buildDirectOrderPayload } from '@/features/cart/forms/directOrderForm'
import { buildDirectOrderSummaryPayload } from '@/features/cart/forms/estimationForms'
import { createUpdateMembersToBackend } from '@/features/cart/patients/createUpdateMembersToBackend'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { keepSlotsForOrder } from '@/features/cart/slots/leftSlots'
import { formatTimeLeft } from '@/features/payment/summary/hold/formatTimeLeft'
import { goOnToPayment, goOnToTrackingPage } from '@/features/payment/summary/order/goOn'
import {
  sendConfirmation,
  sendPurchaseEvents,
  type ConfirmedOrder,
} from '@/features/payment/summary/order/purchaseEvents'
import { orderInputs } from '@/features/payment/summary/state/orderInputs'
import type { SummaryPage } from '@/features/payment/summary/state/summaryPage'
import { estimationErrorOf, LOCK_SLOT_ERRORS, refusalType } from '@/features/slots/funnelErrors'
import { slowStore } from '@/platform/storage/slowStore'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'

let lastOrder: Promise<void> | undefined

/** Waited for before a cart is priced: its order may outlast the page, and the next page must not repeat it. */
export const lastOrderIsAnswered = () => Promise.allSettled([lastOrder])

/** The bar's button. What can't be scheduled yet is ordered all the same, and the company calls about it. */
export function confirmOrder(page: SummaryPage) {
  const { step, estimation } = page.state.current()
  const secondsLeft = page.hold.secondsLeft.current()
  if (step !== 'ready' || !estimation || secondsLeft === 0) return
  const { currentLocation: city, appVersion } = page.screen.current()
  const timer = secondsLeft === undefined ? undefined : formatTimeLeft(secondsLeft)
  const order = { state: page.store.getState(), estimation, city, appVersion, timer }
  lastOrder = (estimation.is_request_can_be_scheduled ? checkoutOrder : placeDirectOrder)(page, order)
}

async function checkoutOrder(page: SummaryPage, order: ConfirmedOrder) {
  const { estimationToken: estimation_token } = order.state.newCart
  const form = buildDirectOrderSummaryPayload({ ...formInputs(page, order), estimation_token })
  const placed = await answerTo(form.then(getOrderSummaryCheckout), page, failure => {
    if (refusalType(failure) !== 'slot') return refuse(page, estimationErrorOf(failure))
    page.state.set({ ...page.state.current(), step: 'ready' })
    page.hold.start(0)
  })
  if (!placed) return
  page.store.dispatch(sendPurchaseEvents(order, placed))
  sendConfirmation('payNowClicked', order)
  page.store.dispatch(createUpdateMembersToBackend())
  goOnToPayment(page, placed)
}

async function placeDirectOrder(page: SummaryPage, order: ConfirmedOrder) {
  sendConfirmation('appConfirmOrderCtaClicked', order)
  const form = buildDirectOrderPayload(formInputs(page, order))
  const placed = await answerTo(form.then(orderTest), page, () => refuse(page, LOCK_SLOT_ERRORS.UNKNOWN))
  if (!placed) return
  page.store.dispatch(sendPurchaseEvents(order, placed))
  page.store.dispatch(createUpdateMembersToBackend())
  goOnToTrackingPage(page, placed)
}

const formInputs = ({ screen }: SummaryPage, { state, city }: ConfirmedOrder) => ({
  ...orderInputs(state, city),
  validVoucher: screen.current().route.params?.voucher || state.newCart.voucherCode,
  patients: selectPatientsAddedToCart(state),
})

function refuse({ state, screen }: SummaryPage, message: ErrorSheetMessage) {
  state.set({ ...state.current(), step: 'refused', message })
  const { navigation, showError } = screen.current()
  // A customer who is elsewhere is told when she comes back.
  if (navigation.isFocused()) showError(message)
}

/** What the order request brought. Nothing, when it failed or belongs to a customer who has signed out. */
async function answerTo<Answer extends PlacedOrder>(
  request: Promise<Answer>,
  { state }: SummaryPage,
  explain: (failure: unknown) => void,
): Promise<Answer | undefined> {
  state.set({ ...state.current(), step: 'ordering' })
  keepSlotsForOrder()
  const session = currentSession()
  const isOurs = () => session === currentSession()
  const answer = await request.catch((failure: unknown) => {
    if (isOurs()) explain(failure)
    return undefined
  })
  if (!isOurs()) return undefined
  slowStore.remove(REORDER_NUDGED_KEY).catch(() => undefined)
  return answer
}
