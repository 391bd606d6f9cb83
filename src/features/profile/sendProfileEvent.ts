import { EventBroadcaster, type EventParameters } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'

/** Reports a step on Profile or in one of its sheets. */
export const sendProfileEvent = (event: keyof typeof EventNames, parameters?: EventParameters) =>
  EventBroadcaster({
    eventNameObject: EventNames[event],
    eventParameters: { pageName: 'Profile Page', ...parameters },
    whiteList: ALL_SERVICES,
  })
