import { settings } from '@/core/settings'

type Fields = Readonly<Record<string, unknown>>

const SOURCE = 'VudezevEva'

export const generateKezReportUrl = (fields: Fields) => pageAddress('/report', fields)
export const generateTrackingPageUrl = (fields: Fields) => pageAddress('/web-order/tracking', fields)

/** The address of a company page. It says that the customer comes from the app, unless a link names another source. */
function pageAddress(path: string, fields: Fields): string {
  const query = Object.entries({ ...fields, utm_source: fields.utm_source || SOURCE })
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
  return `${settings.DOMAIN_HOST}${path}?${query.join('&')}`
}
