import { useEffect, useState } from 'react'
import { generateOtp } from '@/core/api/authApi'
import { smsCode } from '@/platform/device/input/smsCode'

const PAUSE_SECONDS = 30

type Wait = { waitedMs: number; countedAt: number }

const startWaiting = (): Wait => ({ waitedMs: 0, countedAt: Date.now() })

/**
 * Counted by the clock: a phone stops the app's timers while the customer looks for the message. A clock that is set
 * back takes nothing away.
 */
const waitingUntil =
  (now: number) =>
  ({ waitedMs, countedAt }: Wait): Wait => ({
    waitedMs: waitedMs + Math.max(0, now - countedAt),
    countedAt: now,
  })

/** Another one-time password can be had when the first has had time to arrive. */
export function useResend(mobileNumber: string) {
  const [{ waitedMs }, setWait] = useState(startWaiting)
  const resendTimerInSeconds = Math.max(0, PAUSE_SECONDS - Math.floor(waitedMs / 1_000))
  const showResend = resendTimerInSeconds === 0

  useEffect(() => {
    if (showResend) return
    const ticking = setInterval(() => setWait(waitingUntil(Date.now())), 1_000)
    return () => clearInterval(ticking)
  }, [showResend])

  async function getOtp() {
    setWait(startWaiting())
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
