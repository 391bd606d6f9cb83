import { asMap, type Reader } from '@/core/readers'

/** "newUser" has no app orders yet. */
export type ConfigUserType = 'newUser' | 'oldUser'

/** Each type of customer has an entry for each city code. "default" is for cities without an entry. */
export type ByUserAndCity<Entry> = Partial<Record<ConfigUserType, Record<string, Entry>>>

/** The two fields of such a document. null reads as an empty entry, which empties the page for one city. */
export function byUserAndCity<Entry>(asEntry: Reader<Entry>) {
  const asCities = asMap(entry => asEntry(entry ?? {}))
  return { newUser: asCities, oldUser: asCities }
}
