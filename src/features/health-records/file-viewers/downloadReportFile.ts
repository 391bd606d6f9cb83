import { Toast } from '@/core/messages/toast'
import { recordFileOf } from '@/features/health-records/file-viewers/recordFile'
import { downloads } from '@/platform/device/files/downloads'

/** Saves a report under its title. Each press saves another file. Only the phone itself tells how the download ends. */
export function downloadReportFile(address: string, title: string): void {
  const { location, downloadName, mimeType } = recordFileOf({ url: address, name: title || 'report' })
  Toast.show({
    type: 'info',
    position: 'bottom',
    text1: `Downloading ${downloadName}`,
    onPress: Toast.hide,
  })
  downloads.save({ location, name: downloadName, type: mimeType, isAnew: true }).catch(() => undefined)
}
