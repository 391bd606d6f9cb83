import { asFlag, asTestMetadata } from '@/core/api/catalogueRecords'
import { asAmount, asId } from '@/core/api/customerRecords'
import { listify } from '@/core/json'
import type { Reader } from '@/core/readers'
import {
  asBoolean,
  asEither,
  asFilledText,
  asList,
  asNumber,
  asNumeric,
  asRecord,
  asText,
} from '@/core/readers'

/** A list, also as JSON text. Anything else reads as an empty list. */
const asLooseList =
  <Entry>(asEntry: Reader<Entry>): Reader<Entry[]> =>
  value =>
    value === undefined || value === null ? undefined : asList(asEntry)(listify(value))

/** An included test comes as a record or as its bare name. */
const asIncludedTest = (value: unknown) =>
  asTestMetadata(typeof value === 'string' ? { testName: value } : value)

const asOneName: Reader<string[]> = value => asList(asFilledText)([value])

/** The facts that a page knows about a product, with all that the cart needs. */
export const PRODUCT_FIELDS = {
  id: asId,
  masterTestId: asId,
  masterPackageId: asId,
  velzinTestId: asId,
  velzinPackageId: asId,
  testName: asText,
  packageName: asText,
  testAlias: asEither(asList(asText), asOneName),
  description: asText,
  consumerPrice: asNumeric,
  strikeOffPrice: asNumeric,
  totalTestsPrice: asNumeric,
  numberOfParameters: asNumeric,
  appTatInformation: asRecord({ description: asText, tat_string: asText }),
  labTat: asAmount,
  genderDescription: asText,
  isFastingRequired: asFlag,
  /** Names with ", " between them. */
  sampleRequired: asText,
  /** Several entries, with "|" between them. */
  requisite: asText,
  testsMetadata: asLooseList(asIncludedTest),
  groupTests: asLooseList(value => asIncludedTest(value)?.testName),
  hasProductPage: asBoolean,
  status: asNumber,
  // Other names for the same facts. The cart uses them if the first ones are missing.
  title: asText,
  price: asNumeric,
  netPrice: asNumeric,
  discountedPrice: asNumeric,
  getReport: asText,
  noOfTests: asNumeric,
  noOfParameters: asNumeric,
}
