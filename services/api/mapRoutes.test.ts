/** @jest-environment node */
import { type Company, startCompany } from '../company'
import { HUBS, type Position } from '../data/cities'
import { KNOWN_NUMBERS, knownCustomers, POSITIONS } from '../data/knownCustomers'
import { ask, bearer } from '../testing/ask'
import { areasIn } from '../town/plan/areas'
import { boxOf } from '../town/plan/geometry'
import { pointAt, positionOf } from '../town/plan/winding'

let company: Company
// One company serves all the tests of the file. `company` is unset until this resolves, so its
// settings can be read only inside tests and helpers, not in the tables of `test.each`.
beforeAll(async () => {
  company = await startCompany()
})
afterAll(() => company.close())

const askMaps = async (path: string, query: Record<string, string>) =>
  (await ask(`${company.settings.MAPS_HOST}${path}/json?${new URLSearchParams(query)}`)).json
const geocode = ({ latitude, longitude }: Position) =>
  askMaps('/geocode', { latlng: `${latitude},${longitude}` })
const search = async (input: string) => (await askMaps('/place/autocomplete', { input })).predictions

/**
 * Goes the way of a customer who picks the first suggestion: the search gives a `place_id`, and
 * the details are asked with it. Without a suggestion the destructuring throws, so the test fails
 * here.
 */
async function pickFirst(input: string) {
  const [{ place_id }] = await search(input)
  return (await askMaps('/place/details', { place_id })).result
}

/**
 * The route demands `formatted_address` in the query, but judges by the `maps_data` in the body,
 * so both are sent.
 */
async function isVague(place: { formatted_address: string }) {
  const query = new URLSearchParams({ formatted_address: place.formatted_address })
  const { json } = await ask(`${company.settings.GEO_MARK_HOST}/address/valid?${query}`, {
    json: { maps_data: place },
  })
  return json.address_is_vague
}

/**
 * Looks for an area of this kind around the Bengaluru position and turns its centre from a point
 * of the plan back into latitude and longitude. If none lies in the box, the `!` lets the test
 * fail with a TypeError.
 */
const middleOfNearby = (kind: string) =>
  positionOf(
    areasIn(boxOf([pointAt(POSITIONS.bengaluru)], 3000)).find(({ nature }) => nature?.kind === kind)!.centre,
  )

test.each(knownCustomers().flatMap(({ addresses }) => addresses))(
  'the plan and the search know $address',
  async address => {
    const [place] = (await geocode(address)).results
    // The route joins state and pincode with a space but the other parts with commas, so this
    // matches only if `autofill_location` runs up to the state.
    expect(place.formatted_address).toContain(`${address.autofill_location} ${address.pincode}`)
    expect(await isVague(place)).toBe(false)
    // Only the part after the last comma is searched: '4, Lake Road' would become 'Lake Road' plus
    // the city.
    const found = await pickFirst(`${address.address.split(', ').at(-1)} ${address.city}`)
    expect(found.geometry.location).toEqual({ lat: address.latitude, lng: address.longitude })
  },
)

test('the search leads to the locality of every hub', async () => {
  for (const hub of HUBS) {
    const { name, geometry } = await pickFirst(hub.name)
    const [place] = (await geocode({ latitude: geometry.location.lat, longitude: geometry.location.lng }))
      .results
    expect([name, place.formatted_address]).toEqual([hub.name, expect.stringContaining(hub.name)])
  }
})

// The inputs cover unfinished words, capitals, a match inside a word and a comma between terms.
// Names of a city or a locality alone are vague, while a road or a building is enough for an
// address.
test.each([
  ['jaip', /^Jaipur$/, true],
  ['RANAGAR', /^Indiranagar$/, true],
  ['indira, 12th ma', /^12th Main Road$/, false],
  ['hospital hydera', / Hospital$/, false],
  ['towers mumbai', / Towers$/, false],
])('"%s" finds %s; vague: %s', async (input, name, expected) => {
  const place = await pickFirst(input)
  expect(place.name).toMatch(name)
  expect(await isVague(place)).toBe(expected)
})

// Goes there and back: the position from the search must geocode to an address with the same
// building name.
test('a found building is the one that stands there', async () => {
  const { name, geometry } = await pickFirst('school whitefield')
  const { results } = await geocode({ latitude: geometry.location.lat, longitude: geometry.location.lng })
  expect(results[0].formatted_address).toContain(name)
})

test('nonsense finds nothing', async () => {
  expect(await askMaps('/place/autocomplete', { input: 'qqq' })).toEqual({
    status: 'ZERO_RESULTS',
    predictions: [],
  })
  expect(await askMaps('/place/details', { place_id: 'qqq' })).toEqual({ status: 'NOT_FOUND' })
  // Both halves are bad: 91 is beyond the largest latitude, and the empty longitude parses to NaN.
  expect((await askMaps('/geocode', { latlng: '91,' })).status).toBe('INVALID_REQUEST')
})

test('a lake has no address, and a park a vague one', async () => {
  expect(await geocode(middleOfNearby('lake'))).toEqual({ status: 'ZERO_RESULTS', results: [] })
  expect(await isVague((await geocode(middleOfNearby('park'))).results[0])).toBe(true)
})

test('a saved address gets its city and pincode', async () => {
  const { json } = await ask(`${company.settings.API_HOST}/customer/address/`, {
    headers: bearer(company.signIn(KNOWN_NUMBERS.nameless).access),
    json: { address: '9', autofill_location: 'Here', label: 'home', ...POSITIONS.hyderabad },
  })
  expect(json).toMatchObject({ city: 'Hyderabad', pincode: '500081' })
})

// Zoom 22 has 2 ** 22 = 4194304 columns, so 4194303 is the last one. Zoom 3 has 8, numbered 0 to
// 7, so column 8 is just outside. Zoom 23 is closer than the closest, and '-1' and 'x' are not
// plain digits.
test.each([
  ['/0/0/0.svg', 200],
  ['/22/4194303/0.svg', 200],
  ['/3/8/0.svg', 404],
  ['/23/0/0.svg', 404],
  ['/3/-1/x.svg', 404],
])('the tile %s answers %s', async (path, status) => {
  expect((await ask(company.settings.MAP_TILES_HOST + path)).status).toBe(status)
})
