/*
 * Lets a signed-in customer list, add and change addresses. Each handler first finds the customer
 * through `customerOf`, then works on the `addresses` array of that customer's record, which is
 * the only place where the changes are kept. POST and PATCH read the body by the same FIELDS, and
 * only POST fills in defaults.
 */
import type { Address } from '../data/address'
import type { Customer } from '../data/customer'
import { created, Refusal, type Route } from '../server/exchange'
import { anyText, flag, nullable, number, oneOf, optional, readBody, text } from '../server/fields'
import type { CompanyState } from '../state'
import { nextId } from '../storage/books'
import { placeAt } from '../town/places'
import { customerOf } from './caller'

/**
 * A deleted address stays in the customer's array with its flag set, so whoever shows addresses
 * has to go through this filter.
 */
export const liveAddresses = ({ addresses }: Customer) => addresses.filter(address => !address.is_deleted)

const FIELDS = {
  address: text,
  autofill_location: text,
  latitude: number,
  longitude: number,
  label: oneOf('home', 'other'),
  label_metadata: optional(nullable(anyText)),
  landmark: optional(nullable(anyText)),
  description: optional(nullable(anyText)),
  city: optional(nullable(anyText)),
  pincode: optional(nullable(anyText)),
  gmap_link: optional(nullable(anyText)),
  is_deleted: optional(flag),
}

const NOTHING_MORE = {
  label_metadata: null,
  landmark: '',
  description: '',
  gmap_link: null,
  is_deleted: false,
}

export function addressRoutes(state: CompanyState): Route[] {
  return [
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/customer/address/',
      respond: request => ({ data: liveAddresses(customerOf(state, request)) }),
    },
    {
      host: 'API_HOST',
      method: 'POST',
      path: '/customer/address/',
      respond(request) {
        const customer = customerOf(state, request)
        const fields = readBody(request, FIELDS)
        // Where placeAt finds no place, both become empty strings.
        const { city = '', pincode = '' } = placeAt(fields) ?? {}
        // Later spreads win: a city sent in the body replaces the one found from the place, which
        // stands in when the app sends none.
        const address: Address = { ...NOTHING_MORE, city, pincode, ...fields, id: nextId(state.books) }
        customer.addresses.push(address)
        return created(address)
      },
    },
    {
      host: 'API_HOST',
      method: 'PATCH',
      path: '/customer/address/:/',
      respond(request, id) {
        const { addresses } = customerOf(state, request)
        // The id from the path is text, so the stored one is compared as text. Deleted addresses
        // are found too.
        const address = addresses.find(each => String(each.id) === id)
        if (!address) throw new Refusal(404, { error: [`There is no address ${id}.`] })
        // The body is read before anything is assigned, so a refusal there leaves the address as
        // it was. The stored object itself changes, with no need to put it back.
        return Object.assign(address, readBody(request, FIELDS))
      },
    },
  ]
}
