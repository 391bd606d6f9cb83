/*
 * Checks how a service answer becomes the sections of the page, and that the built-in sample
 * passes through the same code. The first tests share one small answer with deliberate gaps and
 * send it through sectionsOf, which reads and then serializes it. The damage tests replace one
 * field of this answer at a time. The last group checks the sample's counts, dates and flags, and
 * then its sections.
 */
import { asImportantInvestigations } from '@/core/api/health/healthProfileRecords'
import { sampleSnapshotData } from '@/features/health-profile/member-page/snapshot/sample/sampleSnapshotData'
import { serializeData } from '@/features/health-profile/member-page/snapshot/serializeData'

/**
 * Without a name or points, the field is undefined and disappears on the way through JSON in
 * sectionsOf.
 */
const entry = (id: number, name?: string, points?: object[]) => ({
  master_investigation_detail: { investigation_method_mapping_id: id, investigation_name: name },
  investigation_data_points: points,
})
const bookmark = (id: number) => ({ investigation_method_mapping_id: id })
const profile = (profile_name: string, ...ids: number[]) => ({
  profile_name,
  investigations: ids.map(id => ({ master_investigation_method_mapping_id: id })),
})

/**
 * Id 99 has no parameter, so whatever refers to it must drop out: one bookmark, condition 6 and
 * the profile "Not measured". Condition 12 has no tag, and 20 has an empty name. Parameter 4
 * belongs to no section. Pathologist 7 is listed twice, and 8 is missing.
 */
const answer = {
  investigations: [
    entry(1, 'alt', [
      { id: 11, approved_by: 7 },
      { id: 12, approved_by: 8 },
    ]),
    entry(2, 'Albumin'),
    entry(3, 'ALP'),
    entry(4, 'In no section'),
  ],
  bookmarks: [bookmark(3), bookmark(99), bookmark(1)],
  health_conditions: {
    health_tags: [
      { id: 5, name: 'Fatty Liver' },
      { id: 20, name: '' },
    ],
    health_tag_investigation_method_mapping_id_mapping: { 20: [1], 12: [2], 5: [2, 99], 6: [99] },
  },
  profiles: [
    profile('Liver Profile', 1, 2, 3, 99),
    profile('Not measured', 99),
    profile('Kidney profile', 2),
  ],
  pathologist_details: [
    { system_user_id: 7, name: 'Dr. Old' },
    { system_user_id: 7, name: 'Dr. Rao' },
  ],
}

/** The sections as the app gets them. It first reads and checks the service's answer. */
function sectionsOf(sent: object) {
  // The trip through JSON removes undefined fields, so a field set to undefined below is really
  // absent, as in an answer that lacks it.
  const read = asImportantInvestigations(JSON.parse(JSON.stringify(sent)))
  // If the reader returns undefined for an answer, that is passed on.
  return read && serializeData(read)
}

test('the bookmarks come first, then the conditions by their ids, then the profiles as sent', () => {
  const names = sectionsOf(answer)?.map(({ title, data }) => [
    title,
    ...data.map(({ master_investigation_detail }) => master_investigation_detail.investigation_name),
  ])
  // The conditions follow their numbers 5, 12 and 20, although the answer lists 20 first. The
  // bookmarks keep the order sent, 3 before 1. In the liver profile the names are sorted without
  // regard to case: 1, 2, 3 were sent as alt, Albumin, ALP and come out as Albumin, ALP, alt.
  expect(names).toEqual([
    ['Bookmarks', 'ALP', 'alt'],
    ['Fatty Liver', 'Albumin'],
    ['Unknown Condition', 'Albumin'],
    ['Unknown Condition', 'alt'],
    ['Liver Profile', 'Albumin', 'ALP', 'alt'],
    ['Kidney profile', 'Albumin'],
  ])
})

test('a parameter knows in every section that it is bookmarked, and its values who approved them', () => {
  // The order here is Albumin, ALP, alt. The last two are bookmarked.
  const liver = sectionsOf(answer)?.find(({ title }) => title === 'Liver Profile')?.data
  expect(liver?.map(({ is_bookmarked }) => is_bookmarked)).toEqual([false, true, true])
  // Index 2 is alt. Its first value was approved by 7, where the later of the two entries wins,
  // and its second by 8, who isn't listed.
  expect(liver?.[2]?.investigation_data_points?.map(point => point.pathologist_details?.name)).toEqual([
    'Dr. Rao',
    undefined,
  ])
})

const conditions = answer.health_conditions
// The damage is spread over the answer at the top level only, so the cases for conditions rebuild
// the whole health_conditions object.
test.each<[string, object]>([
  ['no parameters', { investigations: undefined }],
  ['no bookmarks', { bookmarks: undefined }],
  ['no profiles', { profiles: undefined }],
  ['no pathologists', { pathologist_details: undefined }],
  ['no conditions', { health_conditions: undefined }],
  ['conditions without parameters', { health_conditions: { health_tags: conditions.health_tags } }],
  ['conditions without names', { health_conditions: { ...conditions, health_tags: undefined } }],
  [
    'a condition of another kind',
    {
      health_conditions: { ...conditions, health_tag_investigation_method_mapping_id_mapping: { 5: 'all' } },
    },
  ],
  ['an empty parameter', { investigations: [...answer.investigations, {}] }],
  ['a profile without parameters', { profiles: [{ profile_name: 'Liver Profile' }] }],
  ['a nameless parameter beside others', { investigations: [entry(1), entry(2, 'Albumin')] }],
])('%s: half an answer makes no sections at all', (_what, damage) => {
  // Stays undefined if reading or serializing throws. The test accepts a thrown error and an
  // undefined result alike, but not an empty list.
  let sections
  try {
    sections = sectionsOf({ ...answer, ...damage })
  } catch {}
  expect(sections).toBeUndefined()
})

test('a member without values has no sections', () => {
  // Empty lists are a complete answer and give [], unlike missing ones. The tags may be absent
  // here, because there is no condition to name.
  const nothing = { health_tag_investigation_method_mapping_id_mapping: {} }
  expect(
    sectionsOf({ ...answer, bookmarks: [], profiles: [], health_conditions: nothing, investigations: [] }),
  ).toEqual([])
})

describe('the sample', () => {
  const { investigations } = sampleSnapshotData
  const details = investigations.map(each => each.master_investigation_detail)
  const series = investigations.map(each => each.investigation_data_points ?? [])
  const points = series.flat()

  // Counts how often each value occurs, with the value as text for the key. Lengths 1, 1 and 7
  // give { 1: 2, 7: 1 }.
  function countsOf(values: unknown[]) {
    const counts: Record<string, number> = {}
    for (const value of values) counts[String(value)] = (counts[String(value)] ?? 0) + 1
    return counts
  }

  // The 61 values are 42 parameters with one value each, plus 7 of haemoglobin and 12 of fasting
  // glucose. Of the eight urine rows, seven are textual; the pus cells have a unit and a range.
  test('holds 44 parameters with 61 values of one winter, the newest first', () => {
    expect(new Set(details.map(({ investigation_id }) => investigation_id)).size).toBe(44)
    expect(countsOf(details.map(each => each.reference_range?.reference_label))).toEqual({
      range: 37,
      textual: 7,
    })
    expect(countsOf(series.map(({ length }) => length))).toEqual({ 1: 42, 7: 1, 12: 1 })
    // An id is made of the parameter's id and the day, so this would also notice a day that occurs
    // twice in one trend.
    expect(new Set(points.map(({ id }) => id)).size).toBe(61)
    expect(countsOf(points.map(({ lab_name }) => lab_name))).toEqual({ '': 60, 'Velzin Labs': 1 })

    const days = series.map(each => each.map(({ reported_at = '' }) => reported_at.slice(0, 10)))
    // Days written as year, month and day sort correctly as text. toSorted makes a copy, so the
    // original order remains for the comparison.
    for (const each of days) expect(each).toEqual(each.toSorted().reverse())
    // Looks only at the first and last of the 61 sorted days, by their indices.
    expect(days.flat().toSorted()).toMatchObject({ 0: '2024-11-02', 60: '2025-03-21' })
  })

  // Each word stands for one value, the newest first. Glucose has the range 70 - 100, so 96, 99,
  // 101 and 98 give normal, normal, upper, normal. The leucocytes are here for the comma in
  // "7,240", LDL and HDL for ranges with one open side, and the urine rows for words.
  test.each([
    ['Haemoglobin', 'normal normal lower lower lower lower lower'],
    ['Glucose - Fasting', 'normal normal upper normal upper upper upper upper upper upper upper upper'],
    ['Total Leucocyte Count', 'normal'],
    ['LDL Cholesterol', 'upper'],
    ['HDL Cholesterol', 'normal'],
    ['Urine Glucose', 'upper'],
    ['Urine Protein', 'normal'],
  ])('flags %s by its range', (name, flags) => {
    // A misspelt name gives index -1 and no values, so the next line fails instead of passing
    // unnoticed.
    const values = series[details.findIndex(each => each.investigation_name === name)]
    expect(values?.map(({ abnormality }) => abnormality?.replace('_abnormal', '')).join(' ')).toBe(flags)
    expect(values?.map(({ is_abnormal }) => is_abnormal)).toEqual(
      flags.split(' ').map(flag => flag !== 'normal'),
    )
  })

  test('fills the bookmarks, two conditions and eight profiles', () => {
    // The sample already has the type of a read answer, so it skips the reader. The eight profiles
    // add up to all 44 parameters, while the bookmarks and conditions repeat some of them:
    // triglycerides count under both conditions and in the cardiac profile.
    expect(serializeData(sampleSnapshotData).map(({ title, data }) => `${title} ${data.length}`)).toEqual([
      'Bookmarks 3',
      'Diabetes 4',
      'High Cholesterol 4',
      'Blood counts 11',
      'Cardiac Profile 5',
      'Diabetic Profile 3',
      'Kidney profile 5',
      'Liver Profile 7',
      'Thyroid Profile 3',
      'Urinary Health 8',
      'Vitamin Profile 2',
    ])
  })
})
