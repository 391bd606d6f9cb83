import { isCleverTapNotification } from '@/analytics/push/engagementNotification'
import { onRemoteMessage } from '@/analytics/push/onRemoteMessage'
import type { PushListener, PushMessage } from '@/platform/push.types'
import { push } from '@/platform/push'

/**
 * Shows the engagement service's messages while the app runs, and no others. The function given back ends this for
 * messages that arrive in the foreground; the background handler stays until another takes its place.
 */
export function notificationEventChanel(callback?: PushListener): () => void {
  const show = (message: PushMessage) => {
    if (isCleverTapNotification(message)) onRemoteMessage(message, callback)
  }
  push.setBackgroundHandler(async message => show(message))
  return push.onMessage(show)
}
