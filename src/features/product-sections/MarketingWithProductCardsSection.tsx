import { DEFAULT_CITY_CODE } from '@/core/appConstants'
import { useGetSearchTestsCheckupsQuery } from '@/features/catalogue/testsCheckupsSearchApi'
import { NoDataFallbackComponent } from '@/features/home/sections/NoDataFallbackComponent'
import type { SectionProps } from '@/features/home/sections/sectionProps'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import { useRetryWhenNear } from '@/features/product-sections/frame/nearQuery'
import { backgroundOf, SHOWN_CARDS } from '@/features/product-sections/frame/sectionFrame'
import { useProductSection } from '@/features/product-sections/frame/useProductSection'
import { bannerApiQuery, pairWithProducts } from '@/features/product-sections/marketingEntries'
import { MarketingFallback } from '@/features/product-sections/pictures/MarketingFallback'

/** Products, each under the banner that advertises it. It asks at once. */
export function MarketingWithProductCardsSection({ data: section, loading, cityCode }: SectionProps) {
  const { title, bannerData = [], noBackGround } = section.data ?? {}
  const { cardOf, openList } = useProductSection(section, cityCode)
  const { query: search_substring, limit } = bannerApiQuery(bannerData)
  const query = useGetSearchTestsCheckupsQuery(
    { city_code: cityCode ?? DEFAULT_CITY_CODE, search_substring, limit },
    { skip: limit === 0 },
  )
  useRetryWhenNear(true, query)
  const { currentData, error, isFetching } = query
  const pairs = currentData && !error ? pairWithProducts(bannerData, currentData) : []
  if (pairs.length === 0 && !loading && (error || !isFetching)) return <NoDataFallbackComponent />
  return (
    <BannerCarousel
      type="withBanner"
      SectionTitle={title}
      loading={loading || pairs.length === 0}
      bannerData={pairs.slice(0, SHOWN_CARDS).map(({ banner }) => banner)}
      marketingBannerFallbackImage={<MarketingFallback />}
      testCardWidgetData={pairs.map(({ product, index }) => cardOf(product, index))}
      viewAllCard={bannerData.filter(banner => banner.type).length > SHOWN_CARDS}
      onViewAllClick={() => openList({ data: { products: pairs.map(({ product }) => product) } })}
      {...backgroundOf(noBackGround)}
    />
  )
}
