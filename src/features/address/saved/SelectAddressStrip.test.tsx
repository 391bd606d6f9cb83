/*
 * Tests the address strip and the sheet that it opens, from the press on a row to the route on top
 * at the end. Each test gets a new store with two saved addresses and HOME in the cart, while a
 * pretended server answers the question whether a place is served. openSheet shows the strip on a
 * chosen screen above HomeContainer and presses it. Timers are faked, so slow answers are played
 * through by passing time. The results are read from the cart, the open routes, the sent events
 * and the visible texts.
 */
import { act, screen } from '@testing-library/react-native'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { updateLocationState } from '@/core/location/locationSlice'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteName } from '@/core/navigation/routeNames'
import { FULFILLED, PENDING } from '@/core/store/requestStatus'
import { getUserAddresses } from '@/core/user/userOperations'
import { SelectAddressStrip } from '@/features/address/saved/SelectAddressStrip'
import { addCartAddress, setLoadingStatus, setRemovedItems, updateCart } from '@/features/cart/newCartSlice'
import { geolocation } from '@/platform/device/geolocation'
import { permissions } from '@/platform/device/permissions'
import {
  BENGALURU_HUB,
  HYDERABAD_HUB,
  openNames,
  openRoutes,
  pass,
  press,
  sentEvents,
  showStack,
} from '@/testing/addressScreens'
import { bookingStore } from '@/testing/bookingStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

jest.mock('@/analytics/EventBroadcaster')

const point = { latitude: 12.9, longitude: 77.6 }
const HOME = { ...point, id: 1, label: 'home', address: '12 Main Road', autofill_location: 'Indiranagar' }
const OFFICE = {
  ...point,
  id: 2,
  label: 'other',
  label_metadata: 'Office',
  city: 'Hyderabad',
  pincode: '500081',
}
const STRIP = 'home- 12 Main Road , Indiranagar'

let store: ReturnType<typeof bookingStore>
let hubAnswer: Answer | Promise<Answer>
/**
 * A function, because each test has its own store and the address changes while it runs.
 */
const cartAddress = () => store.getState().newCart.selectedAddress
const setAddresses = (data: object[]) => store.dispatch(getUserAddresses.fulfilled({ data } as never, ''))

beforeAll(loadSheets)
beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(EventBroadcaster).mockClear()
  hubAnswer = [200, BENGALURU_HUB]
  // hubAnswer is read when the request arrives, so a test can still set it after this. Requests
  // for anything else fail with 500.
  pretendServer(({ address }) => (address.includes('/serviceable/') ? hubAnswer : [500]))
  store = bookingStore()
  setAddresses([HOME, OFFICE])
  store.dispatch(addCartAddress({ address: HOME }))
})
afterEach(() => jest.clearAllTimers())

/**
 * The strip itself is registered as the screen, so the tests need no real page around it. Pressing
 * it is part of the setup, even in the test where nothing should open.
 */
async function openSheet(name: RouteName = 'MemberDetails') {
  await showStack({
    store,
    stack: [{ name: 'HomeContainer' }, { name }],
    screens: { [name]: SelectAddressStrip },
    // The re-pricing would drop an address that isn't yet tagged with its city.
    onCitySwitch: hub =>
      hub.city_code === cartAddress()?.cityCode && store.dispatch(setLoadingStatus(PENDING)),
  })
  await press(STRIP)
}

// The hub is in another city, so the choice must wait until the cart is priced again. With no
// removed items the customer goes on to the slots. With test "5" removed she stays on
// MemberDetails, though the sheet closes in both cases.
test.each([
  ['all is offered there', [], 'SelectSlots'],
  ['an item is lost', ['5'], 'MemberDetails'],
])('an address in another city waits for its prices: %s', async (_name, tests, endsOn) => {
  hubAnswer = [200, HYDERABAD_HUB]
  await openSheet()
  await press(/^Hyderabad\s+\|\s+500081/)
  // The city code comes from the hub's answer and is in the cart before the prices are.
  expect(cartAddress()).toEqual({ ...OFFICE, cityCode: 'HYD' })
  expect(screen.getByText('Please wait...')).toBeVisible()
  expect(screen.getByRole('button', { name: /12 Main Road, Indiranagar/ })).toBeDisabled()

  // The removed items are stored before the status becomes FULFILLED, so they are known by the
  // time the waiting ends.
  await act(async () => {
    store.dispatch(setRemovedItems({ tests, checkups: [] }))
    store.dispatch(setLoadingStatus(FULFILLED))
  })
  await pass()
  expect(screen.queryByText('Where shall we collect your sample?')).toBeNull()
  expect(openNames().at(-1)).toBe(endsOn)
  expect(sentEvents()).toEqual([
    'appSavedAddressBottomSheetShown',
    'appAddressSavedAddressSelected',
    'appAddressSelectedCtaClicked',
  ])
})

test('on the slot screen a choice puts a fresh one in its place', async () => {
  await openSheet('SelectSlots')
  // Index 1 is the screen above HomeContainer. The names are the same before and after, so only
  // the route's key can show that a new screen took its place.
  const running = openRoutes()[1]?.key
  await press(/^Office/)
  expect(openNames()).toEqual(['HomeContainer', 'SelectSlots'])
  expect(openRoutes()[1]?.key).not.toBe(running)
})

// A 400 with an error means that the place isn't served and sends an event of its own. A 503 says
// nothing about the place, so the last event is still the selection. In both cases the cart keeps
// HOME, and the text must be gone when the sheet is opened again.
test.each([
  [[400, { error: 'Too far' }], 'Location unserviceable', 'appAddressSavedAddressSelectedUnServiceable'],
  [[503], 'Network Error', 'appAddressSavedAddressSelected'],
] as const)('the answer %j is told as "%s" until the sheet opens again', async (answer, text, lastEvent) => {
  hubAnswer = answer
  await openSheet()
  await press(/^Office/)
  expect(screen.getAllByText(text)[0]).toBeVisible()
  expect(cartAddress()).toEqual(HOME)
  expect(sentEvents().at(-1)).toBe(lastEvent)
  await press('Close')
  await pass(3_000)
  await press(STRIP)
  expect(screen.queryByText(text)).toBeNull()
})

test.each([
  ['has left', async () => act(async () => navigationRef.goBack()), ['HomeContainer']],
  ['has closed the sheet', () => press('Close'), ['HomeContainer', 'MemberDetails']],
])('a customer who %s during the check is not taken to the slots', async (_name, leave, openAfter) => {
  // The answer arrives after 5 seconds, and setTimeout passes its third argument to resolve. The
  // customer leaves at once and the test then lets 6 seconds pass, so the late answer has come in
  // before the routes and the cart are checked.
  hubAnswer = new Promise(resolve => setTimeout(resolve, 5_000, [200, BENGALURU_HUB]))
  await openSheet()
  await press(/^Office/)
  await leave()
  await pass(6_000)
  expect(openNames()).toEqual(openAfter)
  expect(cartAddress()).toEqual(HOME)
})

// Each row is wrapped once more because Jest spreads it into arguments, so the two cases are
// [HOME] and []. The button comes from the footer in the first and from the list's empty state in
// the second.
test.each([[[HOME]], [[]]])('with the saved addresses %j one button leads to the map', async addresses => {
  setAddresses(addresses)
  await openSheet()
  expect(screen.getAllByText('Add New Address')).toHaveLength(1)
  await press(/Add New Address/)
  expect(openNames().at(-1)).toBe('AddressMap')
})

// Without label_metadata the row falls back to the raw label.
test('an address that was given no name is listed by its kind', async () => {
  setAddresses([HOME, { ...OFFICE, label_metadata: undefined }])
  await openSheet()
  expect(screen.getByText('other')).toBeVisible()
})

test('the strip of an empty cart opens nothing', async () => {
  store.dispatch(updateCart({ testIds: [], checkupIds: [] }))
  await openSheet()
  expect(screen.queryByText('Where shall we collect your sample?')).toBeNull()
})

// The columns are the title before, the location state, the answer to the request, whether a
// position is found, and the title after. In the second row the permission is granted but no
// position comes, so the reason moves from the app to the device. In the third, the refusal turns
// "unavailable" into a missing permission.
test.each([
  ['Device', { appPermissionIsOn: true }, 'granted', true, undefined],
  ['Location', { locationStatusForIos: 'denied' }, 'granted', false, 'Device'],
  ['Device', { locationStatusForIos: 'unavailable' }, 'blocked', false, 'Location'],
] as const)('"%s Permission is Off" with %j, then %s', async (before, location, answer, hasFix, after) => {
  jest.spyOn(permissions, 'request').mockResolvedValue(answer)
  jest.spyOn(geolocation, 'getPosition').mockImplementation(async () => (hasFix ? point : Promise.reject()))
  // The spy may live on from the row before, so its calls are cleared before they are counted.
  const openSettings = jest.spyOn(permissions, 'openSettings').mockClear().mockResolvedValue('opened')
  store.dispatch(updateLocationState(location))
  await openSheet()
  expect(screen.getByText(`${before} Permission is Off`)).toBeVisible()
  await press('Turn on')
  // If the banner is gone, both sides are undefined. The settings open only when no position was
  // found.
  expect(screen.queryByText(/Permission is Off/)?.props.children).toBe(after && `${after} Permission is Off`)
  expect(openSettings).toHaveBeenCalledTimes(hasFix ? 0 : 1)
})
