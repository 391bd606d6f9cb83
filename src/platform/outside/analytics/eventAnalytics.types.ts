/**
 * Logs events and properties of the user; the promises carry no result.
 */
export type EventAnalytics = {
  logEvent(name: string, parameters: Record<string, unknown> | null): Promise<void>
  setUserProperty(name: string, value: string): Promise<void>
}
