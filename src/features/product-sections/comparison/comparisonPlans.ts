/*
 * Turns the server's answer about a city's plans into checked records, and a chosen plan into a
 * cart record. The readers at the top test the raw answer; asComparisonDocument then drops plans
 * without a price and passes the others through serializeCheckup, which fills the gaps with
 * defaults. Screens use the result and look plans up with findPlan. serializeCheckupData takes
 * such a plan and gives it the names and price fields that the cart expects.
 */
import { asFlag } from '@/core/api/catalogueRecords'
import { asId, type RecordId } from '@/core/api/customerRecords'
import {
  asList,
  asNumber,
  asNumeric,
  asRecord,
  asText,
  asWholeList,
  required,
  type Read,
  type Reader,
} from '@/core/readers'
import { cartIdOf, type CartCheckup } from '@/features/cart/cartRecords'

/**
 * Only the two ids are required. Any other field may be missing, and serializeCheckup has to cope
 * with that.
 */
const asPackageRecord = asRecord({
  id: required(asId),
  masterPackageId: asId,
  velzinPackageId: required(asId),
  packageName: asText,
  status: asNumber,
  consumerPrice: asNumeric,
  totalTestsPrice: asNumeric,
  appTatInformation: asRecord({ description: asText, tat_string: asText }),
  slug: asText,
  isFastingRequired: asFlag,
  hasProductPage: asFlag,
  genderDescription: asText,
  requisite: asText,
  numberOfParameters: asNumeric,
})
/**
 * The price is certain here, though the reader leaves it optional, so a caller must check it
 * first, as asComparisonDocument does.
 */
type PackageRecord = Read<typeof asPackageRecord> & { consumerPrice: number }

const asProfile = asRecord({ name: required(asText), parameters: required(asList(asText)) })

const asPlan = asRecord({
  id: required(asId),
  velzinId: asId,
  name: asText,
  description: asText,
  inclusiveOf: asText,
  profiles: asList(asProfile),
  data: required(asPackageRecord),
})

const asAnswer = asRecord({ result: asRecord({ checkups: required(asWholeList(asPlan)) }) })

/**
 * Derived from the function, so a field added or removed there changes this type and everything
 * that reads it.
 */
export type ComparisonCheckupData = ReturnType<typeof serializeCheckup>

/** A plan that can be set beside another. */
export type ComparisonCheckup = {
  /** Unique within one document. */
  id: RecordId
  /** The package id, by which other screens name the plan. */
  velzinId: string
  name?: string
  description?: string
  /** The plan's contents, named before its description. */
  inclusiveOf?: string
  profiles: Read<typeof asProfile>[]
  data: ComparisonCheckupData
}

export type PlanPair = { checkup1: ComparisonCheckup; checkup2: ComparisonCheckup }

/** The plans of one city. */
export type CheckupComparisonDocument = { checkups: ComparisonCheckup[] }

/**
 * If one plan is faulty, the whole document is ignored. A plan without a price is left out, since it would seem to be
 * free.
 */
export const asComparisonDocument: Reader<CheckupComparisonDocument> = answer => {
  const result = asAnswer(answer)?.result
  if (!result) return undefined
  // An empty list drops the plan and an object keeps it. A plan without its own velzinId takes
  // that of its package, and ids become text for findPlan to compare.
  const checkups = result.checkups.flatMap(({ velzinId, profiles = [], data, ...plan }) => {
    const { consumerPrice } = data
    // Only a missing price drops the plan; a price of 0 stays.
    if (consumerPrice === undefined) return []
    return {
      ...plan,
      velzinId: String(velzinId ?? data.velzinPackageId),
      profiles,
      data: serializeCheckup({ ...data, consumerPrice }),
    }
  })
  return { ...result, checkups }
}

/**
 * Takes the id as a number or as text: 1003 and '1003' find the same plan. The result is undefined
 * if no plan matches or there is no document yet.
 */
export const findPlan = (comparison: CheckupComparisonDocument | undefined, packageId?: RecordId) =>
  comparison?.checkups.find(plan => plan.velzinId === String(packageId))

/** In percent, not rounded. Without a list price there is none. */
export function savingOf(listPrice: number | undefined, paidPrice: number): number {
  // A list price of 0 counts as missing, which also avoids dividing by zero. The result is
  // negative if the customer pays more than the list price.
  return listPrice ? ((listPrice - paidPrice) * 100) / listPrice : 0
}

const FASTING_HOURS = 8

/**
 * The discount is rounded without its sign, which is put back afterwards, because Math.round takes
 * halves upwards: -12.5 would become -12, but here gives '-13'. A tiny negative saving ends as
 * '0', not '-0'.
 */
export function serializeCheckup(record: PackageRecord) {
  const saving = savingOf(record.totalTestsPrice, record.consumerPrice)
  return {
    id: record.id,
    masterPackageId: record.masterPackageId,
    velzinId: String(record.velzinPackageId),
    name: record.packageName,
    status: record.status ?? 1,
    consumerPrice: record.consumerPrice,
    strikeOffPrice: record.totalTestsPrice,
    discount: String(Math.sign(saving) * Math.round(Math.abs(saving))),
    tatInformation: {
      description: record.appTatInformation?.description ?? '',
      tatString: record.appTatInformation?.tat_string ?? '',
    },
    slug: record.slug,
    fastingHours: record.isFastingRequired ? FASTING_HOURS : 0,
    testNames: [] as string[],
    hasProductPage: Boolean(record.hasProductPage),
    genderDescription: record.genderDescription,
    requisite: record.requisite,
    numberOfParameters: record.numberOfParameters ?? 0,
    type: 'checkup' as const,
  }
}

export function serializeCheckupData(
  plan: ComparisonCheckup,
): CartCheckup & { appTatInformation: { description: string; tat: string } } {
  const { strikeOffPrice, consumerPrice, tatInformation, ...data } = plan.data
  // A list price of 0 or none falls back to the price paid, so the plan then doesn't count as
  // discounted.
  const price = strikeOffPrice || consumerPrice
  // Discounted is true only if the customer pays less: 800 and 700 give true, 200 and 205 give
  // false. The time is taken at each call, so two records of one plan can differ in updatedAt.
  return {
    id: cartIdOf('checkup', data),
    velzinPackageId: data.velzinId,
    title: data.name ?? '',
    tag: 'CHECKUP',
    type: 'checkup',
    price,
    discountedPrice: consumerPrice,
    discounted: consumerPrice < price,
    discountPercentage: Number(data.discount),
    getReport: tatInformation.tatString,
    appTatInformation: { description: tatInformation.description, tat: tatInformation.tatString },
    hasProductPage: data.hasProductPage,
    isFastingRequired: data.fastingHours > 0,
    noOfParameters: data.numberOfParameters,
    withParameters: data.numberOfParameters > 0,
    noOfTests: data.testNames.length,
    updatedAt: Date.now(),
  }
}
