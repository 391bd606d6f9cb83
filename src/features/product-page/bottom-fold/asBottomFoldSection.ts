import { asFlag, asTestMetadata } from '@/core/api/catalogueRecords'
import { asAmount, asId } from '@/core/api/customerRecords'
import {
  asBoolean,
  asEither,
  asFilledText,
  asList,
  asNumber,
  asOneOf,
  asRecord,
  asText,
  required,
  type Read,
  type Reader,
} from '@/core/readers'
import { listify } from '@/core/records'

/** What a card shows of another product, and what the cart needs of it. */
const asBookedProduct = asRecord({
  id: required(asId),
  type: asText,
  name: asText,
  /** The name for events. */
  title: asText,
  /** What the customer pays. */
  price: asNumber,
  strikeOffPrice: asNumber,
  /** Per cent. */
  discount: asNumber,
  masterTestId: asId,
  masterPackageId: asId,
  velzinTestId: asId,
  velzinPackageId: asId,
  testName: asText,
  packageName: asText,
  consumerPrice: asNumber,
  discountedPrice: asNumber,
  totalTestsPrice: asNumber,
  netPrice: asNumber,
  labTat: asAmount,
  getReport: asText,
  groupTests: asList(asText),
  testsMetadata: value => asList(asTestMetadata)(typeof value === 'string' ? listify(value) : value),
  numberOfParameters: asNumber,
  noOfParameters: asNumber,
  noOfTests: asNumber,
  isFastingRequired: asFlag,
  hasProductPage: asBoolean,
  status: asNumber,
})
export type BookedProduct = Read<typeof asBookedProduct>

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
