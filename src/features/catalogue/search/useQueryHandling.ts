import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import { useLocationInfo } from '@/core/location/LocationContext'
import { useAppDispatch } from '@/core/store/state'
import { currentState } from '@/core/store/storeAccess'
import { useCatalogueSearch } from '@/features/catalogue/results/useCatalogueSearch'
import { getCachedSearchResults, isCacheMissing, isTypedQuery } from '@/features/catalogue/searchSlice'

/** Keeps the shown lists in step with the query and the city. One or two characters leave them as they are. */
export function useQueryHandling(query: string, activeTab: ProductType): void {
  const dispatch = useAppDispatch()
  const { isLocationLoading } = useLocationInfo()
  const { cityCode, searchVersion, searchCatalogue } = useCatalogueSearch()
  const lastSearch = useRef<{ abort(): void }>(undefined)

  const showResults = useEffectEvent(() => {
    if (query === '' && !isLocationLoading && isCacheMissing(currentState().search))
      void searchCatalogue(query)
    else if (query === '') dispatch(getCachedSearchResults())
    if (!isTypedQuery(query) || isLocationLoading) return
    lastSearch.current?.abort()
    lastSearch.current = searchCatalogue(query, activeTab)
  })
  useEffect(() => showResults(), [query, cityCode, isLocationLoading, searchVersion])

  // All search screens share one pair of lists. Another search or city may have changed it while this one was covered.
  const isInFront = useIsFocused()
  const takeListsBack = useEffectEvent(() => {
    if (currentState().search.query !== query) showResults()
  })
  useEffect(() => {
    if (isInFront) takeListsBack()
  }, [isInFront])
}
