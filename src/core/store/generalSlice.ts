/*
 * Keeps a flag for the order funnel in the store, off until updateFunnel changes it.
 */
import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'

type GeneralState = {
  /** The order funnel shows prices or coupons beside the members. */
  isSlotPageExperimentEnabled: boolean
}

/**
 * This adds only the type; it holds true if the store mounts generalReducer under "general".
 */
declare module '@/core/store/state' {
  interface RootState {
    general: GeneralState
  }
}

const initialState: GeneralState = { isSlotPageExperimentEnabled: false }

const generalSlice = createSlice({
  name: 'general',
  initialState,
  reducers: {
    // Fields that the payload doesn't name keep their values.
    updateFunnel: (state, { payload }: PayloadAction<Partial<GeneralState>>) => ({ ...state, ...payload }),
  },
})

export const { updateFunnel } = generalSlice.actions
export const generalReducer = generalSlice.reducer
