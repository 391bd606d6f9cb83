/*
 * Stores the full records of the tests and checkups in the cart, while the cart's own lists hold
 * only ids. The two kinds have separate slices, since a test and a checkup may have the same id.
 * Both start afresh when the cart slice's `resetState` is dispatched, and both reducers are
 * wrapped for logout and for persistence before they are exported.
 */
import type { EntityState } from '@reduxjs/toolkit'
import { createEntityAdapter, createSlice } from '@reduxjs/toolkit'
import { persistSlice } from '@/core/store/persistSlice'
import { emptiedByLogout } from '@/core/store/session'
import type { RootState } from '@/core/store/state'
import type { CartCheckup, CartTest } from '@/features/cart/cartRecords'
import { resetState } from '@/features/cart/newCartSlice'

export type CartItem = CartTest | CartCheckup
export type ItemType = CartItem['type']

/**
 * This merges types only. The reducers must also be mounted under these two names, or the
 * selectors below would find nothing.
 */
declare module '@/core/store/state' {
  interface RootState {
    cartTests: EntityState<CartTest, string>
    cartCheckups: EntityState<CartCheckup, string>
  }
}

/**
 * Without a comparer the records keep the order in which they were added. `addOne` ignores a
 * record whose id is already there, so adding test 5 again with another price changes nothing;
 * `setAll` replaces the whole set.
 */
const testsAdapter = createEntityAdapter<CartTest>()
const checkupsAdapter = createEntityAdapter<CartCheckup>()

const cartTestsSlice = createSlice({
  name: 'cartTests',
  initialState: testsAdapter.getInitialState(),
  reducers: {
    addCartTest: testsAdapter.addOne,
    removeCartTests: testsAdapter.removeMany,
    setCartTests: testsAdapter.setAll,
  },
  // The action belongs to another slice, so it is handled here and not among the reducers, which
  // would create a new action of the same name.
  extraReducers: builder => builder.addCase(resetState, () => testsAdapter.getInitialState()),
})

const cartCheckupsSlice = createSlice({
  name: 'cartCheckups',
  initialState: checkupsAdapter.getInitialState(),
  reducers: {
    addCartCheckup: checkupsAdapter.addOne,
    removeCartCheckup: checkupsAdapter.removeOne,
    removeCartCheckups: checkupsAdapter.removeMany,
    setCartCheckups: checkupsAdapter.setAll,
  },
  extraReducers: builder => builder.addCase(resetState, () => checkupsAdapter.getInitialState()),
})

export const { addCartTest, removeCartTests, setCartTests } = cartTestsSlice.actions
// The app doesn't use `removeCartCheckup` at present.
export const { addCartCheckup, removeCartCheckup, removeCartCheckups, setCartCheckups } =
  cartCheckupsSlice.actions

/**
 * The logout wrapper lies inside the persisting one, which therefore works with the state that the
 * logout leaves. Each slice needs a key of its own.
 */
export const cartTestsReducer = persistSlice(emptiedByLogout(cartTestsSlice.reducer), { key: 'cartTests' })
export const cartCheckupsReducer = persistSlice(emptiedByLogout(cartCheckupsSlice.reducer), {
  key: 'cartCheckups',
})

/**
 * These selectors take the whole state of the app, not the slice.
 */
export const testsSelectors = testsAdapter.getSelectors((state: RootState) => state.cartTests)
export const checkupsSelectors = checkupsAdapter.getSelectors((state: RootState) => state.cartCheckups)

/** In the order of the ids; those without a record are skipped. */
export const recordsOf = <Item>(ids: (string | number)[], records: Record<string, Item>): Item[] =>
  ids.flatMap(id => records[id] ?? [])
