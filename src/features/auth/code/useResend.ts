import { useEffect, useState } from 'react'
import { generateOtp } from '@/core/api/authApi'
import { smsCode } from '@/platform/device/input/smsCode'

const PAUSE_SECONDS = 30

/** Another one-time password can be had when the first has had time to arrive. */
export function useResend(mobileNumber: string) {
  const [sentAt, setSentAt] = useState(Date.now)
  const [now, setNow] = useState(sentAt)
  // Counted by the clock: a phone stops the app's timers while the customer looks for the message.
  const resendTimerInSeconds = Math.max(0, PAUSE_SECONDS - Math.floor((now - sentAt) / 1_000))
  const showResend = resendTimerInSeconds === 0

  useEffect(() => {
    if (showResend) return
    const ticking = setInterval(() => setNow(Date.now()), 1_000)
    return () => clearInterval(ticking)
  }, [showResend])

  async function getOtp() {
    const at = Date.now()
    setSentAt(at)
    setNow(at)
    const hashes = await smsCode.appHashes()
    await generateOtp({ mobile_number: mobileNumber, resend: true, auto_fetch_hash: hashes })
  }

  return {
    resendTimerInSeconds,
    showResend,
    /** Nobody waits for the answer: who gets no message asks again. */
    getOtp: () => void getOtp().catch(() => undefined),
  }
}
