import type { UnknownAction } from '@reduxjs/toolkit'
import type { AppDispatch, AppThunk, RootState } from '@/core/store/state'

export type RenewedTokens = { access: string; refresh: string }

/** What requests ask of the store. It is handed over at start, since the store's own slices send requests. */
export type StoreLink = {
  store: { getState(): RootState; dispatch: AppDispatch }
  saveTokens(tokens: RenewedTokens): AppThunk<Promise<unknown>>
  logoutUser(): UnknownAction
  setNetworkError(text: string): UnknownAction
}

let link: StoreLink | undefined

export const linkStore = (given: StoreLink) => {
  link = given
}

export const storeLink = () => link
