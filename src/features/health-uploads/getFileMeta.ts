import type { UploadFile } from '@/platform/device/files/formFiles.types'

/** A file for a form. Its name and its kind have two fields each, since the services may read either. */
export type UploadFilePart = UploadFile & { filename: string; type: string; mime: string }

const KINDS = {
  image: { type: 'image/jpeg', ending: 'jpg' },
  pdf: { type: 'application/pdf', ending: 'pdf' },
}

/** A picture is always sent as a JPEG, even if its name ends differently. */
export function getFileMeta(uri: string, kind: keyof typeof KINDS): UploadFilePart {
  const { type, ending } = KINDS[kind]
  const name = uri.slice(uri.lastIndexOf('/') + 1) || `file-${Date.now()}.${ending}`
  return { uri, filename: name, name, type, mime: type }
}
