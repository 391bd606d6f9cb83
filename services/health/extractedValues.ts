import { type Parameter, PARAMETERS } from '../laboratory/parameters'
import type { Result } from '../laboratory/sample'

/**
 * A value that was read out of an uploaded report. The customer may still say that the report is another person's, and
 * another range is usual then.
 */
export type ExtractedValue = {
  id: number
  parameterId: number
  written: string
  /** From 1. */
  page: number
  /** Stands in the member's health profile. */
  isSynced: boolean
  /** The reason that the customer gave for taking it out of the profile. */
  flagReason?: string
}

/** One value in this many is hard to read, and the customer has to confirm it. */
const UNSURE_EVERY = 7

/** Values as they come out of a report, page by page. */
export function extracted(
  readingId: number,
  pages: Pick<Result, 'parameter' | 'written'>[][],
): ExtractedValue[] {
  return pages
    .flatMap((results, index) => results.map(result => ({ ...result, page: index + 1 })))
    .map(({ parameter, written, page }, index) => ({
      parameterId: parameter.id,
      written,
      page,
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
