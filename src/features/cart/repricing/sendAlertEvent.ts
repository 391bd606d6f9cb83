/*
 * Sends one of three alert events, with its message and an optional origin, to every service that
 * ALL_SERVICES lists.
 */
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'

type AlertEvent = 'nofToastShown' | 'nofCartEmptyErrorShown' | 'nofCartErrorCtaClicked'

export const sendAlertEvent = (event: AlertEvent, eventParameters: { message: string; from?: string }) =>
  EventBroadcaster({
    eventNameObject: EventNames[event],
    eventParameters,
    whiteList: ALL_SERVICES,
  })
