import type { RecordId } from '@/core/api/customerRecords'

type TurnaroundTime = { description?: string; tat_string?: string }

type SearchResult = {
  id: RecordId
  consumerPrice: number
  isFastingRequired?: boolean | 0 | 1
  hasProductPage?: boolean
  /** 2: the city does not offer it. */
  status?: number
  genderDescription?: string
  /** Keys with bars between them. */
  requisite?: string
  appTatInformation?: TurnaroundTime
  normalizedName?: string
}

export type SearchTestResult = SearchResult & {
  masterTestId?: RecordId
  velzinTestId: RecordId
  testName: string
  strikeOffPrice?: number
  labTat?: number | string
  groupTests?: string[]
  testAlias?: string[]
}

export type TestMetadata = { testName: string; isFastingRequired?: boolean | 0 | 1; labTat?: number | string }

export type SearchCheckupResult = SearchResult & {
  masterPackageId?: RecordId
  velzinPackageId: RecordId
  packageName: string
  totalTestsPrice?: number
  testsMetadata?: TestMetadata[]
  numberOfParameters?: number
}

/** Tests and checkups of one city. The hours are what collection and transport add to the laboratory's. */
export type CatalogueAnswer = {
  tests?: SearchTestResult[]
  packages?: SearchCheckupResult[]
  logisticTat?: number
}
