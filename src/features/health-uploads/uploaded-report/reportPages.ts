import type {
  ExternalInvestigationResult,
  ExternalReport,
  ReportAsset,
} from '@/core/api/health/externalReportRecords'

/** If the first file is a picture, all of them are. */
export const isOfPictures = (assets?: ReportAsset[] | null): boolean =>
  assets?.[0]?.asset_type?.startsWith('image/') ?? false

/** The parameters for the review of a value: the value, and the page from which it was read. */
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
