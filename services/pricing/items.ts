/*
 * Turns the master id of a test or checkup into an Item with one city's prices, and finds which of
 * a patient's items are covered by others. testItem and checkupItem build the Items;
 * splitDuplicates compares their measures and hands on just their records. An id that is unknown
 * or has no prices in the city ends in a thrown Refusal.
 */
import { catalogueOf, isOffered } from '../catalogue/cityCatalogue'
import { CHECKUPS, type Test, TESTS } from '../catalogue/products'
import { Refusal } from '../server/exchange'

type TestItem = {
  name: string
  is_package: false
  master_test_id: number
  test_price: number
  mrp_price: number
}
type CheckupItem = Omit<TestItem, 'is_package' | 'master_test_id'> & {
  is_package: true
  master_package_id: number
  tests: TestItem[]
}

/** A test or a checkup with a city's prices, and all that it measures. */
export type Item = { record: TestItem | CheckupItem; measures: Set<string> }

/** Sugar in blood is not sugar in urine. */
const measuresOf = (tests: Test[]) =>
  new Set(
    tests.flatMap(({ samples: [sample], measures }) => measures.map(measure => `${sample}: ${measure}`)),
  )

/**
 * Builds the refusal without throwing it, so the throw stays visible to the type checker at the
 * call.
 */
const notOffered = (type: 'test' | 'package', masterId: number, city: string) =>
  new Refusal(400, { type, error: `The ${type} ${masterId} is not offered in ${city}.` })

function testRecord({ id, masterId, name }: Test, city: string): TestItem {
  const prices = catalogueOf(city).tests.get(id)
  if (!prices || !isOffered(prices)) throw notOffered('test', masterId, city)
  const { consumerPrice: test_price, strikeOffPrice: mrp_price } = prices
  return { name, is_package: false, master_test_id: masterId, test_price, mrp_price }
}

export function testItem(masterId: number, city: string): Item {
  const test = TESTS.find(known => known.masterId === masterId)
  if (!test) throw notOffered('test', masterId, city)
  return { record: testRecord(test, city), measures: measuresOf([test]) }
}

/**
 * The tests inside go through testRecord too, so one test that the city doesn't offer refuses the
 * whole checkup, with that test's id in the message.
 */
export function checkupItem(masterId: number, city: string): Item {
  const checkup = CHECKUPS.find(known => known.masterId === masterId)
  const prices = checkup && catalogueOf(city).checkups.get(checkup.publicId)
  if (!checkup || !prices) throw notOffered('package', masterId, city)
  return {
    record: {
      name: checkup.name,
      is_package: true,
      master_package_id: masterId,
      test_price: prices.consumerPrice,
      mrp_price: prices.totalTestsPrice,
      tests: checkup.tests.map(test => testRecord(test, city)),
    },
    measures: measuresOf(checkup.tests),
  }
}

const includes = (larger: Item, smaller: Item) =>
  [...smaller.measures].every(measure => larger.measures.has(measure))

/** Takes out each item that another item of the same patient includes. If two are equal, the cheaper one stays. */
export function splitDuplicates(items: Item[]) {
  // With equal measures at ₹300 and ₹250, the ₹250 item sorts first and both items find it, so the
  // other is the duplicate. At equal prices the earlier one stays, as the sort is stable.
  const largestFirst = items.toSorted(
    (one, other) =>
      other.measures.size - one.measures.size || one.record.test_price - other.record.test_price,
  )
  // An item includes itself, so the search ends there at the latest. The first match is never a
  // duplicate itself: whatever included it would stand earlier and match too.
  const containerOf = (item: Item) => largestFirst.find(other => includes(other, item)) ?? item
  return {
    kept: items.filter(item => containerOf(item) === item).map(({ record }) => record),
    duplicates: items
      .filter(item => containerOf(item) !== item)
      .map(item => ({ test: item.record, duplicateOf: containerOf(item).record })),
  }
}
