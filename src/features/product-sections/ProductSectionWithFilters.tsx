import { skipToken } from '@reduxjs/toolkit/query'
import { useState } from 'react'
import { DEFAULT_CITY_CODE } from '@/core/appConstants'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import type { CatalogueProduct } from '@/features/catalogue/catalogueProduct'
import { useGetProductsForTagQuery, type Tag } from '@/features/catalogue/testsCheckupsTaggingApi'
import { NoDataFallbackComponent } from '@/features/home/sections/NoDataFallbackComponent'
import type { SectionProps } from '@/features/home/sections/sectionProps'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import { productsIn, useRetryWhenNear, useWhileNear } from '@/features/product-sections/frame/nearQuery'
import { backgroundOf, SHOWN_CARDS } from '@/features/product-sections/frame/sectionFrame'
import { listOfTag, useProductSection } from '@/features/product-sections/frame/useProductSection'
import { useTagsOfGroup } from '@/features/product-sections/frame/useTagsOfGroup'

/** The tags of a group as chips, above the products of the chosen one. */
export function ProductSectionWithFilters(props: SectionProps) {
  const { data: section, loading, cityCode } = props
  const { tags, isNear } = useTagsOfGroup(props, 50)
  const [activeId, setActiveId] = useState<Tag['id']>()
  const active = tags?.find(tag => tag.id === activeId) ?? tags?.[0]
  if (active && active.id !== activeId) setActiveId(active.id)

  // Only the city waits for the section to be near: a chip that can be pressed must be answered.
  const city = useWhileNear(isNear, cityCode ?? DEFAULT_CITY_CODE)
  const query = useGetProductsForTagQuery(active && city !== skipToken ? [active.id, city, 10, 0] : skipToken)
  useRetryWhenNear(isNear, query)

  if (!loading && tags !== undefined && !active) return <NoDataFallbackComponent />
  const isReady = !loading && !query.isFetching
  return (
    <FilteredCarousel
      section={section}
      cityCode={cityCode}
      tags={tags ?? undefined}
      active={loading ? undefined : active}
      products={isReady && active ? productsIn(query) : undefined}
      onChoose={setActiveId}
    />
  )
}

type FilteredCarouselProps = {
  section: SectionConfig
  cityCode?: string
  tags?: Tag[]
  /** Missing while the chips are to come. */
  active?: Tag
  /** Missing while they are to come. */
  products?: CatalogueProduct[]
  onChoose(tagId: Tag['id']): void
}

function FilteredCarousel({ section, cityCode, tags, active, products, onChoose }: FilteredCarouselProps) {
  const { cardOf, navigateToFilteredView, reportTagChosen } = useProductSection(section, cityCode)
  return (
    <BannerCarousel
      type="withFilters"
      SectionTitle={section.data?.title}
      filters={tags}
      active={active}
      setActiveFilter={tag => {
        reportTagChosen(tag)
        onChoose(tag.id)
      }}
      filterLoading={!active}
      loading={!products}
      testCardWidgetData={products
        ?.slice(0, SHOWN_CARDS)
        .map((product, index) => cardOf(product, index, active))}
      viewAllCard={(products?.length ?? 0) > SHOWN_CARDS}
      onViewAllClick={() => active && navigateToFilteredView(listOfTag(active), active)}
      {...backgroundOf(section.noBackGround)}
    />
  )
}
