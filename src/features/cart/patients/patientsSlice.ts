import type { EntityState } from '@reduxjs/toolkit'
import { createEntityAdapter, createSlice } from '@reduxjs/toolkit'
import { persistSlice } from '@/core/store/persistSlice'
import { emptiedByLogout } from '@/core/store/session'
import type { RootState } from '@/core/store/state'
import { resetState } from '@/features/cart/newCartSlice'
import type { CartPatient } from '@/features/cart/patients/newPatient'

declare module '@/core/store/state' {
  interface RootState {
    patients: EntityState<CartPatient, string>
  }
}

const patientsAdapter = createEntityAdapter<CartPatient>()

const patientsSlice = createSlice({
  name: 'patients',
  initialState: patientsAdapter.getInitialState(),
  reducers: {
    addPatient: patientsAdapter.addOne,
    updatePatient: patientsAdapter.updateOne,
    removePatients: patientsAdapter.removeMany,
  },
  extraReducers: builder => builder.addCase(resetState, () => patientsAdapter.getInitialState()),
})

export const { addPatient, updatePatient, removePatients } = patientsSlice.actions

export const patientsReducer = persistSlice(emptiedByLogout(patientsSlice.reducer), { key: 'patients' })

export const patientsSelectors = patientsAdapter.getSelectors((state: RootState) => state.patients)
