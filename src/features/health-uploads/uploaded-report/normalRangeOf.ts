import type { ExternalInvestigationResult } from '@/core/api/health/externalReportRecords'
import { parseJson } from '@/core/json'
import { isRecord } from '@/core/plainObjects'

/** The normal range as people read it, or an empty text. */
export function normalRangeOf({
  reference_range_text,
}: Pick<ExternalInvestigationResult, 'reference_range_text'>): string {
  const range = parseJson(reference_range_text ?? '')
  return isRecord(range) && typeof range.t === 'string' ? range.t : ''
}
