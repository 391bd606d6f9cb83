import { asAmount, asId } from '@/core/api/customerRecords'
import { listify } from '@/core/json'
import type { Read, Reader } from '@/core/readers'
import {
  asBoolean,
  asEither,
  asList,
  asNumber,
  asNumeric,
  asOneOf,
  asRecord,
  asText,
  asWholeList,
  required,
} from '@/core/readers'

/** The status of an item that a city does not offer. */
export const UNAVAILABLE = 2

export const asFlag = asEither(asBoolean, asOneOf(0, 1))

const SEARCH_RESULT = {
  id: required(asId),
  consumerPrice: asNumeric,
  isFastingRequired: asFlag,
  hasProductPage: asBoolean,
  status: asNumber,
  genderDescription: asText,
  /** Several keys, with "|" between them. */
  requisite: asText,
  appTatInformation: asRecord({ description: asText, tat_string: asText }),
  normalizedName: asText,
}

/**
 * An item without a price is left out, since it would seem to be free. Only an item that isn't offered needs no price.
 */
const priced =
  <Item extends { consumerPrice?: number; status?: number }>(asItem: Reader<Item>): Reader<Item> =>
  value => {
    const item = asItem(value)
    return item?.consumerPrice !== undefined || item?.status === UNAVAILABLE ? item : undefined
  }

const asTest = priced(
  asRecord({
    ...SEARCH_RESULT,
    masterTestId: asId,
    velzinTestId: asId,
    testName: required(asText),
    strikeOffPrice: asNumeric,
    labTat: asAmount,
    groupTests: asList(asText),
    testAlias: asList(asText),
  }),
)
export type SearchTestResult = Read<typeof asTest>

export const asTestMetadata = asRecord({ testName: asText, isFastingRequired: asFlag, labTat: asAmount })
export type TestMetadata = Read<typeof asTestMetadata>

const asCheckup = priced(
  asRecord({
    ...SEARCH_RESULT,
    masterPackageId: asId,
    velzinPackageId: required(asId),
    packageName: required(asText),
    totalTestsPrice: asNumeric,
    testsMetadata: value => asList(asTestMetadata)(typeof value === 'string' ? listify(value) : value),
    numberOfParameters: asNumeric,
  }),
)
export type SearchCheckupResult = Read<typeof asCheckup>

/** Leaves out items that the city doesn't offer, since the cart would drop them again. */
const offered =
  <Item extends { status?: number }>(asItem: Reader<Item>): Reader<Item> =>
  value => {
    const item = asItem(value)
    return item?.status === UNAVAILABLE ? undefined : item
  }

/** The items that one city sells. The hours are for collection and transport, on top of the laboratory's. */
export const asCatalogueAnswer = asRecord({
  tests: asList(offered(asTest)),
  packages: asList(offered(asCheckup)),
  logisticTat: asNumeric,
})
export type CatalogueAnswer = Read<typeof asCatalogueAnswer>

/** The cart drops every item that these lists lack. So one unreadable entry makes its whole list missing. */
export const asCartItems = asRecord({ tests: asWholeList(asTest), packages: asWholeList(asCheckup) })
