import { asFlag, asTestMetadata } from '@/core/api/catalogueRecords'
import { asAmount, asId } from '@/core/api/customerRecords'
import type { Read, Reader } from '@/core/readers'
import {
  asBoolean,
  asEither,
  asFilledText,
  asList,
  asNumber,
  asOneOf,
  asRecord,
  asText,
} from '@/core/readers'
import { listify } from '@/core/records'
import { asBottomFoldSection } from '@/features/product-page/bottom-fold/asBottomFoldSection'
import { asContentSection, asRichText } from '@/features/product-page/content/contentDocument'
import { asOffer } from '@/features/product-page/first-fold/asOffer'
import { asTrustMarkers } from '@/features/product-page/requisites/asTrustMarkers'

/** A list, also as JSON text. Whatever else stands there is an empty one. */
const asLooseList =
  <Entry>(asEntry: Reader<Entry>): Reader<Entry[]> =>
  value =>
    value === undefined || value === null ? undefined : asList(asEntry)(listify(value))

/** An included test comes as a record or as its bare name. */
const asIncludedTest = (value: unknown) =>
  asTestMetadata(typeof value === 'string' ? { testName: value } : value)

const asOneName: Reader<string[]> = value => asList(asFilledText)([value])

/** What both layouts know of their product, and all that the cart needs of it. */
const PRODUCT = {
  id: asId,
  masterTestId: asId,
  masterPackageId: asId,
  velzinTestId: asId,
  velzinPackageId: asId,
  testName: asText,
  packageName: asText,
  testAlias: asEither(asList(asText), asOneName),
  description: asText,
  consumerPrice: asNumber,
  strikeOffPrice: asNumber,
  totalTestsPrice: asNumber,
  numberOfParameters: asNumber,
  appTatInformation: asRecord({ description: asText, tat_string: asText }),
  labTat: asAmount,
  genderDescription: asText,
  isFastingRequired: asFlag,
  /** Names with ", " between them. */
  sampleRequired: asText,
  /** Entries with bars between them. */
  requisite: asText,
  testsMetadata: asLooseList(asIncludedTest),
  groupTests: asLooseList(value => asIncludedTest(value)?.testName),
  hasProductPage: asBoolean,
  status: asNumber,
  // Other names for the same facts, on which the cart falls back.
  title: asText,
  price: asNumber,
  netPrice: asNumber,
  discountedPrice: asNumber,
  getReport: asText,
  noOfTests: asNumber,
  noOfParameters: asNumber,
}

const asPageProduct = asRecord(PRODUCT)
export type PageProduct = Read<typeof asPageProduct>

const asInformation = asRecord({
  ...PRODUCT,
  heading: asText,
  /** Names with commas between them. */
  alsoKnownAs: asText,
  requisites: asList(asRecord({ icon: asText, label: asText })),
  thingsToConsider: asList(asText),
})
export type ProductInformation = Read<typeof asInformation>

const asProductInformation: Reader<ProductInformation> = value => {
  const product = asInformation(value)
  if (!product || product.testAlias?.length) return product
  return { ...product, testAlias: product.alsoKnownAs ? product.alsoKnownAs.split(',') : undefined }
}

/** "v1" fills the fixed layout from `result`; "v2" brings its own content in `productData` and `config`. */
export const asProductPageData = asRecord({
  version: asOneOf('v1', 'v2'),
  result: asPageProduct,
  productData: asRecord({
    productInformation: asProductInformation,
    couponCard: asList(asOffer),
    secondaryData: asRecord({
      productDetails: asRecord({ content: asList(asContentSection) }),
      trustMarkers: asTrustMarkers,
    }),
  }),
  config: asRecord({
    pageWebUrl: asFilledText,
    mWeb: asRecord({ sections: asList(asBottomFoldSection) }),
    reviewedBy: asRichText,
  }),
})
export type ProductPageData = Read<typeof asProductPageData>
