import { settings } from '@/core/settings'

type Fields = Readonly<Record<string, unknown>>

const SOURCE = 'VudezevEva'

export const generateKezReportUrl = (fields: Fields) => pageAddress('/report', fields)
export const generateTrackingPageUrl = (fields: Fields) => pageAddress('/web-order/tracking', fields)

/** One of the company's web pages; it learns that the customer came from the app unless a link says otherwise. */
function pageAddress(path: string, fields: Fields): string {
  const query = Object.entries({ ...fields, utm_source: fields.utm_source || SOURCE })
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
  return `${settings.DOMAIN_HOST}${path}?${query.join('&')}`
}
