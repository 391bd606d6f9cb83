import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useStore } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'
import type { EstimationResponse } from '@/core/api/estimationRecords'
import { fetchCartEstimationDetails } from '@/core/api/patientApi'
import { useLocationInfo } from '@/core/location/LocationContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector, type RootState } from '@/core/store/state'
import { buildCartEstimationPayload } from '@/features/cart/forms/estimationForms'
import { updateVoucher } from '@/features/cart/newCartSlice'
import { storeTypedDetails } from '@/features/member-details/card/typedDetails'
import { clearDoubtfulMarks, markDuplicates } from '@/features/member-details/estimation/duplicateMarks'
import {
  estimationInputs,
  selectEstimationTrigger,
} from '@/features/member-details/estimation/estimationInputs'
import { voucherOutcome, type VoucherRequest } from '@/features/member-details/estimation/voucherOutcome'

export type CartEstimation = ReturnType<typeof useCartEstimation>

type CouponModal = { isShown: boolean; status: '' | 'notValid' }

const reportCoupon = (eventNameObject: EventName, code?: string) =>
  EventBroadcaster({ eventNameObject, eventParameters: { couponApplied: code }, whiteList: ALL_SERVICES })

/** Keeps the cart priced while the screen is in front, and applies and removes its voucher. */
export function useCartEstimation({ route, navigation }: ScreenProps<'MemberDetails'>) {
  const dispatch = useAppDispatch()
  const store = useStore<RootState>()
  const { currentLocation, isLocationLoading } = useLocationInfo()
  const showCouponModel = route.params?.showCouponModel

  const [orderEstimationDetails, setDetails] = useState<EstimationResponse>()
  const [isLoading, setLoading] = useState(false)
  const [successfullyCouponAppliedText, setSuccessText] = useState('')
  const [couponModal, setCouponModal] = useState<CouponModal>({ isShown: false, status: '' })
  /** The newest run, until it is answered. No other counts. */
  const underWay = useRef<{ request: VoucherRequest }>(undefined)

  async function run(request: VoucherRequest) {
    if (isLocationLoading) return
    const thisRun = { request }
    underWay.current = thisRun
    setLoading(true)
    if (request.code) dispatch(updateVoucher(request.code))
    const inputs = estimationInputs(store.getState(), currentLocation)
    const validVoucher = request.removeVoucher ? '' : request.code
    const answer = await buildCartEstimationPayload({ ...inputs, validVoucher })
      .then(form => fetchCartEstimationDetails(form))
      .catch(() => undefined)
    if (underWay.current !== thisRun) return
    underWay.current = undefined
    setLoading(false)
    setDetails(answer)
    if (!answer) return dispatch(clearDoubtfulMarks())
    dispatch(markDuplicates(answer, inputs.patients))
    if (answer.best_coupon) reportCoupon(EventNames.couponMoreDetailsExpanded, answer.best_coupon.couponCode)
    settleVoucher(request, answer)
  }

  function settleVoucher(request: VoucherRequest, answer: EstimationResponse) {
    const outcome = voucherOutcome(request, answer)
    setSuccessText((outcome.kind === 'accepted' && answer.voucher_details?.success_message) || '')
    switch (outcome.kind) {
      case 'none':
        // A run without a code follows each refusal, which the customer has yet to read.
        return setCouponModal(modal => (modal.status === 'notValid' ? modal : { ...modal, isShown: false }))
      case 'accepted':
        reportCoupon(EventNames.couponApplied, request.code)
        if (request.silent) return
        setCouponModal({ isShown: outcome.isNews, status: '' })
        break
      case 'refused':
        setCouponModal({ isShown: outcome.isNews, status: 'notValid' })
        dispatch(updateVoucher(''))
        break
      case 'removed':
        if (outcome.isConfirmed) reportCoupon(EventNames.couponRemoved, request.code)
        showCouponModal(false)
        dispatch(updateVoucher(''))
    }
    navigation.setParams({ showCouponModel: false })
  }

  const showCouponModal = (isShown: boolean) => setCouponModal(modal => ({ ...modal, isShown }))

  function getCartEstimationDetails(removeVoucher = false, voucherToApply = '', silent = false) {
    const heldCode = store.getState().newCart.voucherCode
    const isFromCouponList = Boolean(showCouponModel)
    void run({ heldCode, code: heldCode || voucherToApply, removeVoucher, silent, isFromCouponList })
  }

  const reprice = useEffectEvent(() => {
    // What the customer asked of the run that is overtaken still has to be done, and told.
    const overtaken = underWay.current?.request
    if (overtaken && !overtaken.silent) void run(overtaken)
    else getCartEstimationDetails(false, '', !showCouponModel)
  })
  const isFocused = useIsFocused()
  const trigger = useAppSelector(selectEstimationTrigger)
  useEffect(() => {
    if (isFocused) reprice()
  }, [isFocused, trigger, showCouponModel, isLocationLoading])
  // The next visit's answers must not be overwritten by one to this.
  useEffect(() => () => (underWay.current = undefined), [])

  function navigateToCouponScreen() {
    if (!navigation.isFocused()) return
    void storeTypedDetails()
    const state = store.getState()
    const inputs = estimationInputs(state, currentLocation)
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
    successfullyCouponAppliedText,
    couponModal,
    showCouponModal,
    getCartEstimationDetails,
    navigateToCouponScreen,
  }
}
