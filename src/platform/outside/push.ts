/*
 * Receives push messages and tokens on the phone. Firebase delivers the messages, in the
 * foreground and in the background, and `asMessage` brings both into the app's own form. Without
 * Firebase's native part no handler is registered and there is no FCM token. Apple's token comes
 * through Expo instead.
 */
import { getDevicePushTokenAsync } from 'expo-notifications'
import { withMessaging } from './firebase'
import type { PushMessage, PushMessaging } from './push.types'

type Arrival = {
  data?: Record<string, string | object>
  notification?: {
    title?: string
    body?: string
    ios?: { subtitle?: string; badge?: string }
  }
  messageId?: string
  category?: string
}

/**
 * The app's form allows only texts in `data`, so a value { b: 1 } becomes '{"b":1}', while a text
 * stays as it is.
 */
const asText = (value: string | object) => (typeof value === 'string' ? value : JSON.stringify(value))

const asMessage = ({ data, notification, messageId, category }: Arrival): PushMessage => ({
  data: data && Object.fromEntries(Object.entries(data).map(([key, value]) => [key, asText(value)])),
  notificationId: messageId,
  title: notification?.title,
  body: notification?.body,
  subtitle: notification?.ios?.subtitle,
  ios: { badge: notification?.ios?.badge, category },
})

export const push: PushMessaging = {
  // The handler's promise goes back to Firebase, which learns from it when the background work is
  // done.
  setBackgroundHandler(handler) {
    withMessaging(({ getMessaging, setBackgroundMessageHandler }) =>
      setBackgroundMessageHandler(getMessaging(), message => handler(asMessage(message))),
    )
  },
  // Without the library there is nothing to stop, but callers still get a function they can call.
  onMessage: listener =>
    withMessaging(({ getMessaging, onMessage }) =>
      onMessage(getMessaging(), message => listener(asMessage(message))),
    ) ?? (() => undefined),
  async getFcmToken() {
    try {
      // The `await` must stay inside this `try`: `withMessaging` catches only what is thrown at
      // once, so a promise that rejects later would otherwise reach the caller.
      return await withMessaging(({ getMessaging, getToken }) => getToken(getMessaging()))
    } catch {
      // The phone has no push service, or the iPhone isn't registered yet.
      return undefined
    }
  },
  // Firebase's own function doesn't wait for Apple's token, and so has none at the first start.
  getApnsToken: () =>
    getDevicePushTokenAsync().then(
      ({ data }) => data as string,
      () => undefined,
    ),
}
