/*
 * Turns a product from a search, a card or a product page into the flat record that the cart
 * stores. `toCartItem` chooses the serializer by type; each serializer gets the id from
 * `cartIdOf`, the prices from `pricing`, and the report time from the product's own text or else
 * from its laboratory hours. The sources name the same fact differently, so many fields are chains
 * of fallbacks. There `||` also passes over 0 and empty text, while `??` passes over missing
 * values only.
 */
import type { SearchCheckupResult, SearchTestResult, TestMetadata } from '@/core/api/catalogueRecords'
import type { RecordId } from '@/core/api/customerRecords'
import type { CatalogueProduct, ProductType } from '@/core/catalogue/catalogueProduct'
import { discountPercentage } from '@/core/catalogue/catalogueProduct'
import { calculatePackageTAT, calculateTestTAT } from '@/core/catalogue/turnaroundTime'
import { listify } from '@/core/json'

type CartItem = {
  /** The master id, by which orders name the item. */
  id: string
  title: string
  price: number
  /**
   * True exactly when `discountPercentage` is above 0.
   */
  discounted: boolean
  discountedPrice: number
  discountPercentage: number
  withParameters: boolean
  /** When the report is ready. */
  getReport: string
  noOfParameters?: number
  noOfTests?: number
  hasProductPage?: boolean
  isFastingRequired: boolean
  status?: number
  /**
   * The moment at which the record was made, in milliseconds; it says nothing about when the
   * product changed.
   */
  updatedAt: number
}

/**
 * `type` separates the two members of the union, so a check of it also narrows the other fields.
 */
export type CartTest = CartItem & { velzinTestId?: string; tag: 'TEST'; type: 'test' }
export type CartCheckup = CartItem & { velzinPackageId?: string; tag: 'CHECKUP'; type: 'checkup' }

/** The names under which product cards and product pages know the same facts. */
type ProductFields = {
  title?: string
  price?: number
  netPrice?: number
  discountedPrice?: number
  getReport?: string
  noOfTests?: number
  noOfParameters?: number
}

/**
 * All fields are optional, so a product that knows only a few of them is accepted; the serializers
 * fill in defaults.
 */
type Serializable<Result> = Omit<Partial<Result>, 'appTatInformation'> & ProductFields

type ProductIds = { id?: RecordId; masterTestId?: RecordId; masterPackageId?: RecordId }

export const SearchTypeEnum = { TEST: 'test', CHECKUP: 'checkup' } as const

/**
 * Added to the hours in the laboratory, so 21 hours there are shown as `24 hours`.
 */
const COLLECTION_HOURS = 3

/** The id under which a product stands in the cart. A test and a checkup may share a number. */
export const cartIdOf = (type: ProductType, product: ProductIds): string =>
  String((type === SearchTypeEnum.TEST ? product.masterTestId : product.masterPackageId) || product.id)

export const toCartItem = (product: CatalogueProduct): CartTest | CartCheckup =>
  product.type === SearchTypeEnum.TEST ? productTestSerializer(product) : productCheckupSerializer(product)

export function productTestSerializer(test: Serializable<SearchTestResult>): CartTest {
  // A list price of 0 means that it isn't known, hence `||`: with 0, nothing and 500, the price is
  // 500.
  const price = test.strikeOffPrice || test.price || test.netPrice || 0
  return {
    id: cartIdOf('test', test),
    velzinTestId: asText(test.velzinTestId),
    title: test.testName || test.title || '',
    tag: 'TEST',
    type: 'test',
    ...pricing(price, test),
    withParameters: false,
    getReport: test.getReport || calculateTestTAT(test.labTat, COLLECTION_HOURS) || '',
    noOfParameters: 0,
    noOfTests: test.noOfTests || test.groupTests?.length,
    hasProductPage: test.hasProductPage,
    isFastingRequired: test.isFastingRequired === 1 || test.isFastingRequired === true,
    status: test.status,
    updatedAt: Date.now(),
  }
}

export function productCheckupSerializer(checkup: Serializable<SearchCheckupResult>): CartCheckup {
  // `tests` serves the report time, the count and the fasting rule, by which one fasting test is
  // enough for the whole checkup. The count is taken from it only if the product has metadata;
  // otherwise it stays undefined and doesn't claim 0 tests.
  const tests = listify(checkup.testsMetadata) as TestMetadata[]
  // A 0 under the first name gives way to the second: 0 and 40 make 40.
  const noOfParameters = checkup.numberOfParameters || checkup.noOfParameters
  return {
    id: cartIdOf('checkup', checkup),
    velzinPackageId: asText(checkup.velzinPackageId),
    title: checkup.packageName || checkup.title || '',
    tag: 'CHECKUP',
    type: 'checkup',
    ...pricing(checkup.totalTestsPrice || checkup.price || 0, checkup),
    withParameters: (noOfParameters ?? 0) > 0,
    getReport: checkup.getReport || calculatePackageTAT(tests, COLLECTION_HOURS) || '',
    noOfParameters,
    noOfTests: checkup.noOfTests || (checkup.testsMetadata && tests.length),
    hasProductPage: checkup.hasProductPage,
    isFastingRequired: Boolean(checkup.isFastingRequired) || tests.some(test => test.isFastingRequired === 1),
    status: checkup.status,
    updatedAt: Date.now(),
  }
}

/**
 * If only one price is known, it is used for both. Otherwise the item would seem free, or its total would be too low.
 */
function pricing(listPrice: number, product: { consumerPrice?: number; discountedPrice?: number }) {
  // Here 0 is a real price, hence `??`: a list price of 400 and a consumer price of 0 stay 400 and
  // 0. With `||` the free item would cost 400.
  const discountedPrice = product.consumerPrice ?? product.discountedPrice ?? listPrice
  // Without a list price, a consumer price of 400 is used for both, so no discount is shown.
  const price = listPrice || discountedPrice
  // Worked out from the two settled prices, so it always fits the record: 500 and 400 give 20.
  const percentage = discountPercentage(price, discountedPrice)
  return { price, discountedPrice, discountPercentage: percentage, discounted: percentage > 0 }
}

/**
 * A missing id, 0 or empty text becomes undefined and not a text such as `0`.
 */
const asText = (id?: RecordId) => (id ? String(id) : undefined)
