import { system } from '@/platform/device/system'
import type { PushMessage } from '@/platform/outside/push.types'

type DisplayPayload = Record<string, unknown>

/** Whether the engagement service sent the message. */
export const isCleverTapNotification = ({ data }: PushMessage): boolean =>
  system.os === 'android' ? String(data?.wzrk_pn) === 'true' : Boolean(data?.wzrk_acct_id)

/** The data that the engagement service needs to show the message. undefined if the message isn't meant to be seen. */
export function createCleverTapNotification(message: PushMessage): DisplayPayload | undefined {
  if (system.os === 'ios') return iosPayload(message)
  return message.data?.wzrk_d ? undefined : (message.data ?? {})
}

function iosPayload({ data = {}, notificationId, title, body, subtitle, ios }: PushMessage): DisplayPayload {
  const { wzrk_acct_id: _account, ...content } = data
  return {
    ...content,
    ios: filled({ badge: ios?.badge, category: ios?.category }),
    ...filled({ notificationId, title, body, subtitle, link: data.wzrk_dl }),
  }
}

const filled = (fields: DisplayPayload) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => Boolean(value)))
