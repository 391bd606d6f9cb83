import type {
  ExternalInvestigationResult,
  ExternalReport,
  ReportAsset,
} from '@/core/api/health/externalReportRecords'

/** The first file tells what all of them are. */
export const isOfPictures = (assets?: ReportAsset[] | null): boolean =>
  assets?.[0]?.asset_type?.startsWith('image/') ?? false

/** What the review of a value shows: the value, and the page that it was read from. */
export function reviewOf({ assets }: Pick<ExternalReport, 'assets'>, item?: ExternalInvestigationResult) {
  const page = item?.page_number ?? undefined
  return {
    item,
    assetType: isOfPictures(assets) ? 'image' : 'pdf',
    imageUrl: page === undefined ? undefined : (assets?.[page - 1]?.link ?? undefined),
    pdfUrl: assets?.[0]?.link ?? undefined,
    pdfNumber: page,
  }
}
