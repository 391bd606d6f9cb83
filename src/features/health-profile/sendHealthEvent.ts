import { EventBroadcaster, type EventParameters } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'

/** Reports a step in a member's health profile or records. */
export const sendHealthEvent = (event: keyof typeof EventNames, parameters?: EventParameters) =>
  EventBroadcaster({
    eventNameObject: EventNames[event],
    eventParameters: parameters,
    whiteList: ALL_SERVICES,
  })
