/*
 * Plays a map service on top of the town plan: geocoding, search, details and tiles, and a check
 * whether an address is precise enough. Search hands out place ids that the details route takes
 * back, and `describe` words a place alike for geocoding and details. The address check relies on
 * the component types that `describe` writes, so the two must change together. Only the tile route
 * refuses with a 404; the other map routes report failure in their body.
 */
import { Refusal, Reply, type CompanyRequest, type Route } from '../server/exchange'
import { optional, readBody, readQuery, record, text } from '../server/fields'
import { findPlaces, placeWithId } from '../town/findPlaces'
import { placeAt, termsOf, type Place } from '../town/places'
import { drawTile } from '../town/tiles/drawTile'

const CLOSEST_ZOOM = 22

/** A place in the words of the map service. */
function describe(place: Place) {
  const { position, number, building, ground, street, locality, city, state, pincode } = place
  // The keys become the `types` of the components. The service's 'locality' is the city here, and
  // the plan's own locality goes out as 'sublocality'.
  const parts = {
    street_number: number,
    premise: building,
    park: ground,
    route: street,
    sublocality: locality,
    locality: city,
    administrative_area_level_1: state,
    country: state && 'India',
    postal_code: pincode,
  }
  const region = [state, pincode].filter(Boolean).join(' ')
  return {
    formatted_address: [number, building, ground, street, locality, city, region, parts.country]
      .filter(Boolean)
      .join(', '),
    address_components: Object.entries(parts).flatMap(([type, name]) =>
      name ? [{ long_name: name, short_name: name, types: [type] }] : [],
    ),
    geometry: { location: { lat: position.latitude, lng: position.longitude } },
  }
}

/** The map service answers 200 to everything, and tells how it went in `status`. */
const listed = (name: string, found: unknown[]) => ({
  status: found.length > 0 ? 'OK' : 'ZERO_RESULTS',
  [name]: found,
})
/**
 * A missing parameter reads as an empty string, so each route treats it like an empty one.
 */
const asked = ({ query }: CompanyRequest, name: string) => new URLSearchParams(query).get(name) ?? ''

/** A place without street or building is too vague to find. */
function isVague({ address_components: parts }: Record<string, unknown> = {}): boolean {
  // Without a list of components there are no types, so an absent or odd `maps_data` counts as
  // vague.
  const types = Array.isArray(parts) ? parts.flatMap(part => part?.types) : []
  return !types.includes('route') && !types.includes('premise')
}

export const mapRoutes = (): Route[] => [
  {
    host: 'MAPS_HOST',
    method: 'GET',
    path: '/geocode/json',
    respond(request) {
      const [latitude = NaN, longitude = NaN] = asked(request, 'latlng').split(',').map(parseFloat)
      // Written as a negated test because comparisons with NaN are false: `> 90` would let
      // unreadable numbers through. '12.9' alone leaves the longitude NaN and ends here.
      if (!(Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180))
        return { status: 'INVALID_REQUEST', results: [] }
      const place = placeAt({ latitude, longitude })
      return listed('results', place ? [describe(place)] : [])
    },
  },
  {
    host: 'MAPS_HOST',
    method: 'GET',
    path: '/place/autocomplete/json',
    respond: request =>
      listed(
        'predictions',
        findPlaces(asked(request, 'input')).map(({ id, place }) => ({
          place_id: id,
          description: termsOf(place).join(', '),
          terms: termsOf(place).map(value => ({ value })),
        })),
      ),
  },
  {
    host: 'MAPS_HOST',
    method: 'GET',
    path: '/place/details/json',
    respond(request) {
      const id = asked(request, 'place_id')
      const place = placeWithId(id)
      if (!place) return { status: 'NOT_FOUND' }
      return { status: 'OK', result: { place_id: id, name: termsOf(place)[0], ...describe(place) } }
    },
  },
  {
    host: 'MAP_TILES_HOST',
    method: 'GET',
    path: '/:/:/:.svg',
    respond({ path }, ...numbers) {
      // `Number` alone would turn an empty text into 0 and accept '1e3', so anything but digits
      // becomes NaN.
      const [zoom = NaN, column = NaN, row = NaN] = numbers.map(each =>
        /^\d+$/.test(each) ? Number(each) : NaN,
      )
      // NaN fails this too, as `Math.max` passes it on. At zoom 3 the columns and rows run from 0
      // to 7.
      if (!(zoom <= CLOSEST_ZOOM && Math.max(column, row) < 2 ** zoom))
        throw new Refusal(404, { detail: `There is no tile ${path}.` })
      const headers = { 'cache-control': 'public, max-age=3600' }
      return new Reply({ status: 200, type: 'image/svg+xml', body: drawTile(zoom, column, row), headers })
    },
  },
  {
    host: 'GEO_MARK_HOST',
    method: 'POST',
    path: '/address/valid',
    respond(request) {
      // Called only for its check; the value is not used.
      readQuery(request, { formatted_address: text })
      return { address_is_vague: isVague(readBody(request, { maps_data: optional(record) }).maps_data) }
    },
  },
]
