import { listIn, readTable } from '../data/tables'

/** The kinds of samples, and what the customer does for each. */
const SAMPLES = {
  blood: { label: 'Blood', preparation: [] },
  urine: { label: 'Urine', preparation: ['Collect the middle of the first urine of the morning'] },
  urine24: { label: 'Urine', preparation: ['Collect all urine of a day in the can that we bring'] },
  stool: { label: 'Stool', preparation: ['Use the container that we bring, and keep it cool'] },
  swab: { label: 'Swab', preparation: ['No food or drink for 30 minutes before the swab'] },
  sputum: { label: 'Sputum', preparation: ['Cough deeply in the morning, before brushing your teeth'] },
  semen: { label: 'Semen', preparation: ['Keep 2 to 5 days without ejaculation before the test'] },
  stone: { label: 'Kidney stone', preparation: ['Rinse the stone with water and let it dry'] },
  none: { label: 'No sample', preparation: ['Wear a loose shirt, and rest for ten minutes before'] },
} as const

/** Tests with advice of their own: the usual advice on their sample would be wrong or too little. */
const OWN_ADVICE = {
  firstcatch: ['Pass no urine for two hours, then collect only the very first part of the stream'],
  cervical: ['Choose a day without your period, and use no vaginal creams for two days before'],
  twice: ['A second sample is taken two hours after your next meal'],
} as const

const TIMES = {
  fasting: 'No food for 10 to 12 hours before the sample, water is fine',
  aftermeal: 'Have your sample taken two hours after a full meal',
  morning: 'Have your sample taken between 7 and 9 in the morning',
} as const

const GENDERS = { women: 'female', men: 'male', both: 'both' } as const
type GenderWord = keyof typeof GENDERS

/** Most products have one number for all purposes; the tables give a few two more, as "ids:5101+6101". */
type OtherIds = {
  /** Search results and product cards call this number `id`. */
  catalogueId: number
  /** Tags, leads and orders use this id. */
  masterId: number
}

export type Test = OtherIds & {
  /** The id that pages, links and configuration documents use. */
  id: number
  name: string
  aliases: string[]
  section: string
  about: string
  rupees: number
  samples: string[]
  sampleKind: keyof typeof SAMPLES
  /** When the sample must be taken, if that matters. */
  time?: keyof typeof TIMES
  labHours: number
  isFasting: boolean
  gender: (typeof GENDERS)[GenderWord]
  preparation: string[]
  measures: string[]
  /** undefined: in every city. */
  onlyIn?: string[]
  /** Listed there, but not to be booked yet. */
  notYetIn: string[]
  hasPage: boolean
}

export type Checkup = OtherIds & {
  /** The id that pages, links and configuration documents use. */
  publicId: number
  name: string
  section: string
  about: string
  tests: Test[]
  discountPercent: number
  gender: Test['gender']
  /** Stands in the comparison of plans, except in these cities. */
  isCompared: boolean
  uncomparedIn: string[]
}

const listAfter = (words: string[], prefix: string) =>
  words
    .find(word => word.startsWith(prefix))
    ?.slice(prefix.length)
    .split('+')

function otherIds(words: string[], id?: string): OtherIds {
  const [catalogueId = id, masterId = id] = listAfter(words, 'ids:') ?? []
  return { catalogueId: Number(catalogueId), masterId: Number(masterId) }
}

const lastOf = <Word extends string>(words: string[], known: Record<Word, unknown>) =>
  words.findLast((word): word is Word => word in known)

/**
 * A row of `tests.txt` holds the test's id, name, other names and rupees, words about its sample, preparation, laboratory
 * hours ("6h") and cities, and what it measures. The heading above it gives the section, and words for all of its tests.
 */
function readTest([id, name = '', aliases, rupees, notes = '', measures]: string[], heading: string[]): Test {
  const [section = '', sectionSample = '', sectionNotes = '', about = ''] = heading
  // A test's own words come last, and so overrule those of its section.
  const words = `${sectionSample} ${sectionNotes} ${notes}`.split(/\s+/)
  const sampleKind = lastOf(words, SAMPLES) ?? 'blood'
  const samples = [SAMPLES[sampleKind], ...(words.includes('andurine') ? [SAMPLES.urine] : [])]
  const ownAdvice = lastOf(words, OWN_ADVICE)
  const advice = ownAdvice ? OWN_ADVICE[ownAdvice] : samples.flatMap(({ preparation }) => preparation)
  const time = lastOf(words, TIMES)
  return {
    id: Number(id),
    ...otherIds(words, id),
    name,
    aliases: listIn(aliases),
    section,
    about,
    rupees: Number(rupees),
    samples: samples.map(({ label }) => label),
    sampleKind,
    time,
    labHours: parseInt(words.findLast(word => /^\d+h$/.test(word)) ?? '', 10),
    isFasting: time === 'fasting',
    gender: GENDERS[lastOf(words, GENDERS) ?? 'both'],
    preparation: [...(time ? [TIMES[time]] : []), ...advice],
    measures: measures ? listIn(measures) : [name],
    onlyIn: listAfter(words, 'in:'),
    notYetIn: listAfter(words, 'soon:') ?? [],
    hasPage: !words.includes('nopage'),
  }
}

export const TESTS: Test[] = readTable('catalogue/tests.txt').flatMap(({ heading, rows }) =>
  rows.map(row => readTest(row, heading)),
)

const testsByAlias = new Map(
  [...TESTS]
    .reverse()
    .flatMap(test => test.aliases.map(alias => [alias.toLowerCase(), test] as const))
    .concat(TESTS.map(test => [test.name.toLowerCase(), test] as const)),
)

/** Finds a test by its name, or by one of its other names. */
export const findTest = (name: string) => testsByAlias.get(name.toLowerCase())

function testNamed(name: string): Test {
  const test = findTest(name)
  if (!test) throw new Error(`The tables name a test "${name}" that does not exist.`)
  return test
}

export const CHECKUPS: Checkup[] = readTable('catalogue/checkups.txt').flatMap(({ heading, rows }) =>
  rows.map(([id, publicId, name = '', discount, notes = '', tests, about = '']) => ({
    ...otherIds(notes.split(' '), id),
    publicId: Number(publicId),
    name,
    section: heading[0] ?? '',
    about,
    tests: listIn(tests).map(testNamed),
    discountPercent: Number(discount),
    gender: GENDERS[lastOf(notes.split(' '), GENDERS) ?? 'both'],
    isCompared: notes.split(' ').includes('compare'),
    uncomparedIn: listAfter(notes.split(' '), 'except:') ?? [],
  })),
)
