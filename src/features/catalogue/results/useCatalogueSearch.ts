/*
 * Gives its caller a function that dispatches a catalogue search, with the city, the result limit
 * and the configured search version already filled in. City and version are returned as well, so
 * that the caller can tell what a search depends on.
 */
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import { useAppDispatch } from '@/core/store/state'
import { searchTestsAndCheckups } from '@/features/catalogue/searchSlice'

const MOST_RESULTS = 50

/** Searches the products of the present city. */
export function useCatalogueSearch() {
  const dispatch = useAppDispatch()
  // Without a known location, the default city is searched.
  const cityCode = useLocationInfo().currentLocation?.city_code ?? DEFAULT_CITY_CODE
  const searchVersion = useRemoteConfig().remoteConfig.SEARCH_PAGE_CONFIG?.searchVersion
  const searchCatalogue = (search: string, activeTab?: ProductType) =>
    dispatch(searchTestsAndCheckups({ cityCode, search, limit: MOST_RESULTS, activeTab, searchVersion }))
  return { cityCode, searchVersion, searchCatalogue }
}
