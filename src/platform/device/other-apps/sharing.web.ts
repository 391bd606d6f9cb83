/*
 * Opens the browser's share sheet, or copies text and address to the clipboard where there is
 * none.
 */
import { inOneText, type Sharing } from './sharing.types'

export const sharing: Sharing = {
  async share(message, url) {
    if (typeof navigator.share !== 'function') {
      await navigator.clipboard.writeText(inOneText(message, url))
      return 'copied'
    }
    await navigator.share({ text: message, url })
    return 'offered'
  },
}
