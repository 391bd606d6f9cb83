export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** For keys from outside: a plain `table[key]` finds something under "constructor" in every table. */
export const lookUp = <Entry>(table: Record<string, Entry> | undefined, key: string): Entry | undefined =>
  table && Object.hasOwn(table, key) ? table[key] : undefined

/** undefined for a text that is no JSON. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** A list, also when it comes as JSON text. */
export function listify(value: unknown): unknown[] {
  const list = typeof value === 'string' ? parseJson(value) : value
  return Array.isArray(list) ? list : []
}
