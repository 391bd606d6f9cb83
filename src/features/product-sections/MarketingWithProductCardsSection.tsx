/*
 * Turns the banners of the section's configuration into one catalogue search, pairs the answer
 * with the banners and draws the pairs in a carousel. The cards and the list behind "view all"
 * come from useProductSection, and both are built from the same pairs.
 */
import { useGetSearchTestsCheckupsQuery } from '@/core/api/testsCheckupsSearchApi'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import { useRetryWhenNear } from '@/features/product-sections/frame/nearQuery'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import { backgroundOf, SHOWN_CARDS } from '@/features/product-sections/frame/sectionFrame'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { useProductSection } from '@/features/product-sections/frame/useProductSection'
import { bannerApiQuery, pairWithProducts } from '@/features/product-sections/marketingEntries'
import { MarketingFallback } from '@/features/product-sections/pictures/MarketingFallback'

/** Products, each under the banner that advertises it. They don't wait until the section is near. */
export function MarketingWithProductCardsSection({ data: section, loading, cityCode }: SectionProps) {
  const { title, bannerData = [], noBackGround } = section.data ?? {}
  const { cardOf, openList } = useProductSection(section, cityCode)
  // A limit of 0 skips the request. Then nothing is being fetched and there are no pairs, so the
  // fallback shows as soon as the section itself has loaded.
  const { query: search_substring, limit } = bannerApiQuery(bannerData)
  const query = useGetSearchTestsCheckupsQuery(
    { city_code: cityCode ?? DEFAULT_CITY_CODE, search_substring, limit },
    { skip: limit === 0 },
  )
  useRetryWhenNear(true, query)
  const { currentData, error, isFetching } = query
  // currentData belongs to the present arguments only. After a change of city, the former city's
  // products are therefore not paired, and the carousel returns to its loading state.
  const pairs = currentData ? pairWithProducts(bannerData, currentData) : []
  // Without pairs, the fallback waits for a running request, unless the query already holds an
  // error.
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
