type AttributionOptions = {
  devKey: string
  appId: string
  isDebug: boolean
  /** iOS: how long to wait for the answer to the tracking question. */
  trackingWaitSeconds: number
}

/** Which campaign or link brought the customer here. Listeners are registered before `start`. */
export type Attribution = {
  onInstallConversion(listener: (data: unknown) => void): () => void
  onDeepLink(listener: (data: unknown) => void): () => void
  setLanguage(language: string): void
  setLinkTemplate(id: string): void
  start(options: AttributionOptions): void
  logEvent(name: string, values: Record<string, unknown> | null): void
  setCustomerId(id: string): void
  setUninstallToken(token: string): void
  /** undefined where the service has none. */
  getDeviceId(): Promise<string | undefined>
}
