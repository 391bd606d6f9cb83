/*
 * Keeps in the store how far an over-the-air update has come. Each action sets a fixed message and
 * takes the status from its payload, which is the shape that `codePushSilentUpdate` expects of its
 * steps.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { IDLE, type RequestStatus } from '@/core/store/requestStatus'
import type { UpdateStatus } from '@/platform/outside/updates/updates.types'

type UpdateState = {
  loading: RequestStatus
  message: string
  /** The last status that the update service reported while installing. */
  status: UpdateStatus | null
}

/**
 * This tells only the compiler about the slice. The reducer itself must be mounted under the same
 * name, `update`.
 */
declare module '@/core/store/state' {
  interface RootState {
    update: UpdateState
  }
}

const initialState: UpdateState = { loading: IDLE, message: '', status: null }

/**
 * Assigning to the state is allowed because `createSlice` runs its reducers on an Immer draft;
 * elsewhere this function would change the real state.
 */
const reportStep = (message: string) => (state: UpdateState, action: PayloadAction<UpdateReport>) => {
  state.message = message
  state.status = action.payload.status
}

export type UpdateReport = { status: UpdateStatus }

export const updateSlice = createSlice({
  name: 'update',
  initialState,
  reducers: {
    downloadingPackage: reportStep('Downloading...'),
    installingUpdate: reportStep('Installing...'),
    updateInstalled: reportStep('Installed'),
  },
})

export const { downloadingPackage, installingUpdate, updateInstalled } = updateSlice.actions
