import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import type { RouteParams } from '@/core/navigation/routes'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import { backgroundOf, SHOWN_CARDS } from '@/features/product-sections/frame/sectionFrame'
import { useProductSection } from '@/features/product-sections/frame/useProductSection'

type CatalogueCarouselProps = {
  section: SectionConfig
  cityCode?: string
  /** Missing until they have been loaded. */
  products?: CatalogueProduct[]
  /** The title waits for the products, too. For sections that often have none. */
  holdsBackTitle?: boolean
  /** Tells the list behind VIEW ALL which products to show. */
  viewAll: RouteParams['FilterPage']
}

/** A section that is one list of products under a title. Without products it takes no room. */
export function CatalogueCarousel({
  section,
  cityCode,
  products,
  holdsBackTitle,
  viewAll,
}: CatalogueCarouselProps) {
  const { title, recommendationText, description, bannerUrl } = section.data ?? {}
  const { cardOf, navigateToFilteredView } = useProductSection(section, cityCode)
  if (products?.length === 0) return <NoDataFallbackComponent />
  return (
    <BannerCarousel
      type={recommendationText ? 'recommended' : 'normal'}
      SectionTitle={title}
      recommendedText={recommendationText}
      loading={!products}
      filterLoading={holdsBackTitle ? undefined : false}
      testCardWidgetData={products?.slice(0, SHOWN_CARDS).map((product, index) => cardOf(product, index))}
      viewAllCard={(products?.length ?? 0) > SHOWN_CARDS}
      onViewAllClick={() => navigateToFilteredView({ title, description, bannerUrl, tagId: '', ...viewAll })}
      {...backgroundOf(section.noBackGround)}
    />
  )
}
