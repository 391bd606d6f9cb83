import { webPage } from '@/core/config/addresses'
import type { ViewedRecord } from '@/features/health-records/recordRouteParams'
import { mimeTypeOf } from '@/platform/device/files/mimeTypes'

/** The spelling counts: ".PDF" isn't among them. */
const SHOWN_IN_THE_APP = new Set([
  ...['.pdf', '.jpeg', '.jpg', '.jpe', '.jif', '.jfif', '.jfi', '.png', '.gif', '.bmp', '.dib', '.tif'],
  ...['.tiff', '.webp', '.psd', '.heif', '.heic', '.ind', '.indd', '.indt', '.jp2', '.j2k', '.jpf'],
  ...['.jpx', '.jpm', '.mj2', '.svg', '.svgz', '.ai', '.eps'],
])

export type RecordFile = {
  /** The file's address, or an empty text if the record has none. */
  location: string
  /** The name under which the file is saved. */
  downloadName: string
  mimeType: string
  /** Whether a web page can probably show the file. */
  isShownInApp: boolean
}

/** The file of a record. If a "?" follows the ending in the location, that ending counts, otherwise the name's. */
export function recordFileOf(record: ViewedRecord): RecordFile {
  const { name = '' } = record
  const location = record.prescription_url || record.report_url || record.invoice_url || record.url || ''
  const ofLocation = /\.\w{3,4}(?=\?)/.exec(location)?.[0] ?? ''
  const downloadName = name.includes(ofLocation) ? name : name + ofLocation
  const extension = ofLocation || (/\.\w{3,4}/.exec(downloadName)?.[0] ?? '')
  return {
    location,
    downloadName,
    mimeType: record.mime_type || (mimeTypeOf(extension) ?? ''),
    isShownInApp: SHOWN_IN_THE_APP.has(extension),
  }
}

const withoutBlanks = (name: string) => name.replaceAll(' ', '_')

/** The company's page around a file. It reads the location as it is, with its own "?" and "&", up to "&filename=". */
export const pageAround = ({ location }: RecordFile, name = '') =>
  webPage(`/file?filelocation=${location}`) + (name && `&filename=${withoutBlanks(name)}`)

/** The address of the file itself. It also says under which name the file is to be saved. */
export const namedAddress = ({ location }: RecordFile, name = '') =>
  location + (name && `${location.includes('?') ? '&' : '?'}filename=${withoutBlanks(name)}`)
