/** @jest-environment node */
import { asOrderRecord } from '@/core/api/orderRecords'
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { ask, bearer } from '../testing/ask'

const MINUTE_MS = 60_000
let now: number
let company: Company

beforeEach(async () => {
  now = Date.parse('2026-03-02T04:00:00Z')
  company = await startCompany({ now: () => now })
})
afterEach(() => company.close())

const orderOf = (id: string) => company.orders.all().find(order => order.id === id)!

function details(id: string, token = orderOf(id).uuid) {
  const { access } = company.signIn(KNOWN_NUMBERS.returning)
  const query = `oms_request_id=${id}&token=${token}`
  return ask(`${company.settings.API_HOST_V4}/order/details/?${query}`, { headers: bearer(access) })
}

const withoutGaps = (value: unknown): unknown => JSON.parse(JSON.stringify(value))

test('an order shows itself whole, and only to who has its token', async () => {
  const { json } = await details('BLR7101834')
  expect(withoutGaps(asOrderRecord(json.data))).toEqual(json.data)
  expect((await details('BLR7101834', orderOf('BLR7204118').uuid)).status).toBe(404)
})
