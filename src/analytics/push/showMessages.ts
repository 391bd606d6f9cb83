import { createCleverTapNotification, isCleverTapNotification } from '@/analytics/push/engagementNotification'
import { engagement } from '@/platform/outside/analytics/engagement'
import { push } from '@/platform/outside/push'
import type { PushListener, PushMessage } from '@/platform/outside/push.types'

/** Shows a message as a notification. It also runs while the app has no screen. */
export function onRemoteMessage(message: PushMessage, callback?: PushListener): void {
  callback?.(message)
  const notification = createCleverTapNotification(message)
  if (notification) engagement.showNotification(notification)
}

/**
 * Shows the engagement service's messages while the app runs, and no others. The returned function ends this in the
 * foreground. In the background it goes on until there is another handler. `CleverTapManager` makes Android's channel.
 */
export function notificationEventChanel(callback?: PushListener): () => void {
  const show = (message: PushMessage) => {
    if (isCleverTapNotification(message)) onRemoteMessage(message, callback)
  }
  push.setBackgroundHandler(async message => show(message))
  return push.onMessage(show)
}
