/*
 * Chooses the viewer by the first asset alone. A picture there sends each asset's link, in order,
 * to the picture list; anything else, an empty or absent list included, goes to the PDF viewer
 * with the first link or undefined.
 */
import { StyleSheet } from 'react-native'
import type { ReportAsset } from '@/core/api/health/externalReportRecords'
import { PdfFile } from '@/features/health-records/file-viewers/PdfFile'
import { PictureList } from '@/features/health-records/file-viewers/PictureList'
import { isOfPictures } from '@/features/health-uploads/uploaded-report/reportPages'

/** The pages of a report as they were uploaded: pictures, or one PDF. */
export const ViewReportAssets = ({ assets }: { assets?: ReportAsset[] | null }) =>
  assets && isOfPictures(assets) ? (
    <PictureList addresses={assets.map(({ link }) => link)} endSpace={80} />
  ) : (
    <PdfFile address={assets?.[0]?.link} style={styles.pdf} />
  )

const styles = StyleSheet.create({ pdf: { flex: 1, marginHorizontal: 20 } })
