/*
 * Prices the cart through a chain of runs, of which only the newest may write its answer. A run
 * reads patients and location from the store and context, sends the form, then stores the
 * estimation, marks duplicate tests and settles the voucher. Runs start from the effect on focus
 * and cart changes, from a retry after a failure, or from the caller who applies or removes a
 * coupon. The request stays in a ref until it is answered, so that a later run can take over its
 * coupon change.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useStore } from 'react-redux'
import { fetchCartEstimationDetails } from '@/core/api/estimationApi'
import type { EstimationResponse } from '@/core/api/estimationRecords'
import { useLocationInfo } from '@/core/location/LocationContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { createNewestRun } from '@/core/newestRun'
import { useAppDispatch, useAppSelector, type RootState } from '@/core/store/state'
import { buildCartEstimationPayload } from '@/features/cart/forms/estimationForms'
import { estimationInputs, selectEstimationTrigger } from '@/features/cart/forms/estimationInputs'
import { updateVoucher } from '@/features/cart/newCartSlice'
import { clearDoubtfulMarks, markDuplicates } from '@/features/member-details/estimation/duplicateMarks'
import { storeTypedDetails } from '@/features/member-details/patient-card/typedDetails'
import { reportCoupon } from '@/features/payment/coupons/reportCoupon'
import {
  NO_COUPON_MODAL,
  voucherOutcome,
  type CouponModal,
  type VoucherRequest,
} from '@/features/payment/coupons/voucherOutcome'
import { useFailedLoad } from '@/ui/failures/failedLoads'

export type CartEstimation = ReturnType<typeof useCartEstimation>

/** Keeps the cart priced while the screen is in front, and applies and removes its voucher. */
export function useCartEstimation({ route, navigation }: ScreenProps<'MemberDetails'>) {
  const dispatch = useAppDispatch()
  const store = useStore<RootState>()
  const { currentLocation, isLocationLoading } = useLocationInfo()
  const showCouponModel = route.params?.showCouponModel

  const [orderEstimationDetails, setDetails] = useState<EstimationResponse>()
  const [isLoading, setLoading] = useState(false)
  const [hasFailed, setFailed] = useState(false)
  const [coupon, setCoupon] = useState<{ successText: string; discount?: number }>({ successText: '' })
  const [couponModal, setCouponModal] = useState<CouponModal>(NO_COUPON_MODAL)
  const [pricing] = useState(createNewestRun)
  // A ref, because reprice must see the newest request at once, and a change to it needs no new
  // render.
  const unanswered = useRef<VoucherRequest>(undefined)

  async function run(request: VoucherRequest) {
    // Nothing is lost for pricing: the effect below depends on isLocationLoading and runs again
    // when the location is settled.
    if (isLocationLoading) return
    const signal = pricing.begin()
    unanswered.current = request
    setLoading(true)
    if (request.code) dispatch(updateVoucher(request.code))
    const inputs = estimationInputs(store.getState(), currentLocation)
    // A removal sends an empty code, while request.code keeps the removed one for the outcome and
    // the coupon report.
    const validVoucher = request.removeVoucher ? '' : request.code
    const answer = await buildCartEstimationPayload({ ...inputs, validVoucher })
      .then(form => fetchCartEstimationDetails(form))
      .catch(() => undefined)
    // This must come before the writes below. By now the ref and the loading state may belong to a
    // newer run.
    if (signal.aborted) return
    unanswered.current = undefined
    setLoading(false)
    setDetails(answer)
    setFailed(!answer)
    if (!answer) return dispatch(clearDoubtfulMarks())
    // Uses the patients as they were sent, since the store may have changed while the answer was
    // on its way.
    dispatch(markDuplicates(answer, inputs.patients))
    if (answer.best_coupon) reportCoupon('couponMoreDetailsExpanded', answer.best_coupon.couponCode)
    settleVoucher(request, answer)
  }

  function settleVoucher(request: VoucherRequest, answer: EstimationResponse) {
    const { event, isCodeDropped, successText, discount, modal } = voucherOutcome(request, answer)
    setCoupon({ successText, discount })
    if (event) reportCoupon(event, request.code)
    if (isCodeDropped) dispatch(updateVoucher(''))
    if (!modal) return
    setCouponModal(modal)
    // If the parameter wasn't false yet, this change reruns the pricing effect, now with a silent
    // request.
    navigation.setParams({ showCouponModel: false })
  }

  const showCouponModal = (isShown: boolean) => setCouponModal(modal => ({ ...modal, isShown }))

  function getCartEstimationDetails(removeVoucher = false, voucherToApply = '', silent = false) {
    // A held code wins over the given one: with A in the cart and B to apply, the request carries
    // A. B is used only when the cart holds no code.
    const heldCode = store.getState().newCart.voucherCode
    const isFromCouponList = Boolean(showCouponModel)
    void run({ heldCode, code: heldCode || voucherToApply, removeVoucher, silent, isFromCouponList })
  }

  const reprice = useEffectEvent(() => {
    // This run ends the one before. If the customer changed a coupon there, this run changes it and tells the outcome.
    const overtaken = unanswered.current
    // A silent request needn't be repeated as it was, so a fresh one with the cart's present code
    // replaces it.
    if (overtaken && !overtaken.silent) void run(overtaken)
    else getCartEstimationDetails(false, '', !showCouponModel)
  })
  useFailedLoad(hasFailed && (() => getCartEstimationDetails(false, '', true)))
  const isFocused = useIsFocused()
  const trigger = useAppSelector(selectEstimationTrigger)
  useEffect(() => {
    if (isFocused) reprice()
  }, [isFocused, trigger, showCouponModel, isLocationLoading])
  // A late answer to this visit must not overwrite the next visit's answers.
  useEffect(() => pricing.end, [pricing])

  function navigateToCouponScreen() {
    void storeTypedDetails()
    const state = store.getState()
    const inputs = estimationInputs(state, currentLocation)
    // The nulls follow the spread, so they override any slot or hub among the inputs.
    navigation.replace(RouteNames.APPLY_COUPON_SCREEN, {
      payloadFromOrderSummaryPage: { ...inputs, slotId: null, slotToken: null, hubDetails: null },
      orderEstimationDetails: orderEstimationDetails ?? null,
      voucher: state.newCart.voucherCode,
      from: RouteNames.MEMBER_DETAILS,
    })
  }

  return {
    orderEstimationDetails,
    isLoading,
    successfullyCouponAppliedText: coupon.successText,
    discount: coupon.discount,
    couponModal,
    showCouponModal,
    getCartEstimationDetails,
    navigateToCouponScreen,
  }
}
