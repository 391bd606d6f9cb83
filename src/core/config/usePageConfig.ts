/*
 * Chooses the layout of one page from its remote document, by the customer's type from the store
 * and the city from the location context.
 */
import { useMemo } from 'react'
import type { ConfigUserType } from '@/core/config/documents/byUserAndCity'
import type { PageLayout } from '@/core/config/pageSelection'
import { pageLayout, selectByUserTypeAndCity, selectConfigUserType } from '@/core/config/pageSelection'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { DEFAULT_LOCATION } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import { useAppSelector } from '@/core/store/state'

type PageKey = 'HOMEPAGE_CONFIG' | 'TESTS_CATEGORY_PAGE_CONFIG' | 'CHECKUPS_CATEGORY_PAGE_CONFIG'

export type ChosenPageConfig = {
  /**
   * Tells of the location alone: a layout is there even while this is true.
   */
  isLoading: boolean
  /** The same object until the document, the customer's type or the city changes. */
  homePageConfig: PageLayout
  userType: ConfigUserType
  userCity: string
}

/** The layout of a page for this customer in this city. */
export function usePageConfig(key: PageKey): ChosenPageConfig {
  const document = useRemoteConfig().remoteConfig[key]
  const userType = useAppSelector(selectConfigUserType)
  const { currentLocation, isLocationLoading: isLoading } = useLocationInfo()
  // Until a location is known, the default city's code stands in, so the choice by city has a code
  // to go by.
  const userCity = currentLocation?.city_code ?? DEFAULT_LOCATION.city_code
  // Switching to another city with the same type and document runs the choice again, while
  // unrelated renders don't.
  const homePageConfig = useMemo(
    () => pageLayout(selectByUserTypeAndCity(document, userType, userCity)),
    [document, userType, userCity],
  )
  return { isLoading, homePageConfig, userType, userCity }
}
