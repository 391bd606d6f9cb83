/*
 * Tries all three relations on each pair, so a row proves that the expected one holds and the
 * others don't. With a missing or empty version none may hold.
 */
import { compareVersions, type VersionRelation } from '@/core/update/compareVersions'

// "4.1" and "4.1.0" differ in length alone: 2 - 3 is negative, so the shorter comes first.
test.each<[string | undefined, VersionRelation | 'none', string | undefined]>([
  ['4.1.2', '<', '4.1.3'],
  ['4.1.3', '=', '4.1.3'],
  ['4.10.0', '>', '4.9.0'],
  ['4.1', '<', '4.1.0'],
  ['4.1.3', '>', '4.1'],
  ['4.1.3-beta', '<', '4.1.3'],
  ['4.1.3-beta', '<', '4.1.3-rc'],
  ['4.1.3', '>', '4.1.3-beta'],
  [undefined, 'none', '4.1.3'],
  ['4.1.3', 'none', undefined],
  ['4.1.3', 'none', ''],
])('%s %s %s', (first, expected, second) => {
  const relations = (['<', '=', '>'] as const).filter(relation => compareVersions(first, relation, second))
  expect(relations).toEqual(expected === 'none' ? [] : [expected])
})
