import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import { exchangeScreens } from '@/core/navigation/stackChanges'
import { WaitingFile } from '@/features/health-uploads/pictures/recordIcons'
import { findUploadedReport, withoutNotice } from '@/features/health-uploads/report-upload/reportScreens'
import { NoticeBox } from '@/features/health-uploads/uploaded-report/NoticeBox'
import { ViewReportAssets } from '@/features/health-uploads/uploaded-report/ViewReportAssets'
import { TitleBar } from '@/ui/bars/TitleBar'
import { Colors } from '@/ui/kit/colors'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/** An uploaded report without its values, and the reason why they are missing. */
export function LabReportScreen({ route, navigation }: ScreenProps<'HealthProfileLabReportScreen'>) {
  const { reportDetails, report_id } = route.params
  useReturnToScreen(async () => {
    if (!report_id) return true
    const next = await findUploadedReport(route.params).catch(() => undefined)
    if (!next) return false
    // Its message may have opened the report meanwhile. An unchanged report stays, so that its pages don't load again.
    const isNew = next.name !== route.name || next.params.reportDetails?.status !== reportDetails?.status
    if (isNew && navigation.isFocused())
      exchangeScreens(route.key, below => [...withoutNotice(below, report_id), next])
    return true
  })
  return (
    <View style={styles.screen}>
      <TitleBar title="Lab Report" isCentred onPressBack={navigation.goBack} />
      <View style={styles.notice}>
        {reportDetails?.status === 'failed' ? (
          <NoticeBox look="failed" text="We had trouble reading your report. Contact our support for help." />
        ) : (
          <NoticeBox
            look="waiting"
            text="We're processing your report to make it easy for you. We'll notify you when it's ready."
            picture={<WaitingFile />}
          />
        )}
      </View>
      <View style={styles.pages}>
        {/* A report that was uploaded a moment ago may not be readable yet. */}
        {reportDetails && <ViewReportAssets assets={reportDetails.assets} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  notice: { paddingHorizontal: 20, paddingTop: 4, paddingBottom: 16 },
  // On a white ground, nobody would see the edges of the paper.
  pages: { flex: 1, paddingTop: 16, backgroundColor: Colors.grey05 },
})
