import { quietly, sendSoon } from '@/analytics/services/sendQueue'
import { settings } from '@/core/settings'
import { productAnalytics } from '@/platform/outside/analytics/productAnalytics'

productAnalytics.start(settings.MIXPANEL_PROJECT_TOKEN, { automaticEvents: true })

let lastTold: Promise<void> = Promise.resolve()

/**
 * Most events wait until the recorded session is known. What comes after them queues up behind: a customer who
 * logs out must not become a stranger before the service hears of it.
 */
export function tellInTurn(tell: () => unknown): void {
  sendSoon(() => {
    lastTold = lastTold.then(() => quietly(tell))
  })
}

/** The client of product analytics. Events sent on it directly go without the common properties. */
export const TrackingServiceInstance = {
  track: (name: string, properties: Readonly<Record<string, unknown>> = {}) =>
    tellInTurn(() => productAnalytics.track(name, properties)),
  identify: (id: string) => tellInTurn(() => productAnalytics.identify(id)),
  reset: () => tellInTurn(() => productAnalytics.reset()),
}
