import type { PatientDuplicate } from '@/core/api/estimationRecords'
import type { ItemType } from '@/features/cart/cartItemsSlices'
import type { CartPatient } from '@/features/cart/patients/newPatient'

/** By item id. A test and a checkup may share a number, so the entry says which of them it means. */
type DuplicateMap = Partial<Record<string, PatientDuplicate>>

export const duplicateMapOf = (duplicates: PatientDuplicate[] = []): DuplicateMap =>
  Object.fromEntries(
    duplicates.flatMap(({ test, duplicateOf }) => {
      const id = test.master_test_id || test.master_package_id
      return id ? [[id, { duplicateOf, test }]] : []
    }),
  )

/** For the screen and its totals. If an entry doesn't say its kind, it marks no duplicate. */
export const isMarkedDuplicate = (map: DuplicateMap, { id, type }: { id: string; type: ItemType }) =>
  map[id]?.test.is_package === (type === 'checkup')

/** The item that included a marked duplicate may have been removed since. */
export const hasLostAnItem = ({ duplicatesFoundAmong: before, testIds, checkupIds }: CartPatient) =>
  before !== undefined &&
  (before.testIds.some(id => !testIds.includes(id)) || before.checkupIds.some(id => !checkupIds.includes(id)))

/**
 * Removes the duplicates before booking. If an entry doesn't say its kind, it means a test. If the customer has removed
 * an item since the duplicates were found, everything is booked: customers see an extra test in the price, but wouldn't
 * notice a missing one.
 */
export function withoutDuplicates(patient: CartPatient): CartPatient {
  if (hasLostAnItem(patient)) return patient
  const map = duplicateMapOf(patient.duplicates)
  return {
    ...patient,
    testIds: patient.testIds.filter(id => !map[id] || map[id].test.is_package),
    checkupIds: patient.checkupIds.filter(id => !map[id]?.test.is_package),
  }
}
