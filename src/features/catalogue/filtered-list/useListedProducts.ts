import { useState } from 'react'
import {
  useGetPreviouslyBookedTestCheckupsQuery,
  useGetSearchTestsCheckupsQuery,
} from '@/core/api/testsCheckupsSearchApi'
import { useGetProductsForTagQuery } from '@/core/api/testsCheckupsTaggingApi'
import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import type { FilterPageParams } from '@/features/catalogue/filtered-list/filterPageRouteParams'
import { bannerApiQuery, pairWithProducts } from '@/features/product-sections/marketingEntries'

const LIMIT = 50

type ListedProducts = {
  /** `undefined` while they load. */
  products?: readonly CatalogueProduct[]
  /** Asks again. Only there when the request has failed. */
  retry?: () => void
}

/**
 * While the list lies below other screens, the customer may choose an address in another city. The list then shows that
 * city's prices.
 */
export function useListedProducts(params: FilterPageParams): ListedProducts {
  const { data, tagId, isPreviouslyBooked, productType } = params
  const presentCity = useLocationInfo().currentLocation?.city_code
  const [openedIn] = useState(presentCity)
  const hasMoved = presentCity !== openedIn
  const city = (hasMoved ? presentCity : params.cityCode) || DEFAULT_CITY_CODE
  const isOfTag = Boolean(tagId) && !data

  const tag = useGetProductsForTagQuery([tagId, city, LIMIT, 0], { skip: !isOfTag, refetchOnFocus: true })
  const booked = useGetPreviouslyBookedTestCheckupsQuery(
    {
      product_type: productType === 'all' ? undefined : productType,
      limit: LIMIT,
      offset: 0,
      city_code: city,
    },
    { skip: !isPreviouslyBooked },
  )
  const handedOver = (data && 'products' in data && data.products) || []
  const here = useProductsIn(city, handedOver, hasMoved && !isOfTag && !isPreviouslyBooked)

  const request = isOfTag ? tag : isPreviouslyBooked ? booked : hasMoved ? here : undefined
  if (!request) return { products: handedOver }
  // currentData, not data: that would still hold another tag's products, or another city's.
  const { currentData, isFetching, isError, refetch } = request
  return {
    products: currentData?.products ?? (isFetching ? undefined : []),
    retry: isError ? () => void refetch() : undefined,
  }
}

/** The same products as a city sells them; their public ids are the same in every city. */
function useProductsIn(city_code: string, products: readonly CatalogueProduct[], isWanted: boolean) {
  const ids = products.map(({ type, velzinPackageId, velzinTestId }) => ({
    type,
    productId: type === 'checkup' ? velzinPackageId : velzinTestId,
  }))
  const { query: search_substring, limit } = bannerApiQuery(ids)
  const { currentData: found, ...request } = useGetSearchTestsCheckupsQuery(
    { city_code, search_substring, limit },
    { skip: !isWanted || limit === 0 },
  )
  const currentData = found && { products: pairWithProducts(ids, found).map(({ product }) => product) }
  return { ...request, currentData }
}
