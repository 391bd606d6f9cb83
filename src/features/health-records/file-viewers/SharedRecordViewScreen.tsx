/*
 * Shows a record's file or, in its place, a panel with a download button, below a header that may
 * offer editing. The route's record is turned into a file description, from which the address to
 * show and the download are both derived. A page that fails reports back, and its address is
 * remembered so that the panel replaces it. The panel and the floating button start the same
 * download, and one flag drives their loading state and the dialog.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isWebPage } from '@/core/http/uri'
import type { RouteParams } from '@/core/navigation/routes'
import { DownloadingDialog } from '@/features/health-records/file-viewers/DownloadingDialog'
import { HealthRecordFAB } from '@/features/health-records/file-viewers/HealthRecordFAB'
import { downloadAndOpenFile } from '@/features/health-records/file-viewers/recordDownload'
import { namedAddress, pageAround, recordFileOf } from '@/features/health-records/file-viewers/recordFile'
import { RecordHeader } from '@/features/health-records/file-viewers/RecordHeader'
import type { ViewedRecord } from '@/features/health-records/recordRouteParams'
import { system } from '@/platform/device/system'
import { Loader } from '@/ui/basics/Loader'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { SafeArea } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'

/**
 * The page's module is imported when it is first rendered, with the loader in its place until
 * then. A record that can't be shown doesn't need it.
 */
const FilePage = lazyComponent(
  async () => (await import('@/features/health-records/file-viewers/FilePage')).FilePage,
  Loader,
)

type SharedRecordViewScreenProps = {
  /** Decides which records can be edited. Without this function, all can, if `onEditPress` is given. */
  getIsAllowedToEdit?: (record: ViewedRecord) => boolean
  onEditPress?: (record: ViewedRecord) => void
  /** The picture in place of a file that can't be shown. */
  vzFileIcon: PictureSource
  /**
   * Belongs to the panel's button, while `downloadFabIcon` belongs to the action of the floating
   * button.
   */
  downloadIcon: PictureSource
  backIcon: PictureSource
  editIcon: PictureSource
  expandFabIcon: PictureSource
  collapseFabIcon: PictureSource
  downloadFabIcon: PictureSource
}

/** Shows a record's file in a web page. If no page can show the file, the customer can download it. */
export function SharedRecordViewScreen(props: SharedRecordViewScreenProps) {
  const { getIsAllowedToEdit = () => true, onEditPress } = props
  const { record, enableNewFlow } = useRoute<RouteProp<RouteParams, 'RecordView'>>().params
  const file = recordFileOf(record)
  const showsFileItself = system.os === 'ios' && enableNewFlow
  const address = (showsFileItself ? namedAddress : pageAround)(file, record.name)
  // Holds the address that failed instead of a plain flag. If the route gets another record, its
  // address differs and is tried, without any reset.
  const [failedAddress, setFailedAddress] = useState<string>()
  // The hook gets a function only while the current address counts as failed, otherwise false.
  // Calling that function forgets the failure, so the page is mounted and loaded again.
  useFailedLoad(address === failedAddress && (() => setFailedAddress(undefined)))
  const [isDownloading, setDownloading] = useState(false)

  // The check looks at the file's own location, because `pageAround` returns an address even for a
  // record without a file.
  const isPageShown = file.isShownInApp && isWebPage(file.location) && address !== failedAddress
  // `setDownloading` is told true when the fetching starts and false when it ends, also after a
  // failure. A press during a running download of the same location joins that download.
  const startDownload = () => void downloadAndOpenFile(file, setDownloading)

  const renderDownloadFile = () => (
    <View style={styles.panel}>
      <Picture source={props.vzFileIcon} style={styles.file} />
      <SubmitButton
        accessibilityLabel="Download File"
        onSubmit={startDownload}
        buttonStyle={styles.download}
        renderText={() => (
          <View style={styles.downloadContent}>
            <Text style={styles.downloadText}>Download File</Text>
            {isDownloading ? (
              <MiniLoader style={styles.loader} />
            ) : (
              <Picture source={props.downloadIcon} style={styles.downloadIcon} />
            )}
          </View>
        )}
      />
    </View>
  )

  // Closing the dialog hides it but doesn't stop the download: the file still opens when it has
  // arrived. The floating button gets its action only while the page is shown, since the panel
  // already has a download button of its own.
  return (
    <SafeArea style={styles.screen}>
      <RecordHeader
        record={record}
        backIcon={props.backIcon}
        editIcon={props.editIcon}
        onEdit={onEditPress && getIsAllowedToEdit(record) ? () => onEditPress(record) : undefined}
      />
      <View style={styles.body}>
        {isPageShown ? (
          <FilePage key={address} address={address} onFailure={() => setFailedAddress(address)} />
        ) : (
          renderDownloadFile()
        )}
        <HealthRecordFAB
          onDownloadFile={isPageShown ? startDownload : undefined}
          isDownloading={isDownloading}
          expandFabIcon={props.expandFabIcon}
          collapseFabIcon={props.collapseFabIcon}
          downloadIcon={props.downloadFabIcon}
        />
      </View>
      <DownloadingDialog isVisible={isDownloading} onClose={() => setDownloading(false)} />
    </SafeArea>
  )
}

/**
 * The floating button reaches 30 + 60 = 90 above the body's lower edge, so the panel's bottom
 * padding of 100 leaves 10 between them.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  body: { flex: 1, backgroundColor: Colors.mist },
  // Keeps the panel clear of the floating button, even on a short screen.
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 32,
    padding: 20,
    paddingBottom: 100,
  },
  file: { width: 135, height: 180 },
  download: { width: '100%', maxWidth: 250, height: 'auto', minHeight: 52 },
  downloadContent: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  downloadText: { flexShrink: 1, fontFamily: Fonts.montserratSemiBold, fontSize: 16, color: Colors.white },
  downloadIcon: { width: 24, height: 24 },
  // Makes the loader as wide as the icon that it replaces.
  loader: { marginHorizontal: -23 },
})
