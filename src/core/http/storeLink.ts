import type { UnknownAction } from '@reduxjs/toolkit'
import type { AppDispatch, AppThunk, RootState } from '@/core/store/state'

export type RenewedTokens = { access: string; refresh: string }

/**
 * The parts of the store that requests need. The app hands them over when it starts, since the store's own slices send
 * requests.
 */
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
