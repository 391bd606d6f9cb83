/*
 * Feeds two small plans to mergeProfiles and checks the order of the profiles, the order of their
 * parameters and the plan ids noted on each.
 */
import { mergeProfiles } from '@/features/product-sections/comparison/screen/mergeProfiles'

test('the first plan gives the order, and the parameters of both plans come first in each profile', () => {
  const first = {
    id: 'a',
    profiles: [
      { name: 'Liver', parameters: ['ALT', 'AST'] },
      { name: 'Blood', parameters: ['Haemoglobin'] },
    ],
  }
  const second = {
    id: 'b',
    profiles: [
      { name: 'blood', parameters: ['Haemoglobin'] },
      { name: 'Liver', parameters: ['GGT', 'AST'] },
    ],
  }
  const merged = mergeProfiles(first, second).map(({ name, parameters }) => [
    name,
    ...parameters.map(parameter => `${parameter.name} ${parameter.presentInCheckupIds.join('')}`),
  ])
  // Names are compared exactly, so Blood and blood stay two profiles and their Haemoglobin isn't
  // shared.
  expect(merged).toEqual([
    ['Liver', 'AST ab', 'ALT a', 'GGT b'],
    ['Blood', 'Haemoglobin a'],
    ['blood', 'Haemoglobin b'],
  ])
})
