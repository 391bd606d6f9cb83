/**
 * Tracks what customers do, under an identity that can be set and reset.
 */
export type ProductAnalytics = {
  start(token: string, options: { automaticEvents: boolean }): void
  track(name: string, properties: Record<string, unknown>): void
  identify(id: string): void
  reset(): void
}
