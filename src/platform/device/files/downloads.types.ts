import { originOf } from '@/platform/views/web-pages/originOf'

export type FileToSave = {
  /** Its http(s) address. */
  location: string
  /** What it should be called. Signs that a file's name can't have become "_". */
  name: string
  /** MIME type, as far as it is known. */
  type?: string
  /** It is fetched also when it is there already, into a file of its own. */
  isAnew?: boolean
}

/** The customer's own folder of downloads. */
export type Downloads = {
  /**
   * Gives the name under which the file was saved: a numbered one where another file has it. What came from exactly
   * this address before is there already; `onFetch` is called when it has to be fetched. Rejects unless the whole
   * file came, and then leaves nothing behind: also when the customer has signed out before.
   */
  save(file: FileToSave, onFetch?: () => void): Promise<string>
  /** Android: shows a saved file in the app that takes it, or rejects. Other systems offer that themselves. */
  open(name: string, type?: string): Promise<void>
}

export function refuseOtherThanWeb(location: string) {
  if (!originOf(location)) throw new Error('Only web addresses can be downloaded.')
}
