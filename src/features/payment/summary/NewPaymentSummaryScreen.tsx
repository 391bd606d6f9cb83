/*
 * Builds the order summary page around one hook. useOrderSummary takes the screen's props, the
 * location, the app version and the functions that open the two sheets, and gives back the
 * estimation, the current step and the handlers. The sections scroll, while the bottom bar, the
 * coupon modal and the sheets sit outside the scroll view. Presses on the bottom bar and steps
 * back return to the hook through its handlers.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { usePageVisit } from '@/analytics/usePageVisit'
import { useLocationInfo } from '@/core/location/LocationContext'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { useAppVersion } from '@/core/update/over-the-air/useAppVersion'
import { CouponStateModal } from '@/features/payment/coupons/CouponStateModal'
import { PAGE_COLOR } from '@/features/payment/orderSummaryStyles'
import { SlotHoldExpiryModal } from '@/features/payment/summary/hold-countdown/SlotHoldExpiryModal'
import { PaymentSummaryScreenBottomSection } from '@/features/payment/summary/PaymentSummaryScreenBottomSection'
import { SavingsStrip } from '@/features/payment/summary/SavingsStrip'
import { isSent } from '@/features/payment/summary/state/summaryPage'
import { SummarySections } from '@/features/payment/summary/SummarySections'
import { useOrderSummary } from '@/features/payment/summary/useOrderSummary'
import { Unreachable } from '@/platform/views/unreachable'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'
import { V } from '@/ui/scale'
import { ErrorBottomSheet, type ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'
import { useErrorSheet } from '@/ui/sheets/error/useErrorSheet'
import { useSheetHandle } from '@/ui/sheets/useSheetHandle'
import { useBackButton } from '@/ui/useBackButton'

const ERROR_OPENS_AFTER_MS = 500

/** The last step of a booking: the order as the company prices it, to be confirmed and paid. */
export function NewPaymentSummaryScreen(screen: ScreenProps<'NewPaymentSummary'>) {
  const voucher = useAppSelector(state => state.newCart.voucherCode)
  const { currentLocation, isLocationLoading } = useLocationInfo()
  const { appVersion } = useAppVersion()
  const { errorSheet, showError, forgetError } = useErrorSheet(ERROR_OPENS_AFTER_MS)
  // One handle serves both ends: the hook opens the sheet through askForNewSlot, and the spread
  // below attaches SlotHoldExpiryModal to it.
  const holdSheet = useSheetHandle()
  const summary = useOrderSummary({
    ...screen,
    currentLocation,
    isLocationLoading,
    appVersion,
    askForNewSlot: holdSheet.openBottomSheet,
    // The call inside reaches the function from useErrorSheet, not this method, because a method's
    // name is not in scope in its own body.
    showError(message) {
      reportError(message)
      showError(message)
    },
    forgetError,
  })
  usePageVisit('Order Summary Screen')
  // The top bar gets the same goBack, so both ways back run the same steps.
  useBackButton(summary.goBack)

  // The sticky index 1 counts direct children of the ScrollView, so the View around SavingsStrip
  // must stay second; a child put in before it would change which one sticks. The button counts as
  // loading in every step but 'ready', which includes the time when a coupon is applied.
  const { step, estimation, couponModal } = summary
  return (
    <SafeArea edges={['top']} style={styles.screen}>
      <ScrollView stickyHeaderIndices={[1]} style={styles.page} contentContainerStyle={styles.content}>
        <TopNavigationBar
          title="Review your order"
          showProgress={false}
          customHandleBackNavigation={summary.goBack}
        />
        <View>
          <SavingsStrip rupees={estimation?.total_discount} />
        </View>
        <Unreachable when={isSent(summary)}>
          <SummarySections summary={summary} navigation={screen.navigation} />
        </Unreachable>
      </ScrollView>
      <PaymentSummaryScreenBottomSection
        canBeScheduled={estimation?.is_request_can_be_scheduled === true}
        totalPrice={estimation?.total_price}
        hold={summary.hold}
        isLoading={step !== 'ready'}
        onConfirm={summary.onConfirm}
      />
      <CouponStateModal
        showCouponStateModal={couponModal.isShown}
        updateShowCouponStateModal={summary.closeCouponModal}
        status={couponModal.status}
        voucher={voucher}
        discount={summary.discount}
      />
      <SlotHoldExpiryModal {...holdSheet} />
      <ErrorBottomSheet {...errorSheet} />
    </SafeArea>
  )
}

/**
 * Picks the two fields by name, so anything else in a message stays out of the event.
 */
const reportError = ({ title, description }: ErrorSheetMessage) =>
  sendToAllButFirebase('EstimationError', { title, description })

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  page: { flex: 1, backgroundColor: PAGE_COLOR },
  content: { paddingBottom: V(32) },
})
