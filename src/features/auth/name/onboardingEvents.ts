/*
 * Reports a finished onboarding to four analytics services, each under its own event and parameter
 * names. useFullNameForm calls it once the server has confirmed the new customer.
 */
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import {
  appsFlyerEventNames,
  appsFlyerEventParameters,
  AppsFlyerInstanceEvent,
} from '@/analytics/services/appsFlyer'
import { cleverTapEventNames, ClevertapInstanceEvent } from '@/analytics/services/cleverTap'
import {
  firebaseAnalyticsEventNames,
  firebaseAnalyticsEventParameters,
  FirebaseAnalyticsInstanceEvent,
} from '@/analytics/services/firebaseAnalytics'

const METHOD = 'In App'

/** Tells every service that a new customer has registered. */
export function sendOnboardingEvents(fullName: string): void {
  // The form passes a trimmed name already. Trimming here keeps the four reports alike for any
  // other caller.
  const name = fullName.trim()
  AppsFlyerInstanceEvent(appsFlyerEventNames.userOnBoarded, {
    [appsFlyerEventParameters.userOnBoardingMethod]: METHOD,
    af_user_name: name,
  })
  FirebaseAnalyticsInstanceEvent(firebaseAnalyticsEventNames.userOnBoarded, {
    [firebaseAnalyticsEventParameters.userOnBoardingMethod]: METHOD,
    af_user_name: name,
  })
  // CleverTap and Mixpanel get the name only, without the method.
  ClevertapInstanceEvent(cleverTapEventNames.userOnBoarded, { ct_user_name: name })
  MixpanelInstanceEvent('Patient Onboarded Successfully', { 'Patient Full Name': name })
}
