import { generateOtp } from '@/core/api/authApi'
import { smsCode } from '@/platform/device/input/smsCode'
import { useCountdown } from '@/ui/useCountdown'

const PAUSE_SECONDS = 30

/** The customer can ask for another one-time password after the first has had time to arrive. */
export function useResend(mobileNumber: string) {
  const [resendTimerInSeconds, restart] = useCountdown(PAUSE_SECONDS)

  async function getOtp() {
    restart(PAUSE_SECONDS)
    const hashes = await smsCode.appHashes()
    await generateOtp({ mobile_number: mobileNumber, resend: true, auto_fetch_hash: hashes })
  }

  return {
    resendTimerInSeconds,
    showResend: resendTimerInSeconds === 0,
    /** Nobody waits for the answer. A customer who gets no message asks again. */
    getOtp: () => void getOtp().catch(() => undefined),
  }
}
