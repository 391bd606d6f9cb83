import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { logoutUser } from '@/core/auth/authSlice'
import type { AppThunk } from '@/core/store/state'

const DELAY_MS = 500

/** The end comes a moment later, also for a customer who has left the screen by then. */
export const logOutSoon = (): AppThunk<Promise<void>> => async dispatch => {
  await new Promise<void>(resolve => setTimeout(resolve, DELAY_MS))
  MixpanelInstanceEvent('Logout', {})
  dispatch(logoutUser())
}
