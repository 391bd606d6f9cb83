/*
 * Shows a laboratory report as a card and leads to the screens that can open it. The report's
 * status picks the title and the sign, and `digitalWay` decides whether a second button stands
 * beside "View PDF". Internal reports open straight from their address, while others go through a
 * loading screen that gets the report's id. Bookmarking, deletion and the frame are left to
 * `RecordCard`, which receives the matching calls from here.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { RecordId } from '@/core/api/customerRecords'
import type { LabReportRecord } from '@/core/api/health/healthRecords'
import { bookmarkReport, deleteHealthRecord } from '@/core/api/health/healthRecordsApi'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { FailedReportSign, ReportSign } from '@/features/health-records/cards/pictures/recordSigns'
import { ReportProcessingAnimation } from '@/features/health-records/cards/pictures/ReportProcessingAnimation'
import { RecordCard, recordNameOf } from '@/features/health-records/cards/RecordCard'
import type { RecordCardProps } from '@/features/health-records/cards/recordChanges'
import { FeedbackStrip } from '@/features/health-records/cards/report/FeedbackStrip'
import { digitalWay, isInDoubt, stateOfReport } from '@/features/health-records/cards/report/reportRules'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { CustomButton } from '@/ui/buttons/CustomButton'

/** A report of the company's laboratories, or one that the customer uploaded. */
export function EventCard(props: RecordCardProps<LabReportRecord>) {
  const { item, customer } = props
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  // The first id that is present, or undefined. The last step turns null into undefined, the one
  // value that `deleteReport` checks for. An id of 0 would be kept, since `??` skips only null and
  // undefined.
  const storedId = item.report_id ?? item.interal_report_id ?? undefined
  // 'digital' and 'kez' each bring their own second button. With a falsy result "View PDF" stands
  // alone and takes the full width.
  const way = digitalWay(item)
  const title = item.status === 'failed' ? 'Invalid Document' : 'Lab Report'
  const name = recordNameOf(title, item)

  // The event is sent before the navigation, whichever screen follows. The flag reaches only the
  // loading screen; for an internal report it has no effect.
  function open(shouldShowDigitalByDefault: boolean) {
    sendToAllServices(EventNames.viewReportClicked, {
      memberId: customer?.id,
      recordType: 'report',
      isInternalReport: item.is_internal_report,
    })
    if (item.is_internal_report) {
      const record = { name: item.file_name, report_url: item.report_url }
      navigation.navigate(RouteNames.KEZ_REPORT_PDF_SCREEN, { record }, { merge: true })
    } else {
      // This screen gets the record's own `id`, not `storedId`, which may be undefined.
      navigation.navigate(RouteNames.HEALTH_PROFILE_LOADING_SCREEN, {
        report_id: item.id,
        customer,
        shouldShowDigitalByDefault,
      })
    }
  }

  // A missing order or city becomes an empty string, so the screen gets a string in both places.
  const openKezReport = () =>
    navigation.navigate(RouteNames.KEZ_REPORT_WEBVIEW, {
      order: item.oms_order_id ?? '',
      city: item.city_code ?? '',
    })

  // A bookmark falls back on the record's own id when there is no stored one. Deletion has no such
  // fallback and fails instead, so `storedId` is passed on unchanged there.
  return (
    <RecordCard
      {...props}
      recordType="report"
      saveBookmark={is_bookmarked => bookmarkReport(storedId ?? item.id, { is_bookmarked })}
      deleteRecord={() => deleteReport(storedId)}
      goesAtOnce
      deletionFailure="Couldn't delete, Please try again"
      failedDeletion={{ recordId: storedId }}
      icon={<StatusSign status={item.status} />}
      title={title}
      name={name}
      subtitle={stateOfReport(item)}
      strip={isInDoubt(item) && <FeedbackStrip report={item} name={name} />}
    >
      <View style={styles.buttons}>
        <CustomButton label="View PDF" subject={name} fullWidth={!way} onPress={() => open(false)} />
        {way === 'digital' && (
          <CustomButton primary label="Digital Report" subject={name} onPress={() => open(true)} />
        )}
        {way === 'kez' && (
          <CustomButton primary label="View KeZ Report" subject={name} onPress={openKezReport} />
        )}
      </View>
    </RecordCard>
  )
}

/**
 * As the function is async, the error for a missing id arrives as a rejected promise, in the same
 * way as a failed request. Callers need only one way to handle both.
 */
async function deleteReport(id: RecordId | undefined) {
  if (id === undefined) throw new Error('The service knows no report without an id.')
  await deleteHealthRecord({ type: 'report', record_id: id })
}

/**
 * A status other than 'failed' or 'processing', or none at all, gets the ordinary sign.
 */
function StatusSign({ status }: Pick<LabReportRecord, 'status'>) {
  if (status === 'failed') return <FailedReportSign />
  if (status !== 'processing') return <ReportSign />
  return <AnimationPlayer document={ReportProcessingAnimation} loop speed={1.5} style={styles.cog} />
}

/**
 * The cog is given its 40 by 40 here, as the animation gets no other size from this card.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 16 },
  cog: { width: 40, height: 40 },
})
