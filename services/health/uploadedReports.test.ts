/** @jest-environment node */
import { asExternalReport, type ExternalInvestigationResult } from '@/core/api/health/externalReportRecords'
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { ask, type Ask, askAs, form } from '../testing/ask'

/**
 * Ids of two members of the returning customer's family.
 */
const [HUSBAND, MOTHER] = [2002, 2004]
/**
 * Counts as two pages: the page counter matches "/Type /Page" with or without the space, but not
 * "/Type /Pages", where the word goes on.
 */
const PDF = {
  fileName: 'Scan.pdf',
  type: 'application/pdf',
  content: '%PDF-1.4 /Type /Pages /Type /Page /Type/Page >>',
}
/**
 * The first bytes decide whether a file passes as a picture, and they aren't compared with the
 * stated type, so these few bytes of a GIF will do. Without a page mark it counts as one page.
 */
const PICTURE = { fileName: 'a.jpg', type: 'image/jpeg', content: 'GIF89a' }

/**
 * The company reads this variable whenever it asks for the time, so adding to it moves the clock
 * of the running company.
 */
let time: number
let company: Company
beforeEach(async () => {
  // In India it is already 02:00 on 3 March at this moment.
  time = Date.parse('2026-03-02T20:30:00Z')
  company = await startCompany({ now: () => time })
})
afterEach(() => company.close())

const asCustomer = (kind: keyof typeof KNOWN_NUMBERS) => askAs(company, kind)

async function upload(call: Ask, files: object) {
  const { status, json } = await call(
    '/report/external_report/',
    form({ customer_relation_id: HUSBAND, files: files as typeof PDF }),
  )
  expect(status).toBe(201)
  // Ends with a slash, as the tests append the path of a single value to it.
  return `/report/external_report/${json.report_id}/`
}

async function read(call: Ask, path: string) {
  // The answer goes through the app's own conversion, so these tests also cover what the app makes
  // of it.
  const report = asExternalReport((await call(path)).json.data)!
  return { ...report, values: report.investigation_results! }
}

/**
 * Looks only at the husband's profile, to whom the uploads here belong. A value without an entry
 * there gives an empty list.
 */
async function pointsOf(call: Ask, { investigation_name: name }: ExternalInvestigationResult) {
  const path = `/health_profile/important_investigations/?customer_relation_id=${HUSBAND}`
  const { json } = await call(path)
  return json.investigations
    .filter((entry: any) => entry.master_investigation_detail.investigation_name === name)
    .flatMap((entry: any) => entry.investigation_data_points)
}

test('reading a report takes a while, and most of its values join the other values', async () => {
  const call = asCustomer('returning')
  const path = await upload(call, PDF)
  expect(await read(call, path)).toMatchObject({ status: 'processing', investigation_results: [] })
  // Exactly the time that a reading takes.
  time += 20_000
  const { status, assets, values } = await read(call, path)
  expect(status).toBe('complete')
  expect(new Set(values.map(value => value.page_number))).toEqual(new Set([1, 2]))
  const [asset] = assets!
  // The link must have a query, which carries the signature, and no comma anywhere.
  expect(asset!.link).toMatch(/^[^,]+\?[^,]+$/)
  // Asked without a customer, because the signature alone has to open the file.
  expect(await ask(asset!.link!)).toMatchObject({ type: PDF.type, json: PDF.content })

  const synced = values.filter(value => value.is_synced_to_health_profile)
  expect(synced.length).toBeGreaterThan(values.length / 2)
  expect(synced.length).toBeLessThan(values.length)
  for (const value of values) {
    // Points come newest first, so a synced value from this upload must lead its list. For a value
    // without points this is undefined, which counts as not being itself.
    const [newest] = await pointsOf(call, value)
    const isItself = newest?.system_external_investigation_result_id === value.id
    // The name stands on both sides only so that a failure tells which value it was.
    expect([value.investigation_name, isItself]).toEqual([
      value.investigation_name,
      value.is_synced_to_health_profile,
    ])
    if (isItself) expect(newest.investigation_value).toBe(value.investigation_value)
  }
  // His haemoglobin was measured by the company as well.
  const origins = (await pointsOf(call, values[0]!)).map((point: any) => point.vz_report_id !== null)
  // The upload has no report of the company and is newer, so it comes before the company's own
  // measurement.
  expect(origins).toEqual([false, true])
})

test('each uploaded picture becomes a page, and a reading can be ended at once', async () => {
  const call = asCustomer('returning')
  const path = await upload(call, [PICTURE, PICTURE, PICTURE])
  company.endReading(KNOWN_NUMBERS.returning, 'failed')
  expect((await read(call, path)).status).toBe('failed')
  // The values were already invented at the upload and are merely held back, so even a failed
  // reading can still be completed.
  company.endReading(KNOWN_NUMBERS.returning, 'complete')
  const { status, assets, values } = await read(call, path)
  expect([status, assets!.length, values.at(-1)!.page_number]).toEqual(['complete', 3, 3])
})

test('a long report has its values on the pages that they are said to be on', async () => {
  const call = asCustomer('returning')
  const id = company.addLongReport(KNOWN_NUMBERS.returning, HUSBAND, 30)
  const { assets, values } = await read(call, `/report/external_report/${id}/`)
  // Thirty pages of eight would need 240 values, but the invented ones stop at 200. They fill 25
  // pages and leave the last five without any.
  expect(values.length).toBe(200)
  // Each page has one content stream. The piece after the last "endstream" is the end of the PDF
  // and no page.
  const pages = (await ask(assets![0]!.link!)).json.split('endstream').slice(0, -1)
  expect(pages.length).toBe(30)
  // The first 40 values cover pages 1 to 5. The opening bracket starts a text in a PDF, so 5.1
  // can't be found by mistake inside 15.1. The micro sign doesn't survive reading the PDF as text
  // and is compared as the replacement character.
  for (const { investigation_value: value, uom, page_number: page } of values.slice(0, 40))
    expect(pages[page! - 1]).toContain(`(${value} ${uom}`.replaceAll('µ', '\ufffd'))
  const profiles = `/health_profile/important_investigations/?customer_relation_id=${HUSBAND}`
  expect((await call(profiles)).json.profiles.length).toBe(13)
})

test('a corrected value stands corrected in the profile, a flagged one no longer', async () => {
  const call = asCustomer('returning')
  const path = await upload(call, PDF)
  company.endReading(KNOWN_NUMBERS.returning, 'complete')
  // A value that the reading left out of the profile, so that any point found later must come from
  // the correction.
  const unsure = (await read(call, path)).values.find(value => !value.is_synced_to_health_profile)!
  const review = (changes: object) =>
    call(`${path}investigations/${unsure.id}/`, {
      method: 'PATCH',
      json: { is_user_verified: true, cusotmer_relation_id: HUSBAND, ...changes },
    })
  // Leaves out the company's own measurements, which have no id of an uploaded value.
  const uploaded = async () =>
    (await pointsOf(call, unsure)).filter((point: any) => point.system_external_investigation_result_id)

  for (const wrong of ['', 'high', '1..2'])
    expect(await review({ investigation_value: wrong })).toMatchObject({
      status: 400,
      json: { value: [expect.any(String)] },
    })
  // None of the refused corrections may have left a point behind.
  expect(await uploaded()).toEqual([])
  // The comma must come back as it was typed, and the value must still be judged as the number
  // 1999.
  await review({ investigation_value: '1,999' })
  expect(await uploaded()).toMatchObject([
    { investigation_value: '1,999', is_abnormal: true, abnormality: 'upper_abnormal' },
  ])
  // Withdrawing the confirmation takes the point out of the profile again.
  await review({ is_user_verified: false, investigation_value: '1,999', user_flag_reason: '' })
  expect(await uploaded()).toEqual([])
})

const PRESCRIPTION = { prescription_date: '2026-03-01T09:00:00.000', notes: '', doctor_id: '4001' }
/**
 * Claims to be a PDF by its type, but its content doesn't start like one, and that is what gets it
 * refused.
 */
const TEXT = { ...PDF, content: 'I only look like a PDF.' }
/**
 * Path, parts of the form and expected status. Person 2031 isn't in this customer's family, which
 * gives 404 even with a good file.
 */
const wrongUploads: [string, object, number][] = [
  ['/report/external_report/', { customer_relation_id: HUSBAND, files: TEXT }, 400],
  ['/report/external_report/', { customer_relation_id: HUSBAND }, 400],
  ['/report/external_report/', { customer_relation_id: 2031, files: PDF }, 404],
  ['/health_profile/prescription/', { ...PRESCRIPTION, customer_relation_id: HUSBAND, files: TEXT }, 400],
  ['/health_profile/prescription/', { ...PRESCRIPTION, customer_relation_id: 2031, files: PDF }, 404],
]
test('files of a wrong kind, and files for another customer’s family, are refused', async () => {
  const call = asCustomer('returning')
  const timeline = async () => (await call('/health_profile/timeline/')).json
  const before = await timeline()
  for (const [path, parts, status] of wrongUploads) {
    const answer = await call(path, form(parts as Parameters<typeof form>[0]))
    expect([path, answer.status]).toEqual([path, status])
    if (status === 400) expect(answer.json.error).toEqual(expect.any(String))
  }
  // No refused upload may leave a record, not even a part of one.
  expect(await timeline()).toEqual(before)

  const stranger = asCustomer('ordering')
  const json = { is_user_verified: false, investigation_value: '5.12' }
  expect((await stranger('/report/external_report/8101/')).status).toBe(404)
  const value = '/report/external_report/8101/investigations/8101000/'
  expect((await stranger(value, { method: 'PATCH', json })).status).toBe(404)
  // The same request succeeds for the owner, so the 404 above came from who was asking and not
  // from the request.
  expect((await call(value, { method: 'PATCH', json })).status).toBe(200)
})

test('readings come as they were typed, and impossible ones are refused', async () => {
  const call = asCustomer('returning')
  // Three hours before the company's present time in India, so the reading doesn't lie in the
  // future.
  const moment = { customer_relation_id: MOTHER, recorded_at: '2026-03-02T23:00:00.000' }
  const sugar = (value: string) =>
    call('/health_profile/vitals/blood-sugar/', { json: { ...moment, value, blood_sugar_type: 'PPBS' } })
  for (const wrong of ['0', '999'])
    expect(await sugar(wrong)).toMatchObject({ status: 400, json: { value: ['improbable'] } })
  expect((await sugar('131')).status).toBe(201)
  const pressure = { ...moment, systolic_value: '121', diastolic_value: '79' }
  expect((await call('/health_profile/vitals/blood-pressure/', { json: pressure })).status).toBe(201)
  const { json } = await call(`/health_profile/timeline/?vitals=true&customer_relation_id=${MOTHER}`)
  const newest = json.vitals.filter(({ timestamp }: any) => timestamp === moment.recorded_at)
  // Both have the same time, and the one added last comes first. Values were sent as text and
  // return as numbers. 121 is just above the limit of 120, while 131 lies within 70 to 140.
  expect(newest.map(({ trend }: any) => trend[0].value)).toMatchObject([
    { systolic_value: 121, diastolic_value: 79, is_abnormal_systolic: true },
    { value: 131, blood_sugar_type: 'PPBS', is_abnormal: false },
  ])
})
