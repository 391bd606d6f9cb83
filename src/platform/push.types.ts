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
  /** A press on a notification while the app was in the background. */
  onOpened(listener: PushListener): () => void
  /** The notification whose press started the app. */
  initialNotification(): Promise<PushMessage | undefined>
  onTokenRefresh(listener: (token: string) => void): () => void
  /** undefined where the phone has no push service. */
  getToken(): Promise<string | undefined>
}
