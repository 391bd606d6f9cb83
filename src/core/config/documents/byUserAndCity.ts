import { asMap, type Reader } from '@/core/readers'

/** "newUser" has no app orders yet. */
export type ConfigUserType = 'newUser' | 'oldUser'

/** For each type of customer an entry for each city code, and "default" for every city without one of its own. */
export type ByUserAndCity<Entry> = Partial<Record<ConfigUserType, Record<string, Entry>>>

/** The two fields of such a document. null is an empty entry: that is how a page is emptied for one city. */
export function byUserAndCity<Entry>(asEntry: Reader<Entry>) {
  const asCities = asMap(entry => asEntry(entry ?? {}))
  return { newUser: asCities, oldUser: asCities }
}
