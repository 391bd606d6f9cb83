export type VersionRelation = '<' | '=' | '>'

const NUMBERS_ALONE = /^\d+(\.\d+)*$/

/**
 * The app compares versions at every start. The system's text comparison takes long to get ready, but plain numbers
 * need no preparation.
 */
function compareNumbers(first: string, second: string): number {
  const [ours, theirs] = [first.split('.').map(Number), second.split('.').map(Number)]
  const differs = ours.findIndex((number, position) => number !== theirs[position])
  return differs < 0 ? ours.length - theirs.length : ours[differs]! - (theirs[differs] ?? -1)
}

const compareTexts = (first: string, second: string) =>
  first.localeCompare(second, 'en', { numeric: true, sensitivity: 'case', caseFirst: 'upper' })

/** undefined if one of the two is missing: then every comparison is false. */
function orderOf(first: string | undefined, second: string | undefined): VersionRelation | undefined {
  if (!first || !second) return undefined
  // "4.1.3-beta" comes before "4.1.3", though it is the longer text.
  if (first.startsWith(`${second}-`)) return '<'
  if (second.startsWith(`${first}-`)) return '>'
  const areNumbers = NUMBERS_ALONE.test(first) && NUMBERS_ALONE.test(second)
  const order = (areNumbers ? compareNumbers : compareTexts)(first, second)
  if (order === 0) return '='
  return order < 0 ? '<' : '>'
}

/** `useAppStoreUpdate` decides whether an update is forced. */
export const compareVersions = (
  first: string | undefined,
  relation: VersionRelation,
  second: string | undefined,
): boolean => orderOf(first, second) === relation
