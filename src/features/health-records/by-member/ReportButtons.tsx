/*
 * Gives a report its PDF button and, for an interactive report, a second one for its results. Both
 * first send an event with the record's id and then open something: the PDF goes through
 * onRecordPress to the screen above, while the results are opened by navigating from here.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import type { ConfigUserType } from '@/core/config/documents/byUserAndCity'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import type { RecordItemProps } from '@/features/health-records/by-member/RecordItem'
import { sendRecordsEvent } from '@/features/health-records/by-member/sendRecordsEvent'
import { AppButton } from '@/ui/buttons/AppButton'
import { V } from '@/ui/scale'

export type ReportButtonsProps = RecordItemProps & { userType: ConfigUserType }

/** `subject` tells its buttons from those of the other reports. */
export function ReportButtons({ subject, ...props }: ReportButtonsProps & { subject: string }) {
  const { item, filename, type, onRecordPress, userType } = props
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  // Without is_kez_report, the PDF button stands alone at full width.
  const { is_kez_report: isInteractive, oms_order_id: order, city_code: city } = item

  function openPdf() {
    sendRecordsEvent(EventNames.PDFCTAClicked, userType, { orderId: item.id })
    // The name and type come after the spread, so they win over fields of the same name in the
    // item.
    onRecordPress({ ...item, name: filename, type })
  }

  function openResults() {
    sendRecordsEvent(EventNames.viewResultsCTAClicked, userType, { orderId: item.id })
    // A missing order or city is passed as an empty string, so both parameters are present.
    navigation.navigate(RouteNames.KEZ_REPORT_WEBVIEW, { order: order ?? '', city: city ?? '' })
  }

  return (
    <View style={styles.row}>
      <View style={isInteractive ? styles.pdf : styles.whole}>
        <AppButton fluid type="secondary" size="large" label="PDF" subject={subject} onPress={openPdf} />
      </View>
      {isInteractive && (
        <View style={styles.results}>
          <AppButton
            fluid
            type="primary"
            size="large"
            label="View Results"
            subject={subject}
            onPress={openResults}
          />
        </View>
      )}
    </View>
  )
}

/**
 * The two widths add up to 96%, and space-between turns the remaining 4% into the gap.
 */
const styles = StyleSheet.create({
  // Only a minimum: large system text needs more height.
  row: { minHeight: V(48), marginTop: 12, flexDirection: 'row', justifyContent: 'space-between' },
  whole: { width: '100%' },
  pdf: { width: '40%' },
  results: { width: '56%' },
})
