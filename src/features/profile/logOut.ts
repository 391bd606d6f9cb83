import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { logoutUser } from '@/core/auth/authSlice'
import type { AppThunk } from '@/core/store/state'

const DELAY_MS = 500

/** Logs out after a moment, even if the customer has left the screen by then. */
export const logOutSoon = (): AppThunk<Promise<void>> => async dispatch => {
  await new Promise<void>(resolve => setTimeout(resolve, DELAY_MS))
  MixpanelInstanceEvent('Logout', {})
  dispatch(logoutUser())
}
