import { AppsFlyerInstanceEvent } from '@/analytics/appsFlyer'
import { ClevertapInstanceEvent } from '@/analytics/cleverTap'
import { activeOrderData, clarityData, customerProperties, hasDuplicates } from '@/analytics/commonProperties'
import { FirebaseAnalyticsInstanceEvent } from '@/analytics/firebaseAnalytics'
import { quietly, sendSoon } from '@/analytics/sendQueue'
import { TrackingServiceInstance } from '@/analytics/trackingService'
import { currentState } from '@/core/store/storeAccess'

const PAGE_VISIT = 'Page Visit'

let previousPageName = ''

/** Tells every service which page the customer has come to. `extra` wins over the properties of every visit. */
export function GlobalScreenTrackingServiceInstance(
  pageName: string,
  extra: Readonly<Record<string, unknown>> = {},
): void {
  void quietly(() => reportVisit(pageName, extra))
}

async function reportVisit(pageName: string, extra: Readonly<Record<string, unknown>>) {
  const state = currentState()
  const { locationData, ...customer } = customerProperties(state)
  const orders = { activeOrderData: activeOrderData(state) }
  const recording = { clarityData: await clarityData() }
  // Read only now: a visit whose recording was slower to answer comes after the one that overtook it.
  const page = { pageName, fromPageName: previousPageName, duplicates_found: hasDuplicates(currentState()) }
  previousPageName = pageName

  const forEngagement = { ...page, ...customer, ...extra }
  const forAll = { ...page, ...orders, ...customer, locationData, ...extra }
  sendSoon(() => TrackingServiceInstance.track(PAGE_VISIT, { ...recording, ...forAll }))
  ClevertapInstanceEvent(PAGE_VISIT, forEngagement)
  AppsFlyerInstanceEvent(PAGE_VISIT, forAll)
  // Event analytics takes no spaces in names.
  FirebaseAnalyticsInstanceEvent('Page_Visit', forAll)
}
