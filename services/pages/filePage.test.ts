/** @jest-environment node */
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { reportAddress } from '../orders/links'
import { ask } from '../testing/ask'

let company: Company

beforeAll(async () => {
  company = await startCompany()
})
afterAll(() => company.close())

function aReport() {
  const order = company.orders
    .ofCustomer(KNOWN_NUMBERS.ordering)
    .find(({ status }) => status === 'completed')!
  return reportAddress({ siteOrigin: company.settings.WEB }, order, order.patients[0]!)
}

/** As the app writes it: nothing in the location is encoded. */
const show = (location: string, rest = '&filename=Blood_Test.pdf') =>
  ask(`${company.settings.WEB}/file?filelocation=${location}${rest}`)

test('a file’s page finds the location with its own query, and the name behind it', async () => {
  const location = `${aReport()}&a=1`
  const { status, json: page } = await show(location)
  expect(status).toBe(200)
  expect(page).toContain(`data-location="${location.replaceAll('&', '&amp;')}"`)
  expect(page).toContain('Blood Test.pdf')
  expect((await show(location, '')).status).toBe(200)
  expect((await show(location, '&filename=Iron_&_zinc.pdf')).json).toContain('Iron &amp; zinc.pdf')
})

test.each([
  ['a key that doesn’t fit', () => aReport().replace('token=', 'token=x'), 403],
  ['a stranger’s file', () => 'https://elsewhere.example/x.pdf?a=1', 400],
  ['a file of this machine', () => 'file:///etc/hosts', 400],
  ['a script', () => 'javascript:alert(1)', 400],
  ['what is neither a PDF nor a picture', () => `${company.settings.WEB}/terms`, 415],
  ['nothing', () => '', 400],
])('%s isn’t shown, and the status says so', async (_what, location, status) => {
  expect((await show(location())).status).toBe(status)
})

test('only the files that a page needs are served from the reader’s package', async () => {
  const read = async (path: string) => (await ask(`${company.settings.WEB}/reader/${path}`)).status
  expect(await read('build/pdf.min.mjs')).toBe(200)
  for (const path of ['build/..%2F..%2Fpackage.json', 'constructor/name', 'build/missing.mjs'])
    expect(await read(path)).toBe(404)
})
