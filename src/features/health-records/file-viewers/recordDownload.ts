import { toastAlertMessage } from '@/core/messages/snackbar'
import { currentSession } from '@/core/store/session'
import { namedAddress, type RecordFile } from '@/features/health-records/file-viewers/recordFile'
import { downloads } from '@/platform/device/files/downloads'
import { links } from '@/platform/device/other-apps/links'
import { system } from '@/platform/device/system'

type TellFetching = (isFetching: boolean) => void

/** The running downloads, by their files' locations. */
const underWay = new Map<string, Promise<void>>()

/**
 * Saves a record's file and opens it, even if the customer has left the screen. During the download, another press
 * neither fetches nor opens the file a second time.
 */
export async function downloadAndOpenFile(file: RecordFile, tellFetching: TellFetching): Promise<void> {
  const { location } = file
  const running = underWay.get(location)
  if (running) tellFetching(true)
  const work = running ?? saveAndOpen(file, tellFetching)
  underWay.set(location, work)
  await work
  underWay.delete(location)
  if (running) tellFetching(false)
}

async function saveAndOpen(file: RecordFile, tellFetching: TellFetching) {
  const session = currentSession()
  const name = await downloadFile(file, tellFetching)
  // After a logout, another person may hold the phone. They must not see the file or learn of it. The function still
  // ends, so that they can download the same file themselves.
  if (session !== currentSession()) return
  if (name === undefined) return toastAlertMessage("Couldn't download the file")
  try {
    if (system.os === 'ios') await links.open(namedAddress(file, file.downloadName))
    else await downloads.open(name, file.mimeType)
  } catch {
    toastAlertMessage('Unable to open file')
  }
}

/** Resolves to the file's name on the phone, or to undefined after a failure. */
async function downloadFile({ location, downloadName, mimeType }: RecordFile, tellFetching: TellFetching) {
  const file = { location, name: downloadName, type: mimeType }
  try {
    return await downloads.save(file, () => tellFetching(true))
  } catch {
    return undefined
  } finally {
    tellFetching(false)
  }
}
