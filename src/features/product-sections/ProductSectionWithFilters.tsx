/*
 * Lets the customer switch between the tags of a group and see the products of one at a time.
 * ProductSectionWithFilters does the loading: the chosen id picks a tag, and that tag and the city
 * form the product query. FilteredCarousel turns the result into the carousel's props. A pressed
 * chip comes back through onChoose, which changes the id and with it the query.
 */
import { skipToken } from '@reduxjs/toolkit/query'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useGetProductsForTagQuery, type Tag } from '@/core/api/testsCheckupsTaggingApi'
import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import { productsIn, useRetryWhenNear, useWhileNear } from '@/features/product-sections/frame/nearQuery'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import { backgroundOf, SHOWN_CARDS } from '@/features/product-sections/frame/sectionFrame'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { listOfTag, useProductSection } from '@/features/product-sections/frame/useProductSection'
import { useTagsOfGroup } from '@/features/product-sections/frame/useTagsOfGroup'
import { SIDE_MARGIN } from '@/features/product-sections/sectionLayout'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { H } from '@/ui/scale'

/** The tags of a group as chips, above the products of the chosen one. */
export function ProductSectionWithFilters(props: SectionProps) {
  const { data: section, loading, cityCode } = props
  const { tags, isNear } = useTagsOfGroup(props, 50)
  const [activeId, setActiveId] = useState<Tag['id']>()
  // Falls back to the first tag if nothing has been chosen yet, or if the choice is missing from
  // the present tags. With the tags 7 and 9 and an activeId of 5, tag 7 becomes active.
  const active = tags?.find(tag => tag.id === activeId) ?? tags?.[0]
  // Setting state during rendering makes React render this component again at once. It ends there,
  // because the next pass finds both ids equal. Storing the id also pins the choice: if the tags
  // later arrive in another order, the same one stays active.
  if (active && active.id !== activeId) setActiveId(active.id)

  // A new city's products wait until the section is near. A pressed chip never waits.
  const city = useWhileNear(isNear, cityCode ?? DEFAULT_CITY_CODE)
  // Only the city passes through useWhileNear, while the id goes in directly. If either is
  // missing, the query is skipped.
  const query = useGetProductsForTagQuery(
    active && city !== skipToken ? [active.id, city, 10, 0] : skipToken,
    { refetchOnFocus: true },
  )
  useRetryWhenNear(isNear, query)

  // Covers null as well as an empty list. Undefined passes on to the carousel, which then shows
  // its loading state.
  if (!loading && tags !== undefined && !active) return <NoDataFallbackComponent />
  // While the same tag and city are fetched again, currentData stays and so do the cards. After a
  // change of either it is undefined, and the cards count as loading. A failed request is no
  // longer fetching, so it counts as ready too.
  const isReady = !loading && (!query.isFetching || query.currentData)
  return (
    <FilteredCarousel
      section={section}
      cityCode={cityCode}
      tags={tags ?? undefined}
      active={loading ? undefined : active}
      products={isReady && active ? productsIn(query) : undefined}
      onChoose={setActiveId}
      onRetry={query.isError ? () => void query.refetch() : undefined}
    />
  )
}

/**
 * The tag and its products are separate, because the chips may be ready while the products of a
 * newly chosen tag are still loading.
 */
type FilteredCarouselProps = {
  section: SectionConfig
  cityCode?: string
  tags?: Tag[]
  /** Missing until the chips have been loaded. */
  active?: Tag
  /** Missing until they have been loaded. */
  products?: CatalogueProduct[]
  onChoose(tagId: Tag['id']): void
  /** Set when loading the products failed. */
  onRetry?: () => void
}

function FilteredCarousel(props: FilteredCarouselProps) {
  const { section, cityCode, tags, active, products, onChoose, onRetry } = props
  const { cardOf, navigateToFilteredView, reportTagChosen } = useProductSection(section, cityCode)
  // The "view all" card appears only if the slice has left something out: exactly SHOWN_CARDS
  // products give none. In place of the cards, a failed load offers a retry, and any other case
  // gets the text for an empty tag.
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
      insteadOfCards={
        onRetry ? (
          <SectionFailed text="We couldn’t load the products." onRetry={onRetry} />
        ) : (
          <KitText style={styles.empty}>No tests or checkups here yet</KitText>
        )
      }
      {...backgroundOf(section.noBackGround)}
    />
  )
}

const styles = StyleSheet.create({
  empty: {
    marginHorizontal: SIDE_MARGIN,
    color: Colors.grey80,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(14),
    textAlign: 'center',
  },
})
