/*
 * Turns product analytics calls into 'mixpanel' reports for the outside host, and keeps no state
 * of its own.
 */
import { outsideServices } from '@/platform/outside/outsideServices.web'
import type { ProductAnalytics } from './productAnalytics.types'

const report = (call: string, values: object) => outsideServices.report('mixpanel', { call, ...values })

export const productAnalytics: ProductAnalytics = {
  // Only the options are reported; the token stays out.
  start: (_token, options) => report('start', { options }),
  track: (name, properties) => report('track', { name, properties }),
  identify: id => report('identify', { id }),
  reset: () => report('reset', {}),
}
