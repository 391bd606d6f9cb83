import { useEffect, useEffectEvent, useRef } from 'react'
import { MIXPANEL_EVENTS_CONSTANTS, MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { appsFlyerEventNames, AppsFlyerInstanceEvent } from '@/analytics/services/appsFlyer'
import { useLocationInfo } from '@/core/location/LocationContext'
import { RouteNames } from '@/core/navigation/routeNames'
import { useAppSelector } from '@/core/store/state'
import { AssistedPurchaseEvents } from '@/features/assisted-purchase/AssistedPurchaseEvents'

const { HOMEPAGE } = MIXPANEL_EVENTS_CONSTANTS

/** Events that Home sends without a press. */
export function useHomeEvents(isAssistedPurchaseEnabled: boolean, cityCode: string): void {
  useEffect(() => {
    AppsFlyerInstanceEvent(appsFlyerEventNames.homeScreen)
    GlobalScreenTrackingServiceInstance(RouteNames.HOME)
  }, [])

  const orderCount = useAppSelector(state => state.user.order_count_data?.app_order_count)
  const appRated = useAppSelector(state => state.appRating.appRated)
  const remindMeDate = useAppSelector(state => state.appRating.remindMeDate)
  // Sent again after each answer to the question about a review.
  useEffect(() => {
    if (orderCount !== undefined)
      MixpanelInstanceEvent(orderCount > 0 ? HOMEPAGE.OLD_USER : HOMEPAGE.NEW_USER)
  }, [orderCount, appRated, remindMeDate])

  const sendImpression = useEffectEvent(() =>
    AssistedPurchaseEvents.homePageImpression({ pageName: RouteNames.HOME, cityCode }),
  )
  useEffect(() => {
    if (isAssistedPurchaseEnabled) sendImpression()
  }, [isAssistedPurchaseEnabled])

  const { currentLocation, isLocationLoading } = useLocationInfo()
  const hasSentCity = useRef(false)
  useEffect(() => {
    if (isLocationLoading || hasSentCity.current) return
    hasSentCity.current = true
    MixpanelInstanceEvent(HOMEPAGE.CITY_SELECTED, { order_city: currentLocation })
  }, [isLocationLoading, currentLocation])
}
