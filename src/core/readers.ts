import { isRecord, lookUp } from '@/core/plainObjects'

/**
 * Gives a value from outside its true type, or undefined when it is of another kind.
 * A shape is written once, as its reader:
 *
 *     const asCity = asRecord({ city_code: required(asText), live: asBoolean })
 *     type City = Read<typeof asCity> // { city_code: string; live?: boolean }
 *     const cities = asList(asCity)(answer) ?? []
 */
export type Reader<Value> = (value: unknown) => Value | undefined

export type Read<From extends Reader<unknown>> = Exclude<ReturnType<From>, undefined>

export const asText: Reader<string> = value => (typeof value === 'string' ? value : undefined)
export const asNumber: Reader<number> = value => (Number.isFinite(value) ? (value as number) : undefined)
export const asBoolean: Reader<boolean> = value => (typeof value === 'boolean' ? value : undefined)
export const asFilledText: Reader<string> = value => asText(value) || undefined
/** Also reads a text such as "988.00", since the services may write any price or count like this. */
export const asNumeric: Reader<number> = value =>
  asNumber(typeof value === 'string' && value.trim() ? Number(value) : value)
export const asItCame: Reader<unknown> = value => value
/** A record that we only hand on. */
export const asFilledRecord: Reader<Record<string, unknown>> = value =>
  isRecord(value) && Object.keys(value).length > 0 ? value : undefined

export const asOneOf =
  <const Value extends string | number | boolean | null>(...allowed: Value[]): Reader<Value> =>
  value =>
    allowed.find(one => one === value)

/** Tries the readers in turn, and returns the first result. */
export const asEither =
  <Readers extends Reader<unknown>[]>(...readers: Readers): Reader<Read<Readers[number]>> =>
  value => {
    for (const read of readers) {
      const found = read(value)
      if (found !== undefined) return found as Read<Readers[number]>
    }
    return undefined
  }

/** For a field that null empties. If the field is missing, the old value stays. */
export const orNull =
  <Value>(read: Reader<Value>): Reader<Value | null> =>
  value =>
    value === null ? null : read(value)

/** Entries of the wrong kind are left out. */
export const asList =
  <Entry>(asEntry: Reader<Entry>): Reader<Entry[]> =>
  value =>
    Array.isArray(value) ? value.map(entry => asEntry(entry)).filter(entry => entry !== undefined) : undefined

/** One entry of the wrong kind makes the whole list missing. */
export const asWholeList =
  <Entry>(asEntry: Reader<Entry>): Reader<Entry[]> =>
  value => {
    const entries = asList(asEntry)(value)
    return Array.isArray(value) && entries?.length === value.length ? entries : undefined
  }

/** A record with keys of the sender's choice, such as city codes. Entries of the wrong kind are left out. */
export const asMap =
  <Entry>(asEntry: Reader<Entry>): Reader<Record<string, Entry>> =>
  value =>
    isRecord(value) ? readFields(value, entry => asEntry(entry)) : undefined

/** One entry of the wrong kind makes the whole record missing. */
export const asWholeMap =
  <Entry>(asEntry: Reader<Entry>): Reader<Record<string, Entry>> =>
  value => {
    const entries = asMap(asEntry)(value)
    return entries && Object.keys(entries).length === Object.keys(value as object).length
      ? entries
      : undefined
  }

type Needed = { isRequired: true }
type Fields = Record<string, Reader<unknown> & Partial<Needed>>
type Flat<Type> = { [Name in keyof Type]: Type[Name] }
type RecordOf<Given extends Fields> = Flat<
  { [Name in keyof Given as Given[Name] extends Needed ? Name : never]: Read<Given[Name]> } & {
    [Name in keyof Given as Given[Name] extends Needed ? never : Name]?: Read<Given[Name]>
  }
>

/** Marks a field that its record needs. Without the field the whole record reads as missing. */
export const required = <Value>(read: Reader<Value>): Reader<Value> & Needed =>
  Object.assign((value: unknown) => read(value), { isRequired: true as const })

/** Fields of the wrong kind are left out; fields that aren't named here stay as they came. */
export const asRecord =
  <Given extends Fields>(fields: Given): Reader<RecordOf<Given>> =>
  value => {
    if (!isRecord(value)) return undefined
    const record = readFields(value, (field, name) => (lookUp(fields, name) ?? asItCame)(field))
    for (const name in fields) if (fields[name]?.isRequired && record[name] === undefined) return undefined
    return record as RecordOf<Given>
  }

function readFields<Field>(
  given: Record<string, unknown>,
  read: (field: unknown, name: string) => Field | undefined,
): Record<string, Field> {
  const record: Record<string, Field> = {}
  for (const name of Object.keys(given)) {
    const field = read(given[name], name)
    // Assigning "__proto__" would give the record fields that nobody has checked.
    if (field !== undefined && name !== '__proto__') record[name] = field
  }
  return record
}
