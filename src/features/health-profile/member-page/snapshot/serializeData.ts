import type {
  ImportantInvestigationsResponse,
  InvestigationEntry,
  SnapshotSection,
} from '@/core/api/health/healthProfileRecords'
import { isShown } from '@/features/health-profile/parameter-card/parameterRules'

/** The id of a parameter and its method. A parameter that is measured by two methods has two series of values. */
export const mappingIdOf = ({ master_investigation_detail: detail }: InvestigationEntry) =>
  detail.investigation_method_mapping_id

const nameOf = ({ master_investigation_detail: { investigation_name } }: InvestigationEntry) => {
  if (investigation_name === undefined) throw new Error('A parameter has no name.')
  return investigation_name.toLowerCase()
}

let collator: Intl.Collator | undefined

/** One collator serves for all comparisons. Otherwise phones would make a new one for each comparison. */
function inAlphabeticalOrder(one: InvestigationEntry, other: InvestigationEntry) {
  collator ??= new Intl.Collator()
  return collator.compare(nameOf(one), nameOf(other))
}

/** A member's parameters by their mapping ids, including those that stand in no section. */
export function entriesOf(
  answer: ImportantInvestigationsResponse,
): Map<number | undefined, InvestigationEntry> {
  const pathologists = new Map(answer.pathologist_details.map(each => [each.system_user_id, each]))
  const bookmarked = new Set<number | undefined>(
    answer.bookmarks.map(bookmark => bookmark.investigation_method_mapping_id),
  )
  return new Map(
    answer.investigations.map(entry => [
      mappingIdOf(entry),
      {
        ...entry,
        investigation_data_points: entry.investigation_data_points?.map(point => ({
          ...point,
          pathologist_details: pathologists.get(point.approved_by ?? ''),
        })),
        is_bookmarked: bookmarked.has(mappingIdOf(entry)),
      },
    ]),
  )
}

/** A member's values under titles: the bookmarks, then the health conditions, then the profiles. */
export function serializeData(answer: ImportantInvestigationsResponse): SnapshotSection[] {
  const { bookmarks, health_conditions: conditions, profiles } = answer
  const entries = entriesOf(answer)

  const section = (title: string, mappingIds: number[]) => ({
    title,
    data: mappingIds
      .map(id => entries.get(id))
      .filter(entry => entry !== undefined)
      .filter(entry => isShown(entry.master_investigation_detail)),
  })

  const mapping = conditions.health_tag_investigation_method_mapping_id_mapping
  const nameOfTag = (tagId: number) => {
    if (!conditions.health_tags) throw new Error('The health conditions have no names.')
    return conditions.health_tags.find(({ id }) => id === tagId)?.name || 'Unknown Condition'
  }
  return [
    section(
      'Bookmarks',
      bookmarks.map(bookmark => bookmark.investigation_method_mapping_id),
    ),
    ...Object.entries(mapping)
      .sort(([one], [other]) => Number(one) - Number(other))
      .map(([tagId, ids]) => section(nameOfTag(Number(tagId)), ids)),
    ...profiles.map(({ profile_name = '', investigations }) =>
      section(
        profile_name,
        investigations.map(each => each.master_investigation_method_mapping_id),
      ),
    ),
  ]
    .filter(({ data }) => data.length > 0)
    .map(({ title, data }) => ({
      title,
      data: data.sort(inAlphabeticalOrder),
    }))
}
