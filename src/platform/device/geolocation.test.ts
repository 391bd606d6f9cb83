import * as Location from 'expo-location'
import { geolocation } from './geolocation'
import { system } from './system'

const OPTIONS = { highAccuracy: true, timeoutMs: 6_000, maximumAgeMs: 10_000 }
const never = new Promise<never>(() => {})

const positionAt = (latitude: number, accuracy = 5, ageMs = 0) => ({
  coords: { latitude, longitude: 77, accuracy } as Location.LocationObjectCoords,
  timestamp: Date.now() - ageMs,
})

const after = <Value>(ms: number, value: Value) =>
  new Promise<Value>(resolve => void setTimeout(() => resolve(value), ms))

jest.mock('expo-location')
const { watchPositionAsync, getCurrentPositionAsync, enableNetworkProviderAsync } = jest.mocked(Location)
const remove = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  remove.mockClear()
  watchPositionAsync.mockResolvedValue({ remove })
  getCurrentPositionAsync.mockReturnValue(never)
})

test('an iPhone tells an exact and recent position without waiting for a better one', async () => {
  jest.replaceProperty(system, 'os', 'ios')
  const position = geolocation.getPosition(OPTIONS)
  await jest.advanceTimersByTimeAsync(1_000)
  const tell = watchPositionAsync.mock.lastCall![1]
  for (const found of [positionAt(1, 5, 60_000), positionAt(2, 3_000), positionAt(3, 65), positionAt(4)])
    tell(found)
  expect(await position).toEqual({ latitude: 3, longitude: 77 })
  expect(remove).toHaveBeenCalledTimes(1)
})

test('Android has the whole time from when the customer has switched location on', async () => {
  jest.replaceProperty(system, 'os', 'android')
  enableNetworkProviderAsync.mockImplementationOnce(() => after(20_000, undefined))
  getCurrentPositionAsync.mockImplementation(() => after(5_000, positionAt(5)))
  const position = geolocation.getPosition(OPTIONS)
  await jest.advanceTimersByTimeAsync(25_000)
  expect(await position).toEqual({ latitude: 5, longitude: 77 })
})

test('a search without result ends in time', async () => {
  jest.replaceProperty(system, 'os', 'ios')
  const failure = expect(geolocation.getPosition(OPTIONS)).rejects.toThrow('in time')
  await jest.advanceTimersByTimeAsync(OPTIONS.timeoutMs)
  await failure
  expect(remove).toHaveBeenCalledTimes(1)
})
