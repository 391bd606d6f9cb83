import type { Sharing } from './sharing.types'

export const sharing: Sharing = {
  async share(message) {
    if (typeof navigator.share !== 'function') {
      await navigator.clipboard.writeText(message)
      return 'copied'
    }
    await navigator.share({ text: message })
    return 'offered'
  },
}
