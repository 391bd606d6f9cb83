import { asId } from '@/core/api/customerRecords'
import { isCompanyOrigin } from '@/core/auth/webSession'
import { isWebPage } from '@/core/http/uri'
import { parseJson } from '@/core/json'
import { lookUp } from '@/core/plainObjects'
import {
  asEither,
  asFilledText,
  asOneOf,
  asRecord,
  asText,
  required,
  type Read,
  type Reader,
} from '@/core/readers'

const asWebAddress: Reader<string> = value => (isWebPage(value) ? asText(value) : undefined)

const asOpenPdf = asRecord({
  type: required(asOneOf('OPEN_PDF')),
  fileType: asText,
  payload: required(asRecord({ fileName: asText, url: required(asWebAddress) })),
})

const asRequest = asEither(
  asRecord({
    type: required(asOneOf('OPEN_PDP')),
    payload: required(asRecord({ productId: asId, type: asText })),
  }),
  asRecord({
    type: required(asOneOf('OPEN_PAYMENTS')),
    payload: required(
      asRecord({ requestId: required(asId), token: required(asFilledText), paymentLink: asWebAddress }),
    ),
  }),
  asOpenPdf,
)

const WORDS = {
  EXIT: { type: 'EXIT' },
  EXIT_TRACKING_PAGE: { type: 'EXIT' },
  GO_HOME: { type: 'GO_HOME' },
} as const

type PageMessage = (typeof WORDS)[keyof typeof WORDS] | Read<typeof asRequest>

/** The requests of a page to the app. Any page may ask to leave; only the company's own may ask for the rest. */
export function readPageMessage(text: string, origin?: string): PageMessage | undefined {
  const word = lookUp<PageMessage>(WORDS, text)
  return word ?? (isCompanyOrigin(origin) ? asRequest(parseJson(text)) : undefined)
}

/** The file that a page wants to show, in the form that the record viewer needs. */
export function reportRecordOf({ fileType, payload }: Read<typeof asOpenPdf>) {
  const { fileName = 'document.pdf', url } = payload
  const name = fileName.endsWith('.pdf') ? fileName : `${fileName}.pdf`
  return { type: fileType || 'reports', file_name: name, name, report_url: url, hideEdit: true }
}
