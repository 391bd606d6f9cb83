import { PENDING } from '@/core/store/requestStatus'
import { useAppSelector } from '@/core/store/state'

/** A code has been accepted, and it isn't known yet where it leads. */
export const useIsSigningIn = () =>
  useAppSelector(
    ({ auth, user }) =>
      auth.loading === PENDING ||
      user.loading === PENDING ||
      (auth.isLoggedIn && !auth.has_onboarded && auth.nameStep !== 'due'),
  )
