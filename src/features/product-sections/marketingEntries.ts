import type { CatalogueProduct, ProductType } from '@/core/catalogue/catalogueProduct'
import type { Banner } from '@/core/config/documents/pages/sectionConfig'
import { uri } from '@/core/http/uri'

const publicIdOf = (banner: Banner) => String(banner.productId ?? '')

/** The one request for all products that the banners name: checkups first, each id once. */
export function bannerApiQuery(banners: Banner[]) {
  const idsOf = (type: ProductType) => [
    ...new Set(banners.flatMap(banner => (banner.type === type && publicIdOf(banner)) || [])),
  ]
  const pieces = [
    ...idsOf('checkup').map(id => uri`&velzin_package_ids=${id}`),
    ...idsOf('test').map(id => uri`&velzin_test_ids=${id}`),
  ]
  return { query: pieces.join(''), limit: pieces.length }
}

/**
 * Each banner with its product. If a product wasn't found, its banner is left out, and the others keep their `index`.
 */
export function pairWithProducts(banners: Banner[], found: Record<string, CatalogueProduct>) {
  return banners
    .filter(banner => banner.type)
    .flatMap((banner, index) => {
      const product = found[`${banner.type}${publicIdOf(banner)}`]
      return product ? { banner, product, index } : []
    })
}
