import { PENDING } from '@/core/store/requestStatus'
import { useAppSelector } from '@/core/store/state'

/** Whether a code has been accepted, but the next screen isn't known yet. */
export const useIsSigningIn = () =>
  useAppSelector(
    ({ auth, user }) =>
      auth.loading === PENDING ||
      user.loading === PENDING ||
      (auth.isLoggedIn && !auth.has_onboarded && auth.nameStep !== 'due'),
  )
