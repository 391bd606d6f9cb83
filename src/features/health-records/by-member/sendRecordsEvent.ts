import type { EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { ConfigUserType } from '@/core/config/documents/byUserAndCity'

/** Reports a step on the page of records. */
export const sendRecordsEvent = (event: EventName, userType: ConfigUserType, parameters?: EventParameters) =>
  sendToAllServices(event, {
    pageName: 'Health Records Page',
    userType: userType === 'newUser' ? 'New User' : 'Old User',
    ...parameters,
  })
