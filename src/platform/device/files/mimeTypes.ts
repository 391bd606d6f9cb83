import { lookup } from 'mrmime'

/** Endings of old photos and new documents that the table lacks. */
const OTHERS = new Map([
  ['.docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  ['.jfif', 'image/jpeg'],
  ['.jfi', 'image/jpeg'],
  ['.jif', 'image/jpeg'],
])

/** The MIME type of a file with this ending, such as ".pdf". */
export const mimeTypeOf = (ending: string): string | undefined =>
  OTHERS.get(ending.toLowerCase()) ?? lookup(ending)
