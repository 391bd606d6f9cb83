/*
 * Turns analytics events and user properties into 'firebase' reports for the outside host. The
 * promises resolve once a report is queued, not when it has arrived.
 */
import { outsideServices } from '@/platform/outside/outsideServices.web'
import type { EventAnalytics } from './eventAnalytics.types'

export const eventAnalytics: EventAnalytics = {
  logEvent: async (name, properties) =>
    outsideServices.report('firebase', { call: 'logEvent', name, properties }),
  setUserProperty: async (name, value) =>
    outsideServices.report('firebase', { call: 'setUserProperty', name, value }),
}
