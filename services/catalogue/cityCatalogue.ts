/*
 * Turns the common product lists into the catalogue of one city, with its own prices.
 * `catalogueOf` first builds the records of the tests sold there, then the checkups from those
 * records, so a checkup's price and report time follow from its tests. A catalogue is built on the
 * first request for its city and kept in a map of this module. Later callers get the same objects,
 * so changing a record would change it for everyone.
 */
import { type Checkup, CHECKUPS, type Test, TESTS } from './products'

/** Hours that a sample travels before the laboratory has it. */
export const LOGISTIC_HOURS = 3

/**
 * Factors on the base price. A city that isn't listed uses 1.
 */
const PRICE_LEVELS: Record<string, number> = {
  BLR: 1,
  MUM: 1.1,
  HYD: 0.95,
  DEL: 1.06,
  NOA: 1.04,
  NDM: 1.06,
  FBD: 1.04,
}
/**
 * Percentages, picked by the test's id modulo 5: id 7 gives index 2 and so 20 percent, id 10 gives
 * no discount. A test has the same discount in every city.
 */
const TEST_DISCOUNTS = [0, 10, 20, 15, 25]

/** Prices end with a nine. */
const niceRupees = (rupees: number) => Math.max(99, Math.round(rupees / 10) * 10 - 1)

/**
 * Up to 24 hours are told in hours, more in days rounded up: 21 laboratory hours make "24 hours",
 * 22 make 25 and so "2 days".
 */
function reportTime(labHours: number) {
  const hours = labHours + LOGISTIC_HOURS
  const text = hours <= 24 ? `${hours} hours` : `${Math.ceil(hours / 24)} days`
  return { description: 'Get reports in', tat_string: text }
}

const NOT_YET = 2

/** The city lists some items that it doesn't offer yet. They are found only by their id. */
export const isOffered = ({ status }: { status: number }) => status !== NOT_YET

const slug = (name: string) => name.toLowerCase().replace(/[^a-z0-9]+/g, '-')

function testRecord(test: Test, city: string) {
  // 500 rupees in MUM become 550 and then 549. A discount of 10 percent starts from that rounded
  // price: 494.1, which becomes 489.
  const listPrice = niceRupees(test.rupees * (PRICE_LEVELS[city] ?? 1))
  const discount = TEST_DISCOUNTS[test.id % TEST_DISCOUNTS.length] ?? 0
  return {
    id: test.catalogueId,
    masterTestId: test.masterId,
    velzinTestId: test.id,
    testName: test.name,
    testAlias: test.aliases,
    strikeOffPrice: listPrice,
    consumerPrice: discount > 0 ? niceRupees(listPrice * (1 - discount / 100)) : listPrice,
    labTat: test.labHours,
    isFastingRequired: Number(test.isFasting),
    hasProductPage: test.hasPage,
    status: test.notYetIn.includes(city) ? NOT_YET : 1,
    groupTests: test.measures.length > 1 ? test.measures : [],
    genderDescription: test.gender,
    requisite: test.preparation.join('|'),
    appTatInformation: reportTime(test.labHours),
    slug: slug(test.name),
  }
}

export type TestRecord = ReturnType<typeof testRecord>

function checkupRecord(checkup: Checkup, tests: Map<number, TestRecord>) {
  const parts = checkup.tests.flatMap(({ id }) => tests.get(id) ?? [])
  // Adds the prices before the tests' own discounts, so those don't pile up with the checkup's.
  // Tests at 549 and 299 make 848; 25 percent off gives 636, shown as 639.
  const listPrice = parts.reduce((sum, { strikeOffPrice }) => sum + strikeOffPrice, 0)
  return {
    id: checkup.catalogueId,
    masterPackageId: checkup.masterId,
    velzinPackageId: checkup.publicId,
    packageName: checkup.name,
    totalTestsPrice: listPrice,
    consumerPrice: niceRupees(listPrice * (1 - checkup.discountPercent / 100)),
    testsMetadata: parts.map(({ testName, isFastingRequired, labTat }) => ({
      testName,
      isFastingRequired,
      labTat,
    })),
    numberOfParameters: new Set(checkup.tests.flatMap(test => test.measures)).size,
    isFastingRequired: Number(parts.some(test => test.isFastingRequired === 1)),
    hasProductPage: true,
    status: 1,
    genderDescription: checkup.gender,
    requisite: [...new Set(checkup.tests.flatMap(test => test.preparation))].join('|'),
    appTatInformation: reportTime(Math.max(...parts.map(({ labTat }) => labTat))),
    slug: slug(checkup.name),
  }
}

export type CheckupRecord = ReturnType<typeof checkupRecord>

/** Everything a city offers, with its prices there: by public id. */
type CityCatalogue = { tests: Map<number, TestRecord>; checkups: Map<number, CheckupRecord> }

const catalogues = new Map<string, CityCatalogue>()

export function catalogueOf(city: string): CityCatalogue {
  const known = catalogues.get(city)
  if (known) return known
  // Tests that are not yet offered stay in with their status, so they can be found by id and don't
  // remove a checkup that holds them.
  const offered = TESTS.filter(({ onlyIn }) => !onlyIn || onlyIn.includes(city))
  const tests = new Map(offered.map(test => [test.id, testRecord(test, city)]))
  // A checkup is dropped as a whole if the city lacks even one of its tests. This needs the
  // finished `tests` map.
  const whole = CHECKUPS.filter(checkup => checkup.tests.every(({ id }) => tests.has(id)))
  const checkups = new Map(whole.map(checkup => [checkup.publicId, checkupRecord(checkup, tests)]))
  const catalogue = { tests, checkups }
  catalogues.set(city, catalogue)
  return catalogue
}
