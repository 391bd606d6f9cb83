/*
 * Sends events through the real broadcaster and services and checks what arrives at their far end.
 * `listenToServices` records the calls in `told`, each as a list of the service, its method and
 * the arguments. Sending is queued, so a test first sets the customer, then sends, then awaits
 * `whenSent` before it looks at `told`. The order of the calls is part of what is checked, and so
 * are the properties that the services add by themselves.
 */
import type { BroadcastEvent } from '@/analytics/EventBroadcaster'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { AppsFlyerInstanceEvent } from '@/analytics/services/appsFlyer'
import { TrackingServiceInstance } from '@/analytics/services/trackingService'
import { settings } from '@/core/settings'
import type { RootState } from '@/core/store/state'
import { provideStore } from '@/core/store/storeAccess'
import { attribution } from '@/platform/outside/analytics/attribution'
import { sessionRecording } from '@/platform/outside/analytics/sessionRecording'
import { listenToServices, told, whenSent } from '@/testing/analyticsServices'

const CITY = { city_code: 'BLR', parent_city: 'BLR', name: 'Bengaluru' }
const SOURCE = { media_source: 'newspaper' }
const ORDERS = [{ id: 7, status: 3 }]

/**
 * Holds just the parts of the state that these events read. The order count of 2 makes this an
 * 'Old user', and the one duplicate of patient `b` is enough for `duplicates_found`.
 */
const customer = {
  user: {
    mobile_number: '9876543210',
    order_count_data: { app_order_count: 2 },
    activeOrders: ORDERS,
    activeOrdersFromServer: true,
  },
  location: { currentLocation: CITY },
  deeplinking: { sourceData: SOURCE },
  general: { isSlotPageExperimentEnabled: true },
  patients: { entities: { a: { duplicates: [] }, b: { duplicates: ['Blood sugar'] } } },
}
/**
 * The city has a code but an empty `parent_city`, and that alone makes its data count as not set.
 * Orders that didn't come from the server are reported as still being fetched, not as none.
 */
const stranger = {
  ...customer,
  user: { mobile_number: '', order_count_data: {}, activeOrders: [], activeOrdersFromServer: false },
  location: { currentLocation: { ...CITY, parent_city: '' } },
}
/**
 * The cast lets a partial state stand for the whole. A test may call this again to change the
 * customer before it sends.
 */
const be = (who: object) => provideStore({ getState: () => who as RootState })

beforeEach(() => {
  listenToServices()
  be(customer)
})
// This also puts back the settings changed with `replaceProperty`, and real timers, without which
// later tests would wait forever.
afterEach(() => {
  jest.restoreAllMocks()
  jest.useRealTimers()
})

const ALL = ['mixpanel', 'appsFlyer', 'cleverTap', 'firebase'] as const

/** The calls without the properties that every event has. */
const ownProperties = () =>
  told.map(call =>
    call.map(value => {
      // Names of services, methods and events pass unchanged, and so does the list that follows
      // the properties of a charge.
      if (typeof value !== 'object' || Array.isArray(value)) return value
      const { locationData, sourceData, userType, customerNumber, ...others } = value as Record<
        string,
        unknown
      >
      // These four are added for `mixpanel` alone, or for page visits, and would hide the
      // difference between the services' own names.
      const { clarityData, isSlotPageExperimentEnabled, activeOrderData, duplicates_found, ...own } = others
      return own
    }),
  )

// Each row has a title, the event and the expected calls in order. The calls to `firebase` appear
// only in the rows whose `whiteList` names it; the others list three calls, even where the list
// names just `mixpanel`.
test.each<[string, BroadcastEvent, unknown[][]]>([
  [
    'parameters under the names of each service',
    {
      eventNameObject: EventNames.productAddToCart,
      eventParameters: { productPrice: 499, currency: 'INR', cta: 'Add' },
      whiteList: ALL,
    },
    [
      ['appsFlyer', 'logEvent', 'af_add_to_cart', { af_price: 499, af_currency: 'INR', cta: 'Add' }],
      ['cleverTap', 'event', 'ct_add_to_cart', { ct_price: 499, ct_currency: 'INR', cta: 'Add' }],
      ['firebase', 'logEvent', 'af_add_to_cart', { af_price: 499, currency: 'INR', cta: 'Add' }],
      ['mixpanel', 'track', 'af_add_to_cart', { af_price: 499, af_currency: 'INR', cta: 'Add' }],
    ],
  ],
  [
    'a purchase, which is a charge to the engagement service',
    { eventNameObject: EventNames.purchase, eventParameters: { request_id: 5 }, whiteList: ALL },
    [
      ['appsFlyer', 'logEvent', 'af_purchase', { order_id: 5 }],
      ['cleverTap', 'charged', { oms_request_id: 5 }, []],
      ['firebase', 'logEvent', 'af_purchase', { order_id: 5 }],
      ['mixpanel', 'track', 'app_order_placed_nof', { oms_request_id: 5 }],
    ],
  ],
  [
    'to all but event analytics, which alone has to be named',
    {
      eventNameObject: EventNames.searchQuery,
      eventParameters: { searchQuery: 'iron' },
      whiteList: ['mixpanel'],
    },
    [
      ['appsFlyer', 'logEvent', 'af_search', { af_search_string: 'iron' }],
      ['cleverTap', 'event', 'af_search', { ct_search_string: 'iron' }],
      ['mixpanel', 'track', 'Unified Search Query', { query: 'iron' }],
    ],
  ],
  [
    'an odd old spelling, without parameters',
    { eventNameObject: EventNames.appWrongCityModalProceedClicked },
    [
      ['appsFlyer', 'logEvent', 'app_wrong_city_modal_proced_cta_clicked', {}],
      ['cleverTap', 'event', 'app_wrong_city_modal_proced_cta_clicked', {}],
      ['mixpanel', 'track', 'app_wrong_city_modal_proced_cta_clicked', {}],
    ],
  ],
  [
    'a name that has no row',
    { eventNameObject: 'First slot available' },
    [
      ['appsFlyer', 'logEvent', 'First slot available', {}],
      ['cleverTap', 'event', 'First slot available', {}],
      ['mixpanel', 'track', 'First slot available', {}],
    ],
  ],
])('broadcasts %s', async (_case, event, expected) => {
  EventBroadcaster(event)
  // The broadcaster returns nothing to await, so the test waits for the queue instead.
  await whenSent()
  expect(ownProperties()).toEqual(expected)
})

/**
 * Each part has the form that `Promise.allSettled` gives. `toEqual` overlooks a `value` that is
 * undefined, so none is written here.
 */
const RECORDING = { sessionId: { status: 'fulfilled' }, sessionUrl: { status: 'fulfilled' } }
/**
 * The order with id 7 and status 3 appears under the names `order_id` and `order_status`, not as
 * it is in the state.
 */
const MIXPANEL_PROPERTIES = {
  sourceData: SOURCE,
  userType: 'Old user',
  locationData: CITY,
  clarityData: RECORDING,
  isSlotPageExperimentEnabled: true,
  activeOrderData: { isActiveOrder: true, activeOrders: [{ order_id: 7, order_status: 3 }] },
  duplicates_found: true,
}

test('every event names the customer, and the caller’s own value doesn’t count', async () => {
  // Differs from the derived 'Old user' only in the capital U, which is enough to show whose value
  // was sent.
  EventBroadcaster({ eventNameObject: EventNames.closeClicked, eventParameters: { userType: 'Old User' } })
  await whenSent()
  const common = {
    locationData: CITY,
    sourceData: SOURCE,
    userType: 'Old user',
    customerNumber: '9876543210',
  }
  expect(told[0]).toEqual(['appsFlyer', 'logEvent', 'close_clicked', common])
  const forMixpanel = { customerNumber: '9876543210', ...MIXPANEL_PROPERTIES }
  // Without a `whiteList` there are three calls, so index 2 is `mixpanel`.
  expect(told[2]).toEqual(['mixpanel', 'track', 'close_clicked', forMixpanel])
})

test('the events of an unknown customer say that nothing is known', async () => {
  // Has to come before the event, because the state is read while the event is sent.
  be(stranger)
  EventBroadcaster({ eventNameObject: EventNames.closeClicked })
  await whenSent()
  expect(told[0]?.[3]).toEqual({
    locationData: { city_code: 'not set', parent_city: 'not set' },
    sourceData: SOURCE,
    userType: 'Not Set',
    customerNumber: '',
  })
  // `mixpanel` puts its own `userType` over the broadcaster's, so here it is undefined where the
  // others get 'Not Set'.
  expect(told[2]?.[3]).toMatchObject({
    userType: undefined,
    activeOrderData: { isActiveOrder: 'Fetching..' },
  })
})

test('an event without properties says so; an empty record of them is one', async () => {
  MixpanelInstanceEvent('Logout')
  // Null is not the same as no argument: it adds no `no_event_set`.
  MixpanelInstanceEvent('Home Icon Clicked', null)
  await whenSent()
  expect(told).toEqual([
    ['mixpanel', 'track', 'Logout', { no_event_set: 'no event set', ...MIXPANEL_PROPERTIES }],
    ['mixpanel', 'track', 'Home Icon Clicked', MIXPANEL_PROPERTIES],
  ])
})

test('a customer is not forgotten before the last event is told', async () => {
  MixpanelInstanceEvent('Logout')
  TrackingServiceInstance.reset()
  await whenSent()
  // `reset` was called before the event had been told, so this order shows that it waits its turn
  // in the queue.
  expect(told.map(([, call]) => call)).toEqual(['track', 'reset'])
})

test('a page visit names the page before it, and tells each service its share', async () => {
  // This visit only provides the `fromPageName` of the next one.
  GlobalScreenTrackingServiceInstance('Home')
  await whenSent()
  // Empties the shared list in place, so that only the second visit is compared.
  told.length = 0
  GlobalScreenTrackingServiceInstance('FilterPage', { sectionTitle: 'Heart' })
  await whenSent()

  // Takes out `clarityData`, which only `mixpanel` gets. `sectionTitle` keeps the app's spelling,
  // as page visits don't use the table of parameter names.
  const { clarityData, ...forAll } = {
    pageName: 'FilterPage',
    fromPageName: 'Home',
    sectionTitle: 'Heart',
    ...MIXPANEL_PROPERTIES,
  }
  // `cleverTap` gets neither the orders nor the city.
  const { activeOrderData, locationData, ...forEngagement } = forAll
  // Page visits have an order of their own, with `mixpanel` first, and `firebase` gets the name
  // with an underscore.
  expect(told).toEqual([
    ['mixpanel', 'track', 'Page Visit', { clarityData, ...forAll }],
    ['cleverTap', 'event', 'Page Visit', forEngagement],
    ['appsFlyer', 'logEvent', 'Page Visit', forAll],
    ['firebase', 'logEvent', 'Page_Visit', forAll],
  ])
})

test('a service that fails neither disturbs the caller nor the next service', async () => {
  jest.spyOn(attribution, 'logEvent').mockImplementation(() => {
    throw new Error('no such service')
  })
  EventBroadcaster({ eventNameObject: EventNames.closeClicked })
  await whenSent()
  // The call that throws is never recorded, so the list starts with the next service.
  expect(told.map(([service]) => service)).toEqual(['cleverTap', 'mixpanel'])
})

// An event is sent only if both conditions hold: the environment is production and the key isn't
// empty.
test.each([
  ['staging', 'key', 0],
  ['production', '', 0],
  ['production', 'key', 1],
])('in %s with the key "%s" attribution gets %i events', async (environment, key, count) => {
  jest.replaceProperty(settings, 'ENV', environment)
  jest.replaceProperty(settings, 'APPS_FLYER_DEV_KEY', key)
  AppsFlyerInstanceEvent('home_screen')
  await whenSent()
  expect(told).toHaveLength(count)
})

test('a recorded session that is never named holds no event back for long', async () => {
  // Must come before the first event, so that the time limit on the recording runs on the fake
  // clock.
  jest.useFakeTimers()
  // This promise never settles, so only a time limit can let the events go.
  jest.spyOn(sessionRecording, 'sessionId').mockReturnValue(new Promise(() => {}))
  jest.spyOn(sessionRecording, 'sessionUrl').mockResolvedValue('https://recordings.test/1')
  MixpanelInstanceEvent('first')
  MixpanelInstanceEvent('second')
  TrackingServiceInstance.reset()
  // The 1500 ms have to suffice for both events and the reset together. The async form also lets
  // promises settle between timers, which the queue needs to move on.
  await jest.advanceTimersByTimeAsync(1_500)

  // Only the part that hangs is given up; the address, which did arrive, is still sent.
  const clarityData = {
    sessionId: { status: 'rejected', reason: expect.any(Error) },
    sessionUrl: { status: 'fulfilled', value: 'https://recordings.test/1' },
  }
  expect(told).toEqual([
    ['mixpanel', 'track', 'first', expect.objectContaining({ clarityData })],
    ['mixpanel', 'track', 'second', expect.objectContaining({ clarityData })],
    ['mixpanel', 'reset'],
  ])
})
