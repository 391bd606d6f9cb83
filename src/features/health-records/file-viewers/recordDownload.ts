import { toastAlertMessage } from '@/core/messages/snackbar'
import { currentSession } from '@/core/store/session'
import { namedAddress, type RecordFile } from '@/features/health-records/file-viewers/recordFile'
import { downloads } from '@/platform/device/files/downloads'
import { links } from '@/platform/device/other-apps/links'
import { system } from '@/platform/device/system'

type TellFetching = (isFetching: boolean) => void

/** By their locations. */
const underWay = new Map<string, Promise<void>>()

/**
 * Saves a record's file and opens it, also when the customer has gone on meanwhile. A file that is on its way is
 * neither fetched nor opened a second time.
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
  // Whoever holds the phone after a logout neither sees the file nor hears of it, but may ask for it themselves.
  if (session !== currentSession()) return
  if (name === undefined) return toastAlertMessage("Couldn't download the file")
  try {
    if (system.os === 'ios') await links.open(namedAddress(file, file.downloadName))
    else await downloads.open(name, file.mimeType)
  } catch {
    toastAlertMessage('Unable to open file')
  }
}

/** Gives the name that the file has on the phone, or undefined when it didn't come. */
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
