/*
 * Lists, adds and changes the addresses of the customer who signed the request. POST and PATCH
 * both send their fields through `completed`, so a stored address has a value or an explicit null
 * for each optional field. PATCH swaps the old record for a new one at the same position, and GET
 * leaves out those marked as deleted.
 */
import { nextId } from '../books'
import type { Address, Customer } from '../data/customer'
import { created, Refusal, type Route } from '../server/exchange'
import { anyText, flag, nullable, number, oneOf, optional, readBody, text } from '../server/fields'
import type { CompanyState } from '../state'
import { customerOf } from './caller'

/**
 * Deleting only sets a flag: the record remains in the array, and this filter hides it.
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

/**
 * `??` replaces null and undefined alone, so an empty string or `false` survives. A landmark sent
 * as null is stored as ''. The cast keeps the compiler from reporting a field that is missing
 * here, so a new optional field of Address needs its default added by hand.
 */
const completed = (fields: Partial<Record<keyof Address, unknown>>) =>
  ({
    ...fields,
    label_metadata: fields.label_metadata ?? null,
    landmark: fields.landmark ?? '',
    description: fields.description ?? '',
    city: fields.city ?? '',
    pincode: fields.pincode ?? '',
    gmap_link: fields.gmap_link ?? null,
    is_deleted: fields.is_deleted ?? false,
  }) as Address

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
        // The id comes after the body's fields, so nothing in the body can replace it.
        const address = completed({ ...readBody(request, FIELDS), id: nextId(state.books) })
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
        // The position is needed, not just the address, because the record is replaced below.
        const position = addresses.findIndex(address => String(address.id) === id)
        if (position < 0) throw new Refusal(404, { error: [`There is no address ${id}.`] })
        // The body's fields lie over the stored ones, and the stored id is carried along, since
        // FIELDS has none.
        const address = completed({ ...addresses[position], ...readBody(request, FIELDS) })
        // This puts a new object in the array; a reference taken earlier still shows the old
        // values.
        addresses[position] = address
        return address
      },
    },
  ]
}
