/*
 * Loads one order by its id and token and shows its facts, its patients and their invoices. The
 * outer component checks the route's parameters and leaves the screen if one is missing. The inner
 * one does the loading, and still shows the request id with a retry card when no order came.
 */
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { OrderKey } from '@/core/api/orderRecords'
import { getOrderDetails } from '@/core/api/ordersApi'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAnswer } from '@/core/useAnswer'
import { OrdersList } from '@/features/order-tracking/details/OrdersList'
import { RequestDetails } from '@/features/order-tracking/details/RequestDetails'
import { Topbar } from '@/ui/bars/Topbar'
import { Loader } from '@/ui/basics/Loader'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'
import { useBackButton } from '@/ui/useBackButton'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

type OrderDetailsProps = ScreenProps<'OrderDetails'>

/** What was ordered for whom, and the invoices. */
export function OrderDetails({ navigation, route }: OrderDetailsProps) {
  const { id, token } = route.params ?? {}
  const isNamed = Boolean(id && token)
  // Leaving is a side effect, so it waits until after the render, which meanwhile shows nothing. A
  // screen with nothing beneath it, such as one opened directly, goes to the home container
  // instead.
  useEffect(() => {
    if (isNamed) return
    if (navigation.canGoBack()) navigation.goBack()
    else navigation.navigate(RouteNames.HOME_CONTAINER)
  }, [isNamed, navigation])

  if (!id || !token) return null
  // Of another order nothing may stay in sight.
  return <DetailsOf key={`${id} ${token}`} id={id} token={token} navigation={navigation} />
}

/**
 * The key given above makes React mount this anew for another id or token, so state from the
 * previous order is discarded.
 */
function DetailsOf({ id, token, navigation }: OrderKey & Pick<OrderDetailsProps, 'navigation'>) {
  // The id and token together name the answer. The last function shows the toast if there is no
  // order.
  const { answer, isLoading, retry, refresh } = useAnswer(
    `${id} ${token}`,
    async () => (await getOrderDetails(id, token)).data,
    order => order || toastAlertMessage('Failed to load order details'),
  )
  // Invoices or times may have changed while another screen was in front, so the order is asked
  // for again on return.
  useReturnToScreen(refresh)
  // This leads to the order's tracking page, whereas the arrow in the top bar goes back to the
  // screen before.
  useBackButton(() => navigation.navigate(RouteNames.TRACKING_PAGE_WEBVIEW, { id, token }), true, {
    underOthers: true,
  })
  return (
    <SafeArea edges={['bottom']} style={styles.screen}>
      <View style={styles.bar}>
        <Topbar
          title="Order Details & Invoices"
          backAction={() => navigation.goBack()}
          supportCTAtext="Support"
          supportMessage={`Hi, I have a query related to my request id #${id}`}
          trackingEvent={() => MixpanelInstanceEvent('Order Details - Support')}
        />
      </View>
      {isLoading ? (
        <Loader style={styles.loader} />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <RequestDetails requestId={id} order={answer} />
          <OrdersList patientList={answer?.patient_information} invoices={answer?.invoices} />
          {!answer && (
            <View style={styles.failure}>
              <SectionFailed text="We couldn’t load the order." onRetry={retry} />
            </View>
          )}
        </ScrollView>
      )}
    </SafeArea>
  )
}

/**
 * The loader fills the space under the bar. The negative margin of `failure` cancels the
 * horizontal padding of `content`, 16 against 16, so the retry card can span the full width.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.snow },
  // Its shadow falls on what scrolls beneath it.
  bar: { zIndex: 1 },
  loader: { flex: 1, height: 'auto' },
  content: { gap: V(20), paddingHorizontal: H(16), paddingVertical: V(16) },
  // The card keeps its own distance from the edges.
  failure: { marginHorizontal: -H(16) },
})
