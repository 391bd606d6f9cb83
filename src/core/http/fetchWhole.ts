import { parseJson } from '@/core/json'

const LONGEST_WAIT_MS = 30_000
const LONGEST_UPLOAD_MS = 300_000

export type LimitedInit = RequestInit & {
  /** Where the usual limit doesn't do. */
  longestWaitMs?: number
}
export type LimitedFetch = (input: RequestInfo | URL, init?: LimitedInit) => Promise<Response>

/**
 * The platform's fetch for the company's services, which answer in text: web pages and files take other roads. It
 * resolves when the whole answer is there. One that is late, cut off or not the company's fails as if there were no
 * connection.
 */
export const fetchWhole: LimitedFetch = async (input, { longestWaitMs, ...init } = {}) => {
  const ofCaller = init.signal ?? (input instanceof Request ? input.signal : undefined)
  const request = new AbortController()
  const end = () => request.abort()
  // After an abort Android's fetch gives the body as far as it came, or never settles.
  const ended = new Promise<never>((_resolve, reject) =>
    request.signal.addEventListener('abort', () => reject(new Error('The request was ended.'))),
  )
  // Connections of phones die without a word, and fetch alone would wait for ever.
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

/** These may announce the length of a body that they don't carry. */
const WITHOUT_BODY = [204, 304]

/** Android's fetch takes half a body for a whole one. */
function isShort({ type, status, headers }: Response, text: string): boolean {
  // A browser counts for itself, and hides from us whether the length is that of a compressed body.
  const isFromBrowser = type === 'cors' || type === 'basic'
  const isCompressed = (headers.get('content-encoding') ?? 'identity') !== 'identity'
  if (isFromBrowser || isCompressed || WITHOUT_BODY.includes(status)) return false
  const announcedBytes = Number(headers.get('content-length'))
  return text.length < announcedBytes && new TextEncoder().encode(text).length < announcedBytes
}

/** All that shows of a break in a compressed or chunked body, whose length nobody announces. */
function isBrokenJson({ headers }: Response, text: string): boolean {
  const isJson = headers.get('content-type')?.includes('json') || /^\s*[{[]/.test(text)
  return isJson && text.trim() !== '' && parseJson(text) === undefined
}
