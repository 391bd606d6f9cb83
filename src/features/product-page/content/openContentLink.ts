import { URL_SCHEME } from '@/core/appLinks'
import { links } from '@/platform/device/other-apps/links'

const OPENED = ['http://', 'https://', 'mailto:', 'tel:', URL_SCHEME]

/** A document may open a web page, a mail, a call or a screen of ours. It can't start a script or another app. */
export function openContentLink(address: string) {
  const isAllowed = OPENED.some(scheme => address.toLowerCase().startsWith(scheme))
  if (isAllowed) links.open(address).catch(() => undefined)
}
