/*
 * Drives the address form through a real store and navigation stack, with a pretended server
 * behind them. The variables `stored`, `refusal` and `savingMs` are that server's state: a test
 * sets them before a press and then looks at what was stored, what the cart holds and which
 * screens are open. `beforeEach` resets them, and the timers are fake, so a slow save passes only
 * when a test moves the clock.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import { logoutUser } from '@/core/auth/authSlice'
import { updateLocationState } from '@/core/location/locationSlice'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteName } from '@/core/navigation/routeNames'
import { getUserAddresses } from '@/core/user/userOperations'
import type { SaveAddressParams } from '@/features/address/addressRouteParams'
import { SaveAddressPage } from '@/features/address/save/SaveAddressPage'
import { clearChanges, setRemovedItems } from '@/features/cart/newCartSlice'
import {
  BENGALURU_HUB,
  HYDERABAD_HUB,
  openNames,
  openRoutes,
  pass,
  press,
  showStack,
} from '@/testing/addressScreens'
import { bookingStore } from '@/testing/bookingStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/analytics/pageVisits')

const LINE = 'Lake Road, Ulsoor, Bengaluru'
const PLACE = {
  title: 'Lake Road',
  description: LINE,
  autofill_location: LINE,
  latitude: 12.9,
  longitude: 77.6,
}
/**
 * Fits both wordings of the button, "Save Address" and "Save Address and Proceed".
 */
const SAVE = /^Save Address/

let store: ReturnType<typeof bookingStore>
/**
 * The server's address list. A new entry gets its length plus one as id, so the first is 1.
 */
let stored: object[]
/**
 * While set, it is the answer to every attempt to store, and nothing is stored.
 */
let refusal: Answer
/** How long it takes to store an address. */
let savingMs: number
const onCitySwitch = jest.fn()
const cartAddress = () => store.getState().newCart.selectedAddress

beforeEach(() => {
  jest.useFakeTimers()
  onCitySwitch.mockReset()
  stored = []
  refusal = undefined
  savingMs = 0
  // `refusal` is read after the wait, so a test can still decide the outcome of a request that is
  // under way. Requests to other addresses get a 500.
  pretendServer(async ({ method, address, body }) => {
    if (!address.endsWith('/customer/address/')) return [500]
    if (method === 'GET') return [200, { data: stored }]
    if (savingMs) await new Promise(resolve => setTimeout(resolve, savingMs))
    if (!refusal) stored.push({ ...(body as object), id: stored.length + 1 })
    return refusal ?? [201, stored.at(-1)]
  })
  store = bookingStore()
  // Bengaluru is the city at the start, so saving with the Hyderabad hub means a change of city.
  store.dispatch(updateLocationState({ currentLocation: { city_code: 'BLR' } as never }))
})
afterEach(() => jest.clearAllTimers())

/**
 * By default the stack is HomeContainer, MemberDetails, AddressMap, SaveAddressPage. `given`
 * overrides single params of the form.
 */
const open = (given: Partial<SaveAddressParams> = {}, below: RouteName[] = ['MemberDetails']) =>
  showStack({
    store,
    stack: [
      ...['HomeContainer' as const, ...below, 'AddressMap' as const].map(name => ({ name })),
      { name: 'SaveAddressPage', params: { selectedAddress: PLACE, hubDetails: BENGALURU_HUB, ...given } },
    ],
    screens: { SaveAddressPage },
    onCitySwitch,
  })

const type = (label: string | RegExp, text: string) =>
  fireEventAsync.changeText(screen.getByLabelText(label), text)
/** From the map to the form, as "Enter Complete Address" does. */
async function comeBack(selectedAddress = PLACE) {
  // `entered` is read from the route on top, which has to be the map. So a test must leave the
  // form with `goBack` first.
  const { entered } = openRoutes().at(-1)!.params as SaveAddressParams
  const params = { selectedAddress, hubDetails: BENGALURU_HUB, entered }
  await act(async () => navigationRef.navigate('SaveAddressPage', params))
}
const chips = () => screen.getAllByRole('radio').map(chip => chip.props.accessibilityLabel)

test('an address is asked for, stored, put into the cart, and the slots take the place of map and form', async () => {
  await open()
  await press(SAVE)
  expect(screen.getByText('Please enter address details to proceed.')).toBeVisible()
  expect(stored).toEqual([])

  await type('Address', ' 4B ')
  await type(/^Landmark/, 'Red gate')
  await press('Other', 'radio')
  await press(SAVE)
  // The address keeps its blanks, the landmark is sent twice, and the empty description replaces
  // the one in `PLACE`.
  const typed = { address: ' 4B ', landmark: 'Red gate', infoText: 'Red gate', description: '' }
  expect(stored).toEqual([
    { ...PLACE, ...typed, id: 1, label: 'other', label_metadata: 'Other', is_deleted: false },
  ])
  expect(cartAddress()).toMatchObject({ id: 1, cityCode: 'BLR' })
  expect(store.getState().user.addresses).toHaveLength(1)
  // The map and the form are gone, while MemberDetails stays for "Back".
  expect(openNames()).toEqual(['HomeContainer', 'MemberDetails', 'SelectSlots'])
})

test('Home can be chosen and come back to, until the list turns out to hold one', async () => {
  await open()
  expect(chips()).toEqual(['Home', 'Other'])
  await press('Other', 'radio')
  expect(chips()).toEqual(['Other'])
  await press('Cancel')
  expect(screen.getByRole('radio', { name: 'Home' })).toBeChecked()

  // The list arrives while the form is open with Home chosen. The form must move to Other by
  // itself, without a Cancel.
  await act(async () => store.dispatch(getUserAddresses.fulfilled({ data: [{ id: 9, label: 'home' }] }, '')))
  expect(chips()).toEqual(['Other'])
  expect(screen.queryByText('Cancel')).toBeNull()
})

test('a home whose city took an item from the cart is not stored again by the next press', async () => {
  // Stands in for a cart that loses an item at the change of city. This holds the customer on the
  // form until the changes are cleared.
  onCitySwitch.mockImplementationOnce(() => store.dispatch(setRemovedItems({ tests: ['5'], checkups: [] })))
  await open({ hubDetails: HYDERABAD_HUB })
  await type('Address', '4B')
  await press(SAVE)
  expect(openNames().at(-1)).toBe('SaveAddressPage')

  await act(async () => store.dispatch(clearChanges()))
  await press(SAVE)
  // Matching an array also compares its length, so a second copy would fail here.
  expect(stored).toMatchObject([{ label: 'home' }])
  expect(cartAddress()).toMatchObject({ id: 1, cityCode: 'HYD' })
  expect(openNames().at(-1)).toBe('SelectSlots')
})

test('the server’s complaints about fields are shown until the customer types', async () => {
  // Several messages for one field are joined by a space. The one about the city has no place in
  // the form and stays hidden.
  refusal = [
    400,
    { label: ['Taken.', 'Choose another.'], error: ['Too many addresses.'], city: ['Unknown.'] },
  ]
  await open()
  await type('Address', '4B')
  await press(SAVE)
  expect(screen.getByText('Taken. Choose another.')).toBeVisible()
  expect(screen.getByText('Too many addresses.')).toBeVisible()
  expect(screen.queryByText('Unknown.')).toBeNull()
  await type('Address', '4C')
  expect(screen.queryByText('Too many addresses.')).toBeNull()
})

test.each<[string, Answer, RegExp]>([
  ['a fault of the server', [500], /on our side/],
  ['a refusal that concerns no field of the form', [400, { city: ['Unknown.'] }], /didn’t work/],
])('%s is told of, and the press can be repeated', async (_name, answer, text) => {
  refusal = answer
  await open()
  await type('Address', '4B')
  await press(SAVE)
  expect(screen.getByText(text)).toBeVisible()
  refusal = undefined
  await press(SAVE)
  expect(openNames().at(-1)).toBe('SelectSlots')
})

test('an address whose answer was lost is not stored a second time', async () => {
  refusal = [500]
  await open()
  await type('Address', ' 4B ')
  await press(SAVE)
  // The address did reach the server although the answer was a 500. The typed " 4B " must match
  // "4B" despite its blanks, and the 3A at the same place must not be taken for it.
  stored = [
    { ...PLACE, id: 1, address: '3A' },
    { ...PLACE, id: 2, address: '4B' },
  ]
  refusal = undefined
  await press(SAVE)
  expect(stored).toHaveLength(2)
  expect(cartAddress()).toMatchObject({ id: 2, cityCode: 'BLR' })
  expect(openNames().at(-1)).toBe('SelectSlots')
})

// `moved` shifts the pin. Unmoved, the stored home is this very address, so Home stays on offer
// and the count stays 1. At latitude 13 that home is a different address, so Other alone is left
// and the count becomes 2.
test.each([
  ['the same place, a home that was stored meanwhile isn’t stored again', {}, ['Home', 'Other'], 1],
  ['another place, it becomes a second address', { latitude: 13 }, ['Other'], 2],
])('the form comes back from the map as she left it; with %s', async (_name, moved, labels, addresses) => {
  await open()
  await type('Address', '4B')
  await type(/^Landmark/, 'Red gate')
  // The failed press leaves the form filled in, with nothing stored.
  refusal = [500]
  await press(SAVE)
  refusal = undefined
  await act(async () => navigationRef.goBack())
  const home = { ...PLACE, id: 1, address: '4B', label: 'home' }
  stored = [home]
  await act(async () => store.dispatch(getUserAddresses.fulfilled({ data: [home] }, '')))

  await comeBack({ ...PLACE, ...moved })
  expect(screen.getByLabelText(/^Landmark/)).toHaveProp('value', 'Red gate')
  expect(chips()).toEqual(labels)
  await press(SAVE)
  expect(stored).toHaveLength(addresses)
  expect(openNames().at(-1)).toBe('SelectSlots')
})

test.each([
  ['is stored once, and the second press leads on', false, 1, 'SelectSlots'],
  ['isn’t sent again once another customer has the phone', true, 0, 'SaveAddressPage'],
])('saved again while it is still being stored, an address %s', async (_what, isLeft, count, screenName) => {
  // Long enough to go to the map, come back and press again before the first request is answered.
  savingMs = 6_000
  await open()
  await type('Address', '4B')
  await press(SAVE)
  await act(async () => navigationRef.goBack())
  await comeBack()
  await press(SAVE)
  if (isLeft) {
    // Turns the request that is still waiting into a failure, which is when the second press might
    // send the address again.
    refusal = [500]
    await act(async () => store.dispatch(logoutUser()))
  }
  await pass(6_000)
  // From here the server would store a repeated request, and the next six seconds give it time to.
  // A count of 0 therefore shows that none was sent.
  refusal = undefined
  await pass(6_000)
  expect(stored).toHaveLength(count)
  expect(openNames().at(-1)).toBe(screenName)
})

// The last column is the id of the cart's address. It is undefined for the Hyderabad hub, because
// the cart's city is Bengaluru.
test.each([
  ['Addresses', ['Addresses'], BENGALURU_HUB, 1],
  ['Profile', ['Profile'], HYDERABAD_HUB, undefined],
  // Opened from the tab: the tabs must stay.
  ['Profile', [], BENGALURU_HUB, 1],
] as const)(
  'saved from %s over %j it returns there, and is the cart’s only in the cart’s city',
  async (fromScreen, below, hubDetails, idInCart) => {
    await open({ fromScreen, hubDetails }, [...below])
    await type('Address', '4B')
    await press(fromScreen === 'Addresses' ? 'Save Address' : 'Save Address and Proceed')
    // Map and form are closed in each case. With nothing but the tabs below them, Profile is
    // opened on top of HomeContainer.
    expect(openNames()).toEqual(['HomeContainer', fromScreen])
    expect(openRoutes().at(-1)?.params).toEqual({ fromScreen: 'SaveAddressPage' })
    expect(cartAddress()?.id).toBe(idInCart)
    // Holds for the Hyderabad hub too: an address saved from these screens doesn't move the
    // customer to its city.
    expect(onCitySwitch).not.toHaveBeenCalled()
  },
)
