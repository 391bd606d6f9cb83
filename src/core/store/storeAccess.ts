import type { RootState } from '@/core/store/state'

let getState: (() => RootState) | undefined

/** Called once, by the app folder, which creates the store. */
export function provideStore(store: { getState(): RootState }) {
  getState = store.getState
}

/** The state as it is right now, for what can't wait. */
export function currentState(): RootState {
  if (!getState) throw new Error('There is no store yet.')
  return getState()
}

/** The app doesn't use this at present. */
export const getStateFromMainStore = async () => getState?.()
export const getAuthToken = async () => getState?.().auth.accessToken || null
export const getMobileNumber = async () => getState?.().user.mobile_number || null
