/** @jest-environment node */
import { TAGS } from '../catalogue/tags'
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { ask, bearer } from '../testing/ask'

/**
 * One company, started once, answers all tests below, so whatever a test changes in it would be
 * seen by those after it.
 */
let company: Company
beforeAll(async () => {
  company = await startCompany()
})
afterAll(() => company.close())

const api = (path: string) => ask(company.settings.API_HOST + path)
/**
 * The words go into the address as they are, so a caller has to encode them: 'nothing%20such'. The
 * city isn't corrected either, which lets a test send a wrong one.
 */
const search = (city: string, words: string) =>
  ask(
    `${company.settings.DRAVIK_HOST}/v1/search/aggregated?city_code=${city}&limit=50&search_substring=${words}`,
  )
/**
 * The kind becomes part of the path: 'package' with BLR and 1002 asks for
 * /product_page/package_pdp/BLR/1002.
 */
const page = (kind: string, city: string, id: number) =>
  ask(`${company.settings.CMS_API_HOST}/product_page/${kind}_pdp/${city}/${id}`, {
    headers: { 'App-Version': '4.2.0', 'Client-Code': 'android' },
  })

test.each(['BLR', 'MUM', 'DEL'])('a product costs the same wherever %s sells it', async city => {
  const checkup = (await search(city, 'vital')).json.packages[0]
  const test = (await search(city, 'hba1c')).json.tests[0]
  // Makes sure that the first hits are the products meant, since the other answers below are
  // compared with their ids and prices.
  expect([checkup.velzinPackageId, test.id]).toEqual([1002, 79])

  const cart = await api(
    `/customer/tests/?city_code=${city}&velzin_package_ids=1002&velzin_test_ids=79&limit=2`,
  )
  expect(cart.json).toMatchObject({
    packages: [{ id: checkup.id, consumerPrice: checkup.consumerPrice }],
    tests: [{ id: 79, consumerPrice: test.consumerPrice }],
  })
  // The product page calls the checkup's id `masterPackageId`, where search and cart say `id`.
  const checkupPage = (await page('package', city, 1002)).json.productData.productInformation
  expect(checkupPage).toMatchObject({ masterPackageId: checkup.id, consumerPrice: checkup.consumerPrice })
  const tag = await api(`/tests_checkups_tagging/products/?tag_id=301&city_code=${city}&limit=10&offset=0`)
  expect(tag.json.products).toContainEqual(
    expect.objectContaining({ id: 79, velzinId: 79, consumerPrice: test.consumerPrice }),
  )
  const { json } = await ask(`${company.settings.CMS_API_HOST}/checkup-comparison/?city_code=${city}`)
  // In the comparison `velzinId` is text, so it is matched with '1002' and not with the number.
  const compared = json.result.checkups.find((plan: { velzinId: string }) => plan.velzinId === '1002')
  expect(compared.data).toMatchObject({ id: checkup.id, consumerPrice: checkup.consumerPrice })
})

test('every product that the app’s own pages name is there', async () => {
  // The order matters too: the products must come back in the order in which they were asked for.
  const tests = [40, 56, 79, 95, 139, 818, 1010816]
  const checkups = [1002, 1005, 1008, 1016, 1024, 1026, 1032, 3105]
  const ids = [...checkups.map(id => `velzin_package_ids=${id}`), ...tests.map(id => `velzin_test_ids=${id}`)]
  // The limit counts tests and checkups separately, so 15 cuts neither the 7 tests nor the 8
  // checkups. The path lacks its last slash here, unlike in the other tests, so both spellings
  // have to reach the same route.
  const { json } = await api(`/customer/tests?city_code=BLR&${ids.join('&')}&limit=15`)
  expect(json.tests.map(({ velzinTestId }: { velzinTestId: number }) => velzinTestId)).toEqual(tests)
  expect(json.packages.map((each: { velzinPackageId: number }) => each.velzinPackageId)).toEqual(checkups)
  // The products come from the first tag of each group, so an empty first tag fails here even if
  // the others are filled.
  for (const group of [1, 2, 3, 4, 5, 6, 7]) {
    const { tags, first_tag_related_products: products } = (
      await api(`/tests_checkups_tagging/tag_group/?tag_group_id=${group}&city_code=BLR&limit=50&offset=0`)
    ).json
    expect(tags.length).toBeGreaterThanOrEqual(4)
    expect(products.length).toBeGreaterThan(0)
  }
})

test('a city may lack a test, or not book it yet', async () => {
  const { json } = await api(
    '/customer/tests/?city_code=HYD&velzin_test_ids=1010816&velzin_test_ids=56&limit=2',
  )
  // The list has one entry for two ids: 1010816 is dropped without an error, while 56 is still
  // given, with a status that tells it apart.
  expect(json.tests).toEqual([expect.objectContaining({ id: 56, status: 2 })])
})

test('search finds a test by any of its names and by its parameters, the closest first', async () => {
  expect((await search('BLR', 'cbc')).json.tests[0]).toMatchObject({ id: 40 })
  expect((await search('BLR', 'platelets')).json.tests.map(({ id }: { id: number }) => id)).toContain(40)
  expect((await search('BLR', 'nothing%20such')).json).toMatchObject({ tests: [], packages: [] })
  expect((await search('BLR', '')).json.tests.length).toBeGreaterThan(10)
  // City codes are compared exactly, so small letters are refused instead of being read as BLR.
  expect((await search('blr', 'cbc')).status).toBe(400)
})

test('earlier bookings are the customer’s own', async () => {
  const path = '/customer/previously-booked/?city_code=BLR&limit=10&offset=0'
  const { access } = company.signIn(KNOWN_NUMBERS.returning)
  const own = await ask(company.settings.API_HOST + path, { headers: bearer(access) })
  const ownTests = await ask(`${company.settings.API_HOST}${path}&product_type=test`, {
    headers: bearer(access),
  })
  // Nine is below the limit of 10, so nothing was cut off. Seven of them are tests, which leaves
  // two checkups.
  expect(own.json.products.length).toBe(9)
  expect(ownTests.json.products.length).toBe(7)
  // Without a token the answer is an empty list, not a refusal.
  expect((await api(path)).json.products).toEqual([])
})

test('a product with three ids goes by the master id in tags, and by the public one when asked for', async () => {
  const [found] = (await search('BLR', 'cobalamin')).json.tests
  expect([found.id, found.masterTestId, found.velzinTestId]).toEqual([5101, 6101, 107])
  const ids = 'velzin_test_ids=5101&velzin_test_ids=6101&velzin_test_ids=107'
  // All three ids are asked for and the limit has room for three, so the single result shows that
  // only one of them is a key to the test.
  expect((await api(`/customer/tests/?city_code=BLR&${ids}&limit=3`)).json.tests).toEqual([found])
  // Looks the tag up by the product's name, so the test doesn't depend on a tag's number.
  const tag = TAGS.find(({ products }) => products.some(({ name }) => name === found.testName))
  const { json } = await api(`/tests_checkups_tagging/products/?tag_id=${tag?.id}&city_code=BLR&limit=50`)
  // In a tag's list `id` is the master id 6101, while the search above gave 5101 as `id` for the
  // same test.
  expect(json.products).toContainEqual(expect.objectContaining({ id: 6101, velzinId: 107 }))
})

test('a product that a city doesn’t offer yet is in none of its lists', async () => {
  const tags = TAGS.filter(({ products }) => products.some(({ name }) => name === 'Dengue Rapid Test'))
  // The lists differ in shape, so their whole JSON is searched for the name. The limit of 50 on
  // tags keeps the product from being missed just because it is on a later page.
  const lists = (city: string) => [
    search(city, 'dengue'),
    search(city, ''),
    api(`/customer/tests/frequent/?group_by=masterTest&city_code=${city}`),
    ...tags.map(({ id }) => api(`/tests_checkups_tagging/products/?tag_id=${id}&city_code=${city}&limit=50`)),
  ]
  // BLR comes first as the counterpart: it shows that these lists do name the product where it is
  // offered. Without that, the check for HYD would also pass on lists that never had it.
  for (const { json } of await Promise.all(lists('BLR')))
    expect(JSON.stringify(json)).toContain('Dengue Rapid')
  for (const { json } of await Promise.all(lists('HYD')))
    expect(JSON.stringify(json)).not.toContain('Dengue Rapid')
})
