import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { productApi, useGetProductDetailsTestQuery } from '@/core/api/productApi'
import { pathSegment } from '@/core/http/uri'
import { useLocationInfo } from '@/core/location/LocationContext'
import { currentState } from '@/core/store/storeAccess'
import { asProductPageData } from '@/features/product-page/productPageData'
import type { ProductPageParams } from '@/features/product-page/productRouteParams'

/**
 * The document of one product in the present city, with its prices there. If there is no document, the screen closes.
 */
export function useProductDocument({ type, productId }: ProductPageParams) {
  const { currentLocation, isLocationLoading } = useLocationInfo()
  const address = { cityCode: currentLocation?.city_code, type, productId }
  const skip = !address.cityCode || !pathSegment(productId) || isLocationLoading
  const { currentData, isFetching, ...request } = useGetProductDetailsTestQuery(address, { skip })
  // An open page is asked for again after an absence. If that fails, it stays as it is.
  const isError = request.isError && !currentData

  const navigation = useNavigation()
  const leave = useEffectEvent(() => {
    // At first the cache may still hold the failure of an earlier visit, while this visit's request is running.
    const request = productApi.endpoints.getProductDetailsTest.select(address)(currentState())
    if (request.isError && navigation.isFocused() && navigation.canGoBack()) navigation.goBack()
  })
  // Only the page in front may go back. A covered page would close the screen in front of it.
  const mustLeave = useIsFocused() && isError
  useEffect(() => {
    if (mustLeave) leave()
  }, [mustLeave])

  return {
    productDetails: asProductPageData(currentData),
    isLoading: isFetching && !currentData,
    isHidden: skip || isError,
  }
}
