import { useEffect } from 'react'
import { usePageVisit } from '@/analytics/usePageVisit'
import { logoutUser } from '@/core/auth/authSlice'
import { RouteNames } from '@/core/navigation/routeNames'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { FullNameComponent } from '@/features/auth/name/FullNameComponent'
import { StepScreen } from '@/features/auth/StepScreen'
import { useAppNavigation } from '@/features/auth/useAppNavigation'

export function OnBoardingScreen() {
  usePageVisit(RouteNames.ON_BOARDING)
  const dispatch = useAppDispatch()
  const navigation = useAppNavigation()
  const isLoggedIn = useAppSelector(state => state.auth.isLoggedIn)

  // This screen may be opened without a sign-in. It then leads back to the sign-in, since only a signed-in customer can
  // give a name.
  useEffect(() => {
    if (isLoggedIn) return
    dispatch(logoutUser())
    navigation.reset({ index: 0, routes: [{ name: RouteNames.LOGIN }] })
  }, [dispatch, navigation, isLoggedIn])

  return (
    <StepScreen stage="name" backText="Log Out" onBack={() => dispatch(logoutUser())}>
      <FullNameComponent autoFocus />
    </StepScreen>
  )
}
