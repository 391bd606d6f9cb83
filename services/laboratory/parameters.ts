import { readTable } from '../data/tables'

/** Without a bound, anything on that side is usual. */
export type Range = { low?: number; high?: number }

/** One thing that our laboratories measure. */
export type Parameter = {
  /** Another method of measuring has another id. */
  id: number
  name: string
  /** Its profile: the group that health profiles show it in. */
  profile: string
  method: string
  /** Product pages tell its usual range. */
  isExplained: boolean
} & (Measured | Described)

type Measured = {
  kind: 'amount'
  unit: string
  /** In words, for adults: "12 to 15 in women, 13 to 17 in men". */
  usual: string
  /** The range of most healthy people, if it is smaller than the usual range. */
  common?: Range
}

type Described = {
  kind: 'text'
  /** Each of these findings is as it should be. */
  expected: string[]
  unexpected?: string
}

const ANY_OF = /^Any of /

function readText(words: string): Described {
  if (ANY_OF.test(words)) return { kind: 'text', expected: words.replace(ANY_OF, '').split(', ') }
  const [expected = '', unexpected] = words.split(' / ')
  return { kind: 'text', expected: [expected], unexpected }
}

function readAmount(unit: string, words: string): Measured {
  const [, usual = words, common] = /^(.*) \((.+)\)$/.exec(words) ?? []
  return { kind: 'amount', unit, usual, common: common ? rangeIn(common) : undefined }
}

const byName = new Map<string, Parameter>()
const nameIn = (test: string | undefined, name: string) => (test ? `${test}: ${name}` : name)

/** In the table's order, which keeps those of a profile together. */
export const PARAMETERS: Parameter[] = readTable('laboratory/parameters.txt').flatMap(
  ({ heading: [profile = '', usualMethod = '', onlyTest], rows }) =>
    rows.map(([id, names = '', unit = '', usual = '', method = usualMethod]) => {
      const [name = '', ...otherNames] = names.replace(' *', '').split(' = ')
      const parameter: Parameter = {
        id: Number(id),
        name,
        profile,
        method,
        isExplained: names.endsWith('*'),
        ...(unit === 'text' ? readText(usual) : readAmount(unit, usual)),
      }
      for (const each of [name, ...otherNames]) byName.set(nameIn(onlyTest, each), parameter)
      return parameter
    }),
)

/** The same name may mean another parameter in another test, as "Colour" does in urine. */
export function findParameter(name: string, test?: string): Parameter {
  const parameter = byName.get(nameIn(test, name)) ?? byName.get(name)
  if (!parameter) throw new Error(`The laboratory has no parameter "${name}".`)
  return parameter
}

/** The usual values for a person's gender, in words. */
export function usualFor(words: string, gender: string): string {
  const ofGender = words.split(', ').find(part => part.endsWith(gender === 'male' ? ' in men' : ' in women'))
  return (ofGender ?? words).replace(/ in (wo)?men$/, '').replace(/^[bf]/, letter => letter.toUpperCase())
}

/** The bounds as they are written, without commas: "4000", "5.0". */
export function boundsIn(usual: string): { low?: string; high?: string } {
  const [first = '0', second] = (usual.match(/\d[\d.,]*/g) ?? []).map(text => text.replaceAll(',', ''))
  if (second !== undefined) return { low: first, high: second }
  return usual.startsWith('From') ? { low: first } : { high: first }
}

export function rangeIn(usual: string): Range {
  const { low, high } = boundsIn(usual)
  return { ...(low !== undefined && { low: Number(low) }), ...(high !== undefined && { high: Number(high) }) }
}
