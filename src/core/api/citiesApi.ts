/*
 * Lists the cities and finds the hub for a position. The hub's lookup sorts its outcomes:
 * `UnservedPosition` means that the place was refused, a plain `Error` that the question stayed
 * open.
 */
import { createApiClient } from '@/core/http/apiClient'
import { readBody } from '@/core/http/exchange'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { loggedFetch } from '@/core/http/requestLog'
import { uri } from '@/core/http/uri'
import { asCity, asHubDetails, UnservedPosition, type HubDetails } from '@/core/location/cities'
import { isRecord } from '@/core/plainObjects'
import { asList, asRecord, asText } from '@/core/readers'
import { settings } from '@/core/settings'
import type { Position } from '@/platform/device/geolocation.types'

const scheduler = createApiClient(settings.SCHEDULER)

export const getAllCities = () =>
  scheduler.get('/hub/cities/', { read: asRecord({ cities: asList(asCity) }) })

const asRefusal = asRecord({ error: asText, detail: asText })

/** The hub that serves a position. If `isStrict`, an answer that carries an error counts as a failure. */
export async function isLocationServiceable(
  { latitude, longitude }: Position,
  isStrict = false,
  signal?: AbortSignal,
): Promise<HubDetails | undefined> {
  const response = await loggedFetch(
    settings.API_HOST + uri`/order/location/serviceable/?latitude=${latitude}&longitude=${longitude}`,
    { signal },
  )
  const { status } = response
  // The body is read for every status, since both kinds of error take their message from it.
  const answer = await readBody(response)
  const { error, detail } = asRefusal(answer) ?? {}
  // A broken or busy service hasn't looked at the place.
  if (status >= 500 || status === HTTP_STATUS_CODES.TOO_MANY_REQUESTS) throw new Error(error ?? detail)
  // Comes before the check of the status, so that in strict mode even a 200 with an `error` key is
  // refused, whatever that key holds.
  if (isStrict && isRecord(answer) && 'error' in answer) throw new UnservedPosition(error)
  if (status > 300) throw new UnservedPosition(error ?? detail)
  // A 204, for example, ends here: neither a hub nor a refusal.
  if (status !== HTTP_STATUS_CODES.OK) return undefined
  const hub = asHubDetails(answer)
  // An unreadable hub says nothing about the place, so this isn't an `UnservedPosition`.
  if (!hub) throw new Error('The answer names no hub.')
  return hub
}
