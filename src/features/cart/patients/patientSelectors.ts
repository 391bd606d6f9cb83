import { createSelector } from '@reduxjs/toolkit'
import { addRupees } from '@/core/addRupees'
import type { PatientDuplicate } from '@/core/api/estimationRecords'
import type { RootState } from '@/core/store/state'
import { duplicateMapOf, withoutDuplicates } from '@/features/cart/patients/duplicates'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { patientsSelectors } from '@/features/cart/patients/patientsSlice'

/** One constant list, so that no screen is redrawn for it. */
const NONE: never[] = []

export const selectAllPatients = patientsSelectors.selectAll

export const selectPatientById: (state: RootState, id: string) => CartPatient | undefined =
  patientsSelectors.selectById

export const selectPatientTestIds = (state: RootState, id: string): string[] =>
  selectPatientById(state, id)?.testIds ?? NONE

export const selectPatientCheckupIds = (state: RootState, id: string): string[] =>
  selectPatientById(state, id)?.checkupIds ?? NONE

export const selectPatientDuplicates = (state: RootState, id: string): PatientDuplicate[] =>
  selectPatientById(state, id)?.duplicates ?? NONE

/** The patients who take part in the order. */
export const selectPatientsAddedToCart = createSelector([selectAllPatients], patients =>
  patients.filter(patient => patient.isMemberAddedToCart),
)

export const selectPatientsWithoutDuplicates = createSelector([selectPatientsAddedToCart], patients =>
  patients.map(withoutDuplicates),
)

export const selectPatientDeDupInformation = createSelector([selectPatientDuplicates], duplicates => ({
  duplicateMap: duplicateMapOf(duplicates),
  /** The price of the duplicates, which isn't paid twice. */
  totalSum: addRupees(duplicates.map(({ test }) => test.test_price)),
  duplicates,
}))
