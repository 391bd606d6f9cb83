import type { EntityState, PayloadAction } from '@reduxjs/toolkit'
import { createEntityAdapter, createSlice } from '@reduxjs/toolkit'
import type { CustomerRelation } from '@/core/api/customerRecords'
import type { PatientDuplicate } from '@/core/api/estimationRecords'
import { getUUID } from '@/core/getUUID'
import { persistSlice } from '@/core/store/persistSlice'
import { emptiedByLogout } from '@/core/store/session'
import type { RootState } from '@/core/store/state'
import { withIds, withoutIds } from '@/features/cart/idLists'
import type { CartItemIds } from '@/features/cart/newCartSlice'
import { resetState } from '@/features/cart/newCartSlice'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { joiningWith, newPatient, NO_ERRORS } from '@/features/cart/patients/newPatient'

type PatientsState = EntityState<CartPatient, string>

declare module '@/core/store/state' {
  interface RootState {
    patients: PatientsState
  }
}

const patientsAdapter = createEntityAdapter<CartPatient>()

type Family = { members: Partial<CustomerRelation>[]; cartTestIds: string[]; cartCheckupIds: string[] }

const changingIds =
  <Field extends keyof CartItemIds>(field: Field, change: typeof withIds) =>
  (state: PatientsState, { payload }: PayloadAction<{ patientId: string } & Pick<CartItemIds, Field>>) => {
    const patient = state.entities[payload.patientId]
    if (patient) patient[field] = change(patient[field], payload[field])
  }

const patientsSlice = createSlice({
  name: 'patients',
  initialState: patientsAdapter.getInitialState(),
  reducers: {
    /** One patient for each member, in place of all others. The cart is booked for the first. */
    initializePatients: {
      prepare({ members, cartTestIds: testIds, cartCheckupIds: checkupIds }: Family) {
        const [first, ...others] = members.map(member => newPatient(member, getUUID()))
        return { payload: first ? [{ ...first, ...joiningWith({ testIds, checkupIds }) }, ...others] : [] }
      },
      reducer: (state, action: PayloadAction<CartPatient[]>) => patientsAdapter.setAll(state, action),
    },
    addPatient: patientsAdapter.addOne,
    updatePatient: patientsAdapter.updateOne,
    removePatients: patientsAdapter.removeMany,
    removeAllPatients: state => patientsAdapter.removeAll(state),

    addTestsToPatient: changingIds('testIds', withIds),
    removeTestsFromPatient: changingIds('testIds', withoutIds),
    addCheckupsToPatient: changingIds('checkupIds', withIds),
    removeCheckupsFromPatient: changingIds('checkupIds', withoutIds),

    resetPatientErrors(state) {
      for (const patient of Object.values(state.entities)) Object.assign(patient.errors, NO_ERRORS)
    },
    updatePatientDuplicates(
      state,
      { payload }: PayloadAction<{ patientId: string; duplicates: PatientDuplicate[]; among?: CartItemIds }>,
    ) {
      const patient = state.entities[payload.patientId]
      if (!patient) return
      patient.duplicates = payload.duplicates
      patient.duplicatesFoundAmong = payload.among
    },
    clearCollectionDetailsForAllPatients(state) {
      for (const patient of Object.values(state.entities)) patient.collectionDetails = []
    },
  },
  extraReducers: builder => builder.addCase(resetState, () => patientsAdapter.getInitialState()),
})

export const {
  initializePatients,
  addPatient,
  updatePatient,
  removePatients,
  removeAllPatients,
  addTestsToPatient,
  removeTestsFromPatient,
  addCheckupsToPatient,
  removeCheckupsFromPatient,
  resetPatientErrors,
  updatePatientDuplicates,
  clearCollectionDetailsForAllPatients,
} = patientsSlice.actions

export const patientsReducer = persistSlice(emptiedByLogout(patientsSlice.reducer), { key: 'patients' })

export const patientsSelectors = patientsAdapter.getSelectors((state: RootState) => state.patients)
