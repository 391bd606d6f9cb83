/*
 * Sends events and user properties to the event analytics by way of the shared queue, so they keep
 * their order among all queued calls and a failure stays unnoticed.
 */
import type { EventProperties } from '@/analytics/services/sendQueue'
import { NO_PROPERTIES, sendSoon } from '@/analytics/services/sendQueue'
import { eventAnalytics } from '@/platform/outside/analytics/eventAnalytics'

export const firebaseAnalyticsEventNames = {
  userLoggedIn: 'af_login',
  userOnBoarded: 'af_complete_registration',
} as const

export const firebaseAnalyticsEventParameters = {
  userOnBoardingMethod: 'af_registration_method',
  mobile: 'mobile',
} as const

export function FirebaseAnalyticsInstanceEvent(name: string, properties: EventProperties = NO_PROPERTIES) {
  sendSoon(() => eventAnalytics.logEvent(name, properties))
}

/**
 * A missing or empty value is dropped, not sent, so this can't clear a property that was set
 * before.
 */
export function FirebaseSetUserProperty(name: string, value: string | undefined): void {
  if (name && value) sendSoon(() => eventAnalytics.setUserProperty(name, value))
}
