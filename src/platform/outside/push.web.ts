import { quietMoment } from '@/platform/device/quietMoment'
import { deviceId, outsideServices } from './outsideServices.web'
import type { PushListener, PushMessage, PushMessaging } from './push.types'

let handleInBackground: ((message: PushMessage) => Promise<void>) | undefined

const listenWhile = (state: DocumentVisibilityState, listener: PushListener) =>
  outsideServices.on('push', data => {
    if (document.visibilityState === state) listener((data as { message: PushMessage }).message)
  })

export const push: PushMessaging = {
  setBackgroundHandler(handler) {
    if (!handleInBackground) listenWhile('hidden', message => void handleInBackground?.(message))
    handleInBackground = handler
  },
  onMessage: listener => listenWhile('visible', listener),
  async getFcmToken() {
    try {
      await quietMoment()
      const answer = await outsideServices.post('/push/token/', { device: deviceId() })
      return (answer as { token: string }).token
    } catch {
      return undefined
    }
  },
  // The local company has one token for both kinds of phones.
  getApnsToken: () => push.getFcmToken(),
}
