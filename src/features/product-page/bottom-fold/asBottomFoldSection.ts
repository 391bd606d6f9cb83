import { asId } from '@/core/api/customerRecords'
import type { Read, Reader } from '@/core/readers'
import {
  asBoolean,
  asEither,
  asFilledText,
  asList,
  asNumeric,
  asOneOf,
  asRecord,
  asText,
  required,
} from '@/core/readers'
import { PRODUCT_FIELDS } from '@/features/product-page/productFields'

/**
 * Another product, for a card. Here `price` is the price that the customer pays, and `title` is the name for events.
 */
const asListedProduct = asRecord({
  ...PRODUCT_FIELDS,
  id: required(asId),
  type: asText,
  name: asText,
  /** Per cent. */
  discount: asNumeric,
})
export type BookedProduct = Read<typeof asListedProduct> & {
  /** The price on the card and in the cart. */
  consumerPrice: number
}

/** A product without a price is left out, since it would seem to be free. */
const asBookedProduct: Reader<BookedProduct> = value => {
  const product = asListedProduct(value)
  const consumerPrice =
    product?.price || product?.consumerPrice || product?.strikeOffPrice || product?.totalTestsPrice
  return product && consumerPrice ? { ...product, consumerPrice } : undefined
}

const asBookedProducts = asRecord({ products: asList(asBookedProduct) })
const asBanners = asRecord({ banners: asList(asRecord({ image: asRecord({ src: asText }) })) })
const asVideo = asRecord({ videoId: asFilledText, thumbnailSrc: asText })

export type BookedProductsData = Read<typeof asBookedProducts>
export type BannersData = Read<typeof asBanners>
export type VideoData = Read<typeof asVideo>

const asSection = <const Key extends string, Data>(key: Key, data: Reader<Data>) =>
  asRecord({ key: required(asOneOf(key)), id: asId, enabled: asBoolean, data })

/** A section of another key reads as missing. So does "BlogsCarousel", for which the app draws nothing. */
export const asBottomFoldSection = asEither(
  asSection('UserBookedProductCarousel', asBookedProducts),
  asSection('ImageBannersProductPage', asBanners),
  asSection('ProductVideo', asVideo),
)
export type BottomFoldSection = Read<typeof asBottomFoldSection>
