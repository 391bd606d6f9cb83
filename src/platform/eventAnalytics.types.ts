/**
 * A user property's value is a text, while event parameters may hold anything.
 */
export type EventAnalytics = {
  logEvent(name: string, parameters: Record<string, unknown>): Promise<void>
  setUserProperty(name: string, value: string): Promise<void>
}
