import { COMPANY_ORIGINS, SESSION_COOKIES } from '@/core/auth/webSession'
import type { StartScript } from '@/platform/views/web-pages/startScripts'

type WebSession = { accessToken: string; refreshToken: string; mobileNumber: string }

/**
 * These scripts tell each page that it is inside the app and may begin. Before that, they sign in the company's own
 * pages.
 */
export function sessionScripts({ accessToken, refreshToken, mobileNumber }: WebSession): StartScript[] {
  const profile = JSON.stringify({ phoneNumber: mobileNumber })
  const values: Record<(typeof SESSION_COOKIES)[number], string> = {
    access_token: accessToken,
    refresh_token: refreshToken,
    access_token_amazon: accessToken,
    refresh_token_amazon: refreshToken,
    'VZ_PROFILE-ACCOUNTS': profile,
    'VZ_PROFILE-AMAZON': profile,
  }
  const writeCookie = (name: keyof typeof values) =>
    `document.cookie = ${JSON.stringify(`${name}=${values[name]}; path=/`)};`
  return [
    { source: `localStorage.setItem('IN_WEBVIEW', true);` },
    { source: SESSION_COOKIES.map(writeCookie).join(' '), origins: COMPANY_ORIGINS },
    { source: `window.postMessage?.('WEBVIEW_READY', '*');` },
  ]
}
