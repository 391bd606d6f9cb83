/** @jest-environment node */
import { asHealthRecordsDetails, asTimelineResponse } from '@/core/api/healthRecords'
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { ask, bearer } from '../testing/ask'

let now: number
let company: Company
beforeEach(async () => {
  now = Date.parse('2026-03-02T09:30:00+05:30')
  company = await startCompany({ now: () => now })
})
afterEach(() => company.close())

type Call = { method?: string; json?: unknown; headers?: Record<string, string>; body?: string }

const asCustomer = (kind: keyof typeof KNOWN_NUMBERS) => {
  const { access } = company.signIn(KNOWN_NUMBERS[kind])
  return (path: string, { headers, ...call }: Call = {}) =>
    ask(company.settings.API_HOST + path, { ...call, headers: { ...headers, ...bearer(access) } })
}

test('timeline and records hold nothing that the app can’t read', async () => {
  const call = asCustomer('returning')
  const { json: timeline } = await call('/health_profile/timeline/')
  const { json: records } = await call('/health_record/details/')
  for (const entry of timeline.timeline)
    expect(timeline[entry.type]).toContainEqual(expect.objectContaining({ id: entry.id }))
  expect(asTimelineResponse(timeline)).toMatchObject({ timeline: timeline.timeline })
  expect(JSON.parse(JSON.stringify(asHealthRecordsDetails(records)))).toEqual(records)
})
