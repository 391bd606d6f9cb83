/*
 * Picks from the remote settings the part that fits the customer's type and city, and returns it
 * with both values it was chosen by.
 */
import { selectByUserTypeAndCity, selectConfigUserType } from '@/core/config/pageSelection'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import { useAppSelector } from '@/core/store/state'

/** The search's settings for this customer in this city. */
export function useSearchPageConfig() {
  const document = useRemoteConfig().remoteConfig.SEARCH_PAGE_CONFIG
  const userType = useAppSelector(selectConfigUserType)
  // An unknown location counts as the default city, as it does when searching.
  const userCity = useLocationInfo().currentLocation?.city_code ?? DEFAULT_CITY_CODE
  return { searchPageConfig: selectByUserTypeAndCity(document, userType, userCity), userType, userCity }
}
