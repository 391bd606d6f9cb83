import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { deleteUser } from '@/core/api/authApi'
import { logoutUser } from '@/core/auth/authSlice'
import { currentSession } from '@/core/store/session'
import type { AppThunk } from '@/core/store/state'

/** Time to read that the account is gone. */
const FAREWELL_MS = 2_000

let lastDeletion: { session: number; outcome: Promise<boolean> } | undefined

/**
 * Tells whether the account was deleted. A customer may leave the screen and confirm a second time.
 * Unless the first try has failed, nothing more is sent, and the second gets the outcome of the first.
 */
export const deleteAccount = (): AppThunk<Promise<boolean>> => async dispatch => {
  const session = currentSession()
  if (lastDeletion?.session !== session) lastDeletion = { session, outcome: dispatch(endAccount()) }
  const deletion = lastDeletion
  const isDeleted = await deletion.outcome
  if (!isDeleted && lastDeletion === deletion) lastDeletion = undefined
  return isDeleted
}

/** After the deletion the customer is logged out, even if they have left the screen by then. */
const endAccount = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { id } = getState().user
  const session = currentSession()
  const isDeleted = id !== undefined && (await deleteUser(id).then(Boolean, () => false))
  if (!isDeleted) return false
  MixpanelInstanceEvent('Delete User', {})
  setTimeout(() => {
    if (session === currentSession()) dispatch(logoutUser())
  }, FAREWELL_MS)
  return true
}
