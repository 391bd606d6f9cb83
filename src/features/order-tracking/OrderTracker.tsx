import { useState } from 'react'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { asId } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { asFilledText, asRecord, required } from '@/core/readers'
import { OrderTrackers } from '@/features/order-tracking/OrderTrackers'
import { ErrorPage } from '@/features/order-tracking/tracker/ErrorPage'
import { useBackButton } from '@/ui/useBackButton'

/** Configuration names this screen and its parameters. */
const asTrackerParams = asRecord({ id: required(asId), token: required(asFilledText) })

/**
 * The app's own tracker, which only a banner of the configuration opens. After paying, customers follow their order on
 * the company's page: `TrackingPageWebView`.
 */
export function OrderTracker({ route, navigation }: ScreenProps<'OrderTracker'>) {
  const [isExpanded, setExpanded] = useState(true)
  const goHome = () => navigation.navigate(RouteNames.HOME_CONTAINER)
  useBackButton(goHome, true, { underOthers: true })

  const order = asTrackerParams(route.params)
  if (!order) return <ErrorPage goHome={goHome} />
  const { id, token } = order
  return (
    <OrderTrackers
      // For another order the screen starts again.
      key={`${id} ${token}`}
      id={id}
      token={token}
      refreshToken={route.params?.refreshToken}
      isExpanded={isExpanded}
      toggleExpanded={() => setExpanded(!isExpanded)}
      goHome={goHome}
      goToHealthRecords={() =>
        navigation.navigate(RouteNames.HEALTH_RECORDS, { from: RouteNames.ORDER_TRACKER })
      }
      goToOrderDetails={() => {
        MixpanelInstanceEvent('Order Tracking - Clicked Order Details')
        navigation.navigate(RouteNames.ORDER_DETAILS, { id, token })
      }}
    />
  )
}
