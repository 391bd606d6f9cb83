import { PENDING } from '@/core/store/requestStatus'
import { useAppSelector } from '@/core/store/state'

/** Whether a code has been accepted, and it isn't known yet which screen comes next. */
export const useIsSigningIn = () =>
  useAppSelector(
    ({ auth, user }) =>
      auth.loading === PENDING ||
      user.loading === PENDING ||
      (auth.isLoggedIn && !auth.has_onboarded && auth.nameStep !== 'due'),
  )
