import { quietly } from '@/analytics/services/sendQueue'
import { push } from '@/platform/outside/push'

/** Hands the phone's push token over. Where there is none, nothing happens. */
export function getFirebaseToken(use: (token: string) => void): void {
  void quietly(async () => {
    const token = await push.getFcmToken()
    if (token) use(token)
  })
}
