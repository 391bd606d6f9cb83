/*
 * Lists, creates and changes the customer's saved addresses through one client, and asks a
 * separate service whether an address can be found.
 */
import { asSavedAddress, type SavedAddress } from '@/core/api/customerRecords'
import { createApiClient } from '@/core/http/apiClient'
import { uri } from '@/core/http/uri'
import { asList, asRecord } from '@/core/readers'
import { settings } from '@/core/settings'

const main = createApiClient(settings.API_HOST, true)
const addressService = createApiClient(settings.GEO_MARK_HOST)

/**
 * An entry needs a readable `id`; its other fields may be missing, so callers must allow for that.
 */
export const getAddresses = () =>
  main.get('/customer/address/', { read: asRecord({ data: asList(asSavedAddress) }) })

export const createAddresses = (address: Omit<SavedAddress, 'id'>) =>
  main.post('/customer/address/', address, { read: asSavedAddress })

/**
 * Without an `id` nothing is sent and the result is undefined, just as a caller sees it after no
 * change.
 */
export const updateAddresses = async (address: Partial<SavedAddress>) =>
  address.id ? main.patch<unknown>(uri`/customer/address/${address.id}/`, address) : undefined

/** Whether an address is too vague to find. If this service fails, the customer can still book. */
export const isLocationIdentified = (formatted_address: string, maps_data: unknown) =>
  addressService
    .post<{ address_is_vague?: boolean }>('/address/valid', { maps_data }, { query: { formatted_address } })
    .catch(() => undefined)
