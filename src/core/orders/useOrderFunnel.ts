import { useState } from 'react'
import { shallowEqual } from 'react-redux'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { useLocationInfo } from '@/core/location/LocationContext'
import type { FunnelPlace, OrderFunnel } from '@/core/orders/orderFunnel'
import { funnelFrom, NO_FUNNEL } from '@/core/orders/orderFunnel'

type Known = { place?: FunnelPlace; funnel: OrderFunnel }

/**
 * The step of the order funnel that a screen stands for, and the next one. Nothing changes while the app looks for the
 * city.
 */
export function useOrderFunnel({
  route,
}: {
  route?: { name: string }
}): OrderFunnel & { isLoading: boolean } {
  const config = useRemoteConfig().remoteConfig.ORDER_FUNNEL_CONFIG
  const { currentLocation, isLocationLoading: isLoading } = useLocationInfo()
  const place = { config, routeName: route?.name, cityCode: currentLocation?.city_code }
  const [known, setKnown] = useState<Known>({ funnel: NO_FUNNEL })
  if (!isLoading && !shallowEqual(known.place, place))
    setKnown({ place, funnel: funnelFrom(known.funnel, place) })
  return { ...known.funnel, isLoading }
}
