/*
 * Pins down how a record becomes a file description and how the two kinds of address are built
 * from it. The cases cover which ending decides the type, which location wins, and how a name is
 * attached.
 */
import { settings } from '@/core/settings'
import { namedAddress, pageAround, recordFileOf } from '@/features/health-records/file-viewers/recordFile'
import type { ViewedRecord } from '@/features/health-records/recordRouteParams'

const SITE = 'https://files.test'

// After the case's title and the record come the expected name, whether the app shows the file,
// and its type. In "Report_05.03.2023", ".03" is too short for an ending, so ".2023" is taken. It
// isn't a known one, and the location's ".pdf" doesn't count without a "?" behind it.
test.each<[string, ViewedRecord, string, boolean, string]>([
  ['the ending is added', { name: 'CBC', report_url: '/x.pdf?a=1' }, 'CBC.pdf', true, 'application/pdf'],
  ['unless it is there', { name: 'CBC.pdf', report_url: '/x.pdf?a=1' }, 'CBC.pdf', true, 'application/pdf'],
  ['capitals are no known ending', { name: 'Scan', url: '/a.PDF?s=1' }, 'Scan.PDF', false, 'application/pdf'],
  ['the name tells', { name: 'Photo.jpeg', url: '/photo' }, 'Photo.jpeg', true, 'image/jpeg'],
  ['a year is taken for one', { name: 'Report_05.03.2023', url: '/x.pdf' }, 'Report_05.03.2023', false, ''],
  [
    'a text document is only saved',
    { name: 'Letter', url: '/x.docx?s=1' },
    'Letter.docx',
    false,
    'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  ],
  ['the record knows its type', { name: 'A', url: '/a', mime_type: 'image/png' }, 'A', false, 'image/png'],
  ['nothing is known', {}, '', false, ''],
])('%s', (_case, record, downloadName, isShownInApp, mimeType) => {
  expect(recordFileOf(record)).toMatchObject({ downloadName, isShownInApp, mimeType })
})

// An empty text and null are both passed over, and the invoice's location comes before the general
// `url`.
test('the first location that isn’t empty counts', () => {
  const record = { prescription_url: '', report_url: null, invoice_url: '/invoice', url: '/other' }
  expect(recordFileOf(record).location).toBe('/invoice')
})

// The "%2F" must stay as it is, neither decoded nor encoded again, while the blanks in the name
// become underscores. Without a name, the parameter is left out altogether.
test('a location stands in the page’s address as it is, and the name follows it', () => {
  const file = recordFileOf({ url: `${SITE}/x.pdf?a=1&b=%2F` })
  expect(pageAround(file, 'Blood Test 5.pdf')).toBe(
    `${settings.WEB}/file?filelocation=${SITE}/x.pdf?a=1&b=%2F&filename=Blood_Test_5.pdf`,
  )
  expect(pageAround(file)).toBe(`${settings.WEB}/file?filelocation=${SITE}/x.pdf?a=1&b=%2F`)
})

test.each([
  [`${SITE}/x.pdf?a=1`, `${SITE}/x.pdf?a=1&filename=My_report`],
  // An "&" without a "?" before it would belong to the path, and the address would be another file's.
  [`${SITE}/x.pdf`, `${SITE}/x.pdf?filename=My_report`],
])('the file’s own address says its name: %s', (url, expected) => {
  // The name is passed separately, since this record has none. The separator depends on whether
  // the location already contains a "?".
  expect(namedAddress(recordFileOf({ url }), 'My report')).toBe(expected)
})
