import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'
import { persistSlice } from '@/core/store/persistSlice'

type AppRatingState = {
  /** The store's own review prompt once ran to its end. */
  appRated: boolean
  /** An ISO time in UTC. Shortly before it, the question may come back. */
  remindMeDate: string | null
}

declare module '@/core/store/state' {
  interface RootState {
    appRating: AppRatingState
  }
}

const initialState: AppRatingState = { appRated: false, remindMeDate: null }

const appRatingSlice = createSlice({
  name: 'appRating',
  initialState,
  reducers: {
    setAppRated(state, { payload }: PayloadAction<boolean>) {
      state.appRated = payload
    },
    setRemindMeLater(state, { payload }: PayloadAction<string>) {
      state.remindMeDate = payload
    },
  },
})

export const { setAppRated, setRemindMeLater } = appRatingSlice.actions

export const appRatingReducer = persistSlice(appRatingSlice.reducer, {
  key: 'appRating',
  fields: ['appRated', 'remindMeDate'],
})
