import { useEffect, useRef, useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { activeOrderData } from '@/analytics/mixpanelProperties'
import { sendToAllServices } from '@/analytics/sendEvent'
import { getCityData, getUserType } from '@/analytics/userProperties'
import { installWaitingUpdate } from '@/app/start/installWaitingUpdate'
import { useAppSelector, type RootState } from '@/core/store/state'
import { currentState } from '@/core/store/storeAccess'

/** The data about the customer. undefined until all of it has arrived. */
function readLoadedData(state: RootState) {
  const { auth, location, user } = state
  const userType = getUserType(user.order_count_data)
  const city = getCityData(location.currentLocation)
  const isCustomer = auth.isLoggedIn && auth.has_onboarded
  if (!isCustomer || !userType || !city || !user.activeOrdersFromServer) return undefined
  const { hubDetails, coordinates } = location
  return { userType, ...city, hubDetails, activeOrderData: activeOrderData(state), coordinates }
}

/** The event is sent again when this changes. */
const signature = (state: RootState) => {
  const data = readLoadedData(state)
  if (!data) return undefined
  const { latitude, longitude } = data.coordinates ?? {}
  const orders = state.user.activeOrders.length
  const cities = [data.locationData.city_code, data.hubDetails?.city_code]
  return JSON.stringify([data.userType, ...cities, latitude, longitude, orders])
}

/** Reports that the customer's data has arrived, and takes the moment to look for an update of the app. */
export function useUserDataLoaded(): void {
  const loaded = useAppSelector(signature)
  const [mountedAt] = useState(Date.now)
  const isFirstEventSent = useRef(false)

  useEffect(() => {
    const data = loaded && readLoadedData(currentState())
    if (!data) return
    sendToAllServices(EventNames.userDataLoaded, {
      time: isFirstEventSent.current ? Date.now() : mountedAt,
      ...data,
      isFirstEventSent: isFirstEventSent.current,
    })
    isFirstEventSent.current = true
    void installWaitingUpdate('nextSuspend')
  }, [loaded, mountedAt])
}
