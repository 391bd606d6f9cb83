/*
 * Draws the tracking page of one order in layers: the page, the sheet or dialog of a running
 * change in front of it, and a cover with a loader or an error page. The order comes from
 * useTrackedOrder and is passed on to useOrderChanges and to the cards. The status area opens a
 * picker through changes.goTo, and ChangeSteps then draws the step that was chosen.
 */
import { useRef } from 'react'
import { ScrollView, StyleSheet, View, type TextInput } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { TrackingServiceInstance } from '@/analytics/services/trackingService'
import { usePageVisit } from '@/analytics/usePageVisit'
import type { OrderKey } from '@/core/api/orderRecords'
import { tervoRating } from '@/core/api/ordersApi'
import { ChangeSteps } from '@/features/order-tracking/changes/ChangeSteps'
import { useOrderChanges } from '@/features/order-tracking/changes/useOrderChanges'
import { PaymentSection } from '@/features/order-tracking/payment/PaymentSection'
import { ReportEmailCard } from '@/features/order-tracking/report-email/ReportEmailCard'
import { StatusArea } from '@/features/order-tracking/status/StatusArea'
import { ErrorPage } from '@/features/order-tracking/tracker/ErrorPage'
import { RequestRow } from '@/features/order-tracking/tracker/RequestRow'
import { useShowReportTat } from '@/features/order-tracking/tracker/useShowReportTat'
import { useTrackedOrder } from '@/features/order-tracking/tracker/useTrackedOrder'
import { Unreachable } from '@/platform/views/unreachable'
import { Topbar } from '@/ui/bars/Topbar'
import { Loader } from '@/ui/basics/Loader'
import { KeyboardAvoidingHOC } from '@/ui/inputs/KeyboardAvoidingHOC'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { H } from '@/ui/scale'

type OrderTrackersProps = OrderKey & {
  /** A new value loads the order again. */
  refreshToken?: unknown
  /**
   * The state belongs to OrderTracker, above the key that remounts this component for another
   * order. So the choice to expand or fold outlives such a change.
   */
  isExpanded: boolean
  toggleExpanded: () => void
  goHome: () => void
  goToHealthRecords: () => void
  goToOrderDetails: () => void
}

function Trackers(props: OrderTrackersProps) {
  const { id, token, goHome } = props
  const key = { id, token }
  usePageVisit('Order Traker Screen')
  // While this is undefined, the answer isn't there yet. The page is not mounted then and the
  // loader covers the screen, so StatusArea is only drawn with a settled value.
  const showReportTat = useShowReportTat()
  const { tracked, hasFailed, reload, load } = useTrackedOrder(key, props.refreshToken)
  // The current step is held by this hook and not by ChangeSteps, which is unmounted whenever the
  // cover shows. When a busy change ends, ChangeSteps is mounted afresh and draws whatever step
  // the hook holds by then.
  const changes = useOrderChanges(key, tracked?.order)
  const scroller = useRef<ScrollView>(null)
  // Created here because two places need it: ReportEmailCard receives it as its field, and the
  // scroll view's layout handler asks it whether that field has the focus.
  const emailField = useRef<TextInput>(null)
  const paddingBottom = useEdgeInset('bottom')

  // The last term is only about the first load: it is false as soon as there is an order or a
  // failure. With no order, hasFailed true and the other two terms false, isLoading is false but
  // isCovered is true, so the error page shows. If a change is busy at the same time, the loader
  // wins over the error page.
  const isLoading = changes.isBusy || showReportTat === undefined || (!tracked && !hasFailed)
  const isCovered = isLoading || hasFailed

  // Reports to one tracking service, then calls the owner's handler, which sends an event of its
  // own before it navigates.
  function openOrderDetails() {
    TrackingServiceInstance.track('order details & invoices')
    props.goToOrderDetails()
  }

  // A failed request resolves to undefined instead of rejecting, so StatusArea gets a promise that
  // it can await without catching a network error.
  const fetchTervoRating = () =>
    tervoRating(id).then(
      ({ result }) => result,
      () => undefined,
    )

  return (
    <View style={styles.screen}>
      {tracked && showReportTat !== undefined && (
        // The page stays under the loader. So typed text and open rows stay, too.
        <Unreachable when={isCovered} aria-hidden={isCovered} style={[styles.screen, { paddingBottom }]}>
          <Topbar
            title="Track Order"
            backAction={goHome}
            supportMessage={`Hi, I have a query related to my request id #${id}`}
            trackingEvent={() => MixpanelInstanceEvent('Order Tracking - Support')}
          />
          <ScrollView
            ref={scroller}
            // The keyboard opens after the field has got the focus, and makes the page smaller then.
            onLayout={() => emailField.current?.isFocused() && scroller.current?.scrollToEnd()}
            nestedScrollEnabled
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.page}
          >
            <RequestRow id={tracked.order.id} goToOrderDetails={openOrderDetails} />
            <StatusArea
              id={id}
              order={tracked.order}
              showReportTat={showReportTat}
              isExpanded={props.isExpanded}
              toggleExpanded={props.toggleExpanded}
              openReschedulePicker={() => changes.goTo('reschedule')}
              openRetentionPicker={() => changes.goTo('retention')}
              goToHealthRecords={props.goToHealthRecords}
              fetchTervoRating={fetchTervoRating}
            />
            <PaymentSection {...key} order={tracked.order} />
            {!tracked.reportEmail.has_unsubscribed_to_emails && (
              <ReportEmailCard tracked={tracked} reload={reload} field={emailField} />
            )}
          </ScrollView>
        </Unreachable>
      )}
      {tracked && !isCovered && (
        <ChangeSteps {...key} order={tracked.order} changes={changes} reload={reload} />
      )}
      {isCovered && (
        <View style={styles.cover}>
          {isLoading ? <Loader /> : <ErrorPage goHome={goHome} onRetry={() => void load()} />}
        </View>
      )}
    </View>
  )
}

/** Shows an order, always up to date, and everything that the customer can do about it. */
export const OrderTrackers = KeyboardAvoidingHOC(Trackers)

/**
 * The cover is the last child of the screen and is laid out absolutely. It therefore lies over the
 * page without changing the page's layout.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.snow },
  page: { gap: H(16), padding: H(16), paddingBottom: H(24) },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.white },
})
