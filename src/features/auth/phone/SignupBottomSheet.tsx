import { useEffect, useRef } from 'react'
import { logoutUser, setShowLogin, setShowOTP, setShowSignup } from '@/core/auth/authSlice'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { OTPBottomSheetViewComponent } from '@/features/auth/code/OTPBottomSheetViewComponent'
import { SignUpBottomSheetViewComponent } from '@/features/auth/phone/SignUpBottomSheetViewComponent'
import { StepSheet } from '@/features/auth/StepSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

/** The first two steps of signing in, one at a time, over the welcome. */
export function SignupBottomSheet() {
  const { showSignup, showOTP } = useAppSelector(state => state.auth)
  // Loads the sheets' code at once: here a sheet is the next thing that the customer sees.
  useEffect(() => void loadSheets().catch(() => undefined), [])
  if (showSignup) return <PhoneSheet />
  return showOTP ? <CodeSheet /> : null
}

function PhoneSheet() {
  const dispatch = useAppDispatch()
  const sheet = useRef<SheetMethods>(null)

  const setShow = (flag: boolean) => dispatch(setShowLogin({ flag }))

  function goOn(mobileNumber: string) {
    dispatch(setShowSignup({ flag: false }))
    dispatch(setShowOTP({ flag: true, mobileNumber }))
  }

  return (
    <StepSheet
      accessibilityLabel="Sign in"
      ref={sheet}
      leastHeight={340}
      setShow={setShow}
      onBack={() => sheet.current?.close()}
    >
      <SignUpBottomSheetViewComponent onCodeSent={goOn} onLeave={() => setShow(false)} />
    </StepSheet>
  )
}

function CodeSheet() {
  const dispatch = useAppDispatch()

  function goBack() {
    // The last code may have been accepted just now. The next number must not continue that sign-in.
    dispatch(logoutUser())
    dispatch(setShowSignup({ flag: true }))
  }

  return (
    <StepSheet
      accessibilityLabel="Verification"
      leastHeight={340}
      setShow={flag => dispatch(setShowOTP({ flag }))}
      onBack={goBack}
    >
      <OTPBottomSheetViewComponent />
    </StepSheet>
  )
}
