export type SentRequest = {
  method: string
  address: string
  headers: Record<string, string>
  /** Parsed when it was JSON; a form as it was given. */
  body: unknown
}

/** As a body: one that never comes to its end. */
export const UNENDING = Symbol('unending')

/** A status and a body, or nothing: no answer comes. */
export type Answer = readonly [status: number, body?: unknown] | undefined

/** Answers the app in the network's place. Gives back the list of the requests, which grows as the app sends more. */
export function pretendServer(answer: (request: SentRequest) => Answer | Promise<Answer>): SentRequest[] {
  const sent: SentRequest[] = []
  global.fetch = async (input, init) => {
    const request = await read(new Request(input, init), init?.body)
    sent.push(request)
    const answered = await Promise.race([answer(request), abortOf(init?.signal)])
    if (!answered) throw new TypeError('Network request failed')
    const [status, body] = answered
    if (body === UNENDING) return new Response(untilAborted(init?.signal), { status })
    return new Response(body === undefined ? null : JSON.stringify(body), { status })
  }
  return sent
}

const abortOf = (signal?: AbortSignal | null) =>
  new Promise<undefined>(resolve => {
    if (signal?.aborted) resolve(undefined)
    signal?.addEventListener('abort', () => resolve(undefined))
  })

const untilAborted = (signal?: AbortSignal | null) =>
  new ReadableStream({
    start: body => signal?.addEventListener('abort', () => body.error(signal.reason)),
  })

async function read(request: Request, given: unknown): Promise<SentRequest> {
  const { method, url: address } = request
  const body = given instanceof FormData ? given : await bodyOf(request)
  return { method, address, headers: Object.fromEntries(request.headers), body }
}

async function bodyOf(request: Request): Promise<unknown> {
  if (request.headers.get('content-type')?.startsWith('multipart/')) return request.formData()
  const text = await request.text()
  return text ? JSON.parse(text) : undefined
}
