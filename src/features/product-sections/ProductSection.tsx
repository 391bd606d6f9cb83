/*
 * Reads the tag from the section's configuration, requests its products when the section is near
 * and hands them to CatalogueCarousel.
 */
import { skipToken } from '@reduxjs/toolkit/query'
import { useGetProductsForTagQuery } from '@/core/api/testsCheckupsTaggingApi'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { CatalogueCarousel } from '@/features/product-sections/frame/CatalogueCarousel'
import { productsIn, useRetryWhenNear, useWhileNear } from '@/features/product-sections/frame/nearQuery'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { useIsNear } from '@/features/product-sections/frame/useIsNear'

/** The products of one tag. */
export function ProductSection({ data: section, loading, cityCode, index, ref }: SectionProps) {
  const tag = section.data?.tag
  const isNear = useIsNear(ref, index)
  // Without a tag, skipToken keeps the query idle. refetchOnFocus takes effect only if RTK Query's
  // setupListeners has been called for the store.
  const query = useGetProductsForTagQuery(
    useWhileNear(isNear, tag ? [tag, cityCode ?? DEFAULT_CITY_CODE, 10, 0] : skipToken),
    { refetchOnFocus: true },
  )
  useRetryWhenNear(isNear, query)
  // A section without a tag counts as empty, not as still loading.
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
