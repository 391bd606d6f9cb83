export type VersionRelation = '<' | '=' | '>'

/** undefined when one of the two is missing: then no relation holds. */
function orderOf(first: string | undefined, second: string | undefined): VersionRelation | undefined {
  if (!first || !second) return undefined
  // "4.1.3-beta" comes before "4.1.3", though it is the longer text.
  if (first.startsWith(`${second}-`)) return '<'
  if (second.startsWith(`${first}-`)) return '>'
  const order = first.localeCompare(second, 'en', { numeric: true, sensitivity: 'case', caseFirst: 'upper' })
  if (order === 0) return '='
  return order < 0 ? '<' : '>'
}

export const compareVersions = (
  first: string | undefined,
  relation: VersionRelation,
  second: string | undefined,
): boolean => orderOf(first, second) === relation
