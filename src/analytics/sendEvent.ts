import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import type { EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'

/** Tells AppsFlyer, CleverTap, Firebase and Mixpanel, each by its own names for the event and its parameters. */
export const sendToAllServices = (event: EventName, parameters?: EventParameters) =>
  EventBroadcaster({ eventNameObject: event, eventParameters: parameters, whiteList: ['firebase'] })

/** Tells AppsFlyer, CleverTap and Mixpanel. */
export const sendToAllButFirebase = (event: EventName, parameters?: EventParameters) =>
  EventBroadcaster({ eventNameObject: event, eventParameters: parameters })
