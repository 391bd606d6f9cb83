/*
 * Shows one report under a title bar with a download button. The address from the route is checked
 * once, and the result decides both whether the button works and which viewer is used. Where the
 * platform's web view can show a PDF, the file goes to a page that can be retried after a failure.
 * Otherwise it goes to the PDF component, which also covers a missing address.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isWebPage } from '@/core/http/uri'
import type { ScreenProps } from '@/core/navigation/routes'
import { downloadReportFile } from '@/features/health-records/file-viewers/downloadReportFile'
import { FilePage } from '@/features/health-records/file-viewers/FilePage'
import { FileFailed, PdfFile } from '@/features/health-records/file-viewers/PdfFile'
import { DownloadArrow } from '@/features/health-records/file-viewers/pictures/signs'
import { webViewShowsPdf } from '@/platform/views/pdf/pdfView'
import { TitleBar } from '@/ui/bars/TitleBar'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'

/** The PDF of a report of the company's own laboratories, from its card or from a value's history. */
export function ReportPdfView({ route, navigation }: ScreenProps<'KezReportPdfScreen'>) {
  const { report_url, name } = route.params?.record ?? {}
  // Anything that isn't a web page becomes an empty text. That disables the button and leads to
  // `PdfFile`, which then shows its failure message without a retry.
  const address = isWebPage(report_url) ? (report_url ?? '') : ''
  return (
    <View style={styles.screen}>
      <TitleBar
        title="Lab Report"
        isCentred
        onPressBack={navigation.goBack}
        ground={Colors.grey05}
        action={
          <BasePressable
            accessibilityLabel="Download"
            hitSlop={8}
            disabled={!address}
            onPress={() => downloadReportFile(address, name ?? '')}
            customStyle={[styles.download, !address && styles.disabled]}
          >
            <DownloadArrow size={26} />
          </BasePressable>
        }
      />
      {webViewShowsPdf && address ? (
        <ReportPage key={address} address={address} />
      ) : (
        <PdfFile address={address} style={styles.file} />
      )}
    </View>
  )
}

/**
 * The failure is kept here and not in the screen, so the `key` at the call clears it when the
 * address changes. A retry resets the flag, which mounts a new `FilePage` and so loads the file
 * again.
 */
function ReportPage({ address }: { address: string }) {
  const [hasFailed, setFailed] = useState(false)
  return hasFailed ? (
    <FileFailed onRetry={() => setFailed(false)} />
  ) : (
    <FilePage address={address} onFailure={() => setFailed(true)} />
  )
}

/**
 * The download button measures 30, and its `hitSlop` of 8 on each side widens the touch area to
 * 46.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grey05 },
  download: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  file: { flex: 1 },
})
