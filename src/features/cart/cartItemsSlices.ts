import type { EntityState } from '@reduxjs/toolkit'
import { createEntityAdapter, createSlice } from '@reduxjs/toolkit'
import { persistSlice } from '@/core/store/persistSlice'
import { emptiedByLogout } from '@/core/store/session'
import { resetState } from '@/features/cart/newCartSlice'
import type { CartCheckup, CartTest } from '@/features/catalogue/cartRecords'

declare module '@/core/store/state' {
  interface RootState {
    cartTests: EntityState<CartTest, string>
    cartCheckups: EntityState<CartCheckup, string>
  }
}

const testsAdapter = createEntityAdapter<CartTest>()
const checkupsAdapter = createEntityAdapter<CartCheckup>()

const cartTestsSlice = createSlice({
  name: 'cartTests',
  initialState: testsAdapter.getInitialState(),
  reducers: { setCartTests: testsAdapter.setAll },
  extraReducers: builder => builder.addCase(resetState, () => testsAdapter.getInitialState()),
})

const cartCheckupsSlice = createSlice({
  name: 'cartCheckups',
  initialState: checkupsAdapter.getInitialState(),
  reducers: { setCartCheckups: checkupsAdapter.setAll },
  extraReducers: builder => builder.addCase(resetState, () => checkupsAdapter.getInitialState()),
})

export const { setCartTests } = cartTestsSlice.actions
export const { setCartCheckups } = cartCheckupsSlice.actions

export const cartTestsReducer = persistSlice(emptiedByLogout(cartTestsSlice.reducer), { key: 'cartTests' })
export const cartCheckupsReducer = persistSlice(emptiedByLogout(cartCheckupsSlice.reducer), {
  key: 'cartCheckups',
})
