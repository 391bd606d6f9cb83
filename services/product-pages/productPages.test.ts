/** @jest-environment node */
import { catalogueOf } from '../catalogue/cityCatalogue'
import { CHECKUPS, TESTS } from '../catalogue/products'
import { type Company, startCompany } from '../company'
import { tryCode } from '../pricing/coupons'
import { ask } from '../testing/ask'
import { GUIDES } from './guides'

let company: Company
let documents: any[]

/**
 * Any type other than "test" asks for the package page. The city defaults to Mumbai, so a test
 * names one only when it wants another catalogue.
 */
const page = (type: string, id: number, city = 'MUM') =>
  ask(
    `${company.settings.CMS_API_HOST}/product_page/${type === 'test' ? 'test' : 'package'}_pdp/${city}/${id}`,
    {
      headers: { 'App-Version': '4.2.0', 'Client-Code': 'android' },
    },
  )

/**
 * Searches the JSON text of all pages at once. Matches come back without duplicates and sorted by
 * character code, so expected lists must be sorted too, capitals before small letters. No match
 * gives an empty list, because a Set made from null is empty.
 */
const found = (pattern: RegExp) => [...new Set(JSON.stringify(documents).match(pattern))].sort()

beforeAll(async () => {
  company = await startCompany()
  documents = []
  // Pages are fetched one after another, so each document has the same index as its guide. The
  // check of `documents[0]` further down relies on that.
  for (const { type, id } of GUIDES) documents.push((await page(type, id)).json)
}, 30_000)
afterAll(() => company.close())

test('compared checkups and the banners’ products have a "v2" page, and about half of the rest', () => {
  const compared = CHECKUPS.filter(({ isCompared }) => isCompared).map(({ publicId }) => publicId)
  const wanted = [
    ...[...compared, 1005, 1016, 1024, 3105].map(id => `checkup ${id}`),
    ...[40, 56, 79, 95, 139, 818, 1010816].map(id => `test ${id}`),
  ]
  // `arrayContaining` lets GUIDES hold more than these products, in any order.
  expect(GUIDES.map(({ type, id }) => `${type} ${id}`)).toEqual(expect.arrayContaining(wanted))
  expect(documents.filter(({ version }) => version !== 'v2')).toEqual([])
  // With one digit of precision the ratio may differ from 0.5 by less than 0.05.
  expect(GUIDES.length / (TESTS.length + CHECKUPS.length)).toBeCloseTo(0.5, 1)
  expect(GUIDES.filter(({ what, whoFor, reading }) => !what || !whoFor || !reading)).toEqual([])
})

test('together they use every kind of item, marker and block, and none, one and several offers', () => {
  expect(found(/(?<="key":")[^"]+/g)).toEqual([
    ...['BlogsCarousel', 'ImageBannersProductPage', 'ProductVideo', 'UserBookedProductCarousel'],
    ...['expandable-info-set', 'faqs', 'heading1', 'heading2', 'image', 'list', 'paragraph'],
    ...['read-more-button', 'table'],
  ])
  // Finds a word between "{" and "[" plus a digit, which is how a marker stands inside a text.
  expect(found(/(?<=\{)\w+(?=\[\d)/g)).toEqual(['bold', 'href'])
  expect(new Set(documents.map(({ productData }) => productData.couponCard.length))).toEqual(
    new Set([0, 1, 2]),
  )
  // JSON leaves out undefined properties and writes NaN as null, so a match here can only come
  // from a name or a text into which such a value was inserted.
  expect(found(/undefined|NaN/g)).toEqual([])
})

test('an offer promises what its coupon takes off that product', () => {
  for (const { productInformation, couponCard } of documents.map(({ productData }) => productData))
    for (const { couponCode, shortDescription } of couponCard) {
      const itemsRupees = productInformation.consumerPrice
      // One of the two groups is filled, for rupees or for percent. A description of another form
      // leaves both undefined, and the promise becomes NaN.
      const [, rupees, percent] = /^(?:₹(\d+)|(\d+)%) off/.exec(shortDescription) ?? []
      // 15% of ₹333 is 49.95, which counts as 50.
      const promised = Number(rupees ?? Math.round((itemsRupees * Number(percent)) / 100))
      expect(tryCode(couponCode, { itemsRupees, chargesRupees: 0, isNewCustomer: true }).discount).toBe(
        promised,
      )
    }
})

test.each([
  ['Chlamydia PCR', 175, ['Urine sample'], /^Pass no urine/],
  ['HPV Screening', 180, ['Swab sample'], /^Choose a day without your period/],
  ['Basic Fever Panel', 145, ['Blood sample', 'Urine sample'], /^Collect the middle/],
])('%s asks for its own samples, given in its own way', async (_name, id, samples, advice) => {
  const { requisites, thingsToConsider } = (await page('test', id)).json.productData.productInformation
  // The last two requisites are not about samples. The remaining list must have the same length as
  // the expected one, so an extra sample fails too.
  expect(requisites.slice(0, -2)).toMatchObject(samples.map(label => ({ label })))
  expect(thingsToConsider).toEqual([expect.stringMatching(advice)])
})

test('every picture and page that they name is served', async () => {
  const missing: string[] = []
  for (const address of found(/http:[^"]+/g)) if ((await ask(address)).status !== 200) missing.push(address)
  expect(missing).toEqual([])
  expect((await ask(documents[0].config.pageWebUrl)).json).toContain('<h1>Complete Blood Count</h1>')
}, 30_000)

test('a checkup goes by its public id, and it and its cards have the city’s prices', async () => {
  const { productData, config } = (await page('checkup', 1003)).json
  const { tests, checkups } = catalogueOf('MUM')
  const { consumerPrice, totalTestsPrice } = checkups.get(1003) ?? {}
  expect(productData.productInformation).toMatchObject({
    id: 1003,
    masterPackageId: 6201,
    consumerPrice,
    strikeOffPrice: totalTestsPrice,
  })
  const ferritin = tests.get(118)
  expect(config.mWeb.sections[0].data.products).toContainEqual(
    expect.objectContaining({ ...ferritin, type: 'test', price: ferritin?.consumerPrice }),
  )
})

test.each([
  ['does not list', 1010816],
  ['lists but does not offer yet', 56],
])('a test that a city %s has no page there', async (_case, id) => {
  // Both tests have a page in Mumbai, as the first test shows, so the 404 comes from the city.
  expect((await page('test', id, 'HYD')).status).toBe(404)
})
