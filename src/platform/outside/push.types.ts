/** A push message as it arrives. All members of `data` are texts; the others only come on iOS. */
export type PushMessage = {
  data?: Record<string, string>
  notificationId?: string
  title?: string
  body?: string
  subtitle?: string
  ios?: { badge?: number | string; category?: string }
}

export type PushListener = (message: PushMessage) => void

export type PushMessaging = {
  /** One handler at a time; a new one replaces the old. It also runs when no screen exists. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void
  onMessage(listener: PushListener): () => void
  /** undefined where the phone has no push service. */
  getFcmToken(): Promise<string | undefined>
  /** Apple's own token for this iPhone, once it has come; undefined when Apple refuses one. */
  getApnsToken(): Promise<string | undefined>
}
