import { catalogueOf } from '../../services/catalogue/cityCatalogue'
import type { SearchCheckupResult, SearchTestResult } from '../../src/core/api/catalogueRecords'
import { productCheckupSerializer, productTestSerializer } from '../../src/features/cart/cartRecords'

/** Master ids, with Bengaluru's prices. Or each id with its price at the time when she added it. */
export type StoredItems = number[] | Record<string, number>

const { tests, checkups } = catalogueOf('BLR')
export const TEST_RECORDS = [...tests.values()].map(test => productTestSerializer(test as SearchTestResult))
const CHECKUP_RECORDS = [...checkups.values()].map(checkup =>
  productCheckupSerializer(checkup as SearchCheckupResult),
)

/** Records in the form in which the store keeps them. */
export const asTable = <Entry extends { id: string }>(entries: Entry[]) => ({
  ids: entries.map(({ id }) => id),
  entities: Object.fromEntries(entries.map(entry => [entry.id, entry])),
})

function recordsOf(items: StoredItems, known: { id: string; discountedPrice: number }[]) {
  const wanted = Array.isArray(items) ? items.map(id => [String(id)] as const) : Object.entries(items)
  return wanted.map(([id, price]) => {
    const record = known.find(each => each.id === id)
    if (!record) throw new Error(`Bengaluru has nothing with the master id ${id}.`)
    return { ...record, discountedPrice: price ?? record.discountedPrice }
  })
}

/** The stored data of a customer who added these items on an earlier day. */
export function storedCart(testItems: StoredItems = [], checkupItems: StoredItems = []) {
  const cartTests = asTable(recordsOf(testItems, TEST_RECORDS))
  const cartCheckups = asTable(recordsOf(checkupItems, CHECKUP_RECORDS))
  return { newCart: { testIds: cartTests.ids, checkupIds: cartCheckups.ids }, cartTests, cartCheckups }
}
