/*
 * Passes events and user properties to Firebase Analytics on the phone; without Firebase's native
 * part the promises resolve and nothing is logged.
 */
import { withAnalytics } from '@/platform/outside/firebase'
import type { EventAnalytics } from './eventAnalytics.types'

export const eventAnalytics: EventAnalytics = {
  // null means "no parameters" to callers, while Firebase's optional argument wants undefined for
  // that.
  logEvent: async (name, parameters) =>
    withAnalytics(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, parameters ?? undefined)),
  setUserProperty: async (name, value) =>
    withAnalytics(({ getAnalytics, setUserProperty }) => setUserProperty(getAnalytics(), name, value)),
}
