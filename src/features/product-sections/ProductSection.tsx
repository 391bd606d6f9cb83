import { skipToken } from '@reduxjs/toolkit/query'
import { DEFAULT_CITY_CODE } from '@/core/appConstants'
import { useGetProductsForTagQuery } from '@/features/catalogue/testsCheckupsTaggingApi'
import type { SectionProps } from '@/features/home/sections/sectionProps'
import { useIsNear } from '@/features/home/sections/useIsNear'
import { CatalogueCarousel } from '@/features/product-sections/frame/CatalogueCarousel'
import { productsIn, useRetryWhenNear, useWhileNear } from '@/features/product-sections/frame/nearQuery'

/** The products of one tag. */
export function ProductSection({ data: section, loading, cityCode, index, ref }: SectionProps) {
  const tag = section.data?.tag
  const isNear = useIsNear(ref, index)
  const query = useGetProductsForTagQuery(
    useWhileNear(isNear, tag ? [tag, cityCode ?? DEFAULT_CITY_CODE, 10, 0] : skipToken),
  )
  useRetryWhenNear(isNear, query)
  const products = tag ? productsIn(query) : []
  return (
    <CatalogueCarousel
      section={section}
      cityCode={cityCode}
      products={loading ? undefined : products}
      viewAll={{ tagId: tag }}
    />
  )
}
