import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'
import type { SlotList } from '@/core/api/slotRecords'
import { persistSlice } from '@/core/store/persistSlice'
import { emptiedByLogout } from '@/core/store/session'
import type { CartItemIds } from '@/features/cart/newCartSlice'
import { resetState } from '@/features/cart/newCartSlice'

/** The cart as it went out as an order. */
export type SentOrder = CartItemIds & {
  slots?: SlotList
  /** The order's items, by which it is found among the customer's others. */
  contents: string[][]
  /** The ids of the orders that the customer had before. Missing when nobody knew them in time. */
  ordersBefore?: string[]
  /** The order's answer was lost, and the customer has been told that it may have been placed. */
  isDoubtTold?: boolean
}

/** Kept until it is known what became of the order, also while the app is closed. */
type SentOrderState = { order?: SentOrder }

declare module '@/core/store/state' {
  interface RootState {
    sentOrder: SentOrderState
  }
}

const initialState: SentOrderState = {}

const sentOrderSlice = createSlice({
  name: 'sentOrder',
  initialState,
  reducers: {
    orderSent: (_, { payload }: PayloadAction<SentOrder>) => ({ order: payload }),
    orderSettled: () => initialState,
  },
  extraReducers: builder => builder.addCase(resetState, () => initialState),
})

export const { orderSent, orderSettled } = sentOrderSlice.actions

export const sentOrderReducer = persistSlice(emptiedByLogout(sentOrderSlice.reducer), {
  key: 'sentOrder',
  fields: ['order'],
})
