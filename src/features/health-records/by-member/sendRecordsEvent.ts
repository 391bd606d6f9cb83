import type { EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { ConfigUserType } from '@/core/config/documents/byUserAndCity'

/** Sends an event of the records' page to analytics. */
export const sendRecordsEvent = (event: EventName, userType: ConfigUserType, parameters?: EventParameters) =>
  sendToAllServices(event, {
    pageName: 'Health Records Page',
    userType: userType === 'newUser' ? 'New User' : 'Old User',
    ...parameters,
  })
