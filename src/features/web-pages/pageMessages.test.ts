/*
 * Checks both halves of the way from a page's message to the record viewer: which texts are
 * accepted from which origin, and what record a PDF message turns into.
 */
import { settings } from '@/core/settings'
import { readPageMessage, reportRecordOf } from '@/features/web-pages/pageMessages'

const COMPANY = settings.DOMAIN_HOST
/**
 * Has the port of the company's host in these tests, but is another origin, so only the words for
 * leaving get through.
 */
const FOREIGN = 'http://localhost:4101'

const PAYMENT = { requestId: 'BLR1', token: 't' }
const FILE = 'https://velzin.test/report'

const payment = (paymentLink: string) =>
  JSON.stringify({ type: 'OPEN_PAYMENTS', payload: { ...PAYMENT, paymentLink } })
/**
 * JSON.stringify drops an undefined name or type but writes null, so both ways of lacking a name
 * can be tried.
 */
const pdf = (url: string, fileName?: string | null, fileType?: string) =>
  JSON.stringify({ type: 'OPEN_PDF', fileType, payload: { url, fileName } })

// toEqual ignores undefined properties, so a refused paymentLink may remain as an undefined key.
test.each([
  ['EXIT', FOREIGN, { type: 'EXIT' }],
  ['EXIT_TRACKING_PAGE', undefined, { type: 'EXIT' }],
  ['GO_HOME', COMPANY, { type: 'GO_HOME' }],
  ['toString', COMPANY, undefined],
  [payment(FILE), COMPANY, { type: 'OPEN_PAYMENTS', payload: { ...PAYMENT, paymentLink: FILE } }],
  [payment(FILE), FOREIGN, undefined],
  [payment(FILE), undefined, undefined],
  [payment('file:///data/tokens'), COMPANY, { type: 'OPEN_PAYMENTS', payload: PAYMENT }],
  [pdf(FILE), COMPANY, { type: 'OPEN_PDF', payload: { url: FILE } }],
  [pdf('javascript:alert(1)'), COMPANY, undefined],
  ['{"type":"OPEN_DOOR","payload":{}}', COMPANY, undefined],
  ['null', COMPANY, undefined],
])('%s from %s', (text, origin, expected) => expect(readPageMessage(text, origin)).toEqual(expected))

test.each([
  [null, undefined, 'document.pdf', 'reports'],
  ['Lipids.pdf', 'invoices', 'Lipids.pdf', 'invoices'],
  ['Lipids.PDF', '', 'Lipids.PDF.pdf', 'reports'],
  ['', undefined, '.pdf', 'reports'],
])('a file called %j of type %j is shown as %s, of %s', (fileName, fileType, name, type) => {
  const message = readPageMessage(pdf(FILE, fileName, fileType), COMPANY)
  // For any other message the left side isn't a record, and the comparison fails.
  expect(message?.type === 'OPEN_PDF' && reportRecordOf(message)).toEqual({
    type,
    name,
    file_name: name,
    report_url: FILE,
    hideEdit: true,
  })
})
