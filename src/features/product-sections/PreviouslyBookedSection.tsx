/*
 * Requests the customer's earlier products for the city and passes them to CatalogueCarousel,
 * together with what the full list needs.
 */
import { useGetPreviouslyBookedTestCheckupsQuery } from '@/core/api/testsCheckupsSearchApi'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { CatalogueCarousel } from '@/features/product-sections/frame/CatalogueCarousel'
import { productsIn, useRetryWhenNear } from '@/features/product-sections/frame/nearQuery'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'

/** The products that the customer has booked before. It loads them even if the section isn't near yet. */
export function PreviouslyBookedSection({ data: section, loading, cityCode }: SectionProps) {
  const productType = section.data?.productType
  // The configuration's 'all' becomes undefined here, just like a missing type, while viewAll
  // below still gets the original 'all'.
  const query = useGetPreviouslyBookedTestCheckupsQuery({
    product_type: productType === 'all' ? undefined : productType,
    limit: 10,
    offset: 0,
    city_code: cityCode ?? DEFAULT_CITY_CODE,
  })
  // The constant true stands in place of a nearness check, to match a request that is sent without
  // one.
  useRetryWhenNear(true, query)
  const products = productsIn(query)
  return (
    <CatalogueCarousel
      section={section}
      cityCode={cityCode}
      products={loading ? undefined : products}
      holdsBackTitle
      viewAll={{ data: products, isPreviouslyBooked: true, productType }}
    />
  )
}
