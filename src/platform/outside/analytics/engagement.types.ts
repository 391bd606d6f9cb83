export type EngagementEvent = { name: string; data: unknown }

type NotificationChannel = {
  id: string
  name: string
  description: string
  importance: number
  showBadge: boolean
}

/** Messages to customers: profiles, push notifications and the inbox. */
export type Engagement = {
  event(name: string, properties: Record<string, unknown> | null): void
  charged(details: Record<string, unknown> | null, items: unknown[]): void
  profileLogin(profile: Record<string, unknown>): void
  profileSet(profile: Record<string, unknown>): void
  pushFcmRegistrationId(token: string): void
  registerForPush(): void
  createNotificationChannel(channel: NotificationChannel): void
  reportNetworkInfo(isOn: boolean): void
  setDebugLevel(level: number): void
  /** undefined where the service has none. */
  getId(): Promise<string | undefined>
  pushInboxNotificationClicked(messageId: string): void
  showNotification(payload: Record<string, unknown>): void
  /** Listens to one of the service's own events. */
  on(name: string, listener: (data: unknown) => void): () => void
}
