import type { MaterialTopTabNavigationProp } from '@react-navigation/material-top-tabs'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import { useLocationInfo } from '@/core/location/LocationContext'
import { PENDING } from '@/core/store/requestStatus'
import { useAppSelector } from '@/core/store/state'
import type { SearchRoute } from '@/features/catalogue/search/searchRouteParams'

export type ResultsTabs = Record<ProductType, undefined>

export type ResultsTabProps = {
  debouncedSearchTerm: string
  /** The search screen's route. In a tab, `useRoute` would return the tab's own. */
  route: SearchRoute
}

export function useAreResultsLoading(): boolean {
  const isPending = useAppSelector(({ search }) => search.loading === PENDING)
  return useLocationInfo().isLocationLoading || isPending
}

/**
 * If this tab has found nothing and the other one has results, the other one opens. If the answer lacks this tab's
 * list, nothing happens.
 */
export function useJumpWhenEmpty(own: unknown[] | undefined, other: unknown[] | undefined, to: ProductType) {
  const navigation = useNavigation<MaterialTopTabNavigationProp<ResultsTabs>>()
  useEffect(() => {
    if (own?.length === 0 && other?.length) navigation.jumpTo(to)
  }, [navigation, own, other, to])
}
