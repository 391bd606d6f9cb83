import { exchange, failureText, isAccepted } from '@/core/http/exchange'
import { asList, asRecord, asText, type Reader } from '@/core/readers'
import { settings } from '@/core/settings'
import { asGeocodedPlace, asPlaceDetails, asPrediction } from '@/features/address/places/placeRecords'
import type { Position } from '@/platform/device/geolocation.types'
import { system } from '@/platform/device/system'

const serviceKey = () =>
  system.os === 'ios' ? settings.GCP_APP_AUTOCOMPLETE_KEY_IOS : settings.GCP_APP_AUTOCOMPLETE_KEY_ANDROID

/** The map service is not the company's: it gets none of our headers, and refuses with status 200. */
async function ask<Found>(
  path: string,
  query: Record<string, string>,
  read: Reader<Found>,
  signal?: AbortSignal,
): Promise<Found> {
  const pairs = Object.entries({ ...query, key: serviceKey(), language: 'en' })
  const queryText = pairs.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')
  const outcome = await exchange(`${settings.MAPS_HOST}${path}/json?${queryText}`, { signal })
  if (!isAccepted(outcome)) throw new Error(failureText(outcome))
  const status = asRecord({ status: asText })(outcome.data)?.status
  const found = status === 'OK' || status === 'ZERO_RESULTS' ? read(outcome.data) : undefined
  if (found === undefined) throw new Error(`The map service gave no place (${status}).`)
  return found
}

/** The list is empty when nothing matches. */
export const searchPlaces = (input: string, signal?: AbortSignal) =>
  ask(
    '/place/autocomplete',
    { input, components: 'country:ind' },
    answer => asRecord({ predictions: asList(asPrediction) })(answer)?.predictions,
    signal,
  )

export const getPlaceDetails = (placeId: string, signal?: AbortSignal) =>
  ask(
    '/place/details',
    { place_id: placeId },
    answer => asRecord({ result: asPlaceDetails })(answer)?.result,
    signal,
  )

/** The first result for a point. Also rejects if there is no address, as on a lake. */
export const reverseGeocode = ({ latitude, longitude }: Position, signal?: AbortSignal) =>
  ask(
    '/geocode',
    { latlng: `${latitude},${longitude}` },
    answer => asRecord({ results: asList(asGeocodedPlace) })(answer)?.results?.[0],
    signal,
  )
