/*
 * Turns the raw document of a product page into typed data by combining small readers, and derives
 * the types from those readers so that the two cannot drift apart. One set of product fields
 * serves both versions of the document; the second adds its own fields and passes through a
 * further step that settles the aliases.
 */
import { asFilledText, asList, asOneOf, asRecord, asText, type Read, type Reader } from '@/core/readers'
import { asBottomFoldSection } from '@/features/product-page/bottom-fold/asBottomFoldSection'
import { asContentSection, asRichText } from '@/features/product-page/content/contentDocument'
import { asOffer } from '@/features/product-page/first-fold/asOffer'
import { PRODUCT_FIELDS } from '@/features/product-page/productFields'
import { asTrustMarkers } from '@/features/product-page/requisites/asTrustMarkers'

const asPageProduct = asRecord(PRODUCT_FIELDS)
export type PageProduct = Read<typeof asPageProduct>

/**
 * The shared fields come first, so a field of the same name added below them would replace the
 * shared reader.
 */
const asInformation = asRecord({
  ...PRODUCT_FIELDS,
  heading: asText,
  /** Names with commas between them. */
  alsoKnownAs: asText,
  requisites: asList(asRecord({ icon: asText, label: asText })),
  thingsToConsider: asList(asText),
})
export type ProductInformation = Read<typeof asInformation>

const asProductInformation: Reader<ProductInformation> = value => {
  const product = asInformation(value)
  // Passes on an unreadable record as it is, and leaves a list with at least one alias alone.
  if (!product || product.testAlias?.length) return product
  // The check avoids "".split(","), which would give one empty alias. Names are not trimmed: "CBC,
  // FBC" gives "CBC" and " FBC". The spread copies the record instead of changing it.
  return { ...product, testAlias: product.alsoKnownAs ? product.alsoKnownAs.split(',') : undefined }
}

/**
 * `||` also passes over empty texts, so the heading serves when both product names are empty.
 */
export const nameOf = ({ packageName, testName, heading }: ProductInformation) =>
  packageName || testName || heading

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
