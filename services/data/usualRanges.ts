import { readTable } from './tables'

/** Of some parameters, what is usual in adults, in words. */
export const USUAL_RANGES = readTable('usualRanges.txt').flatMap(({ rows }) => rows)
