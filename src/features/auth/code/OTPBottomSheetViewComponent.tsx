/*
 * Takes the one-time code, has it verified and signs the customer in with the tokens that come
 * back. `useOTP` holds the code, its error and the loading state; the boxes, the resend link and
 * the button all work on that. Typed text is also kept separately, so that a code read by the
 * phone can be used without being shown.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { loginUser } from '@/features/auth/code/loginUser'
import { OtpBoxes } from '@/features/auth/code/OtpBoxes'
import { OtpResend } from '@/features/auth/code/OtpResend'
import { useOTP } from '@/features/auth/code/useOTP'
import { FieldError } from '@/features/auth/FieldError'
import { StepHeader } from '@/features/auth/StepHeader'
import { useIsSigningIn } from '@/features/auth/useIsSigningIn'
import { GradientSubmitButton } from '@/ui/buttons/GradientSubmitButton'
import { V } from '@/ui/scale'

/**
 * The form for the code, on a sheet or on a screen of its own. If the phone reads the code, the form checks it. With
 * `showsReadCode` the code also shows in the boxes.
 */
export function OTPBottomSheetViewComponent({ showsReadCode = false }: { showsReadCode?: boolean }) {
  const dispatch = useAppDispatch()
  const mobileNumber = useAppSelector(state => state.auth.mobileNumberForOtp)
  const isSigningIn = useIsSigningIn()
  // Holds what the customer typed, while `code.otp` may also come from the phone. The boxes show
  // one or the other, depending on `showsReadCode`.
  const [typed, setTyped] = useState('')
  const code = useOTP({
    mobileNumber,
    // Loading ends after the dispatch has settled, so the button doesn't become free between
    // verification and signing in.
    async onVerificationSuccess(tokens) {
      await dispatch(loginUser(tokens))
      code.updateLoading(false)
    },
  })

  // Both copies must change together. A resend calls this with an empty string, which clears the
  // boxes as well as the code to be submitted.
  function type(text: string) {
    setTyped(text)
    code.updateOtp(text)
  }

  // Judges `code.otp`, not `typed`, so a code that the phone read counts even if the boxes are
  // empty. With a length of 4, "12" gets the message about a complete OTP, an empty code the other
  // one, and "1234" is submitted.
  function submit() {
    if (code.otp.length >= code.maxOtpLength) void code.submitOtp()
    else code.updateError(code.otp ? 'Please enter complete OTP!' : 'Please enter OTP!')
  }

  return (
    <View style={styles.form}>
      <StepHeader
        title="Enter OTP"
        subtitle={`Please enter the one time password (OTP) that has been sent to +91-${mobileNumber}`}
      />
      <View>
        <OtpBoxes
          value={showsReadCode ? code.otp : typed}
          length={code.maxOtpLength}
          isWrong={Boolean(code.error)}
          onChange={type}
        />
        <FieldError error={code.error} testID="otp-err" />
      </View>
      <OtpResend phone={mobileNumber} onResend={() => type('')} />
      <GradientSubmitButton
        buttonText="Proceed"
        testID="submit-otp"
        isLoading={code.isLoading || isSigningIn}
        onSubmit={submit}
      />
    </View>
  )
}

const styles = StyleSheet.create({ form: { gap: V(20) } })
