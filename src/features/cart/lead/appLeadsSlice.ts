import { createSlice } from '@reduxjs/toolkit'
import { persistSlice } from '@/core/store/persistSlice'
import { emptiedByLogout } from '@/core/store/session'
import type { LeadInfo } from '@/features/cart/lead/leadApi'
import { leadApi } from '@/features/cart/lead/leadApi'
import { resetState } from '@/features/cart/newCartSlice'

type AppLeadsState = {
  /** Names the lead to the server from its first answer on. */
  leadInfo: LeadInfo
}

declare module '@/core/store/state' {
  interface RootState {
    appLeads: AppLeadsState
  }
}

const initialState: AppLeadsState = { leadInfo: { id: '', token: '' } }

const appLeadsSlice = createSlice({
  name: 'appLeads',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(resetState, () => initialState)
      .addMatcher(leadApi.endpoints.createOrUpdateLead.matchFulfilled, (state, { payload }) => {
        state.leadInfo = payload
      }),
})

export const appLeadsReducer = persistSlice(emptiedByLogout(appLeadsSlice.reducer), {
  key: 'appLeads',
  fields: ['leadInfo'],
})
