import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState, useSyncExternalStore } from 'react'
import { useStore } from 'react-redux'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RootState } from '@/core/store/state'
import { useAppSelector } from '@/core/store/state'
import { getIsCartEmpty } from '@/features/cart/cartSelectors'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { selectAreSlotsLost, USUAL_HOLD_S } from '@/features/cart/slots/heldSlots'
import { onPaymentSdkEvent } from '@/features/payment/summary/order/goOn'
import { confirmOrder } from '@/features/payment/summary/order/placeOrder'
import { createEstimation, type Estimation } from '@/features/payment/summary/state/estimateOrder'
import { orderInputs } from '@/features/payment/summary/state/orderInputs'
import {
  createSummaryPage,
  isSent,
  type SummaryPage,
  type SummaryScreen,
} from '@/features/payment/summary/state/summaryPage'
import { appState } from '@/platform/device/appState'
import { payments } from '@/platform/outside/payments'

export type OrderSummary = ReturnType<typeof useOrderSummary>

/** Keeps the order priced while its page is in front, and places it. */
export function useOrderSummary(screen: SummaryScreen) {
  const store = useStore<RootState>()
  const [page] = useState(() => createSummaryPage(store, screen))
  const [estimation] = useState(() => createEstimation(page))
  const state = useSyncExternalStore(page.state.subscribe, page.state.current)

  // This effect comes first, since all others read the value that it sets.
  useEffect(() => page.screen.set(screen))
  useEffect(() => {
    page.hold.start(USUAL_HOLD_S)
    return page.hold.stop
  }, [page])
  useEffect(() => payments.onEvent(event => onPaymentSdkEvent(page, event)), [page])
  useEffect(() => refreshInForeground(page, estimation), [page, estimation])

  const isFocused = useIsFocused()
  const addressId = useAppSelector(({ newCart }) => newCart.selectedAddress?.id)
  const slotDetails = useAppSelector(({ newCart }) => newCart.slotDetails)
  const showCouponModel = screen.route.params?.showCouponModel
  useEffect(() => {
    if (!isFocused) return
    begin(page, estimation)
    return estimation.pause
  }, [page, estimation, isFocused, addressId, slotDetails, showCouponModel, screen.isLocationLoading])

  const { navigation } = screen
  return {
    ...state,
    hold: page.hold,
    isLoading: state.step === 'pricing' || state.step === 'placed',
    applyDiscount: estimation.applyDiscount,
    onConfirm: () => confirmOrder(page),
    closeCouponModal() {
      const current = page.state.current()
      page.state.set({ ...current, couponModal: { ...current.couponModal, isShown: false } })
    },
    /** While an order is being sent, the customer can't leave the page. Otherwise the order might be placed twice. */
    goBack() {
      if (page.state.current().step !== 'ordering') navigation.goBack()
    },
    navigateToCouponScreen() {
      if (isSent(page.state.current())) return
      const { estimationToken: estimation_token, voucherCode: voucher } = store.getState().newCart
      navigation.replace(RouteNames.APPLY_COUPON_SCREEN, {
        payloadFromOrderSummaryPage: {
          ...orderInputs(store.getState(), screen.currentLocation),
          estimation_token,
        },
        orderEstimationDetails: state.estimation ?? null,
        voucher,
        from: RouteNames.NEW_PAYMENT_SUMMARY,
      })
    },
  }
}

/** Called when the page comes to the front, and when its order has changed. */
function begin({ store, state, screen }: SummaryPage, estimation: Estimation) {
  const { navigation, isLocationLoading } = screen.current()
  // After an order is placed, the cart is emptied when the next screen is already open. There is nothing to do then.
  if (!navigation.isFocused()) return
  const progress = state.current()
  if (progress.step === 'placed')
    return navigation.replace(RouteNames.TRACKING_PAGE_WEBVIEW, { ...progress.order })
  if (progress.step === 'refused') return screen.current().showError(progress.message)
  if (isSent(progress)) return
  const cart = store.getState()
  const isCartEmptied = !isLocationLoading && getIsCartEmpty(cart)
  if (!cart.newCart.selectedAddress?.id || isCartEmptied) navigation.goBack()
  // A link may have led the customer to change the tests, which releases the slots. The order would then have no
  // visits.
  else if (selectAreSlotsLost(cart)) navigation.popTo(RouteNames.SELECT_SLOTS)
  else estimation.refresh()
}

function refreshInForeground({ store, screen }: SummaryPage, estimation: Estimation) {
  let last = appState.current()
  return appState.onChange(now => {
    const hasComeBack = last !== 'active' && now === 'active'
    last = now
    const hasPatients = selectPatientsAddedToCart(store.getState()).length > 0
    if (hasComeBack && hasPatients && screen.current().navigation.isFocused()) estimation.refresh()
  })
}
