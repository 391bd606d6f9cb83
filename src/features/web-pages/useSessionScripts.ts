import { selectAccessToken, selectRefreshToken } from '@/core/auth/authSlice'
import { useAppSelector } from '@/core/store/state'
import { selectMobileNumber } from '@/core/user/userSlice'
import { sessionScripts } from '@/features/web-pages/sessionScripts'

/** undefined if nobody is signed in, or if the app doesn't know yet who is. */
export function useSessionScripts() {
  const accessToken = useAppSelector(selectAccessToken)
  const refreshToken = useAppSelector(selectRefreshToken)
  const mobileNumber = useAppSelector(selectMobileNumber)
  return accessToken && refreshToken && mobileNumber
    ? sessionScripts({ accessToken, refreshToken, mobileNumber })
    : undefined
}
