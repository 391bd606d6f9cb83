/*
 * Looks for a code in each message that the library passes on. A timeout comes through the same
 * listener, as a fixed text, and is sorted out first. If `withReader` gives undefined, `appHashes`
 * resolves to an empty list and stopping does nothing.
 */
import type * as OtpVerify from 'react-native-otp-verify'
import { optionalLibrary } from '@/platform/outside/optionalLibrary'
import type { SmsCodeReader } from './smsCode.types'

// Android only. An iPhone offers the code above its keyboard and needs nothing of us.
const withReader = optionalLibrary('OtpVerify', () => require('react-native-otp-verify') as typeof OtpVerify)
const TIMEOUT_MESSAGE = 'Timeout Error.'

export const smsCode: SmsCodeReader = {
  appHashes: async () => (await withReader(reader => reader.getHash())?.catch(() => undefined)) ?? [],
  listen({ digits, onCode, onTimeout }) {
    const hear = (message: string) => {
      if (message === TIMEOUT_MESSAGE) return onTimeout()
      // The first run of enough digits counts, even within a longer number: with `digits` 4, "Code
      // 123456" gives "1234".
      const code = new RegExp(`\\d{${digits}}`).exec(message)?.[0]
      if (code) onCode(code)
    }
    // The listener is in place before `getOtp` is called, so that an early message isn't lost.
    const subscription = withReader(reader => reader.addListener(hear))
    withReader(reader => reader.getOtp())?.catch(() => undefined)
    return () => subscription?.remove()
  },
}
