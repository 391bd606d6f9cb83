import { asFlag, type SearchCheckupResult, type SearchTestResult } from '@/core/api/catalogueRecords'
import { asId, type RecordId } from '@/core/api/customerRecords'
import type { Read, Reader } from '@/core/readers'
import { asBoolean, asItCame, asList, asNumeric, asOneOf, asRecord, asText, required } from '@/core/readers'

export type ProductType = 'test' | 'checkup'

/** A test or a checkup as product cards show it, whichever service it came from. */
export type CatalogueProduct = {
  id: RecordId
  /** Orders name a product by its master id, if it has one. */
  masterTestId?: RecordId
  masterPackageId?: RecordId
  /** Links and product pages name it by its public id. */
  velzinPackageId?: RecordId
  velzinTestId?: RecordId
  title: string
  tag: 'TEST' | 'CHECKUP'
  type: ProductType
  /** The list price. */
  price: number
  discounted: boolean
  /** The price that the customer pays. */
  discountedPrice: number
  discountPercentage: number
  withParameters: boolean
  getReport: ''
  noOfParameters?: number
  noOfTests?: number
  hasProductPage?: boolean
  isFastingRequired?: boolean | 0 | 1
  appTatInformation: { description?: string; tat?: string }
}

/** Whole percent, from 1 to 99: even a very small saving counts as 1. Without both prices there is no discount. */
export function discountPercentage(price?: number, discountedPrice?: number): number {
  if (!price || !discountedPrice || discountedPrice >= price) return 0
  return Math.min(99, Math.max(1, Math.round((1 - discountedPrice / price) * 100)))
}

/** A product of a tag, or one that the customer booked before. */
const asTagRecord = asRecord({
  id: required(asId),
  masterTestId: asId,
  masterPackageId: asId,
  velzinId: asId,
  name: required(asText),
  type: required(asOneOf('test', 'checkup')),
  netPrice: asNumeric,
  consumerPrice: required(asNumeric),
  hasProductPage: asBoolean,
  isFastingRequired: asFlag,
  appTatInformation: asRecord({ description: asText, tat_string: asText }),
  numberOfParameters: asNumeric,
  tests: asList(asItCame),
})

export const asTagProduct: Reader<CatalogueProduct> = value => {
  const product = asTagRecord(value)
  return (
    product && {
      ...sharedFacts(product, product.type, product.netPrice),
      id: product.id,
      masterTestId: product.masterTestId,
      masterPackageId: product.masterPackageId,
      velzinPackageId: product.velzinId,
      velzinTestId: product.velzinId,
      title: product.name,
      ...parameters(product.numberOfParameters),
      noOfTests: product.tests?.length,
      isFastingRequired: product.isFastingRequired,
    }
  )
}

export const fromTestResult = (test: SearchTestResult): CatalogueProduct => ({
  ...sharedFacts(test, 'test', test.strikeOffPrice),
  id: test.id,
  masterTestId: test.masterTestId,
  velzinTestId: test.velzinTestId,
  title: test.testName,
  ...parameters(0),
  noOfTests: test.groupTests?.length,
  isFastingRequired: test.isFastingRequired === 1 || test.isFastingRequired === true,
})

export const fromCheckupResult = (checkup: SearchCheckupResult): CatalogueProduct => ({
  ...sharedFacts(checkup, 'checkup', checkup.totalTestsPrice),
  id: checkup.id,
  masterPackageId: checkup.masterPackageId,
  velzinPackageId: checkup.velzinPackageId,
  title: checkup.packageName,
  ...parameters(checkup.numberOfParameters),
  noOfTests: checkup.testsMetadata?.length,
  isFastingRequired: checkup.testsMetadata?.some(test => test.isFastingRequired === 1) ?? false,
})

export const withTextIds = (product: CatalogueProduct): CatalogueProduct => ({
  ...product,
  id: String(product.id),
  velzinPackageId: product.velzinPackageId?.toString(),
  velzinTestId: product.velzinTestId?.toString(),
})

type SharedFields = Partial<
  Pick<Read<typeof asTagRecord>, 'consumerPrice' | 'hasProductPage' | 'appTatInformation'>
>

function sharedFacts(product: SharedFields, type: ProductType, listPrice?: number) {
  const { consumerPrice = 0, hasProductPage, appTatInformation } = product
  const percentage = discountPercentage(listPrice, consumerPrice)
  return {
    tag: type === 'test' ? 'TEST' : 'CHECKUP',
    type,
    // Without a discount, the card shows only the list price. So that must be the price that the customer pays.
    price: listPrice && percentage > 0 ? listPrice : consumerPrice,
    discounted: percentage > 0,
    discountedPrice: consumerPrice,
    discountPercentage: percentage,
    getReport: '',
    hasProductPage,
    appTatInformation: { description: appTatInformation?.description, tat: appTatInformation?.tat_string },
  } as const
}

const parameters = (count?: number) => ({ withParameters: (count ?? 0) > 0, noOfParameters: count })
