import { pluralize } from '@/core/text'

export type ItemCounts = { noOfTests: number; noOfCheckups: number }

/** "2 Tests" and "1 Checkup". A kind without items is left out. */
export const countTexts = ({ noOfTests, noOfCheckups }: ItemCounts): string[] =>
  Object.entries({ Test: noOfTests, Checkup: noOfCheckups })
    .filter(([, count]) => count > 0)
    .map(([kind, count]) => `${count} ${pluralize(kind, count)}`)
