/*
 * Gathers calls to the services for cities, collection slots, tests, addresses, doctors and
 * orders. Cart items, the location check, partner doctors, invoices and visit ratings use
 * `loggedFetch`, as they decide by the exact status what fails and what is merely absent. The
 * other calls hand a path, and usually a reader, to the client of the right host and return what
 * it resolves to. Slots are looked up by position, locked with `bookSlot`, and given back with
 * `unLockSlot` by the token and id of the lock.
 */
import { asCartItems, asCatalogueAnswer } from '@/core/api/catalogueRecords'
import type { RecordId } from '@/core/api/customerRecords'
import { asDoctorInfo, asFoundDoctor } from '@/core/api/doctorRecords'
import { asOrderRecord } from '@/core/api/orderRecords'
import type { Degrees, LockedSlot, SlotLockRequest } from '@/core/api/slotRecords'
import {
  asDaySlotsResponse,
  asInstantSlotResponse,
  asLockAnswer,
  asMultipleSlotsResponse,
} from '@/core/api/slotRecords'
import { createApiClient } from '@/core/http/apiClient'
import { senselessText } from '@/core/http/apiError'
import { readBody } from '@/core/http/exchange'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { loggedFetch } from '@/core/http/requestLog'
import { uri } from '@/core/http/uri'
import { asCity, asHubDetails, UnservedPosition, type HubDetails } from '@/core/location/cities'
import { asFilledText, asList, asRecord, asText, required, type Reader } from '@/core/readers'
import { isRecord } from '@/core/records'
import { settings } from '@/core/settings'
import type { Position } from '@/platform/device/geolocation.types'

export const SEARCH_TYPES = { checkup: 'checkup', test: 'test', panel: 'panel' } as const

const { API_HOST } = settings
const main = createApiClient(API_HOST)
const signedIn = createApiClient(API_HOST, true)
const signedInV4 = createApiClient(settings.API_HOST_V4, true)
const scheduler = createApiClient(settings.SCHEDULER)
const searchService = createApiClient(settings.DRAVIK_HOST)
const addressService = createApiClient(settings.GEO_MARK_HOST)

/**
 * Reads the body of a refused request. Either text may be missing, so an error built from them can
 * end up without a message.
 */
const asRefusal = asRecord({ error: asText, detail: asText })

// Cities and slots

export const getAllCities = () =>
  scheduler.get('/hub/cities/', { read: asRecord({ cities: asList(asCity) }) })

export const getAvailableSlots = (
  latitude: Degrees,
  longitude: Degrees,
  request_date: string,
  controller?: AbortController,
) =>
  scheduler.get('/task/public/available/slot/', {
    query: { latitude, longitude, request_date },
    signal: controller?.signal,
    read: asDaySlotsResponse,
  })

export const getMultipleAvailableSlots = (
  latitude: Degrees,
  longitude: Degrees,
  request_date: string,
  controller: AbortController | undefined,
  order_details: unknown[],
) =>
  scheduler.post(
    '/task/slots/multiple',
    { latitude, longitude, request_date, order_details },
    { signal: controller?.signal, read: asMultipleSlotsResponse },
  )

export const getAvailableInstantSlot = (latitude: Degrees, longitude: Degrees, order_details: unknown[]) =>
  scheduler.post(
    '/task/public/book-now',
    {
      latitude,
      longitude,
      order_details,
      timedelta_for_testing: 8,
      window_in_seconds_to_consider: 5400,
      cut_off_eta_in_seconds: 3600,
      need_accurate_eta: true,
    },
    { read: asInstantSlotResponse },
  )

/**
 * One path for both directions: a POST locks slots, a PATCH with `is_available: true` releases
 * them.
 */
const SLOT_LOCKS = '/task/lock/slot/multiple'

export function bookSlot({
  lat,
  long,
  timeslots,
  mobileNumber,
  collectionInfo,
  isInstantSlot,
}: SlotLockRequest) {
  // Slots and `collectionInfo` are matched by index, so both lists must be in the same order. A
  // slot that is undefined still yields an entry, which keeps the later ones in step.
  const requested_collection_slots = timeslots.map((slot, index) => {
    // Each default fills in only for its own undefined field; a null would be sent on. The second
    // slot without data, for instance, has index 1 and gets sequence 2, duration 10 and
    // `['BLOOD']`.
    const { sequence = index + 1, slot_duration = 10, skills = ['BLOOD'] } = collectionInfo?.[index] ?? {}
    return { slot_datetime: slot?.slot_datetime, collection_sequence: sequence, slot_duration, skills }
  })
  const lock = {
    latitude: lat,
    longitude: long,
    requested_collection_slots,
    mobile_number: mobileNumber,
    on_demand_slot: isInstantSlot,
  }
  return scheduler.post(SLOT_LOCKS, lock, { read: asLockAnswer })
}

/**
 * Only the token and id are picked out; other fields of a lock, such as `slot_datetime`, are not
 * sent.
 */
export const unLockSlot = (slots: Partial<LockedSlot>[]) =>
  scheduler.patch<unknown>(
    SLOT_LOCKS,
    slots.map(({ token, slot_id }) => ({ token, slot_id, is_available: true })),
  )

// Tests and checkups

export const searchTestsCheckups = ({
  cityCode,
  limit,
  search,
  abortSignal,
  searchVersion,
}: {
  cityCode: string
  limit: number
  search: string
  abortSignal?: AbortSignal
  /**
   * A segment of the path. Undefined and an empty text both give `v1`.
   */
  searchVersion?: string
}) =>
  searchService.get(uri`/${searchVersion || 'v1'}/search/aggregated`, {
    query: { city_code: cityCode, limit, search_substring: search },
    signal: abortSignal,
    read: asCatalogueAnswer,
  })

export const getFrequentTestsCheckups = ({
  cityCode,
  groupBy,
  abortSignal,
}: {
  cityCode: string
  groupBy: 'masterTest' | 'masterPackage'
  abortSignal?: AbortSignal
}) =>
  main.get('/customer/tests/frequent/', {
    query: { city_code: cityCode, group_by: groupBy },
    signal: abortSignal,
    read: asCatalogueAnswer,
  })

type CartItemIds = { testIds: RecordId[]; checkupIds: RecordId[]; cityCode: string }

/** The cart's items as a city offers them: by their public ids; tests may be named by their master ids too. */
export async function getTestsCheckupsNew({ testIds, checkupIds, cityCode }: CartItemIds) {
  const checkups = idPairs('velzin_package_ids', checkupIds)
  const tests = idPairs('velzin_test_ids', testIds)
  // A kind counts with its full list as given, repeats and blanks included, unless none of its ids
  // was usable. Checkups 7 and 9 with tests 5, 5 and a blank make 2 + 3 = 5, though just three ids
  // are sent.
  const limit = (checkups ? checkupIds.length : 0) + (tests ? testIds.length : 0)
  const response = await loggedFetch(
    API_HOST + uri`/customer/tests/?city_code=${cityCode}` + checkups + tests + uri`&limit=${limit}`,
  )
  const answer = await readBody(response)
  // Anything from 300 up fails with the server's `detail`; a success other than 200 gives
  // undefined below.
  if (response.status >= 300) throw new Error(asRefusal(answer)?.detail)
  return response.status === HTTP_STATUS_CODES.OK ? asCartItems(answer) : undefined
}

/**
 * Every pair starts with `&`, so the result can follow `city_code` directly, and an empty list
 * adds nothing. Blank and zero ids are dropped. The set compares strictly: 5 and '5' would both be
 * sent.
 */
const idPairs = (name: string, ids: RecordId[]) =>
  [...new Set(ids)]
    .filter(Boolean)
    .map(id => uri`&${name}=${id}`)
    .join('')

// Addresses

/** The hub that serves a position. Strictly taken, an answer that carries an error is a failure. */
export async function isLocationServiceable(
  { latitude, longitude }: Position,
  isStrict = false,
  signal?: AbortSignal,
): Promise<HubDetails | undefined> {
  const response = await loggedFetch(
    API_HOST + uri`/order/location/serviceable/?latitude=${latitude}&longitude=${longitude}`,
    { signal },
  )
  const { status } = response
  const answer = await readBody(response)
  const { error, detail } = asRefusal(answer) ?? {}
  // A service that is broken or busy has not looked at the place.
  if (status >= 500 || status === HTTP_STATUS_CODES.TOO_MANY_REQUESTS) throw new Error(error ?? detail)
  // The mere presence of the key counts, whatever its value, so when strict even a 200 with
  // `error: null` is unserved. Otherwise such a 200 goes on to be read as a hub.
  if (isStrict && isRecord(answer) && 'error' in answer) throw new UnservedPosition(error)
  if (status > 300) throw new UnservedPosition(error ?? detail)
  // Other successes, such as 204, name no hub and aren't failures.
  if (status !== HTTP_STATUS_CODES.OK) return undefined
  const hub = asHubDetails(answer)
  // A plain error, not `UnservedPosition`: an unreadable 200 says nothing about the place.
  if (!hub) throw new Error('The answer names no hub.')
  return hub
}

/** Whether an address is too vague to find. Nobody is kept from booking because this service failed. */
export const isLocationIdentified = (formatted_address: string, maps_data: unknown) =>
  addressService
    .post<{ address_is_vague?: boolean }>('/address/valid', { maps_data }, { query: { formatted_address } })
    .catch(() => undefined)

// Doctors

export const getDoctorInfo = (doctorId: RecordId) =>
  signedIn.get(uri`/doctor/doctor-info/${doctorId}`, { read: asDoctorInfo })

/**
 * The path already has its query, encoded by `uri`; the client appends `page_limit` to it with
 * `&`.
 */
export const getDoctorSearchResults = (query: string) =>
  signedIn.get(uri`/doctor/search/?query=${query}`, {
    query: { page_limit: 30 },
    read: asRecord({ results: asList(asFoundDoctor) }),
  })

export async function getDoctorsWithPartnerId(partnerId: RecordId, cityCode: string) {
  const response = await loggedFetch(
    API_HOST + uri`/partner/doctors/?partner_id=${partnerId}&city_code=${cityCode}`,
    {
      headers: { 'Content-Type': 'application/json' },
    },
  )
  if (response.status !== HTTP_STATUS_CODES.OK)
    throw new Error("Couldn't fetch doctors associated with this partner")
  return (await response.json()) as { data?: { id: RecordId; name: string; number: string }[] }
}

// Orders

export const getOrderDetails = (orderId: RecordId, orderToken: string) =>
  signedInV4.get(uri`/order/details/?oms_request_id=${orderId}&token=${orderToken}`, {
    read: asRecord({ data: required(asOrderRecord) }),
  })

/** The order hands over both values ready for an address. */
export const getInvoiceURL = (invoiceId: RecordId, token: string) =>
  getOrFail(`/invoice/${invoiceId}/?token=${token}`, asRecord({ invoice_url: asFilledText }))

/** The link on which the customer rates the collection visit. */
export const tervoRating = (orderId: RecordId) =>
  getOrFail(uri`/order/tervo/feebacklink/?oms_request_id=${orderId}`, asRecord({ result: asFilledText }))

async function getOrFail<Body>(path: string, read: Reader<Body>): Promise<Body> {
  const response = await loggedFetch(API_HOST + path)
  // The response itself is thrown, so the caller's handler can still look at its status.
  if (response.status !== HTTP_STATUS_CODES.OK) throw response
  const body = read(await readBody(response))
  // A 200 whose body the reader rejects fails too, so callers never get undefined.
  if (body === undefined) throw senselessText()
  return body
}
