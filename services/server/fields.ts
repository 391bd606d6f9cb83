/*
 * Checks what a request carries and turns it into typed values. A rule takes one raw value and
 * returns it, sometimes converted, or throws a Wrong; some rules are built around others.
 * readFields runs one rule per name and gathers the complaints into a single Refusal, while
 * readBody, readForm and readQuery bring JSON, form or query into the record that it expects.
 */
import { type CompanyRequest, Refusal } from './exchange'

/** Reads one field, or throws a text that says what is wrong with it. */
export type Rule<Value> = (value: unknown) => Value

/**
 * Being a Refusal itself, it still yields a proper 400 when a rule runs outside readFields.
 * Inside, only the complaint is taken and filed under the field's name.
 */
class Wrong extends Refusal {
  constructor(readonly complaint: string) {
    super(400, { non_field_errors: [complaint] })
  }
}

const REQUIRED = 'This field is required.'

export const text: Rule<string> = value => {
  if (value === undefined) throw new Wrong(REQUIRED)
  if (typeof value !== 'string') throw new Wrong('Not a valid text.')
  if (value.trim() === '') throw new Wrong('This field may not be blank.')
  return value
}

/**
 * Blank text passes unchanged here. Everything else goes on to text, so a missing value or a
 * non-text gets the same complaints as there.
 */
export const anyText: Rule<string> = value =>
  typeof value === 'string' && value.trim() === '' ? value : text(value)

export const flag: Rule<boolean> = value => {
  if (value === undefined) throw new Wrong(REQUIRED)
  if (typeof value !== 'boolean') throw new Wrong('Must be true or false.')
  return value
}

/** A number, also written as text: queries and forms know nothing else. */
export const number: Rule<number> = value => {
  if (value === undefined) throw new Wrong(REQUIRED)
  // Number('') would be 0, so blank text stays text and fails the next check. "12" becomes 12,
  // while "abc" gives NaN and "1e999" Infinity, which are refused.
  const read = typeof value === 'string' && value.trim() !== '' ? Number(value) : value
  if (typeof read !== 'number' || !Number.isFinite(read)) throw new Wrong('A valid number is required.')
  return read
}

export const count: Rule<number> = value => {
  const read = number(value)
  if (!Number.isInteger(read) || read < 0) throw new Wrong('A whole number is required.')
  return read
}

/**
 * The pattern needs to be without the g or y flag: test would then remember its position from one
 * value to the next.
 */
export const matching =
  (pattern: RegExp, complaint: string): Rule<string> =>
  value => {
    const read = text(value)
    if (!pattern.test(read)) throw new Wrong(complaint)
    return read
  }

export const mobileNumber = matching(/^[6-9]\d{9}$/, 'Enter a valid mobile number.')
export const day = matching(/^\d{4}-\d{2}-\d{2}$/, 'Date has wrong format. Use YYYY-MM-DD.')

export const oneOf =
  <Value extends string | number | boolean>(...values: Value[]): Rule<Value> =>
  value => {
    if (value === undefined) throw new Wrong(REQUIRED)
    // Queries and forms bring only text, so the text of a choice counts too: for oneOf(1, 2), "2"
    // gives the number 2. The listed value is returned, not the given one.
    const found = values.find(known => known === value || String(known) === value)
    if (found === undefined) throw new Wrong(`"${String(value)}" is not a valid choice.`)
    return found
  }

/**
 * Only undefined counts as left out; null still goes to the inner rule, so wrap that in nullable
 * if null is allowed.
 */
export const optional =
  <Value>(rule: Rule<Value>): Rule<Value | undefined> =>
  value =>
    value === undefined ? undefined : rule(value)

export const nullable =
  <Value>(rule: Rule<Value>): Rule<Value | null> =>
  value =>
    value === null ? null : rule(value)

export const listOf =
  <Value>(rule: Rule<Value>): Rule<Value[]> =>
  value => {
    if (value === undefined) throw new Wrong(REQUIRED)
    if (!Array.isArray(value)) throw new Wrong('Expected a list of items.')
    // The first bad item throws, so a list gets one complaint, without the item's position.
    return value.map(rule)
  }

export const record: Rule<Record<string, unknown>> = value => {
  if (value === undefined) throw new Wrong(REQUIRED)
  if (typeof value !== 'object' || value === null || Array.isArray(value))
    throw new Wrong('Expected a record.')
  return value as Record<string, unknown>
}

/** Lists and records travel in forms as JSON. */
export const jsonText: Rule<unknown> = value => {
  try {
    return JSON.parse(text(value)) as unknown
  } catch (error) {
    // The complaints of text pass as they are; only a failure to parse gets this wording.
    throw error instanceof Wrong ? error : new Wrong('Value must be valid JSON.')
  }
}

type Rules = Record<string, Rule<unknown>>
/**
 * Names whose rule can return undefined; Fields makes these keys optional and takes undefined out
 * of their values.
 */
type Optional<Given extends Rules> = {
  [Name in keyof Given]: undefined extends ReturnType<Given[Name]> ? Name : never
}[keyof Given]
type Fields<Given extends Rules> = {
  [Name in Exclude<keyof Given, Optional<Given>>]: ReturnType<Given[Name]>
} & {
  [Name in Optional<Given>]?: Exclude<ReturnType<Given[Name]>, undefined>
}

/** Reads all fields, or refuses with every complaint under the name of its field. */
export function readFields<Given extends Rules>(source: unknown, rules: Given): Fields<Given> {
  if (typeof source !== 'object' || source === null || Array.isArray(source))
    throw new Refusal(400, { non_field_errors: ['Invalid data. Expected a record.'] })
  const given = source as Record<string, unknown>
  const complaints: Record<string, string[]> = {}
  const fields: Record<string, unknown> = {}
  for (const [name, rule] of Object.entries(rules)) {
    try {
      const value = rule(given[name])
      // A field left out gets no key at all, whereas null is kept as a value. Names in the source
      // without a rule are dropped silently.
      if (value !== undefined) fields[name] = value
    } catch (error) {
      // Only a Wrong belongs to a field. Any other error, even another Refusal, ends the reading
      // at once.
      if (!(error instanceof Wrong)) throw error
      complaints[name] = [error.complaint]
    }
  }
  if (Object.keys(complaints).length > 0) throw new Refusal(400, complaints)
  return fields as Fields<Given>
}

export function readBody<Given extends Rules>(request: CompanyRequest, rules: Given): Fields<Given> {
  if (request.json === undefined)
    throw new Refusal(415, { detail: 'Unsupported media type: JSON is expected.' })
  return readFields(request.json, rules)
}

/** The texts of a multipart form. If a name comes twice, the last one counts. */
export function readForm<Given extends Rules>(request: CompanyRequest, rules: Given): Fields<Given> {
  if (!request.parts) throw new Refusal(415, { detail: 'Unsupported media type: a form is expected.' })
  const texts = request.parts.flatMap(part => ('text' in part ? [[part.name, part.text]] : []))
  return readFields(Object.fromEntries(texts), rules)
}

/**
 * If a name comes twice, the last one counts: "a=1&a=2" reads as "2".
 */
export const readQuery = <Given extends Rules>(request: CompanyRequest, rules: Given): Fields<Given> =>
  readFields(Object.fromEntries(new URLSearchParams(request.query)), rules)
