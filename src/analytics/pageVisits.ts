/*
 * Reports each opened page to four services, with the name of the page before it. The customer's
 * facts are taken at the call, while the previous page and the duplicates are settled inside the
 * callback given to `tellInTurn`. The previous page lives in a module variable shared by all
 * calls, so its value depends on the order in which those callbacks run.
 */
import {
  activeOrderData,
  clarityData,
  customerProperties,
  hasDuplicates,
} from '@/analytics/mixpanelProperties'
import { AppsFlyerInstanceEvent } from '@/analytics/services/appsFlyer'
import { ClevertapInstanceEvent } from '@/analytics/services/cleverTap'
import { FirebaseAnalyticsInstanceEvent } from '@/analytics/services/firebaseAnalytics'
import { quietly } from '@/analytics/services/sendQueue'
import { tellInTurn } from '@/analytics/services/trackingService'
import { currentState } from '@/core/store/storeAccess'
import { productAnalytics } from '@/platform/outside/analytics/productAnalytics'

type Extra = Readonly<Record<string, unknown>>

const PAGE_VISIT = 'Page Visit'

/**
 * Empty until the first visit is reported. After 'Home' and then 'Tests', the second event has
 * 'Home' as its `fromPageName`.
 */
let previousPageName = ''

/** Tells every service which page the customer has opened. `extra` replaces the usual values. */
export function GlobalScreenTrackingServiceInstance(pageName: string, extra: Extra = {}): void {
  void quietly(() => {
    const state = currentState()
    // `locationData` is split off so that it stays out of `forEngagement`, the smaller set that
    // CleverTap gets.
    const { locationData, ...customer } = customerProperties(state)
    const orders = { activeOrderData: activeOrderData(state), locationData }
    const recording = clarityData()
    tellInTurn(async () => {
      const clarity = { clarityData: await recording }
      const page = {
        pageName,
        fromPageName: previousPageName,
        duplicates_found: hasDuplicates(currentState()),
      }
      // No wait lies between reading and replacing this value, so another visit can't slip in
      // between. It takes `pageName` itself, even when `extra` sends a different one.
      previousPageName = pageName

      const forEngagement = { ...page, ...customer, ...extra }
      const forAll = { ...orders, ...forEngagement }
      productAnalytics.track(PAGE_VISIT, { ...clarity, ...forAll })
      ClevertapInstanceEvent(PAGE_VISIT, forEngagement)
      AppsFlyerInstanceEvent(PAGE_VISIT, forAll)
      // Firebase takes no spaces in names.
      FirebaseAnalyticsInstanceEvent('Page_Visit', forAll)
    })
  })
}
