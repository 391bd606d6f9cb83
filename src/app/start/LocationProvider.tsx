import { setupListeners } from '@reduxjs/toolkit/query'
import type { ReactNode } from 'react'
import { useEffect, useMemo, useState, useSyncExternalStore } from 'react'
import { useStore } from 'react-redux'
import { searchPageConfig } from '@/core/config/documents/searchPageConfig'
import { createCityFinder } from '@/core/location/cityFinder'
import { LocationContext } from '@/core/location/LocationContext'
import { onReturnToApp } from '@/core/returnToApp'
import { PENDING, REJECTED } from '@/core/store/requestStatus'
import type { AppDispatch, RootState } from '@/core/store/state'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { initializeApp } from '@/features/cart/repricing/initializeApp'
import { renewPrices } from '@/features/cart/repricing/reconcileData'
import { doubtShownPrices } from '@/features/cart/toggleCartItem'
import { resetCachedSearchResults, searchTestsAndCheckups } from '@/features/catalogue/searchSlice'
import { useFailedLoad } from '@/ui/failures/failedLoads'

const PRICES_HOLD_MS = 60 * 60 * 1000

/**
 * Tells every screen in which city the app works. When the city changes, it updates the cart and the first search
 * results. After an hour in another app, it renews the prices in the cart and on screen.
 */
export function LocationProvider({ children }: { children: ReactNode }) {
  const store = useStore<RootState>()
  const dispatch = useAppDispatch()
  const [finder] = useState(() => createCityFinder({ store, onCityChange: cityRefresher(dispatch) }))
  const found = useSyncExternalStore(finder.found.subscribe, finder.found.current)
  const { currentLocation, cities, parentCities, isLoading, error, isNoticeVisible } = found
  const isCustomer = useAppSelector(({ auth }) => auth.isLoggedIn === true && auth.has_onboarded === true)
  const cartStatus = useAppSelector(({ newCart }) => newCart.loadingStatus)
  const isCartLoading = cartStatus === PENDING

  useEffect(() => finder.start(), [finder])
  useEffect(() => {
    if (isCustomer) finder.checkPermissions()
  }, [finder, isCustomer])

  useEffect(
    () =>
      setupListeners(dispatch, (_dispatch, { onFocus }) =>
        onReturnToApp(awayMs => {
          if (awayMs < PRICES_HOLD_MS) return
          doubtShownPrices()
          dispatch(renewPrices())
          // Asks again for the products on screen: the queries with `refetchOnFocus`.
          dispatch(onFocus())
        }),
      ),
    [dispatch],
  )
  useFailedLoad(cartStatus === REJECTED && (() => void dispatch(renewPrices())))

  const info = useMemo(
    () => ({
      currentLocation,
      cities,
      parentCities,
      isLocationLoading: isLoading || isCartLoading,
      errorInLoading: error,
      isNoticeVisible,
      closeNotice: finder.closeNotice,
      setLocation: finder.setLocation,
      showSelectedCityModal: finder.showSelectedCityModal,
      handleWrongCityChange: finder.setLocation,
      refreshSearchData: finder.refreshSearchData,
      checkPermissions: finder.checkPermissions,
    }),
    [finder, currentLocation, cities, parentCities, isLoading, isCartLoading, error, isNoticeVisible],
  )
  return <LocationContext value={info}>{children}</LocationContext>
}

function cityRefresher(dispatch: AppDispatch) {
  let abortSearch = () => {}
  return (cityCode: string) => {
    // Otherwise the last city's results might arrive after those of the new city.
    abortSearch()
    dispatch(resetCachedSearchResults())
    // Prices the cart for the new city.
    void dispatch(initializeApp(cityCode))
    // The provider of remote configuration stands further inside, so this uses the built-in document.
    const { searchVersion } = searchPageConfig
    const search = dispatch(searchTestsAndCheckups({ cityCode, search: '', limit: 50, searchVersion }))
    abortSearch = () => search.abort()
  }
}
