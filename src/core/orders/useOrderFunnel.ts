import { useMemo, useState } from 'react'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { useLocationInfo } from '@/core/location/LocationContext'
import type { FunnelPlace, OrderFunnel } from '@/core/orders/orderFunnel'
import { funnelFrom, NO_FUNNEL } from '@/core/orders/orderFunnel'

type Known = { place?: FunnelPlace; funnel: OrderFunnel }

/** Which step of the order funnel a screen is, and where it leads. Holds still while the city is being found. */
export function useOrderFunnel({
  route,
}: {
  route?: { name: string }
}): OrderFunnel & { isLoading: boolean } {
  const config = useRemoteConfig().remoteConfig.ORDER_FUNNEL_CONFIG
  const { currentLocation, isLocationLoading: isLoading } = useLocationInfo()
  const routeName = route?.name
  const cityCode = currentLocation?.city_code
  const place = useMemo(() => ({ config, routeName, cityCode }), [config, routeName, cityCode])
  const [known, setKnown] = useState<Known>({ funnel: NO_FUNNEL })
  if (!isLoading && known.place !== place) setKnown({ place, funnel: funnelFrom(known.funnel, place) })
  return { ...known.funnel, isLoading }
}
