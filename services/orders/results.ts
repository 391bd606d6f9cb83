import { createHash } from 'node:crypto'
import { TESTS } from '../data/products'
import { USUAL_RANGES } from '../data/usualRanges'
import type { Order, PatientOrder } from './order'
import { readyTests } from './reports'

type Range = { low?: number; high?: number }

/** An invented value of a patient, the same whenever it is read. */
export type Result = {
  name: string
  amount: number
  /** The amount as people read it. */
  written: string
  unit: string
  usual: string
  range: Range
  isUsual: boolean
}

export type TestResults = {
  test: string
  masterId: number
  results: Result[]
  /** Measured too, and as expected. */
  others: string[]
}

/** "12 to 15 in women, 13 to 17 in men", "Below 5.7", "From 40": what it says for this patient. */
function usualFor(words: string, gender: string): string {
  const ofGender = words.split(', ').find(part => part.endsWith(gender === 'male' ? ' in men' : ' in women'))
  return (ofGender ?? words).replace(/ in (wo)?men$/, '').replace(/^from/, 'From')
}

function readRange(usual: string): Range {
  const [first = 0, second] = (usual.match(/\d[\d.,]*/g) ?? []).map(text => Number(text.replaceAll(',', '')))
  if (second !== undefined) return { low: first, high: second }
  return usual.startsWith('From') ? { low: first } : { high: first }
}

const ONE_IN_NINE = 0.11

/** Mostly in the middle of what is usual, and now and then a little too high. */
function invent({ low, high }: Range, seed: string): Pick<Result, 'amount' | 'isUsual'> {
  const [chance = 0, place = 0] = [...createHash('sha256').update(seed).digest()].map(byte => byte / 256)
  if (high === undefined) return { amount: (low ?? 0) * (1.1 + place / 2), isUsual: true }
  if (chance < ONE_IN_NINE) return { amount: high * (1.04 + place / 8), isUsual: false }
  const from = low ?? high / 2
  return { amount: from + (high - from) * (0.2 + place * 0.6), isUsual: true }
}

const decimalsIn = (usual: string) => /\.(\d+)/.exec(usual)?.[1]?.length ?? 0

function resultOf(patient: PatientOrder, [name = '', words = '', unit = '']: string[]): Result {
  const usual = usualFor(words, patient.gender)
  const range = readRange(usual)
  const { amount, isUsual } = invent(range, `${patient.id} ${name}`)
  const digits = Math.max(decimalsIn(usual), amount < 20 ? 1 : 0)
  // Grouped as in the ranges.
  const written = amount.toLocaleString('en-US', {
    minimumFractionDigits: digits,
    ...(amount < 1000 ? { maximumFractionDigits: digits } : { maximumSignificantDigits: 3 }),
  })
  return { name, amount, written, unit, usual, range, isUsual }
}

/** What the laboratory has found in a patient's samples so far. */
export function resultsOf(order: Order, patient: PatientOrder): TestResults[] {
  const ready = readyTests(order)
  const tests = patient.items.flatMap(item => (item.is_package ? item.tests : item))
  return tests
    .filter(test => ready.has(test))
    .map(({ name: test, master_test_id: masterId }) => {
      const measures = TESTS.find(known => known.masterId === masterId)?.measures ?? []
      const ranges = USUAL_RANGES.filter(([name = '']) => measures.includes(name))
      const results = ranges.map(range => resultOf(patient, range))
      return {
        test,
        masterId,
        results,
        others: measures.filter(name => !ranges.some(([known]) => known === name)),
      }
    })
}
