import type { EstimationResponse } from '@/core/api/estimationRecords'
import type { AppThunk } from '@/core/store/state'
import { hasLostAnItem } from '@/features/cart/patients/duplicates'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { selectAllPatients } from '@/features/cart/patients/patientSelectors'
import { updatePatientDuplicates } from '@/features/cart/patients/patientsSlice'

/** `asked` are the patients as they were sent to the estimation. */
export const markDuplicates =
  ({ order_details = [] }: EstimationResponse, asked: CartPatient[]): AppThunk =>
  dispatch => {
    for (const { patientIdClient, tests } of order_details) {
      const patient = asked.find(({ id }) => id === String(patientIdClient))
      if (!patient) continue
      const { id: patientId, testIds, checkupIds } = patient
      const duplicates = tests?.duplicateTests ?? []
      dispatch(updatePatientDuplicates({ patientId, duplicates, among: { testIds, checkupIds } }))
    }
  }

/** A marked test isn't booked, so its mark must not outlive the checkup that included it. */
export const clearDoubtfulMarks = (): AppThunk => (dispatch, getState) => {
  for (const patient of selectAllPatients(getState()))
    if (patient.duplicates?.length && (!patient.duplicatesFoundAmong || hasLostAnItem(patient)))
      dispatch(updatePatientDuplicates({ patientId: patient.id, duplicates: [] }))
}
