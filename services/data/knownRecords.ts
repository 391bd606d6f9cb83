/*
 * Builds the starting health file of the returning customer and her family: papers, notes,
 * readings, illnesses, accounts and bookmarks. fillHealthFile is the way in and writes it all into
 * the customer it is given. The records come from knownRecords, where a small builder for each
 * kind adds its own fields to those of common, and the times are counted back from today in India.
 * The person ids must match those in knownCustomers.ts, which nothing checks.
 */
import { extracted } from '../health/extractedValues'
import type {
  Condition,
  HealthAccount,
  HealthRecord,
  Note,
  Paper,
  Reading,
  SugarKind,
  Upload,
} from '../health/healthFile'
import { type HealthTag, MASTER_TAGS } from '../health/healthTags'
import type { SampleFile, Scene } from '../health/sampleFiles'
import { findParameter } from '../laboratory/parameters'
import { judge } from '../laboratory/sample'
import type { Customer } from './customer'
import { indianDate, indianMoment, indianWallClock } from './indianTime'

/**
 * The id of the customer herself. Her health data is filed under it, while the orders name her by
 * her member entry, 2001.
 */
const MEERA = 1002
const ARJUN = 2002
const LAKSHMI = 2004
/** The family has entered Lakshmi twice. */
const LAKSHMIS_TWIN = 2005

/**
 * The names printed on the papers. The keys also define Person, so a record for any other id
 * doesn't compile until a name is added here.
 */
const NAMES = {
  [MEERA]: 'Meera Raghavan',
  [ARJUN]: 'Arjun Nair',
  [LAKSHMI]: 'Lakshmi Raghavan',
  [LAKSHMIS_TWIN]: 'Lakshmi R',
}
type Person = keyof typeof NAMES

const TYPES = {
  pdf: 'application/pdf',
  svg: 'image/svg+xml',
  doc: 'application/msword',
} as const

/**
 * Days count backwards here, whereas in the visits of knownOrders.ts they count forwards. Keep
 * them at 1 or more: with 0, a time later in the day would put the record in the future.
 */
type Time = [daysAgo: number, time: string]

/** The records that the returning customer's family keeps with us. Her daughter has none. */
function knownRecords(now: number): HealthRecord[] {
  // With today at 2026-03-10, [38, "10:15"] becomes "2026-01-31T10:15:00.000".
  const clock = ([daysAgo, time]: Time) => indianWallClock(indianMoment(indianDate(now), time, -daysAgo))

  // The key comes from the name: "Prescription, page 1" as svg gives
  // "sample-prescription-page-1.svg". Two files with the same name and ending would share a key,
  // so names must differ across all records.
  const file = (name: string, ending: keyof typeof TYPES, sample: SampleFile): Upload => ({
    key: `sample-${name.toLowerCase().replaceAll(/[^a-z0-9]+/g, '-')}.${ending}`,
    name: `${name}.${ending}`,
    type: TYPES[ending],
    sample,
  })

  // The builders spread this first, so a record that sets isBookmarked itself overrides the false.
  const common = (id: number, personId: Person, time: Time) => ({
    id,
    personId,
    at: clock(time),
    isBookmarked: false,
  })

  // Turns "2026-01-31T10:15:00.000" into "31.01.2026", as the papers print it.
  const dayOf = (time: Time) => clock(time).slice(0, 10).split('-').reverse().join('.')

  // What a report is made from: fields of the Paper itself, and extras that only shape its pages.
  // Give found or rows. If both were given, the pages would show rows while the values still came
  // from found.
  type Scan = Partial<Paper> & {
    name: string
    head: string
    /**
     * The name on the paper where it differs from the person's own, as "A. Nayar" does for Arjun.
     */
    names?: string
    /** The values on each page, by parameter. */
    found?: Record<string, string>[]
    /** Or any other lines. */
    rows?: string[][]
    /**
     * Makes one svg for each page instead of a single pdf with all of them.
     */
    isPhotographed?: true
  }
  const report = (id: number, person: Person, time: Time, scan: Scan): Paper => {
    // Takes the extras out, so that fields holds nothing but fields of a Paper and can be spread
    // into the record at the end.
    const { name, head, names = NAMES[person], found = [], rows, isPhotographed, ...fields } = scan
    const heading = { head, about: `${names}, ${dayOf(time)}` }
    // Handed to judge with each value. Arjun is the only man among the four, so another man in
    // NAMES would need a case here.
    const gender = person === ARJUN ? 'male' : 'female'
    // The keys of a page are parameter names for findParameter. Results stay grouped by page,
    // since both the drawn pages and extracted build on that.
    const results = found.map(page =>
      Object.entries(page).map(([parameter, written]) => judge(findParameter(parameter), written, gender)),
    )
    // Lines given as rows make up one page. Otherwise each value is a line of three cells: a TSH
    // of "5.12" is shown as its name, "5.12" with the unit, and the usual range.
    const pages = rows
      ? [rows]
      : results.map(page =>
          page.map(({ parameter, written, unit, usual }) => [parameter.name, `${written} ${unit}`, usual]),
        )
    // Keeps reading ids apart from record ids: report 7103 has reading 8103, while records and
    // illnesses stay below 8000.
    const readingId = id + 1000
    // Values count as synced unless the paper names somebody else and isReport isn't set. So both
    // values of 7102 get isSynced false, whereas 7107, which has both flags, keeps its values as
    // extracted gives them.
    const isTrusted = !fields.namesOther || fields.isReport
    const values = extracted(readingId, results)
    // The order matters: the defaults come first and fields last, so that 7103 can replace the
    // outcome "complete" with "processing" and 7101 can be bookmarked.
    return {
      ...common(id, person, time),
      kind: 'report',
      readingId,
      outcome: 'complete',
      values: isTrusted ? values : values.map(value => ({ ...value, isSynced: false })),
      files: isPhotographed
        ? pages.map((page, index) =>
            file(`${name}, page ${index + 1}`, 'svg', {
              draws: 'photographed paper',
              ...heading,
              rows: page,
            }),
          )
        : [file(name, 'pdf', { draws: 'paper', ...heading, pages })],
      ...fields,
    }
  }

  type Pages = Partial<Paper> & { pages: Record<string, string[]> }
  // Each entry of pages becomes a file named by its key, headed by the person's name and the date.
  // 7204 passes no pages and sets files afterwards, because its paper is a letter and not a drawn
  // prescription.
  const prescription = (id: number, person: Person, time: Time, { pages, ...fields }: Pages): Paper => ({
    ...common(id, person, time),
    kind: 'prescription',
    files: Object.entries(pages).map(([name, lines]) =>
      file(name, 'svg', {
        draws: 'prescription',
        doctor: fields.doctorName ?? '',
        lines: [`${NAMES[person]}, ${dayOf(time)}`, '', ...lines],
      }),
    ),
    ...fields,
  })

  type Draft = Pick<Note, 'title' | 'html'> & Partial<Note> & { photosOf?: Scene[] }
  // The id is part of a photo's name because scenes recur: 7301 and 7304 both show the pharmacy
  // and the park, and their files need different keys.
  const note = (id: number, person: Person, time: Time, { photosOf = [], ...fields }: Draft): Note => ({
    ...common(id, person, time),
    kind: 'note',
    photos: photosOf.map(scene => file(`Photo ${id} ${scene}`, 'svg', { draws: 'photo', scene })),
    ...fields,
  })

  // Ids start at a fixed 7600, so a second call would repeat them; pressure takes its first id as
  // an argument for that reason. The third reading, 109 four days ago, is the bookmarked one.
  const sugar = (person: Person, readings: [Time, SugarKind, number][]): Reading[] =>
    readings.map(([time, sugarKind, value], index) => ({
      ...common(7600 + index, person, time),
      kind: 'blood-sugar',
      isBookmarked: index === 2,
      sugarKind,
      value,
    }))

  // Ids count up from firstId. Arjun's five readings take 7700 to 7704, and Meera's starts at
  // 7720, so his list can grow to twenty before they meet.
  const pressure = (firstId: number, person: Person, readings: [Time, number, number][]): Reading[] =>
    readings.map(([time, systolic, diastolic], index) => ({
      ...common(firstId + index, person, time),
      kind: 'blood-pressure',
      systolic,
      diastolic,
    }))

  // Grouped by kind, not sorted by time: the first three reports are 38, 12 and 1 days old. Each
  // kind has its own range of ids, which must stay unique over the whole list.
  return [
    report(7101, MEERA, [38, '10:15'], {
      name: 'Thyroid report',
      head: 'Sunrise Diagnostics',
      found: [
        { TSH: '5.12', 'Free T4': '1.1', 'Free T3': '2.9' },
        { 'Anti-TPO Antibody': '212', 'Anti-Thyroglobulin Antibody': '64' },
        {
          'Vitamin D': '24',
          'Vitamin B12': '388',
          Calcium: '9.2',
          Magnesium: '2.0',
          'Vitamin D2 and D3: Vitamin D': '61',
        },
      ],
      labName: 'Sunrise Diagnostics',
      isBookmarked: true,
    }),
    report(7102, ARJUN, [12, '18:40'], {
      name: 'Company health check',
      head: 'Occupational Health Service',
      names: 'A. Nayar',
      found: [{ 'Total Cholesterol': '212', 'Fasting Blood Sugar': '94' }],
      namesOther: true,
    }),
    report(7103, MEERA, [1, '18:05'], {
      name: 'Iron report',
      head: 'Banyan Family Practice',
      found: [{ Ferritin: '21', Iron: '58', 'Transferrin Saturation': '16' }],
      outcome: 'processing',
    }),
    report(7104, MEERA, [5, '20:11'], {
      name: 'Bill of the pharmacy',
      head: 'Station Road Pharmacy',
      rows: [['Plasters', 'Rs 60'], ['Sun cream', 'Rs 449'], ['Total', 'Rs 509'], ['Thank you, come again!']],
      outcome: 'failed',
      failureReason: 'not_report',
    }),
    report(7105, LAKSHMI, [19, '09:30'], {
      name: 'Report from Mysuru',
      head: 'City Care Centre, Mysuru',
      names: 'Lalitha Ramesh',
      found: [{ 'Vitamin B12': '310' }],
      outcome: 'failed',
      failureReason: 'pii_mismatch',
    }),
    report(7106, ARJUN, [64, '13:02'], {
      name: 'Old report, hard to read',
      head: 'Lotus Clinic',
      rows: [['Ur c  c d', ' .  mg dL'], ['Cr  t n ne', ' .9'], ['(The rest of the paper has faded.)']],
      outcome: 'failed',
      failureReason: 'processing_error',
    }),
    report(7107, LAKSHMI, [211, '11:45'], {
      name: 'Kidney report',
      head: 'Lotus Clinic',
      names: 'Mrs L. Raghavan',
      found: [
        { Creatinine: '0.9', Urea: '31', 'Uric Acid': '5.4' },
        { Sodium: '133', Potassium: '4.4', Chloride: '101', Phosphorus: '3.7' },
      ],
      isPhotographed: true,
      labName: 'Lotus Clinic',
      namesOther: true,
      isReport: true,
    }),
    report(7108, LAKSHMIS_TWIN, [402, '08:20'], {
      name: 'Sugar report',
      head: 'City Care Centre',
      found: [{ HbA1c: '6.9', 'Fasting Blood Sugar': '131' }],
      labName: 'City Care Centre',
    }),

    prescription(7201, MEERA, [8, '17:30'], {
      pages: { Prescription: ['Levothyroxine 25 mcg', '1 - 0 - 0, before breakfast', 'TSH after six weeks'] },
      doctorName: 'Dr Sunita Kamath',
      notes: 'One tablet in the morning, half an hour before breakfast. Test again after six weeks.',
      isBookmarked: true,
    }),
    prescription(7202, LAKSHMI, [15, '11:00'], {
      pages: {
        'Prescription, page 1': ['Metformin 500 mg', '1 - 0 - 1, with meals', 'Amlodipine 5 mg', '0 - 0 - 1'],
        'Prescription, page 2': ['Walk for 30 minutes each day', 'Less salt', 'HbA1c after three months'],
      },
    }),
    prescription(7203, ARJUN, [90, '19:15'], {
      pages: { 'Eye drops': ['Artificial tears', 'One drop, four times a day'] },
      notes: 'For ten days.',
    }),
    {
      ...prescription(7204, LAKSHMI, [320, '16:00'], { pages: {}, doctorName: 'Dr Anil Menon' }),
      notes: 'After the cataract operation of the left eye.',
      files: [
        file('Discharge letter', 'doc', {
          draws: 'letter',
          lines: [
            'Sunrise Diagnostics & Clinic',
            dayOf([320, '16:00']),
            '',
            `${NAMES[LAKSHMI]} went home well after the operation of her left eye.`,
            'Please protect the eye from dust and water for two weeks, and come to see us then.',
            '',
            'Dr Anil Menon',
          ],
        }),
      ],
    },

    note(7301, MEERA, [3, '21:20'], {
      title: 'Two weeks without sugar',
      html:
        '<div>I feel <b>less tired</b> in the afternoon, and I sleep <i>through the night</i> again.</div>' +
        '<div>Still hard: <u>tea at work</u>.</div><ul><li>Porridge &amp; fruit in the morning</li>' +
        '<li>A walk of 30 minutes after dinner</li><li>No biscuits at home</li></ul>' +
        '<div>The plan is from <a href="https://www.who.int/news-room/fact-sheets/detail/healthy-diet">this page</a>.</div>',
      photosOf: ['breakfast', 'walk', 'meter', 'park', 'pharmacy', 'balcony'],
    }),
    note(7302, MEERA, [27, '07:50'], { title: 'headache again', html: 'Gone after two glasses of water.' }),
    note(7303, LAKSHMI, [16, '12:10'], {
      title: 'New tablets',
      html: '<div>Take <b>1</b> 5mg in the evening, not in the morning.</div><div>She says they make her <i>dizzy</i>. Ask the doctor.</div>',
      photosOf: ['tablets'],
      isBookmarked: true,
    }),
    note(7304, ARJUN, [44, '22:05'], {
      title: 'Knee',
      html: '<div>Hurts on the stairs, not while running.</div>',
      photosOf: ['stairs', 'pharmacy', 'park'],
    }),

    ...sugar(LAKSHMI, [
      [[1, '07:10'], 'FBS', 118],
      [[1, '10:05'], 'PPBS', 164],
      [[4, '07:05'], 'FBS', 109],
      [[4, '19:30'], 'RBS', 138],
      [[9, '07:15'], 'FBS', 97],
      [[9, '07:40'], 'FBS', 102],
      [[16, '10:20'], 'PPBS', 151],
      [[23, '07:00'], 'FBS', 126],
      [[370, '07:20'], 'FBS', 134],
    ]),
    ...pressure(7700, ARJUN, [
      [[2, '08:00'], 128, 84],
      [[6, '08:10'], 124, 79],
      [[13, '21:45'], 131, 86],
      [[20, '08:05'], 119, 77],
      [[34, '08:00'], 116, 76],
    ]),
    ...pressure(7720, MEERA, [[[10, '09:00'], 112, 72]]),
  ]
}

/**
 * The third part marks a note in the family's own words; left out, it is false. Ids follow the
 * position, so the cataract is 7804 and a line put before it would shift that.
 */
const DISEASES: [Person, string, boolean?][] = [
  [MEERA, 'Thyroid disorder'],
  [LAKSHMI, 'Diabetes'],
  [LAKSHMI, 'High blood pressure'],
  [LAKSHMI, 'Cataract of the left eye, operated last year', true],
]

/**
 * Picks conditions by name from MASTER_TAGS and its kinds, in the order of the tags and not of the
 * names. A name that matches no tag is dropped without an error.
 */
const tagged = (isFamily: boolean, ...names: string[]): Condition[] =>
  MASTER_TAGS.flatMap(master => {
    // The match is exact, capitals included: "Thyroid disorder", as DISEASES writes it, would not
    // find "Thyroid Disorder".
    const chosen = ({ name }: HealthTag) => names.includes(name)
    const condition = ({ id, name }: HealthTag, parents: number[]) => ({
      master_tag_id: id,
      parent_path: [1, 2, ...parents],
      is_potential_tag: false,
      name,
      is_family: isFamily,
    })
    // Tags and their kinds are tested separately, so naming a kind doesn't bring in its parent,
    // and both must be named to have both. A kind's parent_path ends with the id of its parent.
    return [
      ...[master].filter(chosen).map(tag => condition(tag, [])),
      ...master.kinds.filter(chosen).map(tag => condition(tag, [master.id])),
    ]
  })

/**
 * Heights are feet and inches here but centimetres in the forms: "5.1" is 61 inches, the "154.94"
 * that fillHealthFile writes for Lakshmi. BMI is typed in and not computed, so it must change
 * along with height or weight: 64 kg at 1.5494 m gives 26.7.
 */
const ACCOUNTS: Partial<Record<Person, HealthAccount>> = {
  [MEERA]: {
    lifestyle: {
      physique: { height: '5.4', weight: 58.5, BMI: 22.1, waist_size: '74' },
      smoking_activity: 'No',
      drinking_activity: 'Occasionally',
      activity_level: 'Regularly',
      blood_type: 'B+',
    },
    health_conditions: tagged(false, 'Thyroid Disorder', 'Underactive Thyroid'),
    family_conditions: tagged(true, 'Diabetes', 'Type 2 Diabetes'),
  },
  [LAKSHMI]: {
    lifestyle: { physique: { height: '5.1', weight: 64, BMI: 26.7 }, smoking_activity: 'No' },
    health_conditions: tagged(false, 'Diabetes', 'Thyroid Disorder', 'High Blood Pressure'),
    family_conditions: [],
  },
}

const BOOKMARKS: [Person, string[]][] = [
  [MEERA, ['Haemoglobin', 'TSH', 'Vitamin D']],
  [LAKSHMI, ['HbA1c']],
]

/**
 * Meant for customer 1002, but it doesn't check whom it gets. Accounts, records and diseases are
 * replaced as a whole, while bookmarks and forms are set for single persons and leave other
 * entries alone.
 */
export function fillHealthFile({ health }: Customer, now: number) {
  // ACCOUNTS is shared by the whole module. Without the clone, a change to one customer's account
  // would show up in each file filled later.
  health.accounts = structuredClone(ACCOUNTS)
  // The table holds names because they can be read; the health file holds the ids of the
  // parameters.
  for (const [person, names] of BOOKMARKS)
    health.bookmarks[person] = names.map(name => findParameter(name).id)
  health.records = knownRecords(now)
  health.diseases = DISEASES.map(([personId, disease, isNote = false], index) => ({
    id: 7801 + index,
    personId,
    disease,
    is_custom_note: isNote,
  }))
  // Lakshmi's form goes under her member id, whereas Meera's answers to the same questions sit in
  // her profile.
  health.forms[LAKSHMI] = {
    physique: { height: '154.94', weight: '64.00' },
    activity_level: 'rarely',
    smoking_activity: 'never',
    medicine_allergies: 'Penicillin',
    other_allergies: null,
  }
}
