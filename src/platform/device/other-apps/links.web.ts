import type { Links } from './links.types'

const OPENED_IN_A_TAB = ['http:', 'https:']
// The last one is the app's own: its links lead back into it.
const HANDED_TO_THE_SYSTEM = ['tel:', 'mailto:', 'sms:', 'ruvezidovazur:']

const protocolOf = (url: string) => (URL.canParse(url) ? new URL(url).protocol : '')

export const links: Links = {
  canOpen: async url => [...OPENED_IN_A_TAB, ...HANDED_TO_THE_SYSTEM].includes(protocolOf(url)),
  async open(url) {
    if (!OPENED_IN_A_TAB.includes(protocolOf(url))) return window.location.assign(url)
    const tab = window.open(url, '_blank')
    if (!tab) throw new Error('The browser did not open the page.')
    tab.opener = null
  },
}
