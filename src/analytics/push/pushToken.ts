import { quietly } from '@/analytics/services/sendQueue'
import { system } from '@/platform/device/system'
import { push } from '@/platform/outside/push'

/** Calls `use` with the phone's push token. If there is no token, nothing happens. */
export function getFirebaseToken(use: (token: string) => void): void {
  handOver(push.getFcmToken, use)
}

/**
 * Calls `use` with the token of the service that reaches the phone itself: Apple's for iPhones, Firebase's for Android.
 */
export function getDeviceToken(use: (token: string) => void): void {
  handOver(system.os === 'ios' ? push.getApnsToken : push.getFcmToken, use)
}

function handOver(ask: () => Promise<string | undefined>, use: (token: string) => void) {
  void quietly(async () => {
    const token = await ask()
    if (token) use(token)
  })
}
