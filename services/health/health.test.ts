/** @jest-environment node */
import { asHealthRecordsDetails, asTimelineResponse } from '@/core/api/health/healthRecords'
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { resultsOf } from '../laboratory/report'
import type { Order } from '../orders/order'
import { ask, type Ask, askAs, bearer, form } from '../testing/ask'

/**
 * The ids of the customer and the family in the data set. The customer's own comes first and works
 * as a member id too.
 */
const [SELF, HUSBAND, DAUGHTER, MOTHER, MOTHERS_TWIN] = [2001, 2002, 2003, 2004, 2005]

let company: Company
// Each test starts a company of its own, so changes don't reach the next test. The clock stands
// still at 20:30 UTC, which is 02:00 on the next day in India, so a date taken in the wrong zone
// shows.
beforeEach(async () => {
  company = await startCompany({ now: () => Date.parse('2026-03-02T20:30:00Z') })
})
afterEach(() => company.close())

const asCustomer = (kind: keyof typeof KNOWN_NUMBERS) => askAs(company, kind)

/**
 * Without a member the query is left out altogether, and the request names no person.
 */
const timelineOf = async (call: Ask, member?: number) =>
  (await call(`/health_profile/timeline/${member ? `?customer_relation_id=${member}` : ''}`)).json

/**
 * The answer groups the records of a kind in lists under keys; the tests need them as one flat
 * list.
 */
const listed = async (call: Ask, kind: 'reports' | 'prescriptions' | 'invoices', query = '') => {
  const { result } = (await call(`/health_record/details/?${query}`)).json
  return Object.values<any[]>(result[kind]).flat()
}

/**
 * Characters of several bytes, an empty line and a line that begins with two hyphens are what a
 * parser of multipart forms could cut or re-encode. The content has to survive them.
 */
const SCAN = { fileName: 'Scan.pdf', type: 'application/pdf', content: '%PDF-1.4 µ ✓\r\n\r\n--x' }

/**
 * Checks the status here, so that a refused upload fails at once and not later as a missing
 * record.
 */
async function upload(call: Ask, type: 'report' | 'prescription') {
  const { status, json } = await call('/health_record/', form({ type, record_file: SCAN }))
  expect(status).toBe(201)
  return json.result
}

test('timeline and records hold nothing that the app can’t read, and the daughter has nothing', async () => {
  const call = asCustomer('returning')
  const timeline = await timelineOf(call)
  const { json: records } = await call('/health_record/details/')
  // An entry of the timeline holds just an id and a type. The type is the name of the list in
  // which the record itself has to stand.
  for (const { id, type } of timeline.timeline)
    expect(timeline[type]).toContainEqual(expect.objectContaining({ id }))
  // The times are texts of one format without a zone, so sorting them as text sorts them by time.
  // The copy is needed because `sort` changes its array.
  const times = timeline.timeline.map(({ timestamp }: any) => timestamp)
  expect(times).toEqual([...times].sort().reverse())
  // The app's own reader must keep all the entries: `toMatchObject` also compares the length of
  // arrays.
  expect(asTimelineResponse(timeline)).toMatchObject({ timeline: timeline.timeline })
  expect(JSON.parse(JSON.stringify(asHealthRecordsDetails(records)))).toEqual(records)
  expect((await timelineOf(call, DAUGHTER)).timeline).toEqual([])
})

describe('an order for two', () => {
  let order: Order
  let call: Ask
  // Runs after the outer `beforeEach`, so the company is there. The check of the patients guards
  // the tests below, which rely on their order.
  beforeEach(() => {
    call = asCustomer('returning')
    order = company.orders.ofCustomer(KNOWN_NUMBERS.returning)[0]!
    expect(order.patients).toMatchObject([{ memberId: SELF }, { memberId: HUSBAND }])
  })

  test('gives each their own report once it is complete and paid: the same one wherever it stands', async () => {
    // The API takes the access token as a bearer, the web page takes both tokens as cookies.
    const { access, refresh } = company.signIn(KNOWN_NUMBERS.returning)
    const cookie = `access_token=${access}; refresh_token=${refresh}`
    // Either half alone isn't enough: first some results are missing, then only the payment is.
    // The second status stays while `setPaid` supplies the last condition.
    for (const status of ['partial_reports_ready', 'reports_ready_payment_not_completed'] as const) {
      company.orderDesk.setStatus(order, status)
      expect((await timelineOf(call, HUSBAND)).vz_reports).not.toContainEqual(
        expect.objectContaining({ id: order.patients[1]!.id }),
      )
    }
    company.orderDesk.setPaid(order, true)

    const path = `/order/details/?oms_request_id=${order.id}&token=${order.uuid}`
    const tracked = await ask(company.settings.API_HOST_V4 + path, { headers: bearer(access) })
    // The tracked order lists its patients in the same order as `order.patients`, so one index
    // serves both.
    for (const [index, patient] of order.patients.entries()) {
      const { vz_reports: reports } = await timelineOf(call, patient.memberId)
      const [record] = await listed(call, 'reports', `customer_relation_id=${patient.memberId}`)
      const address = tracked.json.data.patient_information[index].reportURL
      // In India it is the third of March already.
      expect(reports[0]).toMatchObject({ report_url: address, timestamp: '2026-03-03T02:00:00.000' })
      expect(record).toMatchObject({ id: patient.id, report_url: address, patient_name: patient.name })

      const { json: file } = await ask(address)
      // `ask` gives the body as `json` even if it is plain text, so the page can be searched as a
      // string.
      const { json: page } = await ask(`${company.settings.WEB}/report/content?order=${patient.id}`, {
        headers: { cookie },
      })
      // The expected values come from the same function for the file and for the page. The count
      // below keeps the loop from passing on an empty list.
      const results = resultsOf(order, patient).flatMap(test => test.results)
      expect(results.length).toBeGreaterThan(2)
      expect(file).toContain(`(${patient.name})`)
      expect(file).toContain('(3 March 2026)')
      for (const { parameter, written, usual } of results) {
        for (const text of [parameter.name, usual]) expect(file).toContain(`(${text})`)
        // There is no closing parenthesis here, unlike with the name and the usual range, because
        // more text may follow the value.
        expect(file).toContain(`(${written}`)
        expect(page).toContain(`${parameter.name}</h3><strong>${written} `)
      }
    }
  })

  // `resultsOf` goes by the order's status at the time of the call. The same order object
  // therefore gives two tests at first and more than ten once it is completed.
  test('has a first report with the tests that are ready', async () => {
    const [patient] = company.orders.all().find(({ id }) => id === 'HYD7290104')!.patients
    const partial = company.orders.all().find(({ id }) => id === 'HYD7290104')!
    const ready = resultsOf(partial, patient!).map(({ test }) => test)
    expect(ready).toEqual(['Complete Blood Count', 'HbA1c'])
    company.orderDesk.setStatus(partial, 'completed')
    expect(resultsOf(partial, patient!).length).toBeGreaterThan(10)
  })
})

test('an uploaded file comes back unchanged to anybody with its full address', async () => {
  const call = asCustomer('returning')
  const { report_url: address } = await upload(call, 'report')
  expect(address).toMatch(/\.pdf\?/)
  expect(await ask(address)).toEqual({ status: 200, type: SCAN.type, json: SCAN.content })
  const [others] = await listed(call, 'prescriptions')
  // Puts the signature of another file, a prescription, into this address. It must not open the
  // report, and neither must the address without its query.
  const elsewhere = address.replace(/signature=.*/, /signature=.*/.exec(others.prescription_url)![0])
  expect((await ask(elsewhere)).status).toBe(403)
  expect((await ask(address.replace(/\?.*/, ''))).status).toBe(403)

  // The name ends in .pdf like the one above, but that doesn't get an HTML file accepted.
  const page = { fileName: 'x.pdf', type: 'text/html', content: '<script>' }
  expect((await call('/health_record/', form({ type: 'report', record_file: page }))).status).toBe(400)
})

test('a bookmark, a move and a deletion show in the timeline and in the records', async () => {
  const call = asCustomer('returning')
  const change = (fields: object) => call('/health_record/', { method: 'PATCH', json: fields })
  const [own] = await listed(call, 'reports', `customer_relation_id=${MOTHER}&x`)
  // Goes through the same steps with a fresh upload and with a report that was there before.
  for (const { id } of [await upload(call, 'report'), own]) {
    await call(`/health_record/report/${id}/`, { method: 'PATCH', json: { is_bookmarked: true } })
    const { timeline: bookmarked } = (await call('/health_profile/timeline/?bookmarked=true&reports=true'))
      .json
    // The report just marked and one that was marked from the start. It is two in the second round
    // as well, because the first round ends by deleting its record.
    expect(bookmarked.length).toBe(2)

    const source = { record_id: id, source_type: 'report' }
    // Changes the kind and the person in one request. From here on the record has to be addressed
    // as a prescription, its current kind.
    const moved = { ...source, destination_type: 'prescription', customer_relation_id: DAUGHTER }
    expect((await change(moved)).status).toBe(200)
    // The timeline calls prescriptions `consultations`. The list has exactly one entry, as the
    // daughter had nothing before and the first round leaves nothing with her.
    expect(await timelineOf(call, DAUGHTER)).toMatchObject({ timeline: [{ id, type: 'consultations' }] })
    const daughters = () => listed(call, 'prescriptions', `customer_relation_id=${DAUGHTER}`)
    expect(await daughters()).toMatchObject([{ id, customer_relation_id: DAUGHTER }])
    expect(await listed(call, 'reports')).not.toContainEqual(expect.objectContaining({ id }))

    await change({ record_id: id, source_type: 'prescription', attach_to_self: true })
    const myOwn = await listed(call, 'prescriptions', 'get_self_records=true')
    // A record of the customer's own is told by the absence of this field, not by the customer's
    // id in it.
    expect(myOwn.find(record => record.id === id)).not.toHaveProperty('customer_relation_id')

    const json = { record_id: id, type: 'prescription' }
    expect((await call('/health_record/', { method: 'DELETE', json })).status).toBe(204)
    expect((await timelineOf(call)).timeline).not.toContainEqual(expect.objectContaining({ id }))
    expect(await listed(call, 'prescriptions')).not.toContainEqual(expect.objectContaining({ id }))
  }
})

test('notes, readings and consultations change as their cards ask', async () => {
  const call = asCustomer('returning')
  const patch = (path: string, json: object) => call(path, { method: 'PATCH', json })
  // Fetches the timeline anew at each call, so it shows what the server has stored. It gives
  // undefined for a record that is gone.
  const find = async (list: string, id: number) =>
    (await timelineOf(call, MOTHER))[list].find((record: any) => record.id === id)

  await patch('/health_profile/prescription/7202/', { doctor_id: 4002 })
  expect(await find('consultations', 7202)).toMatchObject({ doctor_name: 'Dr Anil Menon' })

  const [photo] = (await find('self_notes', 7303)).asset_urls
  const files = [1, 2].map(page => ({ fileName: `${page}.jpg`, type: 'image/jpeg', content: `Page ${page}` }))
  // Form fields travel as text. The server has to read 'false' as false, though a text that isn't
  // empty counts as true in JavaScript.
  const note = { customer_relation_id: MOTHER, is_bookmarked: 'false', deletion_files: photo, files }
  await call('/health_profile/self_note/7303/', { method: 'PATCH', ...form(note) })
  const { asset_urls: photos, ...changed } = await find('self_notes', 7303)
  expect(changed).toMatchObject({ title: 'New tablets', is_bookmarked: false })
  expect(photos.join()).not.toContain(photo)
  // The old photo is gone and the two new ones are in, from a single request.
  expect(photos.join().split(',').length).toBe(2)
  const served = await Promise.all(photos.map((address: string) => ask(address)))
  // `Promise.all` keeps the order of the addresses, so this also checks that the photos stand in
  // the order in which they were sent.
  expect(served.map(({ json }) => json)).toEqual(['Page 1', 'Page 2'])

  // Readings are addressed by their kind, person and time instead of their id. The trend is taken
  // before the deletion, for the comparison of lengths at the end.
  const { timestamp, trend } = await find('vitals', 7600)
  const moment = { customer_relation_id: MOTHER, recorded_at: timestamp }
  await call('/health_profile/vitals/blood-sugar/bookmarks/', { json: { ...moment, action: 'add' } })
  expect((await find('vitals', 7600)).is_bookmarked).toBe(true)
  const query = new URLSearchParams({ ...moment, customer_relation_id: String(MOTHER) })
  await call(`/health_profile/vitals/blood-sugar/?${query}`, { method: 'DELETE' })
  expect(await find('vitals', 7600)).toBeUndefined()
  // The other reading's trend covers the deleted one too, so it has to be shorter by one.
  expect((await find('vitals', 7601)).trend.length).toBe(trend.length - 1)
})

/**
 * Method, path and body of requests that name people or records of the customer `returning`. A new
 * route that takes such an id belongs in this list.
 */
const others: [string, string, object?][] = [
  ['GET', `/health_profile/timeline/?customer_relation_id=${MOTHER}`],
  ['GET', `/health_record/details/?customer_relation_id=${MOTHER}`],
  ['PATCH', '/health_record/', { record_id: 7101, source_type: 'report', attach_to_self: true }],
  ['DELETE', '/health_record/', { record_id: 71018341, type: 'report' }],
  ['PATCH', '/health_record/report/71018341/', { is_bookmarked: true }],
  ['PATCH', '/report/external_report/8101/', { report_parsing_feedback: false }],
  ['PATCH', '/health_profile/prescription/7201/', { is_bookmarked: false }],
  ['DELETE', '/health_profile/prescription/7201/'],
  ['DELETE', '/health_profile/self_note/7301/'],
  ['POST', `/customer/relation/${MOTHER}/health_profile/`, { activity_level: 'daily' }],
  ['POST', '/customer/disease/', { diseases: ['Asthma'], customer_relation_id: MOTHER }],
  ['PATCH', '/customer/disease/7801/', { is_deleted: true }],
  ['GET', `/health_profile/important_investigations/?customer_relation_id=${MOTHER}`],
  [
    'PATCH',
    `/health_profile/important_investigations/bookmarks/?action=add&customer_relation_id=${MOTHER}`,
    { investigation_id: 101 },
  ],
  ['GET', `/health_profile/account/${MOTHER}/`],
  ['PATCH', `/health_profile/account/${MOTHER}/`, { blood_type: 'A+' }],
  [
    'PATCH',
    '/health_profile/account/health_tag/',
    { customer_relation_id: MOTHER, health_conditions: [], family_conditions: [] },
  ],
]
test('nobody reads or changes another customer’s records', async () => {
  const [owner, stranger] = [asCustomer('returning'), asCustomer('delhi')]
  const whole = async () => [await timelineOf(owner), (await owner('/health_record/details/')).json]
  const before = await whole()
  // The path stands on both sides of the comparison so that a failure names its request.
  for (const [method, path, json] of others)
    expect([path, (await stranger(path, { method, json })).status]).toEqual([path, 404])
  // A refusal alone wouldn't show that nothing was changed before it, so the owner's data is
  // compared as well.
  expect(await whole()).toEqual(before)
})

test('a merge takes records, reports and orders along', async () => {
  const call = asCustomer('returning')
  const idsOf = async (member: number) => (await timelineOf(call, member)).timeline.map(({ id }: any) => id)
  const both = [...(await idsOf(MOTHER)), ...(await idsOf(MOTHERS_TWIN))]
  const invoices = (await listed(call, 'invoices', `customer_relation_id=${MOTHER}`)).length
  const json = { master_member: MOTHER, merge_members: [MOTHERS_TWIN], is_manual: true }
  expect((await call('/customer/relation/merge/', { json })).status).toBe(200)
  // Both sides are sorted, because the merged timeline runs by time while `both` has one person's
  // ids after the other's.
  expect((await idsOf(MOTHER)).sort()).toEqual(both.sort())
  expect(await idsOf(MOTHERS_TWIN)).toEqual([])
  // The twin brings one invoice along.
  expect((await listed(call, 'invoices', `customer_relation_id=${MOTHER}`)).length).toBe(invoices + 1)

  // A merge into the customer goes by `master_customer` with the customer's number, which isn't
  // the member id `SELF`. The mother now brings the twin's records too, and the customer has
  // others, hence `arrayContaining`.
  const intoMe = { master_customer: 1002, merge_members: [MOTHER], is_manual: true }
  await call('/customer/relation/merge/', { json: intoMe })
  expect(await idsOf(SELF)).toEqual(expect.arrayContaining(both))
  const { result: me } = (await call('/customer/')).json
  // The height is the customer's own and outlasts the merge, since `mergeForms` fills just the
  // fields that are missing.
  expect(me).toMatchObject({ physique: { height: '162.00' }, medicine_allergies: 'Penicillin' })
  expect(me.customer_diseases.map(({ disease }: any) => disease)).toEqual([
    'Thyroid disorder',
    'Diabetes',
    'High blood pressure',
    'Cataract of the left eye, operated last year',
  ])
})

test('each person has a health form of their own, whose fields are saved one by one', async () => {
  const call = asCustomer('returning')
  const formOf = async (query: string) => (await call(`/health_record/details/?${query}`)).json.result.profile
  // Sends the weight alone. The height of 162.00 has to stay, and the index follows from both: 60
  // / 1.62² = 22.86, so "22.9".
  await call('/customer/', { method: 'PATCH', json: { physique: { weight: '60.00' } } })
  const mine = { physique: { height: '162.00', weight: '60.00', BMI: '22.9' } }
  expect((await call('/customer/')).json.result).toMatchObject(mine)
  expect(await formOf('get_self_records=true')).toMatchObject(mine)

  const path = `/customer/relation/${DAUGHTER}/health_profile/`
  await call(path, { json: { physique: { height: '120.00' }, smoking_activity: 'never' } })
  await call('/customer/disease/', { json: { diseases: ['Asthma'], customer_relation_id: DAUGHTER } })
  // The daughter had no form, so the fields that weren't sent are null. Without a weight there is
  // no index.
  expect(await formOf(`customer_relation_id=${DAUGHTER}`)).toEqual({
    physique: { height: '120.00', BMI: null },
    activity_level: null,
    smoking_activity: 'never',
    medicine_allergies: null,
    other_allergies: null,
    customer_diseases: [expect.objectContaining({ disease: 'Asthma' })],
  })
  // The daughter's height and answers must not have reached the customer's own form.
  expect(await formOf('get_self_records=true')).toMatchObject(mine)
})
