import { settings } from '@/core/settings'
import { originOf } from '@/platform/views/web-pages/originOf'
import type { PageReport } from '@/platform/views/web-pages/webView.types'

/** The company's websites. The app signs in to them, and out of them. */
export const SESSION_SITES = [...new Set([settings.DOMAIN_HOST, settings.WEB])]

export const COMPANY_ORIGINS = SESSION_SITES.flatMap(site => originOf(site) ?? [])

export const isCompanyOrigin = (origin?: string) => COMPANY_ORIGINS.some(own => own === origin)

/**
 * The address of a page in view that isn't the company's. If the phone isn't sure which page is in view, it gives all
 * that may be, and any stranger's page among them counts. Such a page may stay in view while it asks for a page of the
 * company that never comes.
 */
export const strangerInView = ({ url, inView = [url] }: Pick<PageReport, 'url' | 'inView'>) =>
  inView.find(page => originOf(page) && !isCompanyOrigin(originOf(page)))

export const SESSION_COOKIES = [
  'access_token',
  'refresh_token',
  'access_token_amazon',
  'refresh_token_amazon',
  'VZ_PROFILE-ACCOUNTS',
  'VZ_PROFILE-AMAZON',
] as const
