/** @jest-environment node */
import {
  asHealthProfileAccount,
  asImportantInvestigations,
  asMasterHealthTags,
} from '@/core/api/health/healthProfileRecords'
import { type Company, startCompany } from '../company'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { resultsOf } from '../laboratory/report'
import { type Ask, askAs } from '../testing/ask'

/**
 * In the requests the customer goes by the id of the family's "self" entry, like any member. The
 * server swaps it for the customer's own id before it looks up records.
 */
const [SELF, HUSBAND, DAUGHTER, MOTHER, MOTHERS_TWIN] = [2001, 2002, 2003, 2004, 2005]

let company: Company
// Each test gets a company of its own, because many of them change orders, accounts or records.
// The fixed clock stands at 02:00 on 3 March in India while UTC still has 2 March, so a mix-up of
// the two dates shows in the results.
beforeEach(async () => {
  company = await startCompany({ now: () => Date.parse('2026-03-02T20:30:00Z') })
})
afterEach(() => company.close())

const asCustomer = (kind: keyof typeof KNOWN_NUMBERS) => askAs(company, kind)

/**
 * Fetches everything that is shown for one member and adds pointsOf, which looks up the values of
 * a parameter by its name, newest first. A parameter without values isn't in the answer at all, so
 * pointsOf gives an empty list for it.
 */
async function snapshotOf(call: Ask, member: number) {
  const { json } = await call(`/health_profile/important_investigations/?customer_relation_id=${member}`)
  const pointsOf = (name: string) =>
    json.investigations.find(
      ({ master_investigation_detail: detail }: any) => detail.investigation_name === name,
    )?.investigation_data_points ?? []
  return { ...json, pointsOf }
}

test('the app reads all of everybody’s values, and the daughter has empty lists', async () => {
  const call = asCustomer('returning')
  for (const member of [SELF, HUSBAND, MOTHER]) {
    // pointsOf is a function and no part of the answer, so it has to go before the comparison.
    const { pointsOf: _, ...json } = await snapshotOf(call, member)
    // What the app's reader returns must equal the raw answer, so a field that it drops or alters
    // fails here.
    expect(JSON.parse(JSON.stringify(asImportantInvestigations(json)))).toEqual(json)
    const points = json.investigations.flatMap((entry: any) => entry.investigation_data_points)
    // Ids must differ across all parameters of a member, not just within one. Values of our own
    // laboratories get theirs from the report and the parameter, uploaded values bring their own.
    expect(new Set(points.map(({ id }: any) => id)).size).toBe(points.length)
  }
  // All these lists are derived from measured values, so a member without any gets them empty
  // rather than missing.
  expect(await snapshotOf(call, DAUGHTER)).toMatchObject({
    investigations: [],
    bookmarks: [],
    health_conditions: { health_tags: [], health_tag_investigation_method_mapping_id_mapping: {} },
    profiles: [],
    pathologist_details: [],
    vz_reports: [],
  })
})

test('the customer has every kind of value that a card can show', async () => {
  const { pointsOf, ...json } = await snapshotOf(asCustomer('returning'), SELF)
  const details = json.investigations.map((entry: any) => entry.master_investigation_detail)
  const ids = details.map((detail: any) => detail.investigation_id)
  expect(ids).toEqual(expect.arrayContaining([244, 287, 349]))
  expect(ids.length).toBeGreaterThan(40)
  expect(json.profiles.length).toBeGreaterThan(3)
  // Sums up each range by the bounds it has: a minimum of 13 without a maximum becomes "min", a
  // range in words becomes "words". The comparison of sets then asks for all four forms and allows
  // no fifth.
  const bounds = details.map(({ reference_range: { normal_range: range } }: any) =>
    [range.min_value && 'min', range.max_value && 'max', range.result_value && 'words']
      .filter(Boolean)
      .join(),
  )
  expect(new Set(bounds)).toEqual(new Set(['min', 'max', 'min,max', 'words']))
  // Thousands are written with a comma, as in 7,200.
  expect(pointsOf('White Blood Cells')[0].investigation_value).toMatch(/^\d,\d{3}$/)

  const trend = pointsOf('Haemoglobin')
  expect(trend.length).toBe(9)
  expect(new Set(trend.map((point: any) => point.abnormality))).toEqual(new Set(['normal', 'lower_abnormal']))
  // A remark stands exactly at the values outside the range. Uploaded values get no remark, so the
  // low ones here have to come from our own laboratories.
  for (const { abnormality, medical_remarks_text: remark } of trend)
    expect(Boolean(remark)).toBe(abnormality !== 'normal')
  // TSH was measured both in an order and in an uploaded report, and one list holds both origins.
  const origins = pointsOf('TSH').map((point: any) => point.lab_name)
  expect(new Set(origins)).toEqual(new Set(['Velzin Labs', 'Sunrise Diagnostics']))
})

test('a completed and paid order adds the values of its reports, each to its own patient', async () => {
  const call = asCustomer('returning')
  const order = company.orders.ofCustomer(KNOWN_NUMBERS.returning)[0]!
  const [mine, husbands] = order.patients
  const before = [await snapshotOf(call, SELF), await snapshotOf(call, HUSBAND)]
  // The reports are ready but not paid for, so the list of reports must stay as it was.
  company.orderDesk.setStatus(order, 'reports_ready_payment_not_completed')
  expect((await snapshotOf(call, SELF)).vz_reports).toEqual(before[0].vz_reports)
  // laboratoryReports takes only orders that are completed and paid, so the payment also has to
  // complete this order.
  company.orderDesk.setPaid(order, true)

  const after = await snapshotOf(call, SELF)
  // A laboratory report has the id of its patient within the order. It comes first because it was
  // completed at the clock's present time.
  expect(after.vz_reports[0]).toMatchObject({ id: mine!.id, file_name: 'Report of Meera Raghavan.pdf' })
  for (const { parameter, written, abnormality } of resultsOf(order, mine!).flatMap(
    ({ results }) => results,
  )) {
    // The new value goes on top, and the earlier ones must follow unchanged.
    const [newest, ...older] = after.pointsOf(parameter.name)
    expect(newest).toMatchObject({
      investigation_value: written,
      is_abnormal: abnormality !== 'normal',
      reported_at: '2026-03-02T20:30:00Z',
      vz_report_id: mine!.id,
      order_id: order.id,
    })
    expect(older).toEqual(before[0].pointsOf(parameter.name))
    // Whoever approved a value must be among the listed pathologists, or the app couldn't name
    // them.
    expect(after.pathologist_details).toContainEqual(
      expect.objectContaining({ system_user_id: newest.approved_by }),
    )
  }
  expect(before[1].pointsOf('TSH')).toEqual([])
  // The array must match in length too: the husband had no TSH before and now has exactly one,
  // from his own report.
  expect((await snapshotOf(call, HUSBAND)).pointsOf('TSH')).toMatchObject([{ vz_report_id: husbands!.id }])
})

test('a man’s ranges are a man’s, however his order writes his gender', async () => {
  const call = asCustomer('returning')
  const before = await snapshotOf(call, HUSBAND)
  expect(before.investigations[0].master_investigation_detail.reference_range.normal_range.min_value).toBe(
    '13',
  )
  // Only the spelling on the orders changes. The ranges and judgements must come out the same,
  // down to the last value.
  const patients = company.orders.ofCustomer(KNOWN_NUMBERS.returning).flatMap(order => order.patients)
  for (const patient of patients) if (patient.memberId === HUSBAND) patient.gender = 'Male'
  expect((await snapshotOf(call, HUSBAND)).investigations).toEqual(before.investigations)
})

test('a moved report takes its values along, a deleted one its own, and a merge all', async () => {
  const call = asCustomer('returning')
  const [newest] = (await snapshotOf(call, SELF)).pointsOf('Haemoglobin')
  // vz_report_id is null for uploaded values, so the newest one has to come from our own
  // laboratories.
  const source = { record_id: newest.vz_report_id, source_type: 'report' }
  await call('/health_record/', { method: 'PATCH', json: { ...source, customer_relation_id: DAUGHTER } })
  expect((await snapshotOf(call, SELF)).pointsOf('Haemoglobin')).not.toContainEqual(newest)
  // The point is equal even in its id, which is made from the report and the parameter and not
  // from the person.
  expect((await snapshotOf(call, DAUGHTER)).pointsOf('Haemoglobin')).toEqual([newest])
  await call('/health_record/', { method: 'DELETE', json: { record_id: source.record_id, type: 'report' } })
  // Nothing else was ever measured of the daughter, so without the report her list is empty again.
  expect((await snapshotOf(call, DAUGHTER)).investigations).toEqual([])

  const both = [MOTHER, MOTHERS_TWIN].map(async id => (await snapshotOf(call, id)).pointsOf('HbA1c').length)
  const json = { master_customer: 1002, merge_members: [MOTHER, MOTHERS_TWIN], is_manual: true }
  // The customer's own values must be counted before the merge, since afterwards they can't be
  // told from the others.
  const own = (await snapshotOf(call, SELF)).pointsOf('HbA1c').length
  const [one = 0, other = 0] = await Promise.all(both)
  // No master_member is named, so the customer's own profile is the one that remains.
  await call('/customer/relation/merge/', { json })
  const merged = await snapshotOf(call, SELF)
  expect(merged.pointsOf('HbA1c').length).toBe(own + one + other)
  // A condition is listed only if the account has it and one of its parameters was measured, so
  // both must be there after the merge.
  expect(merged.health_conditions.health_tags).toContainEqual({ id: 501, name: 'Diabetes' })
})

test('bookmarks and conditions are kept for each member, and a condition brings its parameters', async () => {
  const call = asCustomer('returning')
  const mark = (member: number, action: string, investigation_method_mapping_id: number) =>
    call(
      `/health_profile/important_investigations/bookmarks/?action=${action}&customer_relation_id=${member}`,
      { method: 'PATCH', json: { investigation_id: 171, investigation_method_mapping_id, method: 'x' } },
    )
  const marksOf = async (member: number) =>
    (await snapshotOf(call, member)).bookmarks.map((mark: any) => mark.investigation_method_mapping_id)
  const before = await marksOf(SELF)
  await mark(HUSBAND, 'add', 2171)
  // Bookmarks appear only for measured parameters. 2171 is the mapping id of parameter 171, which
  // the husband therefore needs a value for.
  expect(await marksOf(HUSBAND)).toEqual([2171])
  expect(await marksOf(SELF)).toEqual(before)
  await mark(HUSBAND, 'remove', 2171)
  expect(await marksOf(HUSBAND)).toEqual([])

  const { results } = asMasterHealthTags((await call('/health_profile/master_health_tags/')).json)!
  const { id, name, child_tags: kinds } = results.find(tag => tag.name === 'High Cholesterol')!
  const condition = {
    master_tag_id: id,
    parent_path: [1, 2],
    is_potential_tag: false,
    name,
    is_family: false,
  }
  // The path of a kind is its parent's path with the parent's id at the end.
  const kind = { ...condition, master_tag_id: kinds![0]!.id, parent_path: [1, 2, id], name: kinds![0]!.name }
  const json = { customer_relation_id: HUSBAND, health_conditions: [condition, kind], family_conditions: [] }
  expect((await call('/health_profile/account/health_tag/', { method: 'PATCH', json })).status).toBe(200)
  const { health_conditions: shown } = await snapshotOf(call, HUSBAND)
  // The names come in the order of the master list, a condition before its kinds, whatever the
  // order in the request.
  expect(shown.health_tags.map((tag: any) => tag.name)).toEqual(['High Cholesterol', 'High Triglycerides'])
  expect(shown.health_tag_investigation_method_mapping_id_mapping[id!]).toContain(2172)
})

const MEMBER = { name: 'Dev Nair', dob: '2019-03-03', gender: 'Male', relationship: 'child' }

test('an account is the member that the family list shows', async () => {
  const call = asCustomer('returning')
  const physique = { height: '3.10', weight: 21, BMI: 15.4, waist_size: '52' }
  const { status, json } = await call('/health_profile/account/', { json: { ...MEMBER, physique } })
  expect(status).toBe(201)
  expect(asHealthProfileAccount(json)).toMatchObject({ health_profile: { physique } })
  const familyOf = async () => (await call('/customer/')).json.result.customer_relations
  // The new member stands right after the customer's own entry, which is at index 0.
  expect((await familyOf())[1]).toEqual(json.customer_relation)
  // "Male" is stored as "m". The age follows the Indian date: born on 3 March 2019, the child is 7
  // at 02:00 on 3 March 2026, though by UTC he would still be 6.
  expect(json.customer_relation).toMatchObject({ ...MEMBER, gender: 'm', age: 7 })

  const change = { name: 'Mira Raghavan', gender: 'other', email: 'mira@example.com', blood_type: 'O-' }
  await call(`/health_profile/account/${SELF}/`, { method: 'PATCH', json: change })
  const { result: me } = (await call('/customer/')).json
  // The one name of the account is split into first and last name for the customer.
  expect(me).toMatchObject({
    first_name: 'Mira',
    last_name: 'Raghavan',
    gender: 'other',
    email: change.email,
  })
  // The health form has other units, so it stays as it was.
  expect(me.physique.height).toBe('162.00')
  // The family list shortens "other" to "o", and the date of birth stays because the change
  // doesn't name it.
  expect((await familyOf())[0]).toMatchObject({ name: 'Mira Raghavan', gender: 'o', dob: '1988-04-17' })
  expect((await call(`/health_profile/account/${SELF}/`)).json).toMatchObject({
    email: change.email,
    health_profile: { blood_type: 'O-', physique: { height: '5.4' } },
  })
})

test('a refused account says why, and adds or changes nobody', async () => {
  const call = asCustomer('returning')
  const before = (await call('/customer/')).json
  // Each entry spoils one field of an otherwise good account. Even "m" is refused, although the
  // family list itself shows genders that way.
  const refusals = [
    { email: 'mira@' },
    { mobile_number: '12' },
    { gender: 'm' },
    { physique: { weight: 'x' } },
  ]
  for (const wrong of refusals) {
    const json = { ...MEMBER, ...wrong }
    // Creating and changing must refuse alike, which makes eight requests for the four mistakes.
    for (const path of ['/health_profile/account/', `/health_profile/account/${SELF}/`]) {
      const answer = await call(path, { method: path.endsWith('account/') ? 'POST' : 'PATCH', json })
      expect(answer).toMatchObject({ status: 400, json: { error: expect.any(String) } })
    }
  }
  // This address is well formed but taken, so it gets past the check of its form and fails on the
  // other customer.
  const taken = { email: 'anjali.reddy@example.com' }
  const answer = await call(`/health_profile/account/${SELF}/`, { method: 'PATCH', json: taken })
  expect(answer.json.email).toEqual(['This address belongs to another customer.'])
  // One comparison after all nine refusals is enough, since a trace of any of them would show
  // here.
  expect((await call('/customer/')).json).toEqual(before)
})
