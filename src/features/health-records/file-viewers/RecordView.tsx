/*
 * Connects the shared file screen to this app's route, icons and record editor. The shared screen
 * reads the record from the same route and hands it back when the customer presses edit. This
 * component then translates the record for the editor and navigates there.
 */
import { useNavigation, useRoute, type NavigationProp, type RouteProp } from '@react-navigation/native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { FilePicture } from '@/features/health-records/file-viewers/pictures/FilePicture'
import { DownloadArrow, RoundDownload, Unfold } from '@/features/health-records/file-viewers/pictures/signs'
import { SharedRecordViewScreen } from '@/features/health-records/file-viewers/SharedRecordViewScreen'
import type { ViewedRecord } from '@/features/health-records/recordRouteParams'
import { Colors } from '@/ui/kit/colors'
import { Cross, FormBack, Pencil } from '@/ui/pictures/signs'

/**
 * Invoices can't be edited, whatever `hideEdit` says. For other types, a missing `hideEdit` counts
 * as permission.
 */
const getIsAllowedToEdit = ({ type, hideEdit }: ViewedRecord) => type !== 'invoices' && !hideEdit

/**
 * Shows a stored file from an order, an invoice or `HealthRecordsView`, and leads to its editor. The tab "Records"
 * opens reports in `ReportPdfView` and `LabReportWithPdfView`.
 */
export function RecordView() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'RecordView'>>()

  // The order of the spreads matters: the new `record` and `successScreen` must follow `params` to
  // replace its values. The editor gets a type in the singular: "prescriptions" becomes
  // "prescription", and every other type, even a missing one, becomes "report".
  const onEditPress = (record: ViewedRecord) =>
    navigation.navigate(RouteNames.RECORD_EDIT, {
      ...params,
      record: { ...record, type: record.type === 'prescriptions' ? 'prescription' : 'report' },
      successScreen: params.onEditSuccessScreen,
    })

  return (
    <SharedRecordViewScreen
      getIsAllowedToEdit={getIsAllowedToEdit}
      onEditPress={onEditPress}
      vzFileIcon={<FilePicture />}
      downloadIcon={<RoundDownload />}
      backIcon={<FormBack />}
      editIcon={<Pencil />}
      expandFabIcon={<Unfold color={Colors.white} />}
      collapseFabIcon={<Cross color={Colors.white} />}
      downloadFabIcon={<DownloadArrow color={Colors.white} />}
    />
  )
}
