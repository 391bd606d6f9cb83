import { quietly, sendSoon } from '@/analytics/services/sendQueue'
import { settings } from '@/core/settings'
import { productAnalytics } from '@/platform/outside/analytics/productAnalytics'

productAnalytics.start(settings.MIXPANEL_PROJECT_TOKEN, { automaticEvents: true })

let lastTold: Promise<void> = Promise.resolve()

/**
 * Most events wait until the recorded session is known. Later calls wait behind them: if a customer logs out, the
 * service must get all earlier events before it forgets who they are.
 */
export function tellInTurn(tell: () => unknown): void {
  sendSoon(() => {
    lastTold = lastTold.then(() => quietly(tell))
  })
}

/** The client of product analytics. Events that are sent directly to it lack the common properties. */
export const TrackingServiceInstance = {
  track: (name: string, properties: Readonly<Record<string, unknown>> = {}) =>
    tellInTurn(() => productAnalytics.track(name, properties)),
  identify: (id: string) => tellInTurn(() => productAnalytics.identify(id)),
  reset: () => tellInTurn(() => productAnalytics.reset()),
}
