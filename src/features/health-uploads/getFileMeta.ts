import type { UploadFile } from '@/platform/device/files/formFiles.types'

/** A file for a form. The services read its name and kind under either word. */
export type UploadFilePart = UploadFile & { filename: string; type: string; mime: string }

const KINDS = {
  image: { type: 'image/jpeg', ending: 'jpg' },
  pdf: { type: 'application/pdf', ending: 'pdf' },
}

/** Whatever a picture's own ending says, it is sent as a JPEG. */
export function getFileMeta(uri: string, kind: keyof typeof KINDS): UploadFilePart {
  const { type, ending } = KINDS[kind]
  const name = uri.slice(uri.lastIndexOf('/') + 1) || `file-${Date.now()}.${ending}`
  return { uri, filename: name, name, type, mime: type }
}
