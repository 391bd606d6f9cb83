import { DEFAULT_CITY_CODE } from '@/core/appConstants'
import type { CatalogueProduct } from '@/features/catalogue/catalogueProduct'
import type { FilterPageParams } from '@/features/catalogue/filtered-list/filterPageParams'
import { useGetPreviouslyBookedTestCheckupsQuery } from '@/features/catalogue/testsCheckupsSearchApi'
import { useGetProductsForTagQuery } from '@/features/catalogue/testsCheckupsTaggingApi'

const LIMIT = 50

type ListedProducts = {
  /** `undefined` while they load. */
  products?: readonly CatalogueProduct[]
  /** Asks again. Only there when the request has failed. */
  retry?: () => void
}

export function useListedProducts(params: FilterPageParams): ListedProducts {
  const { data, tagId, isPreviouslyBooked, productType } = params
  const city = params.cityCode || DEFAULT_CITY_CODE
  const isOfTag = Boolean(tagId) && !data

  const tag = useGetProductsForTagQuery([tagId, city, LIMIT, 0], { skip: !isOfTag })
  const booked = useGetPreviouslyBookedTestCheckupsQuery(
    {
      product_type: productType === 'all' ? undefined : productType,
      limit: LIMIT,
      offset: 0,
      city_code: city,
    },
    { skip: !isPreviouslyBooked },
  )

  const request = isOfTag ? tag : isPreviouslyBooked ? booked : undefined
  if (!request) return { products: (data && 'products' in data && data.products) || [] }
  // currentData, not data: that would still hold another tag's products.
  const { currentData, isFetching, isError, refetch } = request
  return {
    products: currentData?.products ?? (isFetching ? undefined : []),
    retry: isError ? () => void refetch() : undefined,
  }
}
