/*
 * Reports analytics calls to `outsideServices`, marked by `call`. As both methods are async, an
 * error while reporting becomes a rejection.
 */
import type { EventAnalytics } from './eventAnalytics.types'
import { outsideServices } from './outsideServices.web'

export const eventAnalytics: EventAnalytics = {
  logEvent: async (name, properties) =>
    outsideServices.report('firebase', { call: 'logEvent', name, properties }),
  setUserProperty: async (name, value) =>
    outsideServices.report('firebase', { call: 'setUserProperty', name, value }),
}
