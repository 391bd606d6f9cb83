import { useMemo } from 'react'
import type { SlotPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import { selectByUserTypeAndCity, selectConfigUserType } from '@/core/config/pageSelection'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { DEFAULT_LOCATION } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import { useAppSelector } from '@/core/store/state'

/** The slot screen's texts and switches for this customer in this city. */
export function useSlotPageConfig() {
  const document = useRemoteConfig().remoteConfig.SELECT_SLOTS_PAGE_CONFIG
  const userType = useAppSelector(selectConfigUserType)
  const { currentLocation, isLocationLoading: isLoading } = useLocationInfo()
  const cityCode = currentLocation?.city_code ?? DEFAULT_LOCATION.city_code
  // Memoised, since the app asks for the instant slot again whenever this object changes.
  const slotPageConfig: SlotPageConfig = useMemo(
    () => selectByUserTypeAndCity(document, userType, cityCode),
    [document, userType, cityCode],
  )
  return { isLoading, slotPageConfig, cityCode }
}
