import type { RecordId } from '@/core/api/customerRecords'
import type { HealthConditionTag, MasterHealthTag } from '@/core/api/health/healthProfileRecords'

/** A ticked condition. Only a condition under a master tag has a `parentId`. */
export type SelectedCondition = { id: RecordId; parentId?: RecordId }

/** The saved conditions and the list come from two services. Each of them may write ids as texts. */
const isSame = (id: RecordId, other?: RecordId) => String(id) === String(other)

export const isTicked = (selected: SelectedCondition[], id: RecordId) =>
  selected.some(condition => isSame(id, condition.id))

const without = (selected: SelectedCondition[], id: RecordId) =>
  selected.filter(condition => !isSame(id, condition.id))

/** Ticks or unticks a master tag. The conditions under it stay as they are. */
export const toggleMasterTag = (selected: SelectedCondition[], id: RecordId): SelectedCondition[] =>
  isTicked(selected, id) ? without(selected, id) : [...selected, { id }]

/** Ticking a condition also ticks its master tag. Unticking the last one under a master tag also unticks that tag. */
export function toggleChildTag(
  selected: SelectedCondition[],
  id: RecordId,
  master: MasterHealthTag,
): SelectedCondition[] {
  if (isTicked(selected, id)) {
    const rest = without(selected, id)
    const isMasterNeeded = master.child_tags?.some(child => isTicked(rest, child.id))
    return isMasterNeeded ? rest : without(rest, master.id)
  }
  const more = [...selected, { id, parentId: master.id }]
  return isTicked(more, master.id) ? more : [...more, { id: master.id }]
}

/** The ticks in the sheet for conditions that were saved. */
export const selectionOf = (tags: HealthConditionTag[]): SelectedCondition[] =>
  tags.map(({ master_tag_id: id, parent_path }) => {
    const parentId = parent_path?.[2]
    return parentId === undefined ? { id } : { id, parentId }
  })

const MASTER_PATH = [1, 2]

const tagOf = (id: RecordId, name: string | undefined, parent_path: RecordId[]): HealthConditionTag => ({
  master_tag_id: id,
  parent_path,
  is_potential_tag: false,
  name,
})

/** The ticked conditions in the list's order. A condition that stands under two ticked master tags comes twice. */
export const tickedTags = (conditions: MasterHealthTag[], selected: SelectedCondition[]) =>
  conditions.flatMap(master => {
    const hasOwnChildren = selected.some(({ parentId }) => isSame(master.id, parentId))
    const children = hasOwnChildren ? (master.child_tags ?? []) : []
    return [
      ...(isTicked(selected, master.id) ? [tagOf(master.id, master.name, MASTER_PATH)] : []),
      ...children
        .filter(({ id }) => isTicked(selected, id))
        .map(({ id, name }) => tagOf(id, name, [...MASTER_PATH, master.id])),
    ]
  })

const firstOfEach = (tags: HealthConditionTag[]) =>
  tags.filter((tag, at) => tags.findIndex(other => isSame(tag.master_tag_id, other.master_tag_id)) === at)

/**
 * The conditions to save: the member's own, or those that run in the family. The company may have removed a saved
 * condition from its list, or moved it. It then stays as it was, since nobody has unticked it.
 */
export const buildConditionList = (
  conditions: MasterHealthTag[],
  selected: SelectedCondition[],
  is_family: boolean,
  saved: HealthConditionTag[] = [],
) => {
  const kept = saved.filter(({ master_tag_id }) => isTicked(selected, master_tag_id))
  return firstOfEach([...tickedTags(conditions, selected), ...kept]).map(tag => ({ ...tag, is_family }))
}

/**
 * Saved conditions in the order of the list: each master tag, then the conditions under it. If a condition stands
 * elsewhere in the list, it keeps its stored path. Without the path it would turn into a master tag.
 */
export function normaliseConditionList(
  saved: HealthConditionTag[],
  conditions: MasterHealthTag[],
  is_family: boolean,
) {
  const isSaved = (id: RecordId) => saved.some(({ master_tag_id }) => isSame(id, master_tag_id))
  const tags = saved.flatMap(({ master_tag_id, name, parent_path = [] }) => {
    const children = conditions.find(({ id }) => isSame(id, master_tag_id))?.child_tags ?? []
    return [
      tagOf(master_tag_id, name, parent_path.length > 2 ? parent_path : MASTER_PATH),
      ...children
        .filter(({ id }) => isSaved(id))
        .map(child => tagOf(child.id, child.name, [...MASTER_PATH, master_tag_id])),
    ]
  })
  return firstOfEach(tags).map(tag => ({ ...tag, is_family }))
}
