import { isCompanyOrigin } from '@/core/auth/webSession'
import { isWebPage, mayLoadInView } from '@/core/http/uri'
import { originOf } from '@/platform/views/web-pages/originOf'

const isFile = (address: string) =>
  address.endsWith('.pdf') || address.includes('download') || address.includes('files')

/** Decides where a link on this page opens. Files and phone numbers open in another app. */
export function destinationOf(address: string, page: string): 'page' | 'otherApp' | 'nowhere' {
  if (isFile(address)) return isWebPage(address) ? 'otherApp' : 'nowhere'
  if (address.startsWith('tel:')) return isCompanyOrigin(originOf(page)) ? 'otherApp' : 'nowhere'
  return mayLoadInView(address) ? 'page' : 'nowhere'
}
