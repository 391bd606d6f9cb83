/*
 * Checks how ticks on conditions change the selection, and how a selection becomes the list that
 * is saved. A selection holds ids, with `parentId` for a child, while a saved list holds full tags
 * whose `parent_path` names the master. The later tests go both ways: they load a saved list, turn
 * it into a selection and build the list again, and nothing may get lost.
 */
import type { HealthConditionTag, MasterHealthTag } from '@/core/api/health/healthProfileRecords'
import {
  buildConditionList,
  normaliseConditionList,
  selectionOf,
  toggleChildTag,
  toggleMasterTag,
} from '@/features/health-profile/conditions/conditionList'

const DIABETES: MasterHealthTag = {
  id: 10,
  name: 'Diabetes',
  child_tags: [
    { id: 11, name: 'Type 1' },
    { id: 12, name: 'Type 2' },
  ],
}
/**
 * Has no `child_tags` at all, which the functions have to cope with.
 */
const ASTHMA: MasterHealthTag = { id: 20, name: 'Asthma' }
const CONDITIONS = [DIABETES, ASTHMA]

const master = { id: 10 }
const type1 = { id: 11, parentId: 10 }
const type2 = { id: 12, parentId: 10 }

// New ticks go to the end, the child before its master. The master leaves with its last ticked
// child, and other masters such as 20 stay.
test.each([
  ['a condition ticks its master tag too', [], 11, [type1, master]],
  ['a second one leaves the master tag alone', [type1, master], 12, [type1, master, type2]],
  ['without one of two the master tag stays', [type1, master, type2], 11, [master, type2]],
  ['without the last one the master tag goes', [master, type2, { id: 20 }], 12, [{ id: 20 }]],
])('%s', (_what, selected, id, expected) => {
  expect(toggleChildTag(selected, id, DIABETES)).toEqual(expected)
})

test('a master tag is ticked alone, and goes without those under it', () => {
  expect(toggleMasterTag([], 10)).toEqual([master])
  expect(toggleMasterTag([type1, master], 10)).toEqual([type1])
})

/**
 * `under` extends the path: `tag(12, 'Type 2', 10)` has the path `[1, 2, 10]`, while a master ends
 * at `[1, 2]`.
 */
const tag = (master_tag_id: number, name: string, ...under: number[]): HealthConditionTag => ({
  master_tag_id,
  name,
  parent_path: [1, 2, ...under],
  is_potential_tag: false,
  is_family: false,
})

test('the saved list follows the company’s order, and drops what is unknown', () => {
  // The ids go in as 20, 99, 12, 10 and come out as 10, 12, 20. No list has 99, so it is dropped.
  expect(buildConditionList(CONDITIONS, [{ id: 20 }, { id: 99 }, type2, master], false)).toEqual([
    tag(10, 'Diabetes'),
    tag(12, 'Type 2', 10),
    tag(20, 'Asthma'),
  ])
  // A child that was chosen without its master is saved alone. The last argument becomes
  // `is_family`.
  expect(buildConditionList(CONDITIONS, [type1], true)).toEqual([
    { ...tag(11, 'Type 1', 10), is_family: true },
  ])
})

test.each([
  ['in the list’s order', CONDITIONS, [tag(10, 'Diabetes'), tag(12, 'Type 2', 10), tag(20, 'Asthma')]],
  ['apart from its master tag', CONDITIONS, [tag(12, 'Type 2', 10), tag(20, 'Asthma'), tag(10, 'Diabetes')]],
  ['without its master tag', CONDITIONS, [tag(12, 'Type 2', 10)]],
  ['that the list no longer has', CONDITIONS, [tag(20, 'Asthma'), tag(99, 'Gout')]],
  ['that now stands elsewhere in the list', CONDITIONS, [tag(12, 'Type 2', 20)]],
  ['while no master tags are known', [], [tag(20, 'Asthma'), tag(10, 'Diabetes'), tag(12, 'Type 2', 10)]],
])('a saved condition %s stays where it was, also after the next choice', (_where, known, saved) => {
  const loaded = normaliseConditionList(saved, known, false)
  expect(loaded).toEqual(saved)
  // The loaded list goes in as well. With it even 99, which the known conditions lack, is kept.
  const chosenAgain = buildConditionList(CONDITIONS, selectionOf(loaded), false, loaded)
  // Equal length and the same entries are required here, but not the same order.
  expect(chosenAgain).toHaveLength(saved.length)
  expect(chosenAgain).toEqual(expect.arrayContaining(saved))
})

test('ids that were saved as text are still those of the list', () => {
  const saved = [
    { ...tag(10, 'Diabetes'), master_tag_id: '10' },
    { ...tag(12, 'Type 2'), master_tag_id: '12', parent_path: [1, 2, '10'] },
  ]
  const chosenAgain = buildConditionList(CONDITIONS, selectionOf(saved), false)
  // The ids come out as numbers, since `toEqual` tells 10 from '10'.
  expect(chosenAgain).toEqual([tag(10, 'Diabetes'), tag(12, 'Type 2', 10)])
})

test('a condition whose path was lost comes back under its master tag, once', () => {
  // The path lacks the master's id 10. It is restored from the known conditions, and so is the
  // current name.
  const saved = [tag(10, 'Diabetes'), tag(12, 'An old name')]
  expect(normaliseConditionList(saved, CONDITIONS, false)).toEqual([
    tag(10, 'Diabetes'),
    tag(12, 'Type 2', 10),
  ])
})
