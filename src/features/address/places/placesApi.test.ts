/*
 * Runs the place calls against a pretended server, checking the query that goes out and the
 * answers that make a call reject.
 */
import { requestLog } from '@/core/http/requestLog'
import { settings } from '@/core/settings'
import { getPlaceDetails, reverseGeocode, searchPlaces } from '@/features/address/places/placesApi'
import { system } from '@/platform/device/system'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

afterEach(() => jest.restoreAllMocks())

test.each([
  ['android', settings.GCP_APP_AUTOCOMPLETE_KEY_ANDROID],
  ['ios', settings.GCP_APP_AUTOCOMPLETE_KEY_IOS],
] as const)('%s asks with its own key, which the network log hides', async (os, key) => {
  jest.replaceProperty(system, 'os', os)
  const sent = pretendServer(() => [200, { status: 'ZERO_RESULTS', predictions: [] }])
  const stop = requestLog.subscribe(() => {})
  // Unencoded, the "&" would split the input into two parameters and the "#" would cut off the
  // rest of the query. ZERO_RESULTS counts as an answer here, so the list is empty.
  expect(await searchPlaces('M&G #2')).toEqual([])
  stop()
  const query = Object.fromEntries(new URL(sent[0]!.address).searchParams)
  expect(query).toEqual({ input: 'M&G #2', components: 'country:ind', language: 'en', key })
  expect(requestLog.requests()[0]?.address).not.toContain(key)
})

// Each answer has HTTP status 200, so the rejection has to come from reading the body.
// ZERO_RESULTS fails for a point, since `results[0]` is undefined.
test.each<[string, () => Promise<unknown>, Answer]>([
  ['a refused search', () => searchPlaces('ab'), [200, { status: 'REQUEST_DENIED', predictions: [] }]],
  [
    'a place without a position',
    () => getPlaceDetails('a'),
    [200, { status: 'OK', result: { formatted_address: 'A' } }],
  ],
  [
    'a point without an address',
    () => reverseGeocode({ latitude: 1, longitude: 2 }),
    [200, { status: 'ZERO_RESULTS', results: [] }],
  ],
])('%s fails', async (_name, ask, answer) => {
  pretendServer(() => answer)
  await expect(ask()).rejects.toThrow()
})
