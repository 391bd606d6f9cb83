import { EventBroadcaster, type EventParameters } from '@/analytics/EventBroadcaster'
import type { EventName } from '@/analytics/eventNames'

/** Tells AppsFlyer, CleverTap, Firebase and Mixpanel, each in its own words. */
export const sendToAllServices = (event: EventName, parameters?: EventParameters) =>
  EventBroadcaster({ eventNameObject: event, eventParameters: parameters, whiteList: ['firebase'] })

/** Tells AppsFlyer, CleverTap and Mixpanel. */
export const sendToAllButFirebase = (event: EventName, parameters?: EventParameters) =>
  EventBroadcaster({ eventNameObject: event, eventParameters: parameters })
