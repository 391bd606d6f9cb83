import { setShowOTP } from '@/core/auth/authSlice'
import { RouteNames } from '@/core/navigation/routeNames'
import { useAppDispatch } from '@/core/store/state'
import { PhoneForm } from '@/features/auth/phone/PhoneForm'
import { StepScreen } from '@/features/auth/StepScreen'
import { useAppNavigation } from '@/features/auth/useAppNavigation'
import { usePageVisit } from '@/features/auth/usePageVisit'

export function SignupScreen() {
  usePageVisit(RouteNames.SIGNUP)
  const dispatch = useAppDispatch()
  const navigation = useAppNavigation()

  function goOn(mobileNumber: string) {
    dispatch(setShowOTP({ flag: false, mobileNumber }))
    navigation.navigate(RouteNames.OTP)
  }

  return (
    <StepScreen stage="number">
      <PhoneForm autoFocus sendsAppHash onCodeSent={goOn} />
    </StepScreen>
  )
}
