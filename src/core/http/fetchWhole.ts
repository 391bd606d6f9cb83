import { parseJson } from '@/core/json'

const LONGEST_WAIT_MS = 30_000
const LONGEST_UPLOAD_MS = 300_000

export type LimitedInit = RequestInit & {
  /** For requests that may take longer than the usual limit. */
  longestWaitMs?: number
}
export type LimitedFetch = (input: RequestInfo | URL, init?: LimitedInit) => Promise<Response>

/**
 * The platform's fetch for the company's services, which answer in text. Web pages and files are fetched in other ways.
 * It resolves when the whole answer is there. If the answer is late, cut off or not the company's, it fails as if there
 * were no connection.
 */
export const fetchWhole: LimitedFetch = async (input, { longestWaitMs, ...init } = {}) => {
  const ofCaller = init.signal ?? (input instanceof Request ? input.signal : undefined)
  const request = new AbortController()
  const end = () => request.abort()
  // After an abort, Android's fetch returns the part of the body that has come, or it never settles.
  const ended = new Promise<never>((_resolve, reject) =>
    request.signal.addEventListener('abort', () => reject(new Error('The request was ended.'))),
  )
  // A phone's connection can die without notice. fetch alone would then wait for ever.
  const usualWaitMs = carriesFile(init.body) ? LONGEST_UPLOAD_MS : LONGEST_WAIT_MS
  const limit = setTimeout(end, longestWaitMs ?? usualWaitMs)
  ofCaller?.addEventListener('abort', end)
  if (ofCaller?.aborted) end()
  try {
    return await Promise.race([ended, receive(input, { ...init, signal: request.signal })])
  } finally {
    clearTimeout(limit)
    ofCaller?.removeEventListener('abort', end)
  }
}

const carriesFile = (body: unknown) =>
  body instanceof FormData && Array.from(body.entries()).some(([, part]) => typeof part !== 'string')

async function receive(input: RequestInfo | URL, init: RequestInit): Promise<Response> {
  const response = await fetch(input, init)
  const text = await response.text()
  if (isShort(response, text) || isBrokenJson(response, text)) throw new Error('The answer broke off.')
  // A Wi-Fi portal answers every request with its page.
  if (response.ok && /^\s*</.test(text)) throw new Error('A web page came in place of the answer.')
  const { status, statusText, headers } = response
  return new Response(text || null, { status, statusText, headers })
}

/** Answers of this status have no body, but may give the length of one. */
const WITHOUT_BODY = [204, 304]

/** Android's fetch doesn't notice if half of a body is missing. */
function isShort({ type, status, headers }: Response, text: string): boolean {
  // A browser checks the length itself. It also doesn't tell us whether the given length is that of a compressed body.
  const isFromBrowser = type === 'cors' || type === 'basic'
  const isCompressed = (headers.get('content-encoding') ?? 'identity') !== 'identity'
  if (isFromBrowser || isCompressed || WITHOUT_BODY.includes(status)) return false
  const announcedBytes = Number(headers.get('content-length'))
  return text.length < announcedBytes && new TextEncoder().encode(text).length < announcedBytes
}

/** A compressed or chunked body has no known length. Only broken JSON shows that its end is missing. */
function isBrokenJson({ headers }: Response, text: string): boolean {
  const isJson = headers.get('content-type')?.includes('json') || /^\s*[{[]/.test(text)
  return isJson && text.trim() !== '' && parseJson(text) === undefined
}
