import { createCleverTapNotification } from '@/analytics/push/engagementNotification'
import { engagement } from '@/platform/outside/analytics/engagement'
import type { PushListener, PushMessage } from '@/platform/outside/push.types'

/** Shows a message as a notification. It also runs while the app has no screen. */
export function onRemoteMessage(message: PushMessage, callback?: PushListener): void {
  callback?.(message)
  const notification = createCleverTapNotification(message)
  if (notification) engagement.showNotification(notification)
}
