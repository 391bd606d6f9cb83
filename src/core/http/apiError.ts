import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { parseJson } from '@/core/json'
import { isRecord } from '@/core/plainObjects'

/** The code of a request that ended without an answer. */
export type NoAnswer = 'ERR_NETWORK' | 'ERR_CANCELED'

/** A failed request. It travels as JSON text, so that it survives as the message of a failed store operation. */
export type ApiError = {
  code?: NoAnswer | 'ERR_BAD_REQUEST' | 'ERR_BAD_RESPONSE'
  /** The body of the answer that refused the request. */
  message?: unknown
  /** A sentence that the customer may read. */
  name?: string
  status?: number
}

const NO_ANSWER: Record<NoAnswer, string> = {
  ERR_NETWORK: 'We can’t reach our servers. Please check your connection and try again.',
  ERR_CANCELED: 'The request was cancelled.',
}

const REFUSALS: Record<number, string> = {
  401: 'Please sign in again.',
  403: 'You don’t have access to this.',
  404: 'We couldn’t find what you asked for.',
  429: 'Too many attempts. Please wait a little and try again.',
}

const THEIR_FAULT = 'Something went wrong on our side. Please try again in a moment.'

/** For an answer that says success but lacks the data. */
export const senselessText = () => asText({ code: 'ERR_BAD_RESPONSE', name: THEIR_FAULT })

export const noAnswerText = (code: NoAnswer) => asText({ code, name: NO_ANSWER[code] })

export function refusalText(status: number, message: unknown) {
  const isTheirFault = status >= 500
  return asText({
    code: isTheirFault ? 'ERR_BAD_RESPONSE' : 'ERR_BAD_REQUEST',
    message,
    name:
      REFUSALS[status] ??
      (isTheirFault ? THEIR_FAULT : 'That didn’t work. Please check what you entered and try again.'),
    status,
  })
}

const asText = (error: ApiError) => JSON.stringify(error)

/** Reads any caught value: the text itself, or an error that has the text as its message. */
export function readApiError(caught: unknown): ApiError {
  const text = isRecord(caught) ? caught.message : caught
  if (typeof text !== 'string') return isRecord(caught) ? caught : {}
  const error = parseJson(text)
  return isRecord(error) ? error : {}
}

/** Whether the server refused the request. After any other failure the request may have taken effect. */
export const isRefusal = (caught: unknown) => readApiError(caught).code === 'ERR_BAD_REQUEST'

export const isNotFound = (caught: unknown) => readApiError(caught).status === HTTP_STATUS_CODES.NOT_FOUND

/** The services' words about a refusal, in one line: a text, or the messages under the names of its fields. */
export function refusalWords(caught: unknown, separator = ' '): string {
  const { message } = readApiError(caught)
  if (typeof message === 'string') return message
  if (!isRecord(message)) return ''
  return Object.values(message)
    .flat()
    .filter(each => typeof each === 'string')
    .join(separator)
}

const isText = (value: unknown) => typeof value === 'string'

/** The services' words about each refused field, by the field's name. */
export function refusedFields(caught: unknown, separator = ' '): Partial<Record<string, string>> {
  const { message } = readApiError(caught)
  if (!isRecord(message)) return {}
  const fields = Object.entries(message).filter(([, said]) => Array.isArray(said) && said.every(isText))
  return Object.fromEntries(fields.map(([field, said]) => [field, (said as string[]).join(separator)]))
}
