import type { LoginTokens } from '@/core/api/authApi'
import { userLogin } from '@/core/auth/authSlice'
import type { AppThunk } from '@/core/store/state'
import { getPatientDetails } from '@/core/user/userOperations'

/**
 * Signs the customer in, and fetches their record, which decides about the next screen. The screens of signing in may
 * close before the record comes.
 */
export const loginUser =
  (tokens: LoginTokens): AppThunk<Promise<void>> =>
  async dispatch => {
    await dispatch(userLogin(tokens))
    await dispatch(getPatientDetails())
  }
