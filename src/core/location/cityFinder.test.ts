/*
 * Drives the city finder over a real location slice, while the city services, permissions,
 * position and network are mocked. `startApp` fills the slice, starts the finder, has it check
 * permissions and returns ways to read what it found, what it stored and for which cities
 * `onCityChange` was called. Tests arrange the mocks before `startApp`, because the finder asks at
 * once. Where the order of answers matters, they keep a promise open and resolve it later.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit'
import { getAllCities, isLocationServiceable } from '@/core/api/citiesApi'
import type { CityRecord, HubDetails } from '@/core/location/cities'
import { UnservedPosition } from '@/core/location/cities'
import { createCityFinder } from '@/core/location/cityFinder'
import { getParentCities } from '@/core/location/cityHelpers'
import type { LocationState } from '@/core/location/locationSlice'
import { locationReducer, updateLocationState } from '@/core/location/locationSlice'
import type { RootState } from '@/core/store/state'
import { geolocation } from '@/platform/device/geolocation'
import { network } from '@/platform/device/network'
import { permissions } from '@/platform/device/permissions'
import { system } from '@/platform/device/system'

jest.mock('@/core/api/citiesApi', () => ({
  getAllCities: jest.fn(),
  isLocationServiceable: jest.fn(),
}))

/**
 * A city is its own parent and live unless told otherwise. The id is the length of the name, such
 * as 5 for Noida and 8 for Gurugram, which differs for each city below.
 */
const city = (city_code: string, name: string, parent_city = city_code, live = true): CityRecord => ({
  id: name.length,
  name,
  city_code,
  live,
  parent_city,
})

const noida = city('NOA', 'Noida', 'DEL')
const gurugram = city('DEL', 'Gurugram', 'DEL')
const bengaluru = city('BLR', 'Bengaluru')
const mumbai = city('MUM', 'Mumbai')
/**
 * Pune is in the server's list by default but isn't live, so it stands for a place that the server
 * knows and the app must not offer.
 */
const pune = city('PUN', 'Pune', 'PUN', false)
const allCities = [gurugram, noida, bengaluru, mumbai]
const storedCities = { allCities, allParentCities: getParentCities(allCities) }

/**
 * The phone reports `HERE`, while `BEFORE` is used as the stored position. The argument of `hubAt`
 * thus tells which of the two was looked up.
 */
const HERE = { latitude: 28.5, longitude: 77.3 }
const BEFORE = { latitude: 19.1, longitude: 72.9 }

const permission = jest.spyOn(permissions, 'check')
const request = jest.spyOn(permissions, 'request')
const position = jest.spyOn(geolocation, 'getPosition')
const connection = jest.spyOn(network, 'onChange')
const cityList = jest.mocked(getAllCities)
const hubAt = jest.mocked(isLocationServiceable)

beforeEach(() => {
  // The reset also removes the answers that the last test arranged, so the defaults must be set
  // after it. `request` gets none: a test in which the phone asks its question sets the answer
  // itself.
  jest.resetAllMocks()
  permission.mockResolvedValue('granted')
  position.mockResolvedValue(HERE)
  connection.mockReturnValue(() => {})
  cityList.mockResolvedValue({ cities: [...allCities, pune] })
  hubAt.mockResolvedValue({ city_code: 'BLR' })
})

let end = () => {}
afterEach(() => end())

/** Starts the app for a signed-in customer. `remembered` is the data that the phone has stored. */
async function startApp(remembered: Partial<LocationState> = {}) {
  // The store holds the location slice alone. The cast below only satisfies the type, and any
  // other slice would be undefined here.
  const store = configureStore({ reducer: combineReducers({ location: locationReducer }) })
  // This must come before the finder is created, so that it meets the data as remembered from an
  // earlier run.
  store.dispatch(updateLocationState(remembered))
  const refreshedFor: string[] = []
  const finder = createCityFinder({
    store: { ...store, getState: () => store.getState() as RootState },
    onCityChange: cityCode => refreshedFor.push(cityCode),
  })
  end = finder.start()
  finder.checkPermissions()
  await settle()
  // `found` and `stored` read the present state at each call, and `refreshedFor` is the very array
  // that goes on growing, so tests can look again after later steps.
  return { finder, refreshedFor, found: finder.found.current, stored: () => store.getState().location }
}

/**
 * Waits on a real timer, in which time promises that are already resolved run through their
 * chains. A mock that is held open stays open.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 50))

test('a first start asks which hub serves the phone, once', async () => {
  const { found, stored, refreshedFor } = await startApp()
  expect(found()).toMatchObject({ currentLocation: bengaluru, isLoading: false, isNoticeVisible: false })
  expect(stored()).toMatchObject({
    currentLocation: bengaluru,
    hubDetails: { city_code: 'BLR' },
    coordinates: HERE,
    devicePermissionIsOn: true,
  })
  expect(found().cities).not.toContainEqual(pune)
  expect(hubAt).toHaveBeenCalledTimes(1)
  expect(refreshedFor).toEqual(['BLR'])
})

test('a hub in the Delhi region leads to the region, with the code of the hub’s city', async () => {
  // The code comes in small letters, yet the city found must carry it as "NOA".
  hubAt.mockResolvedValue({ city_code: 'noa' })
  const { found, stored } = await startApp()
  // Name and parent belong to the group, but the code is that of the hub's own city, not the
  // group's "DEL".
  const region = { name: 'Delhi - NCR', parent_city: 'DEL', city_code: 'NOA' }
  expect(found().currentLocation).toMatchObject(region)
  expect(found().parentCities).toContainEqual(found().currentLocation)
  expect(stored().allParentCities).toEqual(found().parentCities)
})

test('a stored hub needs no question to the server, and no connection', async () => {
  cityList.mockRejectedValue('offline')
  const { found, refreshedFor } = await startApp({
    ...storedCities,
    hubDetails: { city_code: 'MUM' },
    coordinates: BEFORE,
  })
  expect(found()).toMatchObject({ currentLocation: mumbai, cities: allCities, isLoading: false })
  expect(hubAt).not.toHaveBeenCalled()
  expect(refreshedFor).toEqual(['MUM'])
})

test('a stored hub whose city is served no longer is looked up anew', async () => {
  const { found } = await startApp({
    ...storedCities,
    hubDetails: { city_code: 'PUN' },
    coordinates: BEFORE,
  })
  // Pune is missing from the stored list, so the stored position is asked about first and then the
  // phone's own. The mock answers BLR to both.
  expect(hubAt.mock.calls).toEqual([
    [BEFORE, true],
    [HERE, true],
  ])
  expect(found().currentLocation).toEqual(bengaluru)
})

test.each([
  [
    'lies in a city that is not live',
    () => hubAt.mockResolvedValue({ city_code: 'PUN' }),
    'Unserviceable Region',
  ],
  ['is refused', () => hubAt.mockRejectedValue(new UnservedPosition('No hub here')), 'No hub here'],
])('a position that %s is told once, and Bengaluru serves', async (_name, arrange, error) => {
  // Runs after `beforeEach`, so it replaces the default answer of `hubAt`.
  arrange()
  const first = await startApp()
  expect(first.found()).toMatchObject({ currentLocation: { city_code: 'BLR' }, error, isNoticeVisible: true })
  first.finder.closeNotice()
  expect(first.found().isNoticeVisible).toBe(false)
  // The second start gets the state that the first one stored, like an app that is opened again.
  // The error is there as before, but the notice stays closed.
  const second = await startApp(first.stored())
  expect(second.found()).toMatchObject({ error, isNoticeVisible: false })
})

test('a saved address outside every served city says nothing of where the phone is', async () => {
  hubAt.mockImplementation(async ({ latitude }) => ({
    city_code: latitude === HERE.latitude ? 'BLR' : 'PUN',
  }))
  let locate = (_position: typeof HERE) => {}
  // Holds the phone's position back, so that the answer about the saved one, PUN, stands alone at
  // first. Only then does `HERE` lead to BLR.
  position.mockReturnValue(new Promise(resolve => (locate = resolve)))
  const { found } = await startApp({ ...storedCities, coordinates: BEFORE })
  expect(found().isNoticeVisible).toBe(false)
  locate(HERE)
  await settle()
  expect(found()).toMatchObject({ currentLocation: bengaluru, isNoticeVisible: false })
})

test.each([
  ['that nobody could be asked about', () => hubAt.mockRejectedValue(new Error('Network request failed'))],
  ['whose answer names no hub', () => hubAt.mockResolvedValue({})],
])('a position %s says nothing of the city', async (_name, arrange) => {
  arrange()
  const { found } = await startApp()
  expect(found()).toMatchObject({ currentLocation: { city_code: 'BLR' }, isNoticeVisible: false })
})

test.each([
  ['without a stored hub Bengaluru serves', {}, 'BLR'],
  ['a stored hub goes on serving', { hubDetails: { city_code: 'MUM' }, coordinates: BEFORE }, 'MUM'],
])('location refused: %s', async (_name, remembered, expected) => {
  permission.mockResolvedValue('denied')
  // The check says "denied", so the phone asks, and it is the answer to that question, "blocked",
  // that must be stored.
  request.mockResolvedValue('blocked')
  position.mockRejectedValue(new Error('refused'))
  const { found, stored } = await startApp({ ...storedCities, ...remembered })
  expect(found()).toMatchObject({ currentLocation: { city_code: expected }, isLoading: false })
  expect(stored()).toMatchObject({ locationPermission: 'not-enabled', locationStatusForIos: 'blocked' })
})

test('Android also asks for notifications, and a failure there leaves the city alone', async () => {
  jest.replaceProperty(system, 'os', 'android')
  // Location is granted already, so the request for notifications must be the only one made.
  permission.mockImplementation(async asked => (asked === 'notifications' ? 'denied' : 'granted'))
  request.mockRejectedValue(new Error('no such service'))
  const { found } = await startApp({ ...storedCities, hubDetails: { city_code: 'MUM' }, coordinates: BEFORE })
  expect(request.mock.calls).toEqual([['notifications']])
  expect(found().currentLocation).toEqual(mumbai)
})

test('no list of cities at the first start: Bengaluru alone', async () => {
  cityList.mockRejectedValue(new Error('down'))
  position.mockRejectedValue(new Error('no fix'))
  const { found } = await startApp()
  expect(found()).toMatchObject({ cities: [{ city_code: 'BLR' }], error: 'down', isLoading: false })
  expect(found().currentLocation).toMatchObject({ name: 'Bengaluru', city_code: 'BLR' })
})

test('a list that comes with the connection leads to the city where the phone is', async () => {
  cityList.mockRejectedValue(new Error('offline'))
  hubAt.mockResolvedValue({ city_code: 'MUM' })
  const { found, refreshedFor } = await startApp()
  expect(found()).toMatchObject({ currentLocation: { city_code: 'BLR' }, parentCities: [] })
  cityList.mockResolvedValue({ cities: allCities })
  // Plays the return of the connection by calling the listener that was last handed to
  // `network.onChange`.
  connection.mock.lastCall![0](true)
  await settle()
  expect(found()).toMatchObject({ currentLocation: mumbai, parentCities: getParentCities(allCities) })
  // Bengaluru stands in first, because the hub's code MUM matches no city until the list is there.
  expect(refreshedFor).toEqual(['BLR', 'MUM'])
})

test('a list without a live city replaces no stored one', async () => {
  cityList.mockResolvedValue({ cities: [] })
  const { found, stored } = await startApp(storedCities)
  expect(stored()).toMatchObject(storedCities)
  expect(found().isNoticeVisible).toBe(false)
})

describe('with yesterday’s list on the phone', () => {
  const withoutMumbai = [gurugram, noida, bengaluru]
  const inMumbai = { ...storedCities, hubDetails: { city_code: 'MUM' }, coordinates: BEFORE }

  /** Keeps a service from answering. Returns the function that lets it answer. */
  function holdBack<Answer>(service: { mockReturnValue(answer: Promise<Answer>): unknown }) {
    // The promise's executor runs at once and replaces this empty function, so `release` is the
    // real one before anybody can call it.
    let release = (_answer: Answer) => {}
    service.mockReturnValue(new Promise(resolve => (release = resolve)))
    return (answer: Answer) => {
      release(answer)
      return settle()
    }
  }

  test.each([
    ['for Bengaluru, and she is told', 'MUM', 'BLR', true],
    ['for the city whose hub serves her now', 'NOA', 'NOA', false],
  ])('a city that has closed is left %s', async (_name, hubCode, cityCode, isNoticeVisible) => {
    const sendCities = holdBack(cityList)
    hubAt.mockResolvedValue({ city_code: hubCode })
    // Today's list is still held back, so the start works with yesterday's and Mumbai serves. That
    // is why MUM comes first in `refreshedFor`.
    const { found, stored, refreshedFor } = await startApp(inMumbai)
    await sendCities({ cities: withoutMumbai })
    expect(found()).toMatchObject({
      currentLocation: { city_code: cityCode },
      isLoading: false,
      isNoticeVisible,
    })
    expect(stored().currentLocation?.city_code).toBe(cityCode)
    expect(refreshedFor).toEqual(['MUM', cityCode])
  })

  test('a city that has opened is not called unserved', async () => {
    const sendCities = holdBack(cityList)
    hubAt.mockResolvedValue({ city_code: 'PUN' })
    const { found, refreshedFor } = await startApp(storedCities)
    await sendCities({ cities: [...allCities, { ...pune, live: true }] })
    expect(found()).toMatchObject({ currentLocation: { name: 'Pune' }, isNoticeVisible: false })
    // PUN alone: while the stored list lacked Pune, no other city was announced in its place.
    expect(refreshedFor).toEqual(['PUN'])
  })

  test('a hub that is named late brings no closed city back', async () => {
    const sendCities = holdBack(cityList)
    const sendHub = holdBack(hubAt)
    const { found, stored } = await startApp(storedCities)
    // The order matters: the list without Mumbai comes first, then the hub. A hub handled with the
    // older list would write Mumbai back into the stored parent cities.
    await sendCities({ cities: withoutMumbai })
    await sendHub({ city_code: 'BLR' })
    expect(stored().allParentCities).toEqual(getParentCities(withoutMumbai))
    expect(found()).toMatchObject({ currentLocation: bengaluru, parentCities: stored().allParentCities })
  })
})

test('of two quick switches only the newer is written', async () => {
  const { finder, found, stored, refreshedFor } = await startApp()
  finder.setLocation(mumbai)
  finder.setLocation(gurugram)
  await settle()
  // The callback hears of both switches, but the store must end with the second. Gurugram is
  // stored as its group, "Delhi - NCR", with the code DEL.
  expect(refreshedFor).toEqual(['BLR', 'MUM', 'DEL'])
  expect(stored().currentLocation).toMatchObject({ name: 'Delhi - NCR', city_code: 'DEL' })
  expect(found()).toMatchObject({ currentLocation: stored().currentLocation, isLoading: false })
})

test('a position that arrives late does not undo the customer’s choice', async () => {
  let arrive = (_position: typeof HERE) => {}
  position.mockReturnValue(new Promise(resolve => (arrive = resolve)))
  const { finder, found, refreshedFor } = await startApp()
  finder.setLocation(mumbai)
  // `HERE` would lead to Bengaluru by the default hub, so a BLR in `refreshedFor` would show that
  // the choice was overruled.
  arrive(HERE)
  await settle()
  expect(found()).toMatchObject({ currentLocation: mumbai, isLoading: false })
  expect(refreshedFor).toEqual(['MUM'])
})

test('of two searches by position the newer decides, though the older is answered last', async () => {
  const answers: ((hub: HubDetails) => void)[] = []
  hubAt.mockImplementation(() => new Promise(resolve => answers.push(resolve)))
  const { finder, found, refreshedFor } = await startApp(storedCities)
  finder.checkPermissions()
  await settle()
  // Entry 0 belongs to the search made at the start and entry 1 to the one asked for above. The
  // newer is answered first, and the older answer, BLR, must then change nothing.
  for (const [search, city_code] of [
    [1, 'MUM'],
    [0, 'BLR'],
  ] as const) {
    answers[search]!({ city_code })
    await settle()
  }
  expect(found().currentLocation).toEqual(mumbai)
  expect(refreshedFor).toEqual(['MUM'])
})

test('an address in another city switches to that city’s group', async () => {
  const { finder, found, stored, refreshedFor } = await startApp()
  // `setLocation` is passed on its own, so it has to work without its object. The address's code
  // is in small letters here, too.
  finder.showSelectedCityModal({ city_code: 'noa' }, finder.setLocation)
  await settle()
  // The entry mixes both: the group's name with Noida's code and id.
  expect(found().currentLocation).toMatchObject({ name: 'Delhi - NCR', city_code: 'NOA', id: noida.id })
  expect(stored().allParentCities).toContainEqual(found().currentLocation)
  expect(refreshedFor).toEqual(['BLR', 'NOA'])
})

test('an address outside every served city changes nothing', async () => {
  const { finder, found, refreshedFor } = await startApp()
  const onSwitched = jest.fn()
  // The server lists Pune, but not as live, so the switch is dropped and BLR from the start stays
  // the only refresh.
  finder.showSelectedCityModal({ city_code: 'PUN' }, onSwitched)
  await settle()
  expect(found()).toMatchObject({ currentLocation: bengaluru, isLoading: false })
  expect(onSwitched).not.toHaveBeenCalled()
  expect(refreshedFor).toEqual(['BLR'])
})
