/** AppsFlyer does attribution, CleverTap engagement, Mixpanel product analytics and Firebase event analytics. */
export type ServiceName = 'appsFlyer' | 'cleverTap' | 'mixpanel' | 'firebase'

/** The names of one thing at each service. */
export type NamesByService = Readonly<Record<ServiceName, string>>

export const everywhere = (name: string, except: Partial<NamesByService> = {}): NamesByService => ({
  appsFlyer: name,
  cleverTap: name,
  mixpanel: name,
  firebase: name,
  ...except,
})

/** A plain text in the table is the name at every service. */
export const namesByService = <Key extends string>(table: Record<Key, string | NamesByService>) =>
  mapTable(table, name => (typeof name === 'string' ? everywhere(name) : name))

export function mapTable<Key extends string, Row, Result>(
  table: Record<Key, Row>,
  change: (row: Row, key: Key) => Result,
): Readonly<Record<Key, Result>> {
  const rows = Object.entries(table) as [Key, Row][]
  return Object.fromEntries(rows.map(([key, row]) => [key, change(row, key)])) as Record<Key, Result>
}
