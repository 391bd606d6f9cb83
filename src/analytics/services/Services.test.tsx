/*
 * Runs the whole `Services` component against a real store and checks what reaches the outside
 * services. The spies put the app's listeners into sets, one for each kind of source, and `arrive`
 * then plays an outside event to them. Calls going out are read from `told` by name. `start`
 * builds a new store each time and fills it before rendering, so the first effects already see the
 * customer.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit'
import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { deeplinkingReducer } from '@/analytics/deeplinks/deeplinkingSlice'
import { Services } from '@/analytics/services/Services'
import { authReducer, setOnBoardingState } from '@/core/auth/authSlice'
import type { UserState } from '@/core/user/userSlice'
import { updateUser, userReducer } from '@/core/user/userSlice'
import { system } from '@/platform/device/system'
import { attribution } from '@/platform/outside/analytics/attribution'
import { engagement } from '@/platform/outside/analytics/engagement'
import { push } from '@/platform/outside/push'
import { listenToServices, told, whenSent } from '@/testing/analyticsServices'

// Supplies the iPhone's token. It differs from Android's 'push-token', so the tests can tell which
// of the two was handed on.
jest.mock('expo-notifications', () => ({
  getDevicePushTokenAsync: async () => ({ type: 'ios', data: 'a1b2c3' }),
}))

const ASHA = { mobile_number: '9876543210', uuid: 'u-1', first_name: 'Asha', last_name: 'Rao' }
const RAVI = { mobile_number: '9123456780', uuid: 'u-2', first_name: 'Ravi', last_name: 'Rao' }

/** The listeners for events from outside. */
const listeners = { install: new Set(), link: new Set(), push: new Set(), engagement: new Set() }
type Source = keyof typeof listeners

/**
 * Wrapped in `act` because the listeners dispatch to the store, and the components must have
 * caught up before the next check.
 */
const arrive = (source: Source, data: unknown) =>
  act(() => listeners[source].forEach(listener => (listener as (data: unknown) => void)(data)))

/**
 * Gives back a function that removes the listener, as the real subscriptions do. The size of a set
 * thus shows whether the components clean up after themselves.
 */
function listenTo(source: Source, listener: unknown) {
  listeners[source].add(listener)
  return () => listeners[source].delete(listener)
}

/** The values of all calls with this name. */
const calls = (name: string) => told.filter(([, call]) => call === name).map(([, , ...values]) => values)

async function start(os: typeof system.os, person: Partial<UserState> = ASHA) {
  jest.replaceProperty(system, 'os', os)
  const store = configureStore({
    reducer: combineReducers({ auth: authReducer, user: userReducer, deeplinking: deeplinkingReducer }),
  })
  // Marks the customer as onboarded; without it no profile would be sent.
  store.dispatch(setOnBoardingState({}))
  store.dispatch(updateUser(person))
  const view = render(
    <Provider store={store}>
      <Services />
    </Provider>,
  )
  // Tokens and ids come from promises, so a check straight after rendering would be too early.
  await act(whenSent)
  return { store, view }
}

beforeEach(() => {
  listenToServices()
  jest.spyOn(push, 'getFcmToken').mockResolvedValue('push-token')
  jest.spyOn(push, 'onMessage').mockImplementation(listener => listenTo('push', listener))
  jest.spyOn(engagement, 'on').mockImplementation((_name, listener) => listenTo('engagement', listener))
  jest.spyOn(attribution, 'onInstallConversion').mockImplementation(listener => listenTo('install', listener))
  jest.spyOn(attribution, 'onDeepLink').mockImplementation(listener => listenTo('link', listener))
  jest.spyOn(attribution, 'getDeviceId').mockResolvedValue('device-1')
})
afterEach(() => jest.restoreAllMocks())

test('each phone is set up in its own way, and knows the customer', async () => {
  await start('android')
  expect(calls('createNotificationChannel')).toEqual([
    [expect.objectContaining({ id: 'Velzin', importance: 5 })],
  ])
  expect(calls('pushFcmRegistrationId')).toEqual([['push-token']])
  expect(calls('setUninstallToken')).toEqual([['push-token']])
  expect(calls('registerForPush')).toEqual([])
  expect(calls('setCustomerId')).toEqual([['u-1']])
  const phone = '+919876543210'
  const profile = { Identity: phone, Phone: phone, uuid: 'u-1', Name: 'Asha', has_onboarded: true }
  expect(calls('profileSet')).toEqual([[profile]])

  // Empties the log in place, since `calls` reads this same array. Otherwise the Android calls
  // would still be there for the iPhone checks, which expect no channel and no profile.
  told.length = 0
  // The empty last name is enough to hold back the profile, which is why `profileSet` is among the
  // calls that must be missing below.
  await start('ios', { ...ASHA, last_name: '' })
  expect(calls('registerForPush')).toEqual([[]])
  expect(calls('setUninstallToken')).toEqual([['a1b2c3']])
  expect([
    ...calls('createNotificationChannel'),
    ...calls('pushFcmRegistrationId'),
    ...calls('profileSet'),
  ]).toEqual([])
})

test('a phone without a push token hands none on', async () => {
  // Android uses this one token for both services, so a single missing value must silence both
  // calls.
  jest.spyOn(push, 'getFcmToken').mockResolvedValue(undefined)
  await start('android')
  expect([...calls('pushFcmRegistrationId'), ...calls('setUninstallToken')]).toEqual([])
})

test('another customer on the phone still sees each message once', async () => {
  const { store, view } = await start('android')
  // The new number makes the listener effect run again, which is where a listener could be left
  // behind.
  act(() => void store.dispatch(updateUser(RAVI)))
  arrive('push', { data: { wzrk_pn: 'true', nt: 'Reports ready' } })
  expect(calls('showNotification')).toEqual([[{ wzrk_pn: 'true', nt: 'Reports ready' }]])
  // There is one listener for each of the ten event names. Without the cleanup the change of
  // customer would leave 20.
  expect(listeners.engagement.size).toBe(10)
  view.unmount()
  expect(Object.values(listeners).map(each => each.size)).toEqual([0, 0, 0, 0])
})

test('attribution listens before it starts, so that the link that opened the app is heard', async () => {
  jest.spyOn(attribution, 'start').mockImplementation(() => {
    // Checked inside `start` itself, because afterwards the listeners would be there whatever the
    // order had been.
    expect([listeners.install.size, listeners.link.size]).toEqual([1, 1])
  })
  await start('android')
  // Also proves that the checks inside the mock have run.
  expect(attribution.start).toHaveBeenCalledTimes(1)
})

test('the install tells where the customer came from', async () => {
  const { store } = await start('android')
  // The flag comes as the text 'true'. The store keeps it as it came, while the event below
  // carries a boolean.
  arrive('install', { media_source: 'newspaper', is_first_launch: 'true' })
  await act(whenSent)
  expect(store.getState().deeplinking.sourceData).toEqual({
    media_source: 'newspaper',
    is_first_launch: 'true',
    appsFlyerUID: 'device-1',
  })
  const opened = { time_stamp: expect.any(Number), is_first_launch: true }
  expect(calls('logEvent')).toEqual([['app_opened', opened]])
})

test('a link waits for its screen; one from a notification is reported as clicked', async () => {
  const { store } = await start('android')
  // An empty record is dropped before it reaches the store, so no link is waiting.
  arrive('link', {})
  expect(store.getState().deeplinking.activeDeeplink).toBeNull()
  arrive('link', { ROUTE: 'profile-page', ACTION: 'navigate', media_source: 'clever_tap', messageId: 'm1' })
  // This link has a `messageId` as well, but comes from 'mail', so only 'm1' is reported as
  // clicked. It also takes the place of the link before it, which no screen had picked up.
  arrive('link', { ROUTE: 'records-page', ACTION: 'navigate', media_source: 'mail', messageId: 'm2' })
  expect(store.getState().deeplinking.activeDeeplink?.screen).toBe('HealthRecords')
  expect(calls('pushInboxNotificationClicked')).toEqual([['m1']])
})
