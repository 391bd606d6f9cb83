import { type Parameter, PARAMETERS } from '../laboratory/parameters'

/** A value that was read out of an uploaded report. Whose it is, and so what is usual, may still change. */
export type ExtractedValue = {
  id: number
  parameterId: number
  written: string
  /** From 1. */
  page: number
  /** Stands in the member's health profile. */
  isSynced: boolean
  /** Why the customer has taken it out there. */
  flagReason?: string
}

/** One value in so many is hard to read, and left for the customer to confirm. */
const UNSURE_EVERY = 7

/** Values as they come out of a report, page by page. */
export function extracted(
  readingId: number,
  pages: { parameterId: number; written: string }[][],
): ExtractedValue[] {
  return pages
    .flatMap((values, index) => values.map(value => ({ ...value, page: index + 1 })))
    .map((value, index) => ({
      ...value,
      id: readingId * 1000 + index,
      isSynced: (index + 1) % UNSURE_EVERY !== 0,
    }))
}

const byId = new Map(PARAMETERS.map(parameter => [parameter.id, parameter]))

export function parameterOf({ parameterId }: ExtractedValue): Parameter {
  const parameter = byId.get(parameterId)
  if (!parameter) throw new Error(`The laboratory has no parameter ${parameterId}.`)
  return parameter
}
