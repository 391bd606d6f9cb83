/** @jest-environment node */
import { TESTS } from '../catalogue/products'
import { findParameter, PARAMETERS } from './parameters'
import { examine } from './sample'

const meera = { person: 'Meera Raghavan', id: 1, gender: 'female', age: 37 }
const amounts = (sample: typeof meera, ...names: string[]) => {
  // A new cache for each call: equal values in two calls come from the seeds.
  const find = examine(sample)
  return names.map(name => find(findParameter(name)).amount!)
}

test('the book has each parameter of our tests, under a number of its own', () => {
  for (const { name, measures } of TESTS)
    for (const measure of measures) expect(findParameter(measure, name)).toBeDefined()
  // The id seeds the chances and keys the cache in examine, so parameters sharing one would share
  // a result.
  expect(new Set(PARAMETERS.map(({ id }) => id)).size).toBe(PARAMETERS.length)
  expect(findParameter('Colour', 'Stool Routine')).not.toBe(findParameter('Colour', 'Urine Routine'))
})

test('a sample holds the same values whenever it is looked at, and they agree with each other', () => {
  const names = ['Total Cholesterol', 'HDL Cholesterol', 'LDL Cholesterol', 'VLDL Cholesterol']
  const [total = 0, ...parts] = amounts(meera, ...names)
  // reverse works in place, hence the copy. Asking backwards shows that the order of lookups
  // changes no value.
  expect(amounts(meera, ...[...names].reverse()).reverse()).toEqual([total, ...parts])
  // Amounts are read back from rounded text, so the parts may miss the total slightly.
  expect(Math.abs(total - parts.reduce((sum, part) => sum + part, 0))).toBeLessThan(1)
  expect(amounts({ ...meera, id: 2 }, ...names)).not.toEqual([total, ...parts])
})

test('the usual range depends on the gender, and a value outside it is flagged', () => {
  const haemoglobin = (gender: string) => examine({ ...meera, gender })(findParameter('Haemoglobin'))
  expect(haemoglobin('female')).toMatchObject({ usual: '12 to 15', range: { low: 12, high: 15 } })
  expect(haemoglobin('male')).toMatchObject({ usual: '13 to 17', range: { low: 13, high: 17 } })

  // Her tendency for HbA1c is 3, where 1 is the upper end; the swing of 0.24 moves it by 0.12 at
  // most.
  const find = examine({ ...meera, person: 'Lakshmi Raghavan' })
  expect(find(findParameter('HbA1c'))).toMatchObject({ abnormality: 'upper_abnormal' })
  const values = PARAMETERS.map(find)
  for (const { amount, range, abnormality } of values) {
    if (amount === undefined || !range) continue
    const { low = -Infinity, high = Infinity } = range
    // On the bound itself the wording decides: "Below 5.7" flags 5.7, "up to 40" accepts 40.
    if (amount !== high) expect(abnormality !== 'normal').toBe(amount < low || amount > high)
  }
  // Hashes stand in for chance, so this count is the same on every run.
  expect(values.filter(({ abnormality }) => abnormality !== 'normal').length).toBeLessThan(80)
})
