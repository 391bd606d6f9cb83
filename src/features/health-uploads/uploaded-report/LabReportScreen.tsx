import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import { WaitingFile } from '@/features/health-uploads/pictures/recordIcons'
import { NoticeBox } from '@/features/health-uploads/uploaded-report/NoticeBox'
import { ViewReportAssets } from '@/features/health-uploads/uploaded-report/ViewReportAssets'
import { TitleBar } from '@/ui/bars/TitleBar'
import { Colors } from '@/ui/kit/colors'

/** An uploaded report without its values, and the reason why they are missing. */
export function LabReportScreen({ route, navigation }: ScreenProps<'HealthProfileLabReportScreen'>) {
  const { reportDetails } = route.params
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
