import { asTable, TEST_RECORDS } from '../../e2e/support/storedCart'
import type { CartPatient } from '../../src/features/cart/patients/newPatient'

const TESTS = TEST_RECORDS.slice(0, 45)
const CHECKUP_IDS = [11, 12, 14, 15, 16]

const patient = (index: number): CartPatient => ({
  id: `person-${index}`,
  memberId: '',
  name: `Person ${index + 1}`,
  age: 30 + index,
  gender: { label: 'Female', value: 'female' },
  relationship: '',
  testIds: TESTS.map(({ id }) => id),
  checkupIds: CHECKUP_IDS.map(String),
  errors: { name: '', age: '', gender: '', test: '' },
  isMemberAddedToCart: true,
  isOpen: false,
})

/** For `app.open`: 50 items for 8 patients. */
export const FULL_CART = {
  cart: TESTS.map(({ id }) => Number(id)),
  checkups: CHECKUP_IDS,
  kept: { patients: asTable(Array.from({ length: 8 }, (_, index) => patient(index))) },
}
