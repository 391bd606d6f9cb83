/*
 * Gives the app answers that arrive in time but hold the wrong thing, such as a portal's page,
 * missing parts or values of another type. A fault swaps the answer on one path or on all of them,
 * and the tests then look at the screen, the requests and the kept state. Several restart the app,
 * because a bad answer can also do harm through what it leaves in the store.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { askForCode, codeField, press, signIn } from '../support/signInSteps'

const CUSTOMER = { path: '/customer/', method: 'GET' }
const SERVICEABILITY = { path: '/order/location/serviceable/' }
const FIRST_RESULTS = { path: '/v1/search/aggregated' }

const PORTAL = { kind: 'portal' } as const
/**
 * With the default status of 200 this harm isn't a refusal at all, but a successful answer with a
 * body of the test's choice.
 */
const answering = (body: unknown, status = 200) => ({ kind: 'refused', status, body }) as const

const notice = (page: Page) => page.getByText('We are available in')

/** The app asks for its first search results as soon as it has decided on a city. */
const cityUsed = (company: Company) =>
  new URLSearchParams(company.log.last(FIRST_RESULTS)?.query).get('city_code')

for (const [what, harm] of [
  ['a Wi-Fi portal’s page', PORTAL],
  ['one token of the two', answering({ access: 'alone' })],
] as const)
  test(`${what} at the code check signs nobody in, and the next try does`, async ({ app, company, page }) => {
    await app.open()
    await askForCode(page, KNOWN_NUMBERS.returning)
    company.faults.add({ path: '/user/otp/validate/', harm, times: 1 })
    // Filling in the code sends it without a press. The fault is used up by that, so the same code
    // succeeds with Proceed.
    await codeField(page).fill(company.otpFor(KNOWN_NUMBERS.returning))
    await expect(page.getByText('Please try again')).toBeVisible()
    // The auth slice may not be stored yet, which counts as not signed in.
    expect((await app.kept('auth'))?.isLoggedIn).toBeFalsy()
    await press(page, 'Proceed')
    await expect(app.tab('Home')).toBeVisible()
  })

test('a start behind a Wi-Fi portal forgets nothing, and asks again', async ({ app, company, page }) => {
  await app.open({ as: 'returning' })
  // The record must be in the store before it is remembered, or there would be nothing to forget.
  await expect.poll(() => app.kept('user')).toMatchObject({ order_count_data: { app_order_count: 3 } })
  const before = await app.kept('user')

  // No path is given, so each request to the company meets the portal.
  company.faults.add({ harm: PORTAL })
  company.log.clear()
  await app.restart()
  await expect(app.tab('Home')).toBeVisible()
  // The start and Home send one request each. The third request is another try.
  await expect.poll(() => company.log.find(CUSTOMER).length).toBeGreaterThan(2)
  // Fields may have been added, but those from before must be unchanged.
  expect(await app.kept('user')).toMatchObject(before)
})

for (const [what, harm] of [
  ['a Wi-Fi portal’s page', PORTAL],
  ['a busy service', answering({ error: 'Too many requests.' }, 429)],
] as const)
  test(`${what} doesn’t say that Bengaluru is unserved`, async ({ app, company, page }) => {
    company.faults.add({ ...SERVICEABILITY, harm })
    await app.open({ as: 'returning' })
    await expect.poll(() => cityUsed(company)).toBe('BLR')
    await app.tab('Tests').click()
    // Checked after the city is decided and Tests is open; earlier the notice might merely not
    // have been drawn yet.
    await expect(notice(page)).toBeHidden()
  })

test('a customer whose record comes as a list is not asked for her name', async ({ app, company, page }) => {
  // The result should be a record. An empty list has no name in it, yet that doesn't mean that the
  // customer has none.
  const mend = company.faults.add({ ...CUSTOMER, harm: answering({ result: [] }) })
  await app.open()
  await signIn(page, company, KNOWN_NUMBERS.returning)
  await expect(page.getByText('This is taking longer than usual')).toBeVisible()
  await expect(page.getByLabel('Full Name')).toBeHidden()
  mend()
  // The app asks again in its own time, so this wait is longer.
  await expect(app.tab('Home')).toBeVisible({ timeout: 20_000 })
})

test('a live city without a code leaves the others served', async ({ app, company }) => {
  // Changes the company's own list before the app opens, so the first answer already has the city
  // without its code.
  Object.assign(company.cities[0]!, { city_code: null })
  await app.open({ as: 'delhi', at: 'noida' })
  await expect.poll(() => cityUsed(company)).toBe('NOA')
})

test('a city that has closed since yesterday is left when the new list comes', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: 'delhi', at: 'noida' })
  await expect.poll(() => cityUsed(company)).toBe('NOA')

  company.cities.find(city => city.city_code === 'NOA')!.live = false
  // The delay lets the app start with the city it has kept, before the list that closes it
  // arrives.
  company.faults.add({ path: '/hub/cities/', harm: { kind: 'slow', ms: 1_500 } })
  await app.restart()
  await expect(notice(page)).toBeVisible()
  await expect.poll(() => cityUsed(company)).toBe('BLR')
})

// The first is a text where a list belongs, the second a list whose one entry is no order.
for (const data of ['none', [null]])
  test(`orders that come as ${JSON.stringify(data)} count as none`, async ({ app, company }) => {
    company.faults.add({ path: '/customer/orders/', harm: answering({ data }) })
    await app.open({ as: 'returning' })
    // The update check comes when the app has all data about the customer, with the orders.
    await expect.poll(() => company.log.last({ path: '/updates/' })?.status).toBe(200)
    await expect(app.tab('Home')).toBeVisible()
  })

/** All records that a start reads, each with the fields that the app uses. */
const READ_AT_START = {
  '/user/': ['result'],
  '/customer/': ['result'],
  '/customer/orders/': ['data'],
  '/hub/cities/': ['cities'],
  '/order/reasons/': [],
  '/v1/search/aggregated': ['tests', 'packages', 'logisticTat'],
  '/customer/tests/': ['tests', 'packages'],
  [SERVICEABILITY.path]: ['city_code'],
}

const OF_WRONG_KINDS = {
  id: {},
  uuid: [],
  mobile_number: {},
  first_name: {},
  order_count_data: 'x',
  city_code: 7,
}

for (const [what, value] of Object.entries({
  texts: 'ok',
  'lists of null': [null],
  'records of wrong fields': OF_WRONG_KINDS,
}))
  test(`answers full of ${what} stop neither this start nor the next one`, async ({ app, company, page }) => {
    for (const [path, fields] of Object.entries(READ_AT_START)) {
      // With the value 'ok' the search answers { tests: 'ok', packages: 'ok', logisticTat: 'ok' }.
      // A path without fields, such as the reasons, gets the value itself as its body.
      const body = fields.length > 0 ? Object.fromEntries(fields.map(field => [field, value])) : value
      company.faults.add({ path, harm: answering(body) })
    }
    await app.open({ as: 'returning', cart: { 40: 349 } })
    // Waits until each of the bad answers has been given; otherwise the checks below could pass
    // before the app met them.
    for (const path of Object.keys(READ_AT_START))
      await expect.poll(() => company.log.last({ path })?.status, path).toBe(200)
    await app.tab('Tests').click()
    await expect(app.tab('Tests')).toHaveAttribute('aria-selected', 'true')
    // The cart from before the start must outlast the answers about its tests.
    expect(await app.kept('newCart')).toMatchObject({ testIds: ['40'] })
    // Looks for traces of the wrong record: a uuid or mobile number that is a list or an object,
    // or the text "x". An empty store gives undefined, hence the empty text.
    expect(JSON.stringify(await app.kept('user')) ?? '').not.toMatch(/"(uuid|mobile_number)":[[{]|"x"/)

    // The answers are good again, so only what the first start has stored could still stop the
    // second.
    company.faults.clear()
    await app.restart()
    await expect(app.tab('Home')).toBeVisible()
  })
