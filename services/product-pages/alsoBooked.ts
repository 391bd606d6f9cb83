/*
 * Picks up to three tests and two checkups to show beside a product, as cards with a city's
 * prices. Candidates come from the product lists, are narrowed by gender and by what the guide's
 * tests measure, and are then looked up in the city's catalogue.
 */
import { catalogueOf, type CheckupRecord, isOffered, type TestRecord } from '../catalogue/cityCatalogue'
import { CHECKUPS, findTest, type Test, TESTS } from '../catalogue/products'
import { type Guide, measuresOf } from './guides'

/**
 * A name that findTest doesn't know drops out silently.
 */
const OFTEN_ADDED = [
  'Vitamin B12',
  'Vitamin D',
  'HbA1c',
  'Ferritin',
  'LFT',
  'Thyroid Profile',
  'Magnesium',
  'Blood Type',
  'HBsAg',
].flatMap(name => findTest(name) ?? [])

/** Tests that would add something, and checkups that hold more of the same. */
export function alsoBooked(guide: Guide, city: string) {
  const catalogue = catalogueOf(city)
  const measured = measuresOf(guide.tests)
  // A guide for both genders gets just products for both.
  const suits = ({ gender }: Pick<Test, 'gender'>) => gender === 'both' || gender === guide.gender
  const neighbours =
    guide.type === 'test' ? TESTS.filter(test => test.section === guide.tests[0]?.section) : []
  // Neighbours from the same section come first, so they take the three places before the often
  // added tests do.
  const tests = [...new Set([...neighbours, ...OFTEN_ADDED])]
    .filter(test => suits(test) && test.measures.every(measure => !measured.includes(measure)))
    .flatMap(({ id }) => catalogue.tests.get(id) ?? [])
    .filter(isOffered)
  // Half of the guide's tests is enough: of three tests, a checkup must hold two.
  const checkups = CHECKUPS.filter(checkup => suits(checkup) && checkup.name !== guide.name)
    .filter(
      checkup => guide.tests.filter(test => checkup.tests.includes(test)).length * 2 >= guide.tests.length,
    )
    .flatMap(({ publicId }) => catalogue.checkups.get(publicId) ?? [])
  return [
    ...tests.slice(0, 3).map(test => card('test', test.testName, test.strikeOffPrice, test)),
    ...checkups
      .slice(0, 2)
      .map(checkup => card('checkup', checkup.packageName, checkup.totalTestsPrice, checkup)),
  ]
}

const card = (
  type: Guide['type'],
  name: string,
  strikeOffPrice: number,
  record: TestRecord | CheckupRecord,
) => ({
  ...record,
  type,
  name,
  title: name,
  price: record.consumerPrice,
  strikeOffPrice,
  discount: Math.round((1 - record.consumerPrice / strikeOffPrice) * 100),
})
