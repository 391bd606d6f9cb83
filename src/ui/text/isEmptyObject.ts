/** True for everything that isn't a record or list with something in it. */
export function isEmptyObject(value: unknown): boolean {
  return typeof value !== 'object' || value === null || Object.keys(value).length === 0
}
