import type { EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'

/** Sends an event of Profile or one of its sheets to analytics. */
export const sendProfileEvent = (event: EventName, parameters?: EventParameters) =>
  sendToAllServices(event, { pageName: 'Profile Page', ...parameters })
