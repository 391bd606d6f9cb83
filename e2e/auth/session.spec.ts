import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'

const RENEWAL = { path: '/user/refresh/token/' }
const HOME_HAS_LOADED = { path: '/customer/orders/' }

/** The app was left open over night: its access token has run out. */
test.beforeEach(async ({ app, company }) => {
  // The start's own requests get their answers during the loading dots, before Home asks again.
  await app.open({ as: 'returning', wholeStart: true })
  await expect.poll(() => company.log.last(HOME_HAS_LOADED)?.status).toBe(200)
  // The last requests of a start.
  await expect.poll(() => company.log.find({ path: '/order/reasons/' })).toHaveLength(2)
  company.tokens.expire()
  company.log.clear()
})

test('requests that are refused together share one renewal, and each is sent once more', async ({
  app,
  company,
}) => {
  await app.restart()
  await expect.poll(() => company.log.last(HOME_HAS_LOADED)?.status).toBe(200)

  expect(company.log.find(RENEWAL)).toHaveLength(1)
  const outcomes = (path: string) => company.log.find({ path }).map(({ status }) => status)
  expect(outcomes('/user/')).toEqual([401, 200])
  // Home asks for the customer once more, before or after the end of the renewal.
  await expect.poll(() => outcomes('/customer/').join(' ')).toMatch(/^(401 ){1,2}200 200$/)
})

test('a renewal whose answer gets lost signs nobody out', async ({ app, company, page }) => {
  company.faults.add({ ...RENEWAL, harm: { kind: 'broken' }, times: 1 })
  await app.restart()
  await expect(app.tab('Home')).toBeVisible()
  await expect.poll(() => company.log.last({ path: '/customer/' })?.status).toBe(200)
  await expect(page.getByRole('tablist')).toBeVisible()
})

test('a forbidden renewal signs out, also on the company’s web pages', async ({
  app,
  company,
  context,
  page,
}) => {
  const website = await context.newPage()
  await website.goto(company.settings.WEB)
  const keptByWebsite = () => website.evaluate(() => [document.cookie, ...Object.keys(localStorage)])
  await website.evaluate(() => {
    localStorage.setItem('name', 'Meera')
    document.cookie = 'access_token=secret; path=/'
  })
  expect(await keptByWebsite()).toEqual(['access_token=secret', 'name'])

  company.tokens.revoke(KNOWN_NUMBERS.returning)
  await page.bringToFront()
  await app.restart()
  await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
  await expect.poll(keptByWebsite).toEqual([''])
  // The app's own store stays: the next customer needs the city in it.
  expect(await page.evaluate(() => localStorage.getItem('fast/location'))).toContain('Bengaluru')
})
