/*
 * Rewrites the test and checkup ids of patients as the records that a form expects, in new patient
 * objects that keep the other fields.
 */
import { withoutDuplicates } from '@/features/cart/patients/duplicates'
import type { CartPatient } from '@/features/cart/patients/newPatient'

/** A patient whose items are written as a form names them. */
export type PreparedPatient = Omit<CartPatient, 'testIds' | 'checkupIds'> & {
  testIds: ({ masterTestId: number } | { test_id: string })[]
  checkupIds: ({ masterPackageId: number } | { package_id: string })[]
}

/**
 * Duplicates are dropped first, while the ids are still plain text. By default the test id "12"
 * becomes { masterTestId: 12 }; with masterIdRecords false it stays text, as { test_id: "12" }.
 */
export const preparePatientsList = (
  patients: CartPatient[],
  { masterIdRecords = true, dropDuplicates = true } = {},
): PreparedPatient[] =>
  (dropDuplicates ? patients.map(withoutDuplicates) : patients).map(patient => ({
    ...patient,
    testIds: patient.testIds.map(id =>
      masterIdRecords ? { masterTestId: parseInt(id, 10) } : { test_id: id },
    ),
    checkupIds: patient.checkupIds.map(id =>
      masterIdRecords ? { masterPackageId: parseInt(id, 10) } : { package_id: id },
    ),
  }))
