import { EventBroadcaster, type EventParameters } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'
import type { ConfigUserType } from '@/core/config/documents/byUserAndCity'

/** Reports a step on the page of records. */
export const sendRecordsEvent = (
  event: keyof typeof EventNames,
  userType: ConfigUserType,
  parameters?: EventParameters,
) =>
  EventBroadcaster({
    eventNameObject: EventNames[event],
    eventParameters: {
      pageName: 'Health Records Page',
      userType: userType === 'newUser' ? 'New User' : 'Old User',
      ...parameters,
    },
    whiteList: ALL_SERVICES,
  })
