/*
 * Maps the section's type to the group that the request asks for, lets the request through when
 * the section is near, and gives the products to CatalogueCarousel.
 */
import { skipToken } from '@reduxjs/toolkit/query'
import { useGetSearchFrequentTestCheckupsQuery } from '@/core/api/testsCheckupsSearchApi'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { CatalogueCarousel } from '@/features/product-sections/frame/CatalogueCarousel'
import { productsIn, useRetryWhenNear, useWhileNear } from '@/features/product-sections/frame/nearQuery'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { useIsNear } from '@/features/product-sections/frame/useIsNear'

const GROUPS = { test: 'masterTest', checkup: 'masterPackage' }

/** The tests or the checkups that the city books most. */
export function MostBooked({ data: section, loading, cityCode, index, ref }: SectionProps) {
  const type = section.data?.type
  const isNear = useIsNear(ref, index)
  // A section without a type has no group to ask for, so skipToken keeps the query idle.
  const wanted = type ? { city_code: cityCode ?? DEFAULT_CITY_CODE, group_by: GROUPS[type] } : skipToken
  const query = useGetSearchFrequentTestCheckupsQuery(useWhileNear(isNear, wanted))
  useRetryWhenNear(isNear, query)
  // Without a type this is an empty list and not undefined, which the carousel gets while the
  // section is loading.
  const products = type ? productsIn(query) : []
  return (
    <CatalogueCarousel
      section={section}
      cityCode={cityCode}
      products={loading ? undefined : products}
      viewAll={{ data: { products } }}
    />
  )
}
