import { asTable, TEST_RECORDS } from '../../e2e/support/storedCart'
import { aPerson } from '../../e2e/support/storedPeople'

// Tests whose samples are all taken in one visit.
const TESTS = TEST_RECORDS.slice(40, 85)
const CHECKUP_IDS = [11, 12, 14, 15, 16]
const ITEMS = { testIds: TESTS.map(({ id }) => id), checkupIds: CHECKUP_IDS.map(String) }

/** For `app.open`: 50 items for 8 patients. */
export const FULL_CART = {
  cart: TESTS.map(({ id }) => Number(id)),
  checkups: CHECKUP_IDS,
  kept: { patients: asTable(Array.from({ length: 8 }, (_, index) => aPerson(index, ITEMS))) },
}
