import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import type { EstimationResponse } from '@/core/api/estimationRecords'
import type { OrderKey } from '@/core/api/orderRecords'
import { createCountdown, type Countdown } from '@/core/dates/countdown'
import type { CityRecord } from '@/core/location/cities'
import type { ScreenProps } from '@/core/navigation/routes'
import { createObservable, type Observable } from '@/core/observable'
import type { AppDispatch, RootState } from '@/core/store/state'
import { NO_COUPON_MODAL, type CouponModal } from '@/features/payment/coupons/voucherOutcome'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'

/** Only a "ready" page can send an order. After a refusal, the customer leaves the page through the sheet about it. */
type Progress =
  | { step: 'pricing' | 'applyingCoupon' | 'ready' | 'ordering' }
  | { step: 'refused'; message: ErrorSheetMessage }
  | {
      step: 'placed'
      order: OrderKey
      /** The payment SDK has yet to tell how its payment ended. */
      isPaying: boolean
    }

type SummaryState = Progress & {
  /** The order's costs, from the newest pricing. */
  estimation?: EstimationResponse
  couponSuccessText: string
  /** In rupees, for a coupon or without one. */
  discount?: number
  couponModal: CouponModal
}

export const isSent = ({ step }: SummaryState) => ['ordering', 'refused', 'placed'].includes(step)

/** The parts of the screen that the page's work needs, as they were last drawn. */
export type SummaryScreen = ScreenProps<'NewPaymentSummary'> & {
  currentLocation?: Partial<CityRecord>
  isLocationLoading: boolean
  appVersion: string
  showError: (message: ErrorSheetMessage) => void
  /** Takes back a message that doesn't show yet. */
  forgetError: () => void
  askForNewSlot: () => void
}

type Store = { dispatch: AppDispatch; getState: () => RootState }

/** An open order summary. It stands outside React: a covered screen is frozen, and an order can outlast its screen. */
export type SummaryPage = {
  store: Store
  state: Observable<SummaryState>
  /** For how long the order's slots are still held. */
  hold: Countdown
  screen: Observable<SummaryScreen>
  /** The ids of the orders that the customer had when the page opened, once they are known. */
  ordersBefore: Observable<string[] | undefined>
}

export function createSummaryPage(store: Store, firstScreen: SummaryScreen): SummaryPage {
  const state = createObservable<SummaryState>({
    step: 'pricing',
    couponSuccessText: '',
    couponModal: NO_COUPON_MODAL,
  })
  const screen = createObservable(firstScreen)
  const hold = createCountdown({
    // When the slots have been released, the countdown stops.
    isPaused: () => store.getState().newCart.slotDetails === undefined,
    onOver() {
      sendToAllButFirebase(EventNames.slotTimerExceedModalShown)
      const { navigation, askForNewSlot } = screen.current()
      // An order that was sent may still succeed. If its slots are the reason for a refusal, this runs again.
      if (!isSent(state.current()) && navigation.isFocused()) askForNewSlot()
    },
  })
  return { store, state, hold, screen, ordersBefore: createObservable<string[] | undefined>(undefined) }
}
