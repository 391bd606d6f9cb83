import { originOf } from '@/platform/views/web-pages/originOf'

export type FileToSave = {
  /** Its http(s) address. */
  location: string
  /** The wanted name. Signs that a file's name can't have become "_". */
  name: string
  /** MIME type, as far as it is known. */
  type?: string
  /** Fetches the file even if it is there already, and saves it as another one. */
  isAnew?: boolean
}

/** The customer's own folder of downloads. */
export type Downloads = {
  /**
   * Returns the name under which the file was saved, with a number if another file has the name. If a file from exactly
   * this address is there already, nothing is fetched. Otherwise `onFetch` is called. Rejects unless the whole file
   * came, also if the customer signs out before, and then leaves nothing behind.
   */
  save(file: FileToSave, onFetch?: () => void): Promise<string>
  /** Android: shows a saved file in an app that can open it, or rejects. Other systems offer that themselves. */
  open(name: string, type?: string): Promise<void>
}

export function refuseOtherThanWeb(location: string) {
  if (!originOf(location)) throw new Error('Only web addresses can be downloaded.')
}
