/*
 * Reports to the analytics services how a check of a one-time password ended. useOTP calls one of
 * the two functions after the server's answer: the accepted path runs after the caller's own
 * handling of the tokens has succeeded, the refused path after any failure on the way. Mixpanel
 * hears of both outcomes, while the sign-in events are kept for a real login.
 */
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { appsFlyerEventNames, AppsFlyerInstanceEvent } from '@/analytics/services/appsFlyer'
import { cleverTapEventNames, ClevertapInstanceEvent } from '@/analytics/services/cleverTap'
import {
  firebaseAnalyticsEventNames,
  firebaseAnalyticsEventParameters,
  FirebaseAnalyticsInstanceEvent,
} from '@/analytics/services/firebaseAnalytics'
import { sendSoon } from '@/analytics/services/sendQueue'
import type { ApiError } from '@/core/http/apiError'
import { isRecord } from '@/core/plainObjects'
import { engagement } from '@/platform/outside/analytics/engagement'

const CODE_SUBMITTED = 'Submit OTP'

export function sendAcceptedEvents(mobileNumber: string, from: 'login' | 'delete'): void {
  // Mixpanel gets the bare '9876543210', the other services get '+919876543210'.
  const number = `+91${mobileNumber}`
  // Waits in the events' queue, so that the service hears everything in order.
  const identifyCustomer = () => sendSoon(() => engagement.profileLogin({ Identity: number, Phone: number }))

  MixpanelInstanceEvent(CODE_SUBMITTED, { Successful: 'Yes', mobile_number: mobileNumber })
  // A code that confirms a deletion must not count as a sign-in, so these events depend on where
  // the code was asked for.
  if (from === 'login') {
    AppsFlyerInstanceEvent(appsFlyerEventNames.userLoggedIn, null)
    FirebaseAnalyticsInstanceEvent(firebaseAnalyticsEventNames.userLoggedIn, {
      [firebaseAnalyticsEventParameters.mobile]: number,
    })
    identifyCustomer()
    ClevertapInstanceEvent(cleverTapEventNames.userLoggedIn, { Identity: number, Phone: number, ID: number })
  }
  identifyCustomer()
}

export function sendRefusedEvent(mobileNumber: string, { message }: ApiError): void {
  // If there was no answer, there are no reasons to report.
  const reasons = isRecord(message) && Array.isArray(message.auth_failure) ? message.auth_failure : []
  // Only the first reason is sent. With no reasons, errors is undefined.
  MixpanelInstanceEvent(CODE_SUBMITTED, {
    Successful: 'No',
    mobile_number: mobileNumber,
    errors: reasons[0],
  })
}
