export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** For keys from outside: a plain `table[key]` finds something under "constructor" in every table. */
export const lookUp = <Entry>(table: Record<string, Entry> | undefined, key: string): Entry | undefined =>
  table && Object.hasOwn(table, key) ? table[key] : undefined
