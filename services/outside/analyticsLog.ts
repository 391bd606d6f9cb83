export const ANALYTICS_SERVICES = [
  'appsFlyer',
  'cleverTap',
  'mixpanel',
  'firebase',
  'clarity',
  'bugsnag',
] as const
export type AnalyticsService = (typeof ANALYTICS_SERVICES)[number]

/** One call of a service's own interface, with what the app handed over. */
export type AnalyticsCall = { call: string; name?: string; properties?: Record<string, unknown> } & Record<
  string,
  unknown
>

type AnalyticsLog = Record<AnalyticsService, AnalyticsCall[]>

export const newAnalyticsLog = () =>
  Object.fromEntries(ANALYTICS_SERVICES.map(service => [service, []])) as unknown as AnalyticsLog
