import { readTable } from '../data/tables'
import { findParameter, type Parameter } from './parameters'
import type { Result } from './sample'

type Meaning = { high: string; usual: string; low: string; remarkOnHigh: string; remarkOnLow: string }

const meanings = new Map(
  readTable('laboratory/meanings.txt')
    .flatMap(({ rows }) => rows)
    .map(([name = '', high = '', usual = '', low = '', remarkOnHigh = '', remarkOnLow = '']) => [
      findParameter(name),
      { high, usual, low, remarkOnHigh, remarkOnLow },
    ]),
)

/** Explains a parameter's values to people who aren't doctors. Many parameters are left to the doctor. */
export const meaningOf = (parameter: Parameter): Meaning | undefined => meanings.get(parameter)

/** The pathologist's remark on a result of our own laboratories. */
export function remarkOn({ parameter, abnormality }: Result): string {
  const meaning = meaningOf(parameter)
  if (abnormality === 'upper_abnormal') return meaning?.remarkOnHigh ?? ''
  return abnormality === 'lower_abnormal' ? (meaning?.remarkOnLow ?? '') : ''
}
