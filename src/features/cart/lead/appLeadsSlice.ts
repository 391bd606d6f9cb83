import { createSlice } from '@reduxjs/toolkit'
import { persistSlice } from '@/core/store/persistSlice'
import { emptiedByLogout } from '@/core/store/session'
import type { LeadInfo } from '@/features/cart/lead/leadApi'
import { LEAD_STATUS, leadApi } from '@/features/cart/lead/leadApi'
import { resetState } from '@/features/cart/newCartSlice'

type AppLeadsState = {
  /** The server's id and token for the lead. Its first answer brings them. */
  leadInfo: LeadInfo
  /** Counts the carts, so that late answers about an earlier one are ignored. */
  cartNumber: number
}

declare module '@/core/store/state' {
  interface RootState {
    appLeads: AppLeadsState
  }
}

const initialState: AppLeadsState = { leadInfo: { id: '', token: '' }, cartNumber: 0 }

const appLeadsSlice = createSlice({
  name: 'appLeads',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(resetState, state => ({ ...initialState, cartNumber: state.cartNumber + 1 }))
      .addMatcher(leadApi.endpoints.createOrUpdateLead.matchFulfilled, (state, { payload, meta }) => {
        const { status, cartNumber } = meta.arg.originalArgs
        if (status !== LEAD_STATUS.ordered && cartNumber === state.cartNumber) state.leadInfo = payload
      }),
})

export const appLeadsReducer = persistSlice(emptiedByLogout(appLeadsSlice.reducer), {
  key: 'appLeads',
  fields: ['leadInfo'],
})
