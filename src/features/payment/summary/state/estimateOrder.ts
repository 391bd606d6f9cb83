import { getOrderSummaryPageDetails } from '@/core/api/estimationApi'
import type { EstimationResponse } from '@/core/api/estimationRecords'
import { readApiError } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { createNewestRun } from '@/core/newestRun'
import { PENDING } from '@/core/store/requestStatus'
import { getIsCartEmpty } from '@/features/cart/cartSelectors'
import { buildDirectOrderSummaryPayload } from '@/features/cart/forms/estimationForms'
import { addEstimationToken, updateHoldEnd, updateVoucher } from '@/features/cart/newCartSlice'
import { fetchMissingPrices } from '@/features/cart/repricing/reconcileData'
import { reportCoupon } from '@/features/payment/coupons/reportCoupon'
import { voucherOutcome, type VoucherRequest } from '@/features/payment/coupons/voucherOutcome'
import { noteOrdersBefore } from '@/features/payment/summary/order/ordersSince'
import { lastOrderIsSettled } from '@/features/payment/summary/order/placeOrder'
import { estimationErrorOf, refusalType } from '@/features/payment/summary/orderErrors'
import { orderInputs } from '@/features/payment/summary/state/orderInputs'
import { isSent, type SummaryPage } from '@/features/payment/summary/state/summaryPage'
import { network } from '@/platform/device/network'

export type Estimation = ReturnType<typeof createEstimation>

/** The pricing of a page's order. Each run ends the one before it, so that only the newest counts. */
export function createEstimation(page: SummaryPage) {
  const { store, state, hold, screen } = page
  const pricing = createNewestRun()
  let unanswered: VoucherRequest | undefined

  function pause() {
    pricing.end()
    screen.current().forgetError()
  }

  function isPossible() {
    const cart = store.getState()
    const isCartBusy = screen.current().isLocationLoading || cart.newCart.loadingStatus === PENDING
    return !isCartBusy && !getIsCartEmpty(cart) && !isSent(state.current())
  }

  function requestFor({ removeVoucher = false, newCode = '', isRefresh = false }): VoucherRequest {
    const { voucher, showCouponModel = false, fromBackButton = false } = screen.current().route.params ?? {}
    const heldCode = store.getState().newCart.voucherCode
    return {
      heldCode,
      code: voucher || newCode || heldCode,
      removeVoucher,
      silent: isRefresh || fromBackButton,
      isFromCouponList: showCouponModel,
    }
  }

  async function estimateOrder(step: 'pricing' | 'applyingCoupon', request: VoucherRequest) {
    const signal = pricing.begin()
    screen.current().forgetError()
    unanswered = request
    // The first pricing hasn't ended yet, even if the customer changes the coupon meanwhile.
    if (state.current().step !== 'pricing') state.set({ ...state.current(), step })
    if (request.code !== request.heldCode) store.dispatch(updateVoucher(request.code))

    // A page that was closed may have sent this cart as an order already.
    await lastOrderIsSettled(page, signal)
    // If the city doesn't offer one of the tests, the company refuses the whole order.
    await store.dispatch(fetchMissingPrices())
    if (signal.aborted || !isPossible()) return
    void noteOrdersBefore(page)
    const inputs = orderInputs(store.getState(), screen.current().currentLocation)
    const validVoucher = request.removeVoucher ? '' : request.code
    const form = await buildDirectOrderSummaryPayload({ ...inputs, validVoucher }).catch(() => undefined)
    const outcome = form
      ? await priceOrder(form, signal).then(
          answer => () => accept(request, answer),
          (failure: unknown) => () => explain(failure),
        )
      : giveUp
    if (signal.aborted) return
    unanswered = undefined
    outcome()
  }

  function giveUp() {
    screen.current().navigation.goBack()
    toastAlertMessage('Failed to load order details')
  }

  /** The page stays as it is behind the sheet, which leads away from it. */
  function explain(failure: unknown) {
    if (refusalType(failure) === 'slot') hold.start(0)
    else screen.current().showError(estimationErrorOf(failure))
  }

  function accept(request: VoucherRequest, answer: EstimationResponse) {
    const { navigation, route } = screen.current()
    const { event, isCodeDropped, successText, discount, modal } = voucherOutcome(request, answer)
    if (answer.best_coupon) reportCoupon('couponMoreDetailsExpanded', answer.best_coupon.couponCode)
    store.dispatch(addEstimationToken(answer.estimation_token ?? ''))
    if (event) reportCoupon(event, request.heldCode)
    if (isCodeDropped) {
      store.dispatch(updateVoucher(''))
      navigation.setParams({ voucher: undefined })
    } else if (route.params?.fromBackButton) navigation.setParams({ fromBackButton: false })
    state.set({
      step: 'ready',
      estimation: answer,
      couponSuccessText: successText,
      discount,
      couponModal: modal ?? state.current().couponModal,
    })
    const heldForS = answer.slot_details_list?.[0]?.slot_valid_time_in_seconds
    hold.start(heldForS)
    if (heldForS !== undefined) store.dispatch(updateHoldEnd(Date.now() + heldForS * 1_000))
  }

  return {
    /** Shows the whole page again. */
    refresh() {
      if (!isPossible()) return
      // This run ends the last one. If the customer changed the coupon there, this run has to change and report it.
      const asked = unanswered
      const isOpen = asked?.removeVoucher || asked?.silent === false
      void estimateOrder('pricing', isOpen ? asked : requestFor({ isRefresh: true }))
    },
    applyDiscount(removeVoucher = false, newCode = '') {
      const isUnderWay = state.current().step === 'applyingCoupon'
      if (isPossible() && !isUnderWay)
        void estimateOrder('applyingCoupon', requestFor({ removeVoucher, newCode }))
    },
    pause,
  }
}

const NEXT_TRIES_AFTER_MS = [1_000, 3_000]

/**
 * If pricing fails, the customer loses the slots. So a failure that may pass is tried again first, which is safe, since
 * pricing changes nothing. Tries without a connection don't count.
 */
async function priceOrder(form: FormData, signal: AbortSignal): Promise<EstimationResponse> {
  const pausesMs = [...NEXT_TRIES_AFTER_MS]
  for (;;) {
    try {
      return await getOrderSummaryPageDetails(form, signal)
    } catch (failure) {
      const isOffline = network.isConnected() === false
      const pauseMs = isOffline ? 0 : pausesMs.shift()
      if (!mayPass(failure) || pauseMs === undefined) throw failure
      if (isOffline) await connection(signal)
      await new Promise<void>(resolve => setTimeout(resolve, pauseMs))
      if (signal.aborted) throw failure
    }
  }
}

async function connection(signal: AbortSignal) {
  let stop = () => {}
  await new Promise<void>(resolve => {
    stop = network.onChange(isConnected => isConnected !== false && resolve())
    signal.addEventListener('abort', () => resolve())
  })
  stop()
}

const mayPass = (failure: unknown) =>
  ['ERR_NETWORK', 'ERR_BAD_RESPONSE'].includes(readApiError(failure).code ?? '') && !refusalType(failure)
