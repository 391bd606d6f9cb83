/*
 * Sends one of three alert events, with its message and an optional origin, to the four analytics
 * services named here.
 */
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'

type AlertEvent = 'nofToastShown' | 'nofCartEmptyErrorShown' | 'nofCartErrorCtaClicked'

export const sendAlertEvent = (event: AlertEvent, eventParameters: { message: string; from?: string }) =>
  EventBroadcaster({
    eventNameObject: EventNames[event],
    eventParameters,
    whiteList: ['mixpanel', 'appsFlyer', 'cleverTap', 'firebase'],
  })
