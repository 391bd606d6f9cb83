/*
 * Finds a city's tests and checkups by typed words, or lists popular ones when the text is blank.
 * The words of all products are prepared once at load, without regard to city. A search scores
 * these entries and looks up the hits in the city's catalogue by id, which drops what isn't sold
 * there.
 */
import { catalogueOf, type CheckupRecord, isOffered, type TestRecord } from './cityCatalogue'
import { CHECKUPS, findTest, TESTS } from './products'

/** The tests that most people book, the most popular first. */
const POPULAR_TESTS = [
  'Complete Blood Count',
  'Thyroid Profile',
  'HbA1c',
  'Lipid Profile',
  'Vitamin D',
  'Vitamin B12',
  'Liver Function Test',
  'Kidney Function Test',
  'Dengue Fever Panel',
  'Fasting Blood Sugar',
  'Urine Routine',
  'TSH',
  'Dengue Rapid Test',
  'ECG at Home',
  'Iron Studies',
  'C-Reactive Protein',
  'Typhoid Test',
  'Malaria Antigen',
  'Total IgE',
  'Uric Acid',
  'Blood Group and Rh Factor',
].flatMap(name => findTest(name)?.id ?? [])
/**
 * Public ids, the keys of a catalogue's `checkups` map.
 */
const POPULAR_CHECKUPS = [1002, 1003, 1005, 3105, 1008, 1026, 1032, 1031, 1004, 1039, 1015, 1038]

export function popularIn(city: string): { tests: TestRecord[]; checkups: CheckupRecord[] } {
  const { tests, checkups } = catalogueOf(city)
  return {
    tests: POPULAR_TESTS.flatMap(id => tests.get(id) ?? []).filter(isOffered),
    checkups: POPULAR_CHECKUPS.flatMap(id => checkups.get(id) ?? []),
  }
}

/**
 * NFKD parts a letter from its accent, so that the accent can be removed: "Café" gives "cafe".
 * Apostrophes vanish without splitting a word, while other signs split it: "C-Reactive" gives "c"
 * and "reactive".
 */
const wordsOf = (text: string) =>
  text
    .normalize('NFKD')
    .toLowerCase()
    .replace(/[\u0300-\u036f’']/g, '')
    .split(/[^a-z0-9]+/)
    .filter(Boolean)

/**
 * Each inner list holds the words of one text. They stay apart because a query must match within a
 * single text.
 */
type Entry = { id: number; names: string[][]; contents: string[][] }

/**
 * The proper name must come first in `names`, since `score` ranks it above the aliases.
 */
const testEntries: Entry[] = TESTS.map(({ id, name, aliases, measures }) => ({
  id,
  names: [name, ...aliases].map(wordsOf),
  contents: measures.map(wordsOf),
}))
const checkupEntries: Entry[] = CHECKUPS.map(({ publicId, name, section, tests }) => ({
  id: publicId,
  names: [wordsOf(name)],
  contents: [section, ...tests.flatMap(test => [test.name, ...test.aliases])].map(wordsOf),
}))

/** 0: not found. Every word of the query must begin a word of one text. */
function score(query: string[], { names, contents }: Entry): number {
  // The order of words doesn't matter: both "vit d" and "d vit" match "Vitamin D".
  const isIn = (words: string[]) => query.every(wanted => words.some(word => word.startsWith(wanted)))
  const [name = []] = names
  if (names.some(words => words.join(' ') === query.join(' '))) return 5
  // For "Thyroid Profile", "thy" scores 4 because it begins the name, and "prof" scores 3.
  if (isIn(name)) return name[0]?.startsWith(query[0] ?? '') ? 4 : 3
  if (names.some(isIn)) return 2
  return contents.some(isIn) ? 1 : 0
}

/**
 * Sorting is stable, so products with equal scores keep the order of the tables.
 */
function best<Product>(entries: Entry[], query: string[], products: Map<number, Product>): Product[] {
  return entries
    .map(entry => ({ product: products.get(entry.id), found: score(query, entry) }))
    .filter(({ found }) => found > 0)
    .sort((one, other) => other.found - one.found)
    .flatMap(({ product }) => product ?? [])
}

/** An empty query finds the popular products. */
export function search(city: string, text: string): { tests: TestRecord[]; checkups: CheckupRecord[] } {
  if (text.trim() === '') return popularIn(city)
  const query = wordsOf(text)
  // Text such as "?!" isn't blank but has no words. `every` is true for an empty query, so without
  // this line all products would match.
  if (query.length === 0) return { tests: [], checkups: [] }
  const { tests, checkups } = catalogueOf(city)
  return {
    tests: best(testEntries, query, tests).filter(isOffered),
    checkups: best(checkupEntries, query, checkups),
  }
}
