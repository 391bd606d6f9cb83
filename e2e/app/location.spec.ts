/*
 * Checks which city the app searches in, for a position that is served, unserved or refused, and
 * when the list of cities fails. The city is read from the city_code of the requests in the
 * company's log, not from the screen. Tests wait with hasSettled before they count requests,
 * because a request that is still to come would make an empty list prove nothing.
 */
import type { Company } from '../../services/company'
import { expect, test } from '../support/app'

const SERVICEABILITY = { path: '/order/location/serviceable/' }
const FIRST_RESULTS = { path: '/v1/search/aggregated' }

/** The cities for which the app has asked for its first search results, in order. */
const citiesUsed = (company: Company) =>
  company.log.find(FIRST_RESULTS).map(({ query }) => new URLSearchParams(query).get('city_code'))

/** The update check comes when the app has all data about the customer, with the city. */
const hasSettled = (company: Company) =>
  expect.poll(() => company.log.last({ path: '/updates/' })?.status).toBe(200)

test('the phone’s position decides on the city once; later starts remember it', async ({ app, company }) => {
  await app.open({ as: 'delhi', at: 'noida' })
  await hasSettled(company)
  // Exactly one entry: a first search in the default city, corrected afterwards, would leave two.
  expect(citiesUsed(company)).toEqual(['NOA'])
  expect(company.log.find(SERVICEABILITY)).toHaveLength(1)

  // Without this, the requests of the first start would count for the second, and hasSettled would
  // be content with the old update check.
  company.log.clear()
  await app.restart()
  await hasSettled(company)
  expect(citiesUsed(company)).toEqual(['NOA'])
  expect(company.log.find(SERVICEABILITY)).toHaveLength(0)
})

test('a customer outside all served cities is told so once', async ({ app, company, page }) => {
  const notice = page.getByRole('dialog').getByText('We are available in')
  await app.open({ as: 'unserved', at: 'jaipur' })
  await expect(notice).toBeVisible()
  await app.expectAccessible()
  await hasSettled(company)
  expect(citiesUsed(company)).toEqual(['BLR'])
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(notice).toBeHidden()

  company.log.clear()
  await app.restart()
  await hasSettled(company)
  // The position is checked again at this start and is refused again, so the notice stays away
  // although its cause is still there.
  expect(company.log.find(SERVICEABILITY).at(-1)?.status).toBe(400)
  await expect(notice).toBeHidden()
})

test('the notice about an unserved position waits until an update has been dealt with', async ({
  app,
  company,
  page,
}) => {
  // The bound 4.1.3 lies just above the 4.1.2 that the app is opened with, so the update screen
  // comes, and enableSkip lets the customer pass it.
  company.remoteConfig.set('APP_UPDATE_CONFIG', {
    enableForceUpdate: true,
    enableForVersionsLessThan: '4.1.3',
    updateScreenDetails: { enableSkip: true },
  })
  await app.open({ as: 'unserved', at: 'jaipur', settings: { APP_VERSION: '4.1.2' } })
  // The refusal has to arrive while the update screen still stands. Otherwise the notice would
  // have nothing to wait for.
  await expect.poll(() => company.log.last(SERVICEABILITY)?.status).toBe(400)
  await page.getByRole('button', { name: 'Skip for now' }).click()
  await expect(page.getByRole('dialog').getByText('We are available in')).toBeVisible()
})

test('a customer who keeps the position private starts in Bengaluru', async ({ app, company, page }) => {
  await app.open({ as: 'delhi', at: 'refused' })
  await hasSettled(company)
  expect(citiesUsed(company)).toEqual(['BLR'])
  expect(company.log.find(SERVICEABILITY)).toHaveLength(0)
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('without the list of cities the app starts in Bengaluru, and catches up later', async ({
  app,
  company,
}) => {
  company.faults.add({ path: '/hub/cities/', harm: { kind: 'refused', status: 502 } })
  await app.open({ as: 'delhi', at: 'noida' })
  await hasSettled(company)
  expect(citiesUsed(company)).toEqual(['BLR'])

  company.faults.clear()
  await app.restart()
  // Only the last search counts, since the app may begin with the city it used before and change
  // over when the list arrives.
  await expect.poll(() => citiesUsed(company).at(-1)).toBe('NOA')
})
