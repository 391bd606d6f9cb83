import { settings } from '@/core/settings'
import { originOf } from '@/platform/views/web-pages/originOf'

/** The company's websites. The app signs in to them, and out of them. */
export const SESSION_SITES = [...new Set([settings.DOMAIN_HOST, settings.WEB])]

export const COMPANY_ORIGINS = SESSION_SITES.flatMap(site => originOf(site) ?? [])

export const isCompanyOrigin = (origin?: string) => COMPANY_ORIGINS.some(own => own === origin)

export const SESSION_COOKIES = [
  'access_token',
  'refresh_token',
  'access_token_amazon',
  'refresh_token_amazon',
  'VZ_PROFILE-ACCOUNTS',
  'VZ_PROFILE-AMAZON',
] as const
