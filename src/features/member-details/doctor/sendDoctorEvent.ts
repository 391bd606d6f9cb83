/*
 * Sends a doctor event, given by its key in `EventNames`, with a white list of just Mixpanel.
 */
import { EventBroadcaster, type EventParameters } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'

export const sendDoctorEvent = (name: keyof typeof EventNames, eventParameters?: EventParameters) =>
  EventBroadcaster({ eventNameObject: EventNames[name], eventParameters, whiteList: ['mixpanel'] })
