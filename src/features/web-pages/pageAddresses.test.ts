/*
 * Compares whole addresses, so the order of the fields counts too: a utm_source that the caller
 * passes keeps its place, and an added one comes last.
 */
import { generateKezReportUrl, generateTrackingPageUrl } from '@/features/web-pages/pageAddresses'

test.each([
  [
    generateTrackingPageUrl({ id: 5, token: 'a b&c' }),
    '/web-order/tracking?id=5&token=a%20b%26c&utm_source=VudezevEva',
  ],
  [generateKezReportUrl({ utm_source: 'mail', order: 5 }), '/report?utm_source=mail&order=5'],
  [generateKezReportUrl({ utm_source: '', city: undefined }), '/report?utm_source=VudezevEva'],
])('%s', (address, expected) => expect(address).toBe(`http://127.0.0.1:4101${expected}`))
