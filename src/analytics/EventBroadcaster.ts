/*
 * Passes one event of the app on to up to four analytics services. The work is handed to `quietly`
 * and its promise is dropped, so callers get no result to wait for. Inside, the state is read once
 * per event, and each service in turn gets the event's name and parameters in its own wording. The
 * properties that describe the customer are added last, under the same names for all services.
 */
import type { EventName } from '@/analytics/eventNames'
import type { EventParameterName, EventParameters } from '@/analytics/eventParametersNames'
import { EventParametersNames } from '@/analytics/eventParametersNames'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { ServiceName } from '@/analytics/serviceNames'
import { AppsFlyerInstanceEvent } from '@/analytics/services/appsFlyer'
import { ClevertapInstanceEvent } from '@/analytics/services/cleverTap'
import { FirebaseAnalyticsInstanceEvent } from '@/analytics/services/firebaseAnalytics'
import { quietly } from '@/analytics/services/sendQueue'
import { getCityData, getUserType } from '@/analytics/userProperties'
import type { RootState } from '@/core/store/state'
import { currentState } from '@/core/store/storeAccess'

export type BroadcastEvent = {
  eventNameObject: EventName
  eventParameters?: EventParameters
  /** Firebase gets the event only when it is named here. The other three always do. */
  whiteList?: readonly ServiceName[]
}

/** The services, in the order in which they get an event. */
const SEND = {
  appsFlyer: AppsFlyerInstanceEvent,
  cleverTap: ClevertapInstanceEvent,
  firebase: FirebaseAnalyticsInstanceEvent,
  mixpanel: MixpanelInstanceEvent,
}
/**
 * `Object.keys` keeps the order in which the keys were written, so the order of the rows in `SEND`
 * is the order of sending.
 */
const SERVICES = Object.keys(SEND) as ServiceName[]

/** Reports an action of the customer to the analytics services, to each under its own names. */
export function EventBroadcaster({
  eventNameObject,
  eventParameters = {},
  whiteList = [],
}: BroadcastEvent): void {
  void quietly(() => {
    const common = commonProperties(currentState())
    for (const serviceName of SERVICES) {
      if (serviceName === 'firebase' && !whiteList.includes('firebase')) continue
      // A plain text goes to each service unchanged; otherwise the service's own name is picked
      // from the record.
      const name = typeof eventNameObject === 'string' ? eventNameObject : eventNameObject[serviceName]
      // `common` is spread last, so it wins over a parameter of the same name, such as a caller's
      // own `userType`.
      SEND[serviceName](name, { ...namedFor(serviceName, eventParameters), ...common })
    }
  })
}

/**
 * A parameter without a row keeps its key: `cta` stays `cta`, while `productPrice` becomes
 * `ct_price` for `cleverTap`. If two keys end up with the same name, the later one replaces the
 * earlier.
 */
function namedFor(serviceName: ServiceName, parameters: EventParameters) {
  const names: Partial<Record<string, EventParameterName>> = EventParametersNames
  return Object.fromEntries(
    Object.entries(parameters).map(([key, value]) => [names[key]?.values[serviceName] ?? key, value]),
  )
}

const NO_CITY = { city_code: 'not set', parent_city: 'not set' }

/**
 * `||` turns a missing number as well as an empty one into an empty text, so the property is
 * present for unknown customers too.
 */
const commonProperties = ({ location, deeplinking, user }: RootState) => ({
  locationData: getCityData(location.currentLocation)?.locationData ?? NO_CITY,
  sourceData: deeplinking.sourceData,
  userType: getUserType(user.order_count_data) ?? 'Not Set',
  customerNumber: user.mobile_number || '',
})
