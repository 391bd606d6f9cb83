import type { EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'

/** Reports a step on Profile or in one of its sheets. */
export const sendProfileEvent = (event: EventName, parameters?: EventParameters) =>
  sendToAllServices(event, { pageName: 'Profile Page', ...parameters })
