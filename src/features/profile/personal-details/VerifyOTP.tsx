/*
 * Asks for a code in a dialog and leaves requesting, checking and timing it to `useOTP`. Typed
 * text goes two ways: into local state, which fills the boxes, and into the hook, which submits
 * it. The hook's state in turn decides on the error, the spinner and whether a countdown or the
 * button for a new code is shown.
 */
import { useState } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { clockText } from '@/core/dates/countdown'
import { OtpBoxes } from '@/features/auth/code/OtpBoxes'
import { useOTP } from '@/features/auth/code/useOTP'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CloseButton } from '@/ui/buttons/CloseButton'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { dialogCard } from '@/ui/dialogs/dialogCard'
import { AppError } from '@/ui/inputs/AppError'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Reload } from '@/ui/pictures/signs'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/**
 * `onVerified` is handed to the hook and is not called here. `onClose` belongs to the close button
 * alone, so closing the dialog after a success is up to whoever shows it.
 */
type VerifyOTPProps = { mobileNumber: string; onVerified: () => Promise<void>; onClose: () => void }

/** Asks for the one-time password that was sent to this number. */
export function VerifyOTP({ mobileNumber, onVerified, onClose }: VerifyOTPProps) {
  // The hook holds the code that counts. `typed` below is for display and can be empty while the
  // hook already has a code that the phone has read.
  const code = useOTP({ mobileNumber, onVerificationSuccess: onVerified, from: 'delete' })
  // Only typed codes are shown, not those that the phone reads.
  const [typed, setTyped] = useState('')

  // Both copies have to change together. If only the local one did, the boxes would show a code
  // other than the one that is submitted.
  function type(text: string) {
    setTyped(text)
    code.updateOtp(text)
  }

  // Clearing goes through `type`, so the old code leaves both the boxes and the hook before a new
  // one is requested. This is reachable only while `showResend` is true; until then the remaining
  // time stands in its place.
  function resend() {
    type('')
    code.getOtp()
    MixpanelInstanceEvent('Resend OTP', {})
  }

  return (
    <View style={dialogCard}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <CloseButton onPress={onClose} style={styles.close} />
        <Heading style={styles.title}>OTP Verification</Heading>
        <Text style={styles.text}>{`Please enter the OTP sent to\n${mobileNumber}`}</Text>
        <View style={styles.code}>
          <OtpBoxes value={typed} length={code.maxOtpLength} isWrong={Boolean(code.error)} onChange={type} />
          <AppError error={code.error} />
        </View>
        <SubmitButton
          buttonText="Submit OTP"
          isLoading={code.isLoading}
          onSubmit={() => {
            // The keyboard goes first, so that it doesn't cover the error or the spinner that may
            // follow.
            Keyboard.dismiss()
            // No code is passed, because the hook submits the one it got through `updateOtp` or
            // read by itself. The result shows up in `code.error` and `code.isLoading`.
            void code.submitOtp()
          }}
          buttonStyle={styles.submit}
          textStyle={styles.submitText}
        />
        {code.showResend ? (
          <BasePressable onPress={resend} customStyle={styles.resend}>
            <Reload size={18} color={Colors.green140} />
            <Text style={styles.resendText}>Resend OTP</Text>
          </BasePressable>
        ) : (
          <View style={styles.wait}>
            <Text style={styles.waitLabel}>TIME LEFT</Text>
            <Text style={styles.seconds}>{clockText(code.resendTimerInSeconds)}</Text>
          </View>
        )}
      </ScrollView>
    </View>
  )
}

/**
 * `wait` and `resend` share their minimum height and top margin, so the dialog hardly shifts when
 * the button replaces the countdown. Tabular digits keep the running time from jittering.
 */
const styles = StyleSheet.create({
  content: { padding: 24 },
  close: { alignSelf: 'flex-end', marginTop: -8, marginRight: -8 },
  title: { textAlign: 'center' },
  text: { marginTop: 8, color: Colors.slate, lineHeight: 22, textAlign: 'center' },
  code: { marginTop: 24 },
  submit: { height: 52, marginTop: 24 },
  submitText: { fontSize: 16 },
  resend: {
    minHeight: 44,
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 8,
    marginTop: 16,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: Colors.green100,
    borderRadius: 22,
  },
  resendText: { color: Colors.green140, fontFamily: Fonts.montserratSemiBold, fontSize: 13 },
  wait: { minHeight: 44, alignItems: 'center', justifyContent: 'center', marginTop: 16 },
  waitLabel: { color: Colors.slate, fontSize: 10, letterSpacing: 1 },
  seconds: { fontFamily: Fonts.montserratSemiBold, fontSize: 16, fontVariant: ['tabular-nums'] },
})
