/*
 * Shows the number form as a screen of its own and leads on to the code's screen once a code has
 * been sent.
 */
import { usePageVisit } from '@/analytics/usePageVisit'
import { setShowOTP } from '@/core/auth/authSlice'
import { RouteNames } from '@/core/navigation/routeNames'
import { useAppDispatch } from '@/core/store/state'
import { SignUpBottomSheetViewComponent } from '@/features/auth/phone/SignUpBottomSheetViewComponent'
import { StepScreen } from '@/features/auth/StepScreen'
import { useAppNavigation } from '@/features/auth/useAppNavigation'

export function SignupScreen() {
  usePageVisit(RouteNames.SIGNUP)
  const dispatch = useAppDispatch()
  const navigation = useAppNavigation()

  function goOn(mobileNumber: string) {
    // The number is stored before the navigation, ready for the next screen. The flag is false
    // because the code gets a route here, while SignupBottomSheet passes true to open its sheet.
    dispatch(setShowOTP({ flag: false, mobileNumber }))
    navigation.navigate(RouteNames.OTP)
  }

  return (
    <StepScreen stage="number">
      <SignUpBottomSheetViewComponent autoFocus sendsAppHash onCodeSent={goOn} />
    </StepScreen>
  )
}
