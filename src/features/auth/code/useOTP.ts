import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { verifyOtp, type LoginTokens } from '@/core/api/authApi'
import { readApiError } from '@/core/http/apiError'
import { sendAcceptedEvents, sendRefusedEvent } from '@/features/auth/code/codeEvents'
import { useResend } from '@/features/auth/code/useResend'
import { smsCode } from '@/platform/device/input/smsCode'
import { useIsStillHere } from '@/ui/useIsStillHere'

const CODE_LENGTH = 4

type CodeOptions = {
  mobileNumber: string
  /** Called with an accepted code's tokens. If it fails, the code counts as refused. */
  onVerificationSuccess: (tokens: LoginTokens) => unknown
  from?: 'login' | 'delete'
}

/** Checks a one-time password as soon as it is complete, whether the customer typed it or the phone read it. */
export function useOTP({ mobileNumber, onVerificationSuccess, from = 'login' }: CodeOptions) {
  const [otp, setOtp] = useState('')
  const [error, updateError] = useState<string>()
  const [isLoading, updateLoading] = useState(false)
  const resend = useResend(mobileNumber)
  const onAccepted = useRef(onVerificationSuccess)
  const codeUnderWay = useRef<string>(undefined)
  const isStillHere = useIsStillHere()

  useEffect(() => {
    onAccepted.current = onVerificationSuccess
  })

  function updateOtp(code: string) {
    updateError(undefined)
    setOtp(code)
    // Without a connection, a right code counts as refused, too. The phone may offer it again.
    if (code === otp && code.length === CODE_LENGTH) void submitOtp()
  }

  async function submitOtp() {
    // An accepted code is never checked again. It works only once, and the server would call it wrong.
    if (codeUnderWay.current === otp) return
    codeUnderWay.current = otp
    updateError(undefined)
    updateLoading(true)
    try {
      const check = { otp, mobile_number: mobileNumber, is_firebase_token_required: true }
      const tokens = await verifyOtp(check)
      // If the customer has gone back, they no longer want the action that the code was for.
      if (!isStillHere()) return
      await onAccepted.current(tokens)
      sendAcceptedEvents(mobileNumber, from)
    } catch (caught) {
      sendRefusedEvent(mobileNumber, readApiError(caught))
      if (codeUnderWay.current !== otp) return
      codeUnderWay.current = undefined
      updateLoading(false)
      updateError('Incorrect OTP ! Please try again')
    }
  }

  const submitWhenComplete = useEffectEvent(() => {
    if (otp.length === CODE_LENGTH) void submitOtp()
  })
  useEffect(() => submitWhenComplete(), [otp, mobileNumber, from])

  const takeReadCode = useEffectEvent((code: string) => {
    if (code.length === CODE_LENGTH) updateOtp(code)
  })
  useEffect(
    () =>
      smsCode.listen({
        digits: CODE_LENGTH,
        onCode: code => takeReadCode(code),
        onTimeout: () => updateError('Auto-reading OTP failed !!'),
      }),
    [],
  )

  return {
    ...resend,
    otp,
    maxOtpLength: CODE_LENGTH,
    error,
    isLoading,
    updateOtp,
    submitOtp,
    updateError,
    updateLoading,
  }
}
