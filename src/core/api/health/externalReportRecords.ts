import { asAmount, asId } from '@/core/api/customerRecords'
import type { Read } from '@/core/readers'
import { asBoolean, asList, asNumber, asRecord, asText, orNull, required } from '@/core/readers'

const asExtractedValue = asRecord({
  id: required(asId),
  /** The report's id. */
  external_report: asId,
  investigation_name: orNull(asText),
  investigation_value: orNull(asAmount),
  uom: orNull(asText),
  /** The page that shows it, from 1, or the number of the picture. */
  page_number: orNull(asNumber),
  is_synced_to_health_profile: asBoolean,
  /** A JSON record. Its "t" is the normal range as people read it. */
  reference_range_text: orNull(asText),
})
/** A value that was read out of an uploaded report. */
export type ExternalInvestigationResult = Read<typeof asExtractedValue>

const asReportAsset = asRecord({ asset_type: orNull(asText), link: orNull(asText) })
export type ReportAsset = Read<typeof asReportAsset>

/** A report of another laboratory, as the customer uploaded it. */
export const asExternalReport = asRecord({
  /** "failed", "complete…", or anything else while it is being read. */
  status: required(asText),
  /** Pictures in page order, or one PDF. */
  assets: asList(asReportAsset),
  investigation_results: asList(asExtractedValue),
})
export type ExternalReport = Read<typeof asExternalReport>
