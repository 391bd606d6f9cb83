/*
 * Runs the address map screen in a navigation stack against a pretended server, a pretended phone
 * position and a map that draws nothing. The tests play the customer by calling the handlers that
 * the screen gave to the map, and by pressing and typing in the rest. The server builds a street
 * name from the latitude in a request, so both the screen and the list of sent requests show which
 * place was meant. Timers are fake, so a late answer comes only when a test moves the clock on.
 * Set `broken`, `slow` and `lostNamings` before the step whose requests they should hit.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import type { RouteName } from '@/core/navigation/routeNames'
import { redirectToWhatsapp } from '@/core/supportChat'
import type { AddressMapParams } from '@/features/address/addressRouteParams'
import { AddressMapScreen } from '@/features/address/map/AddressMapScreen'
import { updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { geolocation } from '@/platform/device/geolocation'
import { backButton } from '@/platform/device/input/backButton'
import { permissions } from '@/platform/device/permissions'
import { MapView } from '@/platform/views/map/map'
import {
  BENGALURU_HUB,
  openNames,
  openRoutes,
  pass,
  press,
  sentEvents,
  showStack,
} from '@/testing/addressScreens'
import { bookingStore, HELD_SLOT } from '@/testing/bookingStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { retryFailedLoads } from '@/ui/failures/failedLoads'

// Jest lifts these calls above the imports, so the screen is loaded with the mocks in place. The
// mocked MapView also records its props, through which the tests reach the screen's handlers.
jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/analytics/pageVisits')
jest.mock('@/core/supportChat')
jest.mock('@/platform/views/map/map', () => ({ MapView: jest.fn(() => null) }))

/** A place is known by its latitude: "Street 13" lies at 13. */
const [FIX, MOVED, PICKED, UNSERVED, LAKE] = [12, 13, 14, 26, 15]
const at = (latitude: number) => ({ latitude, longitude: 77 })
const FETCHING = 'Fetching location, please wait...'
const BLOCK = 'Location Unserviceable'
const CONFIRM = 'Enter Complete Address'
const PICKED_PLACE = {
  name: 'Lotus Towers',
  formatted_address: 'Somewhere',
  geometry: { location: { lat: PICKED, lng: 77 } },
}

let store: ReturnType<typeof bookingStore>
let sent: ReturnType<typeof pretendServer>
/** A request whose address holds this text fails. */
let broken: string | undefined
/** A request whose address holds this text is answered five seconds late. */
let slow: string | undefined
/** This many namings get no answer. */
let lostNamings: number
/**
 * The back button's current listeners, oldest first. The screen must remove its own, which the
 * first test checks once the form is open.
 */
let backListeners: (() => boolean)[]

const later = <Value,>(value: Value) => new Promise<Value>(resolve => setTimeout(resolve, 5_000, value))

/**
 * The order of the cases counts. A broken request fails before lostNamings is looked at, so it
 * doesn't use one up. With lostNamings at 1, the first naming gets no answer and the second,
 * finding 0, does.
 */
function answer(address: string): Answer {
  // Gives 13 for latlng=13. A request without a latitude gives NaN, which equals neither UNSERVED
  // nor LAKE.
  const latitude = Number(/(?:latitude|latlng)=(\d+)/.exec(address)?.[1])
  if (broken && address.includes(broken)) return [500]
  if (address.includes('/geocode/') && lostNamings-- > 0) return undefined
  if (address.includes('/serviceable/'))
    return latitude === UNSERVED ? [400, { error: 'No' }] : [200, BENGALURU_HUB]
  // Only an address that ends in "Somewhere" is vague, which is the one of PICKED_PLACE.
  if (address.includes('/address/valid')) return [200, { address_is_vague: address.endsWith('Somewhere') }]
  const address_components = [{ long_name: '7' }, { long_name: `Street ${latitude}` }]
  const results =
    latitude === LAKE ? [] : [{ formatted_address: `7, Street ${latitude}`, address_components }]
  const predictions = [{ place_id: 'lotus', description: 'Lotus Towers, Bengaluru' }]
  // One body carries the fields for namings, search predictions and place details alike, so each
  // kind of request finds its own.
  return [200, { status: 'OK', results, predictions, result: PICKED_PLACE }]
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  broken = undefined
  slow = undefined
  lostNamings = 0
  backListeners = []
  // The answer is worked out when the request comes in, and only its delivery is late. Changing
  // `broken` afterwards doesn't alter an answer that is already on its way.
  sent = pretendServer(({ address }) =>
    slow && address.includes(slow) ? later(answer(address)) : answer(address),
  )
  jest.spyOn(permissions, 'request').mockResolvedValue('granted')
  jest.spyOn(geolocation, 'getPosition').mockResolvedValue(at(FIX))
  jest.spyOn(backButton, 'onPress').mockImplementation(listener => {
    backListeners.push(listener)
    return () => void backListeners.splice(backListeners.indexOf(listener), 1)
  })
  store = bookingStore()
})
afterEach(() => jest.clearAllTimers())

/**
 * Only the map has a real screen here. The routes below it are there by name, to show where going
 * back or replacing leads.
 */
const open = (params?: AddressMapParams, below: readonly RouteName[] = ['MemberDetails']) =>
  showStack({
    store,
    stack: [...below.map(name => ({ name })), { name: 'AddressMap', params }],
    screens: { AddressMap: AddressMapScreen },
  })

/**
 * Reads the props of the latest render at each call, so a test never uses a handler from an older
 * one.
 */
const map = () => jest.mocked(MapView).mock.lastCall![0]
const takeHold = () => act(async () => map().onGestureStart?.())

/**
 * A whole move by hand. Tests that need something to happen between the start and the end of a
 * move call takeHold and restAt themselves.
 */
async function moveTo(latitude: number) {
  await takeHold()
  await restAt(latitude)
}

async function restAt(latitude: number) {
  const region = { ...at(latitude), latitudeDelta: 0.003, longitudeDelta: 0.001 }
  await act(async () => map().onRegionChangeComplete?.(region, { isGesture: true }))
  await pass()
}

async function pick() {
  await fireEventAsync.changeText(screen.getByLabelText(/^Search for area/), 'lotus')
  await pass(350)
  await press(/Lotus Towers/)
}

const asked = (part: string) => sent.filter(({ address }) => address.includes(part)).length
const shows = (text: string | RegExp) => expect(screen.getByText(text)).toBeVisible()
const confirmButton = () => screen.getByRole('button', { name: CONFIRM })

test('the fix is named, a move names another place, and only that one can be confirmed', async () => {
  await open({ fromScreen: 'Profile' })
  shows('Street 12')
  await takeHold()
  expect(confirmButton()).toBeDisabled()
  // Holds back the verdict on the address, not its naming. The panel must go on waiting until both
  // are there.
  slow = '/address/valid'
  await moveTo(MOVED)
  shows(FETCHING)
  expect(confirmButton()).toBeDisabled()
  await pass(5_000)
  await press(CONFIRM)
  expect(openRoutes().at(-1)).toMatchObject({
    name: 'SaveAddressPage',
    params: {
      fromScreen: 'Profile',
      hubDetails: BENGALURU_HUB,
      selectedAddress: {
        ...at(MOVED),
        address: 'Street 13',
        autofill_location: '7, Street 13',
        id: undefined,
      },
    },
  })
  expect(sentEvents()).toEqual(['appLocationPermissionGiven', 'ctaConfirmLocation', 'appLocationServiceable'])
  expect(backListeners).toEqual([])
})

test('without the permission the office can’t be confirmed, and the locate button leads to the settings', async () => {
  jest.mocked(permissions.request).mockResolvedValue('blocked')
  jest.spyOn(permissions, 'openSettings').mockResolvedValue('opened')
  await open()
  shows('Velzin Labs')
  shows(/^Please grant location access/)
  expect(confirmButton()).toBeDisabled()
  await press('Locate me')
  expect(permissions.openSettings).toHaveBeenCalled()
  expect(sentEvents()).toEqual(['appLocationPermissionNotGiven'])
  await moveTo(MOVED)
  expect(confirmButton()).toBeEnabled()
})

test('an unserved first fix is told only on confirming; the block outlasts a move, not a pick', async () => {
  jest.mocked(geolocation.getPosition).mockResolvedValue(at(UNSERVED))
  await open()
  expect(screen.queryByText(BLOCK)).toBeNull()
  await press(CONFIRM)
  await press('Contact Support')
  expect(redirectToWhatsapp).toHaveBeenCalledWith(
    'Hi, help me placing an order in the following address: "7, Street 26".',
  )
  // The new point is served, yet the block stays until the customer picks a place or starts a new
  // map.
  await moveTo(MOVED)
  shows(BLOCK)

  // The count is compared across the pick, because the earlier fix, confirmation and move may have
  // asked already. The pick itself must add no check.
  const checks = asked('/serviceable/')
  await pick()
  await pass(2_000)
  shows('Lotus Towers')
  shows(/^This is not an exact location/)
  expect(confirmButton()).toBeEnabled()
  expect(asked('/serviceable/')).toBe(checks)
})

test('a check that fails shows no block and opens nothing, and can be tried again', async () => {
  await open()
  broken = '/serviceable/'
  await moveTo(MOVED)
  await press(CONFIRM)
  shows('Network Error')
  expect(screen.queryByText(BLOCK)).toBeNull()
  expect(openNames().at(-1)).toBe('AddressMap')
  // One event for the check after the move and one for the check on confirming. Both failed, so
  // neither shows the block.
  expect(sentEvents().filter(name => name === 'appLocationUnServiceable')).toHaveLength(2)
  broken = undefined
  await press(CONFIRM)
  expect(openNames().at(-1)).toBe('SaveAddressPage')
})

test.each([
  ['a move', () => moveTo(MOVED)],
  ['a pick', pick],
])(
  'on a point without an address the last place stays but can’t be confirmed, until %s',
  async (_name, step) => {
    await open()
    await moveTo(LAKE)
    shows("Couldn't update address")
    shows('Street 12')
    shows(/^We found no address at the pin/)
    expect(confirmButton()).toBeDisabled()
    await step()
    expect(confirmButton()).toBeEnabled()
  },
)

test.each([
  [1, 'the pin’s place is named all the same', true],
  [2, 'the map says that it has no address', false],
])('after %d lost answers %s', async (lost, _outcome, isNamed) => {
  await open()
  // Set after the screen has opened, so that the naming of the first fix isn't lost. In both rows
  // the pin's place is asked for twice: one lost answer is made up for by the second request, and
  // after two the screen gives up.
  lostNamings = lost
  await moveTo(MOVED)
  expect(screen.queryAllByText(/^We found no address at the pin/)).toHaveLength(isNamed ? 0 : 1)
  expect(screen.queryAllByText('Street 13')).toHaveLength(isNamed ? 1 : 0)
  expect(asked('latlng=13')).toBe(2)
})

test('a connection that returns names the pin’s place, unless the customer is looking for another', async () => {
  await open()
  broken = '/geocode/'
  await moveTo(MOVED)
  expect(confirmButton()).toBeDisabled()
  broken = undefined
  // While the map is held, the pin's old place is no longer wanted, so the retry must not make it
  // confirmable.
  await takeHold()
  await act(async () => retryFailedLoads())
  await pass()
  expect(confirmButton()).toBeDisabled()

  broken = '/geocode/'
  await restAt(MOVED)
  broken = undefined
  await act(async () => retryFailedLoads())
  await pass()
  shows('Street 13')
  expect(confirmButton()).toBeEnabled()
})

test('if the position can’t be named, the given permission isn’t asked for, and a retry is offered', async () => {
  // Only the first position lies on the lake. The press on "Locate me" gets the usual fix at 12,
  // which has a name.
  jest.mocked(geolocation.getPosition).mockResolvedValueOnce(at(LAKE))
  await open()
  shows(/^We found no address at the pin/)
  expect(screen.queryByText(/^Please grant location access/)).toBeNull()
  expect(confirmButton()).toBeDisabled()
  await press('Locate me')
  expect(confirmButton()).toBeEnabled()
})

test('a move right after a pick is named when the hold ends, which a second pick doesn’t put off', async () => {
  await open()
  await pick()
  // Counting the waits written here, the second pick is pressed 950 ms after the first (600 +
  // 350). The place is still unnamed at 1250 ms and named by 1450 ms, so the hold runs from the
  // first pick, not from the second.
  await pass(600)
  await pick()
  await moveTo(MOVED)
  await pass(300)
  shows(FETCHING)
  await pass(200)
  shows('Street 13')
})

describe('a newer place wins', () => {
  test.each([
    ['the check of an unserved place', 'latitude=26', () => moveTo(UNSERVED)],
    ['a naming', 'latlng=12', () => moveTo(FIX)],
    ['the details of a pick', '/place/details', pick],
    ['the verdict on a pick', 'Somewhere', pick],
    ['a confirmation', 'latitude=12', () => press(CONFIRM)],
  ])('over %s', async (_name, lateRequest, earlierStep) => {
    await open()
    slow = lateRequest
    // A request for this may have gone out while the screen opened, as with latlng=12. The last
    // line of the test then proves that the step sent exactly one more.
    const before = asked(lateRequest)
    await earlierStep()
    await moveTo(MOVED)
    // Longer than the five seconds of a late answer, so the outdated one does arrive and has to be
    // ignored.
    await pass(6_000)
    shows('Street 13')
    expect(screen.queryByText(/^This is not an exact location/)).toBeNull()
    expect(confirmButton()).toBeEnabled()
    expect(asked(lateRequest)).toBe(before + 1)
  })

  test('over the first fix', async () => {
    jest.mocked(geolocation.getPosition).mockImplementation(() => later(at(FIX)))
    await open()
    await pick()
    expect(confirmButton()).toBeEnabled()
    await pass(6_000)
    shows('Lotus Towers')
  })

  test('over a move that glides on after the locate button was pressed', async () => {
    await open()
    // Set after opening, so the first fix comes at once and only the one from the locate button is
    // late. The move began before that press, so its end must not replace the fix.
    jest.mocked(geolocation.getPosition).mockImplementation(() => later(at(FIX)))
    await takeHold()
    await press('Locate me')
    await restAt(MOVED)
    await pass(6_000)
    shows('Street 12')
  })

  test.each(['slow', 'broken'] as const)(
    'unless it is a fix that never comes: then the pin’s place is named after all, if that was %s',
    async fault => {
      await open()
      slow = fault === 'slow' ? 'latlng=13' : undefined
      broken = fault === 'broken' ? 'latlng=13' : undefined
      await moveTo(MOVED)
      // The move's request has gone out by now, so its answer stays late or failed. Only requests
      // from here on are answered well.
      slow = broken = undefined
      jest.mocked(geolocation.getPosition).mockRejectedValue(new Error('Switched off'))
      await press('Locate me')
      shows('Street 13')
    },
  )
})

test('a given place is shown as it is, without a fix or a check', async () => {
  await open({ address: PICKED_PLACE })
  shows('Lotus Towers')
  expect(confirmButton()).toBeEnabled()
  expect(geolocation.getPosition).not.toHaveBeenCalled()
  expect(sent).toEqual([])
})

test.each([
  [undefined, undefined],
  ['Profile', { fromScreen: 'Profile' }],
  ['SelectSlots', { address: expect.objectContaining({ name: 'Street 26' }) }],
] as const)('opened from %s, "Change Location" starts a new map with %j', async (fromScreen, params) => {
  // From the slots, the new map gets the moved place and no fromScreen. From elsewhere it gets
  // fromScreen and no place.
  await open({ fromScreen })
  await moveTo(UNSERVED)
  await press('Change Location')
  expect(openNames()).toEqual(['MemberDetails', 'AddressMap'])
  expect(openRoutes()[1]?.params).toEqual(params)
  expect(screen.queryByText(BLOCK)).toBeNull()
})

test.each([
  ['the account', ['NewPaymentSummary', 'Addresses'], 'Addresses'],
  ['the members above the summary', ['NewPaymentSummary', 'MemberDetails'], undefined],
  ['the summary', ['SelectSlots', 'NewPaymentSummary'], undefined],
  ['the slots', ['MemberDetails', 'SelectSlots'], 'SelectSlots'],
] as const)(
  'with a held slot, the phone’s back button leads back to %s',
  async (_from, below, fromScreen) => {
    store.dispatch(updateBookedSlotDetails([HELD_SLOT] as never))
    await open({ fromScreen }, below)
    await moveTo(UNSERVED)
    await press('Change Location')
    // The newest listener belongs to the map that replaced the first one. Going back from it must
    // uncover the old stack, without a second map in between.
    await act(async () => backListeners.at(-1)?.())
    expect(openNames()).toEqual(below)
    expect(sentEvents().at(-1)).toBe('appAddressScreenBackClicked')
  },
)
