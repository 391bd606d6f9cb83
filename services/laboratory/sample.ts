import { createHash } from 'node:crypto'
import { FORMULAS } from './formulas'
import { findParameter, type Parameter, type Range, rangeIn, usualFor } from './parameters'
import { TENDENCIES } from './tendencies'

type Abnormality = 'normal' | 'lower_abnormal' | 'upper_abnormal' | 'abnormal'

/** The result for one parameter of somebody's sample. */
export type Result = {
  parameter: Parameter
  /** As people read it: "4,120", "Negative". */
  written: string
  /** Only numbers have an amount and a range. */
  amount?: number
  range?: Range
  unit: string
  usual: string
  abnormality: Abnormality
}

type Sample = {
  /** Values of one person resemble each other. */
  person: string
  /** Any two samples differ a little. */
  id: number
  gender: string
  age: number
}

/** Numbers from 0 to 1 that look random, and are the same whenever they are asked for. */
const chances = (seed: string) => [...createHash('sha256').update(seed).digest()].map(byte => byte / 256)

/** Few people have a tumour or an infection; hardly anybody has all values within their ranges. */
const RARELY_OUTSIDE = ['Tumor Markers', 'Serological Profile']
const oddsOutside = ({ kind, profile }: Parameter) =>
  kind === 'text' || RARELY_OUTSIDE.includes(profile) ? 0.03 : 0.09

/** Where somebody's values usually lie: 0 is the lower end of the range, 1 the upper one. */
function placeOf(parameter: Parameter, person: string, { low, high }: Range) {
  const [outside = 0, side = 0, place = 0] = chances(`${person} ${parameter.id}`)
  const known = TENDENCIES[person]?.[parameter.name]
  if (known !== undefined) return typeof known === 'number' ? known : known.place
  if (outside >= oddsOutside(parameter)) return 0.22 + place * 0.56
  const isLow = high === undefined || (low !== undefined && side < 0.4)
  return isLow ? -0.1 - place * 0.15 : 1.1 + place * 0.2
}

const WHOLE_UNITS = ['per field', 'mm/h', '% normal']

/** In as many digits as the laboratory can vouch for. */
function rounding({ unit }: { unit: string }, usual: string, amount: number): Intl.NumberFormatOptions {
  const digits = /\.(\d+)/.exec(usual)?.[1]?.length ?? 0
  const { low = 0, high = low } = rangeIn(usual)
  if (amount >= 1000) return { maximumSignificantDigits: 3 }
  if (WHOLE_UNITS.includes(unit)) return { maximumFractionDigits: 0 }
  const fine = high < 5 ? Math.min(2, digits + 2) : high < 60 ? 1 : 0
  const shown = Math.max(digits, fine)
  return { minimumFractionDigits: shown, maximumFractionDigits: shown }
}

const readWritten = (written: string) => Number(written.replaceAll(',', ''))

function abnormalityOf(
  amount: number,
  { low = -Infinity, high = Infinity }: Range,
  usual: string,
): Abnormality {
  if (amount < low) return 'lower_abnormal'
  // "Below 5.7" leaves out the bound itself, "up to 40" doesn't.
  return amount > high || (amount === high && usual.startsWith('Below')) ? 'upper_abnormal' : 'normal'
}

/** The meaning of a value. It doesn't matter which laboratory measured it. */
export function judge(parameter: Parameter, written: string, gender: string): Result {
  if (parameter.kind === 'text') {
    const { expected } = parameter
    const [usual = ''] = expected.length === 1 ? expected : []
    const abnormality = expected.includes(written) ? 'normal' : 'abnormal'
    return { parameter, written, unit: '', usual, abnormality }
  }
  const usual = usualFor(parameter.usual, gender)
  const range = rangeIn(usual)
  const amount = readWritten(written)
  const abnormality = abnormalityOf(amount, range, usual)
  return { parameter, written, amount, range, unit: parameter.unit, usual, abnormality }
}

/** Invents the values of a sample. All tests that ask for a parameter get the same value. */
export function examine(sample: Sample): (parameter: Parameter) => Result {
  const known = new Map<number, Result>()

  function amountOf(parameter: Parameter, usual: Range, common = usual): number {
    const formula = FORMULAS[parameter.name]
    if (formula) return formula(name => find(findParameter(name)).amount ?? 0, sample)
    const { low = (common.high ?? 0) * 0.3, high = low * 1.6 } = common
    const [change = 0] = chances(`${sample.id} ${parameter.id}`)
    const known = TENDENCIES[sample.person]?.[parameter.name]
    const swing = typeof known === 'object' ? known.swing : 0.24
    const place = placeOf(parameter, sample.person, usual) + (change - 0.5) * swing
    return Math.max(low * 0.4, low + (high - low) * place)
  }

  function look(parameter: Parameter): Result {
    if (parameter.kind === 'text') return judge(parameter, describe(parameter), sample.gender)
    const usual = usualFor(parameter.usual, sample.gender)
    // With commas, as the ranges are written.
    const write = (amount: number) => amount.toLocaleString('en-US', rounding(parameter, usual, amount))
    const exact = amountOf(parameter, rangeIn(usual), parameter.common)
    const found = judge(parameter, write(exact), sample.gender)
    // No value lies on the bound: not every reader of a range tells "below 5.7" from "up to 5.7".
    const isOnBound = found.amount === found.range?.high
    return isOnBound ? judge(parameter, write(exact * 0.96), sample.gender) : found
  }

  function describe(parameter: Parameter & { kind: 'text' }): string {
    const { id, expected, unexpected } = parameter
    // A person's genes and past don't change: a blood group, for example, is the same in every sample.
    const [odds = 1, which = 0] = chances(`${unexpected ? sample.id : sample.person} ${id}`)
    const isOff = unexpected !== undefined && odds < oddsOutside(parameter)
    return isOff ? unexpected : (expected[Math.floor(which * expected.length)] ?? '')
  }

  function find(parameter: Parameter): Result {
    const found = known.get(parameter.id) ?? look(parameter)
    known.set(parameter.id, found)
    return found
  }
  return find
}
