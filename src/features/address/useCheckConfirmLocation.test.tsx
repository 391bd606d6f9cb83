/*
 * Runs the location check against a pretended server, with a fresh store that already remembers a
 * place in Bengaluru. The tests compare what a check returns, what the store keeps afterwards,
 * whether a toast appears and whether loading ends.
 */
import { act, renderHookAsync } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { updateLocationState } from '@/core/location/locationSlice'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { useCheckConfirmLocation } from '@/features/address/useCheckConfirmLocation'
import { freshStore } from '@/testing/freshStore'
import { pretendServer } from '@/testing/pretendedServer'

jest.mock('@/core/messages/snackbar')

const POINT = { latitude: 17.44, longitude: 78.38 }
const HUB = { id: 2, city_code: 'HYD', zone: 'west' }
const BEFORE = { hubDetails: { city_code: 'BLR' }, coordinates: { latitude: 12.9, longitude: 77.6 } }
/**
 * The toast expectation below compares with this very object, so a failing row must use it and not
 * an equal copy.
 */
const FAILED = { serviceable: false, message: 'Network request failed' }

async function start() {
  jest.mocked(toastAlertMessage).mockClear()
  const store = freshStore()
  store.dispatch(updateLocationState(BEFORE))
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
  const { result } = await renderHookAsync(useCheckConfirmLocation, { wrapper })
  // Reads the store when called, so call it after the check.
  const kept = () => {
    const { hubDetails, coordinates } = store.getState().location
    return { hubDetails, coordinates }
  }
  return { check: result, kept }
}

// Each row gives the answer, the result without its source, and the location kept afterwards. A
// refusal keeps the new point with the old hub, and a failure keeps both old values. After "no
// content" the hub is undefined, which toEqual treats as absent.
test.each([
  ['a hub', [200, HUB], { serviceable: true, hubDetails: HUB }, { hubDetails: HUB, coordinates: POINT }],
  ['no content', [204], { serviceable: true }, { coordinates: POINT }],
  [
    'an error within a success',
    [200, { error: 'No' }],
    { serviceable: false },
    { ...BEFORE, coordinates: POINT },
  ],
  ['a refusal', [400, {}], { serviceable: false }, { ...BEFORE, coordinates: POINT }],
  ['a breakdown', [500, { error: 'No' }], FAILED, BEFORE],
  ['nothing', undefined, FAILED, BEFORE],
] as const)('a check that is answered with %s', async (_name, answer, result, remembered) => {
  pretendServer(() => answer)
  const { check, kept } = await start()
  await act(async () =>
    expect(await check.current.getIsLocationServiceable(POINT, 'selection')).toEqual({
      ...result,
      source: 'selection',
    }),
  )
  expect(kept()).toEqual(remembered)
  expect(jest.mocked(toastAlertMessage).mock.calls).toEqual(result === FAILED ? [['Network Error']] : [])
  expect(check.current.loading).toBe(false)
})

// A latitude of 0 counts as missing, so the check returns before it asks.
test('nothing is asked about half a point', async () => {
  const sent = pretendServer(() => [200, HUB])
  const { check } = await start()
  expect(await check.current.getIsLocationServiceable({ ...POINT, latitude: 0 })).toEqual({
    serviceable: false,
  })
  expect(sent).toEqual([])
})

test('a check that is called off ends its waiting, and is no network error', async () => {
  // This answer never comes, so only the abort can end the waiting.
  pretendServer(() => new Promise(() => {}))
  const { check, kept } = await start()
  const request = new AbortController()
  // `void` drops the promise. Returning it would make act wait for the check, and the test would
  // stop here.
  await act(async () => void check.current.getIsLocationServiceable(POINT, 'map', request.signal))
  expect(check.current.loading).toBe(true)
  await act(async () => request.abort())
  expect(check.current.loading).toBe(false)
  expect(kept()).toEqual(BEFORE)
  expect(toastAlertMessage).not.toHaveBeenCalled()
})

// Only a hub with a city code that differs from the present one switches.
test.each([
  [{ city_code: 'BLR' }, false],
  [{ city_code: 'HYD' }, true],
  [{}, false],
  [undefined, false],
])('in Bengaluru the hub %j switches the city: %s', async (hub, switches) => {
  const { check } = await start()
  expect(check.current.getWrongCitySelected(hub)).toBe(switches)
})
