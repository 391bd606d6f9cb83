/*
 * Joins the written notes about products with the product lists, giving one Guide for each row of
 * the two note files. This happens once, when the module loads, so a note for an unknown product
 * stops the start and not a later request. Pages then look up a guide by type and id, and the
 * helpers at the end derive measures, preparation and samples from its tests.
 */
import { type Checkup, CHECKUPS, type Test, TESTS } from '../catalogue/products'
import { readTable } from '../data/tables'
import type { Subject } from '../pictures/scenes/productPages'

/** The texts about a product, and the facts that fill them. */
export type Guide = {
  /**
   * Also part of the page's address, where sitePathOf adds an "s".
   */
  type: 'test' | 'checkup'
  /** The public id. */
  id: number
  name: string
  gender: Test['gender']
  subject: Subject
  /** A test holds only itself. */
  tests: Test[]
  what: string
  whoFor: string
  reading: string
}

/**
 * Keyed by the section of a test. A section that is missing here has no subject and ends as
 * 'report'.
 */
const SUBJECTS: Record<string, Subject> = {
  Sugar: 'sugar',
  Heart: 'heart',
  Thyroid: 'thyroid',
  Liver: 'liver',
  Kidney: 'kidney',
  'Urine and Stool': 'report',
  'Vitamins and Minerals': 'vitamin',
  Fever: 'fever',
  Infections: 'shield',
  'Sexual Health': 'shield',
  Immunity: 'shield',
  'Women’s Health': 'hormone',
  'Men’s Health': 'hormone',
  Hormones: 'hormone',
  Allergy: 'allergy',
  'Bones and Joints': 'bone',
  Digestion: 'stomach',
  Blood: 'drop',
}

/** The subject of most of the tests. A mixture gets the whole report as its subject. */
function subjectOf(tests: Test[]): Subject {
  const subjects = tests.map(({ section }) => SUBJECTS[section])
  // Half is enough, and on a tie the first in test order wins: two heart tests followed by two
  // liver tests give 'heart'. One of each of three subjects gives 'report'.
  const prevails = (subject?: Subject) => subjects.filter(each => each === subject).length * 2 >= tests.length
  return subjects.find(prevails) ?? 'report'
}

/**
 * The first cell of a row is the product's exact name; the other cells are passed on in their
 * order, which ofTest and ofCheckup rely on.
 */
function readNotes<Product extends { name: string }>(file: string, products: Product[]) {
  return readTable(file).flatMap(({ rows }) =>
    rows.map(([name, ...notes]) => {
      const product = products.find(each => each.name === name)
      if (!product) throw new Error(`${file} names "${name}", which does not exist.`)
      return { product, notes }
    }),
  )
}

/**
 * The cells are what, whoFor and reading. A cell that is absent becomes an empty text.
 */
const ofTest = (test: Test, [what = '', whoFor = '', reading = '']: string[]): Guide => {
  const { id, name, gender } = test
  return { type: 'test', id, name, gender, subject: subjectOf([test]), tests: [test], what, whoFor, reading }
}

/**
 * Has one cell fewer than a test, because what comes from the checkup's own description.
 */
const ofCheckup = (checkup: Checkup, [whoFor = '', reading = '']: string[]): Guide => {
  const { publicId: id, name, gender, tests, about: what } = checkup
  return { type: 'checkup', id, name, gender, subject: subjectOf(tests), tests, what, whoFor, reading }
}

/** The products with a guide get a "v2" page; all others keep the fixed layout. */
export const GUIDES = [
  ...readNotes('product-pages/testNotes.txt', TESTS).map(({ product, notes }) => ofTest(product, notes)),
  ...readNotes('product-pages/checkupNotes.txt', CHECKUPS).map(({ product, notes }) =>
    ofCheckup(product, notes),
  ),
]

export const findGuide = (type: string, id: number) =>
  GUIDES.find(guide => guide.type === type && guide.id === id)

/**
 * A Set keeps the order of first appearance, so the lists follow the order of the tests.
 */
const distinct = (names: string[]) => [...new Set(names)]

/**
 * Goes by name alone: a measure found in both blood and urine counts once here, unlike in pricing,
 * where the sample is part of the key.
 */
export const measuresOf = (tests: Test[]) => distinct(tests.flatMap(({ measures }) => measures))
export const preparationOf = (tests: Test[]) => distinct(tests.flatMap(({ preparation }) => preparation))

/** Empty for an examination that takes none. */
export const samplesOf = (tests: Test[]) =>
  distinct(tests.flatMap(({ samples }) => samples)).filter(sample => sample !== 'No sample')

export const sitePathOf = ({ type, id }: Guide) => `/${type}s/${id}`
